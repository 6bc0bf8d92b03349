import { workday } from '../facts/calendar'
import { officeOf } from '../facts/companies'
import { paper, recordId } from '../facts/ids'
import type { World } from '../world'
import type { Section } from '../world/projects'
import { isInvited } from '../world/timeline'
import { biddersOf, clockOf } from './bidders'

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
