import type { InjectionKey, Ref } from 'vue'
import type { Entry } from '@/components/choice/path'
import type { FieldConfig } from './kinds'

/** These stand for a list that is not there. Nobody can choose from it, or tell what a code means. */
export const ON_ITS_WAY: readonly Entry[] = []
export const FAILED: readonly Entry[] = []

/** Nothing more will come: there is no choice. */
export const NONE: readonly Entry[] = []

/** The option under which a form keeps what stands for the lists that its screen has not given it. */
export const ABSENT = '(absent)'

/** What a screen around a form tells it of the lists that it loads for it. */
export const LISTS_AROUND: InjectionKey<{
  absent: Readonly<Ref<readonly Entry[]>>
  /** Loads those that did not come once more. */
  askAgain: () => unknown
}> = Symbol('lists around')

export const isMissing = (list: unknown): boolean => list === ON_ITS_WAY || list === FAILED

/** Whether the choices of a field are the given ones. */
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
    nodes.map((node) => ({ ...node, children: withChildren(node[propsChlidren!] ?? []) }))
  const tree = treeData ?? options ?? []
  return propsChlidren === 'children' ? [...tree] : withChildren(tree)
}
