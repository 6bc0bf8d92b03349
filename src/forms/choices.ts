import type { InjectionKey, Ref } from 'vue'
import type { Entry } from '@/components/choice/path'
import { listOf } from '@/server/accepted'
import type { FieldConfig } from './kinds'

// Three empty lists, each of which says why there is nothing to choose. They are told apart by identity: never copy them.

/** The list is still loading. */
export const ON_ITS_WAY: readonly Entry[] = []
/** The list could not be loaded. */
export const FAILED: readonly Entry[] = []
/** The list has loaded, and has no entries. */
export const NONE: readonly Entry[] = []

/** The option that holds which of the three stands for lists that the screen has not given. */
export const ABSENT = '(absent)'

/** Tells the forms on a screen whether the lists that it loads for them are still loading or have failed. */
export const LISTS_AROUND: InjectionKey<{
  absent: Readonly<Ref<readonly Entry[]>>
  /** Loads the failed lists again. */
  askAgain: () => unknown
}> = Symbol('lists around')

export const isMissing = (list: unknown): boolean => list === ON_ITS_WAY || list === FAILED

/** Whether a field's choices are this very list, such as `FAILED`. */
export const isList = ({ options, treeData }: FieldConfig, list: readonly Entry[]): boolean =>
  options === list || treeData === list

/** The choices of a field as all its widgets take them: text under `name`, value under `code`. */
export const setOptions = ({ options, propsLabel, propsValue }: FieldConfig): { name: string; code: any }[] =>
  (options ?? []).map((option) => ({
    name: option[propsLabel ?? ('label' in option ? 'label' : 'name')],
    code: option[propsValue ?? ('code' in option ? 'code' : 'value')],
  }))

/** The tree of a field with what lies below each node under `children`, where all widgets look for it. */
export function treeOf({ options, treeData, propsChlidren }: FieldConfig): Entry[] {
  const withChildren = (nodes: readonly Entry[]): Entry[] =>
    nodes.map((node) => ({ ...node, children: withChildren(listOf(node[propsChlidren!])) }))
  const tree = treeData ?? options ?? []
  return propsChlidren === 'children' ? [...tree] : withChildren(tree)
}
