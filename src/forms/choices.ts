import { isEmptyObject } from 'es-toolkit'
import { computed, inject, type InjectionKey, type Ref } from 'vue'
import type { Entry } from '@/components/choice/path'
import { NOT_COME, useEmptyText } from '@/components/rows/emptyText'
import { listOf } from '@/server/accepted'
import type { Choices, FieldConfig } from './kinds'

/** The option that stands for all lists that the screen has not given. */
export const ABSENT = '(absent)'

/** Tells the forms on a screen what has become of the lists that it loads for them. */
export const LISTS_AROUND: InjectionKey<{
  /** Stands for each list that has not come. Once all have loaded, it is an empty one. */
  absent: Readonly<Ref<Choices>>
  /** Loads the failed lists again. */
  askAgain: () => unknown
}> = Symbol('lists around')

/**
 * What stands in place of a value that this record lacks. An empty object may stand for a part that has failed, and is
 * not said to be empty: people decide by it.
 */
export function useEmptyTextOf(record: () => object | undefined) {
  const [around, text] = [inject(LISTS_AROUND, undefined), useEmptyText()]
  return computed(() => (around?.absent.value === 'failed' && isEmptyObject(record() ?? {}) ? NOT_COME : text.value))
}

/** Whether a field's list is still loading, or has failed. */
export const listIs = (state: 'loading' | 'failed', { options, treeData }: FieldConfig): boolean =>
  options === state || treeData === state

export const entriesIn = (list?: Choices): readonly Entry[] => (typeof list === 'string' ? [] : (list ?? []))

/** The choices of a field as all its widgets take them: text under `name`, value under `code`. */
export const setOptions = ({ options, propsLabel, propsValue }: FieldConfig): { name: string; code: any }[] =>
  entriesIn(options).map((option) => ({
    name: option[propsLabel ?? ('label' in option ? 'label' : 'name')],
    code: option[propsValue ?? ('code' in option ? 'code' : 'value')],
  }))

/** The tree of a field with what lies below each node under `children`, where all widgets look for it. */
export function treeOf({ options, treeData, propsChlidren }: FieldConfig): Entry[] {
  const withChildren = (nodes: readonly Entry[]): Entry[] =>
    nodes.map((node) => ({ ...node, children: withChildren(listOf(node[propsChlidren!])) }))
  const tree = entriesIn(treeData ?? options)
  return propsChlidren === 'children' ? [...tree] : withChildren(tree)
}
