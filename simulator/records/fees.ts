import type { World } from '../world'
import { WAN } from '../world/materials'
import type { Section } from '../world/projects'
import { datesOf } from '../world/timeline'
import { winnersOf } from './bidders'

/** What a section costs its suppliers and its purchaser, in cents. */
export const PLATFORM_FEE = 80_000
export const FEE_OF_EXPERT = 240_000

/** The agency's fee falls with the price: up to each limit in 万元, these shares of a hundred for works, goods and services. */
const RATES: [limit: number, works: number, goods: number, services: number][] = [
  [100, 1, 1.5, 1.5],
  [500, 0.7, 1.1, 0.8],
  [1000, 0.55, 0.8, 0.45],
  [5000, 0.35, 0.5, 0.25],
  [10_000, 0.2, 0.25, 0.1],
  [Infinity, 0.05, 0.05, 0.05],
]
const [WORKS, GOODS] = ['11', '12']

/** The fee for a price, and how it is reckoned in 万元. */
function agencyFeeOf(price: number, { tradeModeId }: Section) {
  const parts = RATES.map(([limit, works, goods, services], index) => {
    const from = RATES[index - 1]?.[0] ?? 0
    const rate = tradeModeId === WORKS ? works : tradeModeId === GOODS ? goods : services
    return { part: Math.min(price / WAN, limit) - from, rate }
  }).filter(({ part }) => part > 0)
  const yuan = Math.round(parts.reduce((sum, { part, rate }) => sum + part * rate, 0) * 100)
  const reckoned = parts.map(({ part, rate }) => `${Number(part.toFixed(4))}×${rate}%`).join(' + ')
  return { amount: yuan * 100, calProcess: `${reckoned} = ${yuan / 10_000}（万元）` }
}

/** What each winner of a section pays the agency, for which share of it, and when: after the notice. */
export const agencyChargesOf = (section: Section, world: World) =>
  winnersOf(section, world).map(({ bidderId, name, price }, _, { length }) => ({
    bidderId,
    name,
    contractAmount: price / length,
    ...agencyFeeOf(price / length, section),
    paidAt: datesOf(section).notified,
  }))
