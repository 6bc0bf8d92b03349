import type { World } from '.'
import { contactOf, subjectOf } from './companies'
import type { Section } from './projects'
import { reached } from './steps'

/** Offers as shares of the estimate, and the scores that they got. */
const OFFERS = [
  { share: 0.9237, score: 93.42 },
  { share: 0.9412, score: 88.75 },
  { share: 0.9586, score: 84.1 },
]

/** Who takes part in a section, with the price in cents and the rank that each reaches. Before the bidding nobody does. */
export const biddersOf = (section: Section, { subjects }: World) =>
  (reached(section, 'tender') ? section.bidders : []).map((id, index) => {
    const subject = subjectOf(subjects, id)
    const { share, score } = OFFERS[index % OFFERS.length]!
    const price = Math.round((section.estimatePrice * share) / 10_000) * 10_000
    return {
      id,
      name: subject.subjectName,
      code: subject.creditCode,
      subject,
      contact: contactOf(subject),
      price,
      score,
      rank: index + 1,
    }
  })

/** The company that won a section, or the companies on its shortlist. */
export const winnersOf = (section: Section, world: World) =>
  biddersOf(section, world).slice(0, section.purchasePatternCode === 3 || section.purchaseMode === 22 ? 2 : 1)
