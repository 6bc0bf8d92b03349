import { fixNumber, isPresent, optionName, transformYuan, translateData } from '@/values'
import { HOME_POWERS, HOME_UNITS, isHomeCurrency } from './currencies'

/** The currency of a quote. Without one it is the home currency. */
export interface Quoted {
  currency?: number | string | null
  /** Only set for the home currency. */
  unit?: number | null
}

const isHome = ({ currency }: Quoted) => !currency || isHomeCurrency(currency)

function withUnit(amount: unknown, { currency, unit }: Quoted, currencies?: readonly object[]): string {
  const name = translateData(currency ?? '', currencies, 'dictCode', 'dictName')
  const hasName = name !== currency
  if (isHome({ currency })) return `${amount}${optionName(unit || 1, HOME_UNITS)} ${hasName ? name : ''}`.trim()
  // A bare code beside the amount would look like a part of it.
  return `${amount} ${hasName ? name : `币种${name}`}`
}

/** An amount in cents, read in the unit in which it was quoted. In a unit without a power it stands as it is stored. */
export const quotedCents = (cents: unknown, quoted: Quoted, currencies?: readonly object[]): string => {
  const size = isHome(quoted) ? HOME_POWERS[quoted.unit || 1] : 2
  return isPresent(cents) ? withUnit(fixNumber(cents, size), quoted, currencies) : ''
}

/** An amount in cents below a label that calls it yuan. In another currency it says so itself. */
export const quotedYuan = (cents: unknown, quoted: Quoted, currencies?: readonly object[]): number | string =>
  isHome(quoted) ? transformYuan(cents) : quotedCents(cents, quoted, currencies)

/** An amount that is kept in hundredths of its unit. */
export const quotedHundredths = (amount: unknown, quoted: Quoted, currencies?: readonly object[]): string =>
  isPresent(amount) ? withUnit(transformYuan(amount), quoted, currencies) : ''

/** Further values that suppliers quote beside the price. The purchaser has named them. */
export interface FurtherQuotes {
  multipleQuoteInfo?: { var: string; key: string }[] | null
}

/** A row for each of these values. All suppliers' rows take their labels from `labelled`. */
export const furtherQuotes = (labelled: FurtherQuotes | undefined) =>
  (labelled?.multipleQuoteInfo ?? []).map(({ var: label, key }): [string, (quoted: object) => string] => [
    label,
    (quoted) => String((quoted as Record<string, unknown>)[key] ?? ''),
  ])
