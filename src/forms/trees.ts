import type { Entry } from '@/components/choice/path'

/** The keys under which a node has its value and its children. */
export interface TreeKeys {
  value?: string
  children?: string
}

/**
 * The path to each leaf of a tree, as a list of values from the root down. A node with an empty list of children is no
 * leaf.
 */
export const getAllLeafNodePathValue = (keys: TreeKeys, tree: readonly Entry[] = []): unknown[][] =>
  tree.flatMap((node) => {
    const value = node[keys.value ?? 'value']
    const below = node[keys.children ?? 'children']
    return Array.isArray(below) ? getAllLeafNodePathValue(keys, below).map((path) => [value, ...path]) : [[value]]
  })

/** The node at the end of a path. If the path is longer than the tree is deep, its leaf. */
export function getNodeByValuePath(
  keys: TreeKeys,
  tree: readonly Entry[] | undefined,
  [value, ...rest]: readonly unknown[],
): Entry | undefined {
  const node = tree?.find((each) => each[keys.value ?? 'value'] === value)
  const below = node?.[keys.children ?? 'children']
  return rest.length && below?.length ? getNodeByValuePath(keys, below, rest) : node
}
