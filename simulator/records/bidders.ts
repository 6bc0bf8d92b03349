import { workday } from '../facts/calendar'
import { contactOf, officeOf, subjectOf } from '../facts/companies'
import { paper, recordId } from '../facts/ids'
import type { Moment } from '../facts/moments'
import type { Account, World } from '../world'
import { wholePrice } from '../world/materials'
import type { Section } from '../world/projects'
import { hasCome, isInvited, isShortlist } from '../world/timeline'

/** What each makes of a section, from 0 to 1, and always the same. */
const chance = (sectionId: string, companyId: string, matter = 1) =>
  ((Number.parseInt(sectionId) * Number(companyId) * 31 * matter) % 103) / 103

/** When on a day a company does something for a section, between two full hours. */
export function clockOf(sectionId: string, companyId: string, from: number, to: number): string {
  const minutes = Math.floor(chance(sectionId, companyId, from) * (to - from) * 60)
  return `${from + Math.floor(minutes / 60)}:${minutes % 60}`
}

/** Where suppliers are examined first, this one fails. */
export const UNQUALIFIED = '523'

const NEGOTIATION = 4

/** Who takes part in a section so far, with the price in cents and the rank that each reaches. */
export function biddersOf(section: Section, { subjects, time, applications }: World) {
  const { noticeStartTime, bidSectionId } = section
  const applicants = section.projectStage < 3 ? [...section.bidders, UNQUALIFIED] : section.bidders
  return applicants
    .slice(0, section.twist === 'failed' ? 2 : undefined)
    .map((id, index) => {
      const subject = subjectOf(subjects, id)
      const luck = chance(bidSectionId, id)
      /** The better the rank, the lower the price and the higher the score. */
      const share = 0.905 + index * 0.013 + luck * 0.012
      const price = wholePrice(section, Math.round((section.estimatePrice * share) / 10_000) * 10_000)
      return {
        id,
        bidderId: id,
        name: subject.subjectName,
        code: subject.creditCode,
        subject,
        contact: contactOf(subject),
        price,
        /** What was asked for at the opening: in a negotiation a last offer follows. */
        firstPrice: section.purchaseMode === NEGOTIATION ? wholePrice(section, Math.round(price * 1.02)) : price,
        score: 94.2 - index * 4.6 - luck * 4.1,
        rank: index + 1,
        /** They come on the day of the notice or the next, once they may work on the platform. Who is new comes at once. */
        joinedAt: Math.max(
          subject.contact
            ? 0
            : workday(noticeStartTime, Math.round(chance(bidSectionId, id, 2)), clockOf(bidSectionId, id, 11, 13)),
          noticeStartTime,
          applications.first({ kind: 'role', subjectId: id, authStatus: 3 })?.verifyPassedTime ?? 0,
        ),
      }
    })
    .filter(({ joinedAt }) => joinedAt <= time.now() && hasCome(section, 'announced', { time }))
}

/** Who is known to bid: nobody before the opening. The same holds for who comes to another moment. */
export const knownBidders = (section: Section, world: World, moment: Moment = 'opened') =>
  hasCome(section, moment, world) ? biddersOf(section, world) : []

/** Who has fetched the document of a section. Those who have been certified just now haven't yet. */
export const fetchersOf = (section: Section, world: World) =>
  biddersOf(section, world).filter(({ subject }) => !subject.contact)

/** A committee names no more. */
export const MOST_CANDIDATES = 3

/** Who won a section, or is on its shortlist without a trial. Nobody knows before the bids are evaluated. */
export const winnersOf = (section: Section, world: World) =>
  knownBidders(section, world, 'evaluated').slice(0, isShortlist(section) && !section.showTrialInfo ? 2 : 1)

/** A bidder is shown the own rows only, everybody else all. */
export const shownTo = <Row extends { bidderId: string }>(rows: Row[], { subject }: Account): Row[] => {
  const own = rows.filter(({ bidderId }) => bidderId === subject?.subjectId)
  return own.length ? own : rows
}

/** The one that belongs to the caller's company. Whoever takes no part has none. */
export const ownOf = <Row extends { bidderId: string }>(rows: Row[], { subject }: Account): Row | undefined =>
  rows.find(({ bidderId }) => bidderId === subject?.subjectId)

const [WAITING, PASSED] = [1, 3]
const HOUR = 3_600_000

export const registrationTimes = ({ noticeStartTime, noticeEndTime }: Section) => ({
  registrationStartTime: noticeStartTime,
  registrationEndTime: noticeEndTime,
})

/** Whoever registers gets an answer two hours later, and none before the afternoon. */
const answeredAt = (time: number, clock: string) => Math.max(time + 2 * HOUR, workday(time, 0, clock))

export const registrationsOf = (section: Section, world: World) =>
  biddersOf(section, world).map(({ id, name, code, contact, joinedAt: submitTime }, index) => {
    const answerTime = answeredAt(submitTime, clockOf(section.bidSectionId, id, 14, 15))
    /** Nobody looks at whom they have invited. */
    const isOpen = answerTime > world.time.now() && !isInvited(section)
    const confirmRemark = isOpen ? null : '资料齐全，符合报名条件。'
    return {
      id: recordId(section.bidSectionId, 'registration', index + 1),
      bidderId: id,
      bidderName: name,
      bidderCode: code,
      contactPerson: contact.name,
      contactNumber: contact.phone,
      confirmSignatureTime: submitTime,
      registrationFileId: paper(section, '报名登记表'),
      registrationFileName: '报名登记表.pdf',
      status: isOpen ? WAITING : PASSED,
      confirmRemark,
      reviews: [
        {
          submitter: contact.name,
          submitTime,
          confirmor: isOpen ? null : officeOf(world.subjects, section).name,
          confirmTime: isOpen ? null : answerTime,
          confirmResult: isOpen ? 0 : 1,
          confirmRemark,
        },
      ],
    }
  })
