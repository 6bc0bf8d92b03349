import { fixNumber, isPresent, transformYuan, translateData } from '@/values'
import { HOME_CURRENCY, HOME_POWERS, HOME_UNITS } from './currencies'

/** In which currency a supplier has quoted. Without one it is the home currency. */
export interface Quoted {
  currency?: number | string | null
  /** Of the home currency alone. */
  unit?: number | null
}

const isHome = ({ currency }: Quoted) => String(currency || HOME_CURRENCY) === HOME_CURRENCY

function withUnit(amount: unknown, { currency, unit }: Quoted, currencies?: readonly object[]): string {
  const name = translateData(currency ?? '', currencies, 'dictCode', 'dictName')
  if (!isHome({ currency })) return `${amount} ${name}`
  // Until the currencies are there only its code is known, which would read like a part of the amount.
  return `${amount}${translateData(unit || 1, HOME_UNITS)} ${name === currency ? '' : name}`.trim()
}

/** An amount in cents, read in the unit in which it was quoted. */
export const quotedCents = (cents: unknown, quoted: Quoted, currencies?: readonly object[]): string => {
  const size = isHome(quoted) && HOME_POWERS[quoted.unit ?? 1]
  return isPresent(cents) ? withUnit(fixNumber(cents, size || 2), quoted, currencies) : ''
}

/** An amount that is kept in hundredths of its unit. */
export const quotedHundredths = (amount: unknown, quoted: Quoted, currencies?: readonly object[]): string =>
  isPresent(amount) ? withUnit(transformYuan(amount), quoted, currencies) : ''

/** What suppliers quote besides the price, under labels of the purchaser's own. */
export interface FurtherQuotes {
  multipleQuoteInfo?: { var: string; key: string }[] | null
}

/** A row for each of these values; `labelled` is the supplier whose labels hold for all. */
export const furtherQuotes = (labelled: FurtherQuotes | undefined) =>
  (labelled?.multipleQuoteInfo ?? []).map(({ var: label, key }): [string, (quoted: object) => string] => [
    label,
    (quoted) => String((quoted as Record<string, unknown>)[key] ?? ''),
  ])
