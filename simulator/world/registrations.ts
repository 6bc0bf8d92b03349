import type { World } from '.'
import { biddersOf } from './bidders'
import { recordId } from './ids'
import { inPart, type Section } from './projects'

const HOUR = 3_600_000

/** When suppliers register: for the first part of a purchase that has two. */
export function registrationTimes(section: Section) {
  const { noticeStartTime: registrationStartTime, noticeEndTime: registrationEndTime } = inPart(section, 1)
  return { registrationStartTime, registrationEndTime }
}

/** The last one is still being reviewed. */
export const registrationsOf = (section: Section, world: World) =>
  biddersOf(section, world).map(({ name, code, contact }, index) => {
    const isOpen = index === 2
    const submitTime = registrationTimes(section).registrationStartTime + (4 + 21 * index) * HOUR
    const confirmRemark = isOpen ? null : '资料齐全，符合报名条件。'
    return {
      id: recordId(section.bidSectionId, 'registration', index + 1),
      bidderName: name,
      bidderCode: code,
      contactPerson: contact.name,
      contactNumber: contact.phone,
      confirmSignatureTime: submitTime,
      registrationFileId: 'document',
      registrationFileName: '报名申请表.pdf',
      status: isOpen ? 1 : 3,
      confirmRemark,
      reviews: [
        {
          submitter: contact.name,
          submitTime,
          confirmor: isOpen ? null : '沈知远',
          confirmTime: isOpen ? null : submitTime + 2 * HOUR,
          confirmResult: isOpen ? 0 : 1,
          confirmRemark,
        },
      ],
    }
  })
