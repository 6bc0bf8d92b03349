/** An entry of a list or tree to choose from; `children` lead one level down. Which keys hold its text and its value differs. */
export type Entry = Record<string, any> & { children?: Entry[] | null }
export type Id = string | number

/** Reads the ids that a choice field is given: a list, a text with commas between them, or a single one. */
export function idsOf(value: unknown): Id[] {
  if (Array.isArray(value)) return value
  return value === undefined || value === null || value === '' ? [] : String(value).split(',')
}

/** One level of a path through a tree: its entries, and which of them the path takes; -1 where the path has ended. */
interface Level {
  entries: Entry[]
  at: number
}

/** The levels that a path leads through, and the one below its end. An id finds its entry as text: 5 is "5". */
export function levelsOf(list: Entry[], ids: Id[], idKey: string): Level[] {
  const levels: Level[] = []
  let entries: Entry[] | null | undefined = list
  while (entries?.length) {
    const id = ids[levels.length]
    const at: number = id === undefined ? -1 : entries.findIndex((entry) => String(entry[idKey]) === String(id))
    levels.push({ entries, at })
    entries = entries[at]?.children
  }
  return levels
}

export const entriesOf = (levels: Level[]): Entry[] => levels.flatMap(({ entries, at }) => entries[at] ?? [])

/** The path after one level has been turned to another entry: from there on down it takes what comes first. */
export function turnedPath(levels: Level[], level: number, at: number, idKey: string): Id[] {
  const path = entriesOf(levels.slice(0, level))
  let next: Entry | undefined = levels[level]?.entries[at]
  while (next) {
    path.push(next)
    next = next.children?.[0]
  }
  return path.map((entry) => entry[idKey])
}
