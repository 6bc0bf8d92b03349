import { timeText } from '../facts/calendar'
import { GROUPS, subjectOf, SUPERVISOR } from '../facts/companies'
import type { World } from '../world'
import type { Section } from '../world/projects'
import { datesOf, hasCome } from '../world/timeline'
import { winnersOf } from './bidders'
import { risksOf } from './risks'

/** The enterprise groups that a caller asks about: by credit code, or all. */
export function groupsOf({ subjects }: World, codes?: unknown) {
  const wanted = [codes ?? []].flat().filter(Boolean)
  const isAboutAll = !wanted.length || wanted.includes(subjectOf(subjects, SUPERVISOR).creditCode)
  return GROUPS.map((id) => subjectOf(subjects, id)).filter(
    ({ creditCode }) => isAboutAll || wanted.includes(creditCode),
  )
}

const WAN = 1_000_000
/** Each amount is rounded by itself, so that parts make up the whole. */
const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + Math.round(amount / WAN), 0)

/** What was put out and what was awarded of it, with amounts in tens of thousands. */
export function figuresOf(sections: Section[], world: World) {
  const awarded = sections.filter((section) => hasCome(section, 'confirmed', world))
  const pricesOf = (isLocal: boolean) =>
    awarded
      .flatMap((section) => winnersOf(section, world).slice(0, 1))
      .filter(({ name }) => name.startsWith('澄江') !== isLocal)
      .map(({ price }) => price)
  const [bargainAmountSn, bargainAmountSw] = [sum(pricesOf(true)), sum(pricesOf(false))]
  return {
    publishNumber: sections.length,
    publishAmount: sum(sections.map(({ estimatePrice }) => estimatePrice)),
    bargainNumber: awarded.length,
    bargainAmount: bargainAmountSn + bargainAmountSw,
    /** Within the province, and beyond it. */
    bargainAmountSn,
    bargainAmountSw,
  }
}

/** The same for each part of the trade, the largest first. */
export const figuresBy = (sections: Section[], world: World, partOf: (section: Section) => string) =>
  [...new Set(sections.map(partOf))]
    .map((name) => ({
      name,
      ...figuresOf(
        sections.filter((section) => partOf(section) === name),
        world,
      ),
    }))
    .sort((one, other) => other.publishAmount - one.publishAmount)

export const announcedBy = (ids: string[], world: World) =>
  world.sections.filter((section) => ids.includes(section.tendererId) && hasCome(section, 'announced', world))

const HIGH = 3

/** Warnings about the trade of one company or of all. They are red or yellow here. */
export const warningsOf = (world: World, companyName?: string) =>
  risksOf(world)
    .filter((risk) => !companyName || risk.tendererName === companyName)
    .map((risk) => ({
      id: risk.id,
      bidSectionName: risk.bidSectionName,
      pubBidAnncTime: timeText(datesOf(risk).announced).slice(0, 10),
      warningLevel: risk.riskLevel === HIGH ? '红色' : '黄色',
      improvementStatus: risk.isSettled ? '2' : '1',
      warningName: risk.warningName,
      purchaseMode: risk.purchaseModeName,
      purchaseType: risk.tradeModeName.slice(0, 2),
      purchaserName: risk.tendererName,
      bidSectionBudget: risk.estimatePrice / WAN,
      winBidAmount: (winnersOf(risk, world)[0]?.price ?? 0) / WAN || null,
    }))
