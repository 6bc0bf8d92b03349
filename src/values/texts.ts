import { parseJson } from '@/kit/http'

/** Whether a value is missing: nothing, the empty text or an empty list. 0 and false are values. */
export const isEmpty = (value: unknown): boolean =>
  value === undefined || value === null || value === '' || (Array.isArray(value) && !value.length)

/** Whether there is a value to show. Unlike for `isEmpty`, false and NaN count as missing, and an empty list doesn't. */
export const isPresent = (value: unknown) => value === 0 || Boolean(value)

/** Whether a record has any value to show. Empty lists are none. */
export const hasFacts = (record: object): boolean =>
  Object.values(record).some((value) => isPresent(value) && !isEmpty(value))

/**
 * Whether two ids are the same. One service sends numbers where another one sends texts, and the parameters of a screen
 * are texts. What is missing is the same as nothing.
 */
export const isSameId = (one: unknown, other: unknown): boolean => !isEmpty(one) && String(one) === String(other)

/** Whether a code is 1, also where it comes as a text or as true. */
export const isOne = (code: unknown): boolean => Number(code) === 1

export const emptyText = (value: unknown, placeholder = '', suffix = '') =>
  isPresent(value) ? `${value}${suffix}` : placeholder

/** The digits of a phone or code. Where they are copied they can stand in groups, in full width, or behind "+86". */
export const digitsOf = (text: string) => text.normalize('NFKC').replace(/\+86|\D/g, '')

/** Data that travels as text. What can't be read gives nothing. */
export function readJson<Data>(text: string | null | undefined): Data | undefined {
  try {
    return parseJson(text || 'null') ?? undefined
  } catch {
    return undefined
  }
}
