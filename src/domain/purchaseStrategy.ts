import Big from 'big.js'
import { isEmpty, isSameId } from '@/values/texts'
import { HOME_POWERS, isHomeCurrency } from './currencies'

/** A budget range of a purchase strategy, in cents, and the purchase modes that fit it. */
export interface StrategyRange {
  projectType?: unknown
  budgetMin?: number | null
  budgetMax?: number | null
  /** One id or several, as a list or as text with commas. */
  fitPurchaseMode?: unknown
}

interface Budget {
  bidSectionBudget?: unknown
  currency?: unknown
  unit?: unknown
}

export const fitsMode = ({ fitPurchaseMode }: StrategyRange, mode: unknown): boolean =>
  String(fitPurchaseMode ?? '')
    .split(',')
    .includes(String(mode))

/** A budget in whole cents of the home currency; undefined if its unit or its exchange rate is unknown. */
export function budgetInCents({ bidSectionBudget, currency, unit }: Budget, rate?: number): number | undefined {
  if (!bidSectionBudget || !Number.isFinite(Number(bidSectionBudget))) return undefined
  const power = HOME_POWERS[String(unit)]
  const factor = isHomeCurrency(currency) ? power && new Big(10).pow(power) : rate && new Big(rate).times(100)
  return factor ? new Big(String(bidSectionBudget)).times(factor).round().toNumber() : undefined
}

/**
 * Whether a strategy allows a purchase mode for a budget. A budget on the limit is still within it; an empty limit
 * allows any.
 */
export function allowsMode(
  strategies: readonly StrategyRange[],
  mode: unknown,
  { cents, projectType }: { cents?: number; projectType?: unknown },
): boolean {
  if (!strategies.length) return true
  return strategies.some(
    ({ budgetMin, budgetMax, ...range }) =>
      isSameId(range.projectType, projectType) &&
      cents !== undefined &&
      cents >= (budgetMin ?? 0) &&
      (isEmpty(budgetMax) || cents <= budgetMax!) &&
      fitsMode(range, mode),
  )
}
