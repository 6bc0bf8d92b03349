import { partition } from 'es-toolkit'
import type { Entry } from './path'

/** An option of a cascade, told apart by its value as text. */
export interface Option {
  text: string
  value: string
  children?: Option[]
}

export const optionsOf = (entries: Entry[], keys: { text: string; value: string }): Option[] =>
  entries.map((entry) => ({
    text: entry[keys.text],
    value: String(entry[keys.value]),
    children: entry.children?.length ? optionsOf(entry.children, keys) : undefined,
  }))

/** A choice as forms keep it: the first value, and the deeper ones joined by commas. */
export interface Cascade {
  scope: string
  childInfo: string
}

export const cascadeOf = ([first, ...deeper]: Option[]): [Cascade] => [
  { scope: first!.value, childInfo: deeper.map(({ value }) => value).join() },
]

/** The value of the deepest option, out of whatever form a record keeps the choice in. */
export function deepestValue(kept: unknown): string {
  const first = Array.isArray(kept) ? kept[0] : undefined
  const value = first instanceof Object ? first.childInfo || first.scope : kept
  return String(value ?? '')
    .split(',')
    .at(-1)!
}

/**
 * The options that lead to a value, first level first; none when the tree lacks it. Several branches can have the same
 * value: those that are `along` the way come first.
 */
export function pathTo(value: string, options: Option[] = [], along: string[] = []): Option[] {
  for (const option of partition(options, (each) => along.includes(each.value)).flat()) {
    const below = option.value === value ? [] : pathTo(value, option.children, along)
    if (below.length || option.value === value) return [option, ...below]
  }
  return []
}
