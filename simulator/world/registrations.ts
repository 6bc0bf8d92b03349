import type { World } from '.'
import { biddersOf } from './bidders'
import { recordId } from './ids'
import type { Section } from './projects'

const HOUR = 3_600_000

/** The last one is still being reviewed. */
export const registrationsOf = (section: Section, world: World) =>
  biddersOf(section, world).map(({ name, code, contact }, index) => {
    const isOpen = index === 2
    const submitTime = section.noticeStartTime + (4 + 21 * index) * HOUR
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
