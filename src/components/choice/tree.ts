import { uniqBy } from 'es-toolkit'
import type { Entry, Id } from './path'

/** A node of a tree that is shown as an indented list. */
export interface TreeNode {
  id: Id
  name: string
  /** Ids of all its ancestors, root first. */
  parentId: Id[]
  lastRank: boolean
}

/** The tree as a list, each node before those below it. */
export const renderTreeList = (list: Entry[], idKey: string, nameKey: string, parentId: Id[] = []): TreeNode[] =>
  list.flatMap((entry) => {
    const id = entry[idKey] as Id
    const below = entry.children ?? []
    return [
      { id, name: entry[nameKey], parentId, lastRank: !below.length },
      ...renderTreeList(below, idKey, nameKey, [...parentId, id]),
    ]
  })

/** An id finds its node as text: 5 is "5". */
export const textsOf = (ids: Id[]): Set<string> => new Set(ids.map(String))

/**
 * The choice after a tap on a box. Checking a node also checks its ancestors and everything below it. Unchecking it
 * clears what is below, and leaves the ancestors checked. Other ids keep the form, text or number, in which they came.
 */
export function toggled(nodes: TreeNode[], chosen: Id[], { id, parentId }: TreeNode): Id[] {
  const branch = nodes.filter((node) => node.id === id || node.parentId.includes(id)).map((node) => node.id)
  const [known, cleared] = [textsOf(nodes.map((node) => node.id)), textsOf(branch)]
  const present = chosen.filter((each) => known.has(String(each)))
  return textsOf(present).has(String(id))
    ? present.filter((each) => !cleared.has(String(each)))
    : uniqBy([...present, id, ...parentId, ...branch], String)
}
