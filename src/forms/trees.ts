import type { Entry } from '@/components/choice/path'

/** Where the nodes of a tree keep their value and what lies below them. */
interface TreeKeys {
  value?: string
  children?: string
}

/** The way to each leaf of a tree, as the values from the root down. A branch with nothing on it leads nowhere. */
export const getAllLeafNodePathValue = (keys: TreeKeys, tree: readonly Entry[] = []): unknown[][] =>
  tree.flatMap((node) => {
    const value = node[keys.value ?? 'value']
    const below = node[keys.children ?? 'children']
    return Array.isArray(below) ? getAllLeafNodePathValue(keys, below).map((path) => [value, ...path]) : [[value]]
  })

/** The node at the end of a path. A path that goes on below a leaf ends there. */
export function getNodeByValuePath(
  keys: TreeKeys,
  tree: readonly Entry[] | undefined,
  [value, ...rest]: readonly unknown[],
): Entry | undefined {
  const node = tree?.find((each) => each[keys.value ?? 'value'] === value)
  const below = node?.[keys.children ?? 'children']
  return rest.length && below?.length ? getNodeByValuePath(keys, below, rest) : node
}
