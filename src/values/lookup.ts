/** A row of a code table: what records hold, and what people read. */
export interface CodeNameOption {
  readonly code: string | number | boolean
  readonly name: string
}

export type Rows = readonly object[] | null | undefined

// Which lookup for which code:
//                          an unknown code shows …   1 and "1" are …
//   translateData, …Label  as itself                 the same code
//   optionName             nothing                   the same code
//   optionReflect          nothing                   two codes
//   translateDatas         nothing                   two codes           (several codes)
//   translateTreeData      nothing                   two codes           (several codes of a tree)

/** The entry of a key that comes from outside. Names that every object has, such as "constructor", find nothing. */
export const lookUp = <Value>(table: Readonly<Record<string, Value>>, key: unknown): Value | undefined =>
  Object.hasOwn(table, String(key)) ? table[String(key)] : undefined

/** The name of a code; an unknown one comes back as it is. */
export function translateData<Value>(value: Value, options: Rows, code = 'code', name = 'name'): string | Value {
  if (value === undefined || value === '' || Number.isNaN(value)) return ''
  const row = list(options).find((option) => option[code] !== '' && option[code] == value)
  return (row?.[name] as string) ?? value ?? ''
}

/** The same for options that have a `value` and a `label`. */
export const translateLabel = <Value>(value: Value, options: Rows) => translateData(value, options, 'value', 'label')

/** The names of several codes, in the order of the options. */
export const translateDatas = (values: unknown, options: Rows, code = 'code', name = 'name') =>
  names(list(options), (option) => [values].flat().includes(option[code]), name)

/** The name of exactly this code. */
export const optionReflect = (value: unknown, rows: readonly Partial<CodeNameOption>[]) =>
  rows.findLast(({ code }) => code === value)?.name ?? ''

/** The name of a code that is read as a number. An empty text and null count as 0. */
export const optionName = (value: unknown, rows: readonly Partial<CodeNameOption>[]) =>
  rows.findLast(({ code }) => Number(code) === Number(value))?.name ?? ''

/** What stands for codes while the tree with their names is missing. */
const unnamed = (codes: unknown[]) => (codes.length ? '…' : '')

/** The names of codes anywhere in a tree, in its order. `numeric` is for a text of codes over a tree of numbers. */
export function translateTreeData(
  values: unknown,
  tree: Rows,
  code = 'dictCode',
  { children = 'children', label = 'dictName' } = {},
  numeric = false,
  separator = ',',
) {
  const codes: unknown[] = Array.isArray(values) ? values : split(values)
  if (!tree) return unnamed(codes)
  const isGiven = (value: unknown) => codes.includes(numeric ? String(value) : value)
  return names([...flatten(tree, children)], (node) => isGiven(node[code]), label, separator)
}

/**
 * The names of a project's industries. The tree can hold a code twice, so `delete` takes each code only at its first
 * place.
 */
export function industryName(codes: unknown, tree: Rows) {
  if (!tree) return unnamed(split(codes))
  const pending = new Set<unknown>(split(codes))
  return names([...flatten(tree)], (node) => pending.delete(node.dictCode), 'dictName')
}

type Row = Record<string, unknown>

const list = (rows: unknown) => (Array.isArray(rows) ? (rows as Row[]) : [])

const names = (rows: Row[], matches: (row: Row) => boolean, name: string, separator = ',') =>
  rows
    .filter(matches)
    .map((row) => row[name])
    .join(separator)

const split = (codes: unknown) =>
  String(codes ?? '')
    .split(',')
    .filter((code) => code && code !== 'undefined')

/** A node comes before its children. */
function* flatten(tree: unknown, children = 'children'): Generator<Row> {
  for (const node of list(tree)) {
    yield node
    yield* flatten(node[children], children)
  }
}
