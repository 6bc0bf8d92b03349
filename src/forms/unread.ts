import { isEqual, isPlainObject, omit, pickBy } from 'es-toolkit'
import type { Entry } from '@/components/choice/path'
import { createField, type FormField, type FormListItem, type PresetField } from './fields'
import type { TreeKeys } from './trees'

// No screen uses these. They are for whoever arranges forms, or changes single fields of one that has loaded.

/** What a field has beyond its declaration: the entry of the form's list that makes it again. */
export const getExtra = (field: FormField, declaration: PresetField): FormListItem => ({
  ...difference(omit(field, ['rule']), createField(field.formCode, declaration)!),
  key: field.key,
})

export const getExtraList = (fields: FormField[], declarations: PresetField[]): FormListItem[] =>
  fields.map((field) => {
    const declaration = declarations.find(({ key }) => key === field.key)
    if (!declaration) throw new Error(`can't match field config ${field.key}`)
    return getExtra(field, declaration)
  })

const difference = (own: object, given: Record<string, any>): object =>
  Object.fromEntries(
    Object.entries(own)
      .filter(([key, value]) => !isEqual(value, given[key]))
      .map(([key, value]) => [key, isPlainObject(value) ? difference(value, given[key] ?? {}) : value]),
  )

/** A field without the settings that only its designer reads. */
export const strip = ({ config, ...field }: FormField) => ({
  ...omit(field, ['createType']),
  config: pickBy(config, (_, key) => !FOR_DESIGNERS.test(key)),
})
const FOR_DESIGNERS = /^(needValidate|forceUse|.+Settable)$/

type Change = (field: FormField, index: number, fields: FormField[]) => void
type BusinessChange<More> = (fields: FormField[], more: More, ...field: Parameters<Change>) => void

/** Changes single fields, each found by its key. */
export function setItemByKey(fields: FormField[], changes: [key: string, change: Change][]): void {
  for (const [key, change] of changes) {
    const index = fields.findIndex((field) => field.key === key)
    if (index >= 0) change(fields[index]!, index, fields)
  }
}

/** The same, with something more that the changes go by. */
export const setBusinessByKey = <More>(
  fields: FormField[],
  changes: [key: string, change: BusinessChange<More>][],
  more: More,
): void =>
  setItemByKey(
    fields,
    changes.map(([key, change]) => [key, (...field) => change(fields, more, ...field)]),
  )

export const getItemByKey = (fields: FormField[], key: string) => fields.find((field) => field.key === key)
export const getItemsByKeys = (fields: FormField[], keys: string[]) => fields.filter(({ key }) => keys.includes(key))

/** The part of a tree that leads to the leaves with these values. */
export const makeTreeByLeafNode = (
  keys: TreeKeys = {},
  tree: readonly Entry[],
  leaves: readonly unknown[],
): Entry[] => {
  const { value = 'value', children = 'children' } = keys
  return tree.flatMap((node) => {
    const below = node[children]
    if (!Array.isArray(below)) return leaves.includes(node[value]) ? omit(node, [children]) : []
    const kept = makeTreeByLeafNode(keys, below, leaves)
    return kept.length ? { ...node, [children]: kept } : []
  })
}
