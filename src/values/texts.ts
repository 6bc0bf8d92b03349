/** Whether there is anything to show. 0 is a value; nothing, false, the empty text and "not a number" are none. */
export const isPresent = (value: unknown) => value === 0 || Boolean(value)

/** Whether a code is 1, also where it comes as a text or as true. */
export const isOne = (code: unknown): boolean => Number(code) === 1

export const emptyText = (value: unknown, placeholder = '', suffix = '') =>
  isPresent(value) ? `${value}${suffix}` : placeholder

/** The number in front of a list's row: positions count from 0, people from 1. */
export const indexToAdd = (index: number | string, step = 1) => Number(index) + step

/** archive.tar.gz gives archive.tar; a name that only begins with a dot stays whole. */
export const convertFileNameWithoutSuffix = (name = '') => /^(.+)\.[^.]/.exec(name)?.[1] ?? name

/** Data that travels as text. What can't be read gives nothing. */
export function readJson<Data>(text: string | null | undefined): Data | undefined {
  try {
    return JSON.parse(text || 'null') ?? undefined
  } catch {
    return undefined
  }
}
