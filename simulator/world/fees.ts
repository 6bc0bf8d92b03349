import type { World } from '.'
import { contractAmountOf } from './contracts'
import type { Section } from './projects'
import { datesOf } from './timeline'

/** What a section costs its suppliers and its purchaser, in cents. */
export const PLATFORM_FEE = 80_000
export const FEE_OF_EXPERT = 240_000

/** The agency's fee falls with the price: up to each limit in 万元, this share of a hundred. */
const RATES = [
  [100, 1],
  [500, 0.7],
  [1000, 0.55],
  [5000, 0.35],
  [10_000, 0.2],
  [Infinity, 0.05],
] as const
const WAN = 1_000_000

function agencyFeeOf(price: number): number {
  const parts = RATES.map(([limit, rate], index) => {
    const from = RATES[index - 1]?.[0] ?? 0
    return (Math.max(0, Math.min(price / WAN, limit) - from) * rate) / 100
  })
  return Math.round(parts.reduce((sum, part) => sum + part, 0) * WAN * 0.01) * 100
}

/** What each winner of a section pays the agency, for which amount, and when: the notice is handed out for it. */
export function agencyChargeOf(section: Section, world: World) {
  const contractAmount = contractAmountOf(section, world)
  return { contractAmount, amount: agencyFeeOf(contractAmount), paidAt: datesOf(section).notified }
}
