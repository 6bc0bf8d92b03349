import { omit } from 'es-toolkit'
import { createDefaultFields, type FieldConfig, type FieldKind, type Widget } from './kinds'
import type { BusinessRule, FieldRule } from './rules'
import { unitsOf } from './units'

/** A field as a preset or the platform declares it. All keys that are not listed here are settings. */
export interface PresetField extends FieldConfig {
  key: string
  name?: string
  detailType: FieldKind
  /** The values of the platform's own fields stand in the record's `extMap`. */
  createType: 'preset' | 'custom'
  /** A free field is hidden unless the form's list declares it completely. If one field of a group is free, all are. */
  isFree?: boolean
  group?: string
  /** Only for a deployment's own field: it comes after the field with this key. */
  beforeSortKey?: string
}

/** An entry of a form's list, which decides on the order of the fields and has the last word on their settings. */
export interface FormListItem {
  key: string
  /** Leaves the field out. */
  isFree?: boolean
  beforeSortKey?: string
  config?: FieldConfig
}

/** A field ready to be shown. */
export interface FormField<Key extends string = string> {
  key: Key
  name: string
  type: Widget
  detailType: FieldKind
  createType: 'preset' | 'custom'
  config: FieldConfig
  /** The business form that the field belongs to; empty in a form that the app alone knows. */
  formCode: string
  /** How the field follows the form's values and the screen's options. */
  rule: FieldRule
}

/**
 * The fields of a form in the order of its list. A field that the list lacks comes after the one before it in the
 * preset.
 */
export function getCompleteList(
  formCode: string,
  declarations: PresetField[],
  list: FormListItem[],
  rule: BusinessRule = {},
): FormField[] {
  const freeGroups = new Set(declarations.filter((field) => field.isFree).map((field) => field.group))
  const isFree = (field: PresetField) => (field.group ? freeGroups.has(field.group) : field.isFree === true)

  const order = [...list]
  let previous = ''
  for (const field of declarations) {
    if (!isFree(field) && !order.some((item) => item.key === field.key)) {
      order.splice(order.findIndex((item) => item.key === previous) + 1, 0, { key: field.key })
    }
    previous = field.key
  }

  return order.flatMap((item) => {
    if (item.isFree) return []
    const declared = declarations.find((field) => field.key === item.key && !isFree(field))
    const field = createField(formCode, declared ?? (item as PresetField), item)
    return field ? { ...field, rule: { ...rule[item.key] } } : []
  })
}

/**
 * Makes a field. The list's settings win over the declared ones, and these over those of the kind. Undefined for an
 * unknown kind.
 */
export function createField(formCode: string, declaration: PresetField, item?: FormListItem) {
  const { key, detailType, createType } = declaration
  const kind = createDefaultFields(detailType)
  if (!kind) return undefined

  const name = declaration.name ?? kind.name
  const prompt = kind.prompt + name
  const config: FieldConfig = { ...kind.config, ...omit(declaration as PresetField & FormListItem, NO_SETTINGS) }
  config.placeholder ||= prompt
  config.requiredMessage ||= prompt
  if (detailType === 'cascader') config.dataType = config.multiple ? 'array' : 'string'
  if (detailType === 'datePicker') config.dataType = config.isRange ? 'array' : 'string'
  // Only numbers and fields that hold no value keep the declared default. All others take it from the list.
  if (config.dataType && config.dataType !== 'number') config.defaultValue = EMPTY[config.dataType]
  const settled: FieldConfig = { ...config, ...item?.config }
  settled.label ||= name
  if (detailType === 'input-number' && !settled.unit && settled.unit !== 0) settled.unit = unitsOf(settled)[0]?.value
  return {
    formCode,
    key,
    name,
    detailType,
    createType,
    type: kind.type,
    ...item,
    config: settled,
  }
}

const NO_SETTINGS = ['key', 'name', 'detailType', 'createType', 'isFree', 'group', 'beforeSortKey', 'config'] as const
const EMPTY = { string: null, component: null, array: [], boolean: false }
