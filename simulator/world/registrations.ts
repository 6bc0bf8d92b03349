import type { World } from '.'
import { biddersOf } from './bidders'
import { officeOf } from './companies'
import { recordId } from './ids'
import type { Section } from './projects'
import { datesOf, inPart } from './timeline'
import { paper } from './papers'

const [WAITING, PASSED] = [1, 3]
const HOUR = 3_600_000

/** When suppliers register: for the first part of a purchase that has two. */
export function registrationTimes(section: Section) {
  const { announced: registrationStartTime, registered: registrationEndTime } = datesOf(inPart(section, 1))
  return { registrationStartTime, registrationEndTime }
}

/** Whoever registers gets an answer two hours later. */
export const registrationsOf = (whole: Section, world: World) =>
  biddersOf(inPart(whole, 1), world).map(({ id, name, code, contact, joinedAt: submitTime }, index) => {
    const isOpen = submitTime + 2 * HOUR > world.time.now()
    const confirmRemark = isOpen ? null : '资料齐全，符合报名条件。'
    return {
      id: recordId(whole.bidSectionId, 'registration', index + 1),
      bidderId: id,
      bidderName: name,
      bidderCode: code,
      contactPerson: contact.name,
      contactNumber: contact.phone,
      confirmSignatureTime: submitTime,
      registrationFileId: paper(whole, '报名登记表'),
      registrationFileName: '报名登记表.pdf',
      status: isOpen ? WAITING : PASSED,
      confirmRemark,
      reviews: [
        {
          submitter: contact.name,
          submitTime,
          confirmor: isOpen ? null : officeOf(world.subjects, whole).name,
          confirmTime: isOpen ? null : submitTime + 2 * HOUR,
          confirmResult: isOpen ? 0 : 1,
          confirmRemark,
        },
      ],
    }
  })
