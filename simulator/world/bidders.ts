import type { Account, World } from '.'
import { workday } from './calendar'
import { contactOf, subjectOf } from './companies'
import { wholePrice } from './materials'
import type { Section } from './projects'
import { datesOf, hasCome } from './timeline'

/** Offers as shares of the estimate, and the scores that they got. */
const OFFERS = [
  { share: 0.9237, score: 93.42 },
  { share: 0.9412, score: 88.75 },
  { share: 0.9586, score: 84.1 },
]

/** Where suppliers are examined first, this one fails. */
export const UNQUALIFIED = '523'

/** Who takes part in a section so far, with the price in cents and the rank that each reaches. */
export function biddersOf(section: Section, { subjects, time }: World) {
  const { announced, registered } = datesOf(section)
  const applicants = section.projectStage < 3 ? [...section.bidders, UNQUALIFIED] : section.bidders
  return applicants
    .slice(0, section.twist === 'failed' ? 2 : undefined)
    .map((id, index) => {
      const subject = subjectOf(subjects, id)
      const { share, score } = OFFERS[index % OFFERS.length]!
      const variety = (Number.parseInt(section.bidSectionId) % 13) / 1000
      return {
        id,
        bidderId: id,
        name: subject.subjectName,
        code: subject.creditCode,
        subject,
        contact: contactOf(subject),
        price: wholePrice(section, Math.round((section.estimatePrice * (share - variety)) / 10_000) * 10_000),
        score: score - variety * 100,
        rank: index + 1,
        /** They come one after the other, and the last one in time. */
        joinedAt: Math.min(workday(announced, index + 1, `1${index}:20`), workday(registered, 0, '15:05')),
      }
    })
    .filter(({ joinedAt }) => joinedAt <= time.now())
}

/** The company that won a section, or the companies on its shortlist. Nobody knows before the bids are evaluated. */
export const winnersOf = (section: Section, world: World) =>
  hasCome(section, 'evaluated', world)
    ? biddersOf(section, world).slice(0, section.purchasePatternCode === 3 || section.purchaseMode === 22 ? 2 : 1)
    : []

/** The one that belongs to the caller's company. Whoever takes no part has none. */
export const ownOf = <Row extends { bidderId: string }>(rows: Row[], { subject }: Account): Row | undefined =>
  rows.find(({ bidderId }) => bidderId === subject?.subjectId)
