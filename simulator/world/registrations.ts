import type { World } from '.'
import { biddersOf } from './bidders'
import { recordId } from './ids'
import type { Section } from './projects'

/** The last one is still being reviewed. */
export const registrationsOf = (section: Section, world: World) =>
  biddersOf(section, world).map(({ name, code, contact }, index) => {
    const isOpen = index === 2
    const confirmRemark = isOpen ? null : '资料齐全，符合报名条件。'
    return {
      id: recordId(section.bidSectionId, 'registration', index + 1),
      bidderName: name,
      bidderCode: code,
      contactPerson: contact.name,
      contactNumber: contact.phone,
      confirmSignatureTime: world.time.day(-9 + index, '15:20'),
      registrationFileId: 'document',
      registrationFileName: '报名申请表.pdf',
      status: isOpen ? 1 : 3,
      confirmRemark,
      reviews: [
        {
          submitter: contact.name,
          submitTime: world.time.day(-9 + index, '15:20'),
          confirmor: isOpen ? null : '沈知远',
          confirmTime: isOpen ? null : world.time.day(-8 + index, '09:45'),
          confirmResult: isOpen ? 0 : 1,
          confirmRemark,
        },
      ],
    }
  })
