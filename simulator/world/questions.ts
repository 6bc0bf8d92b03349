import type { World } from '.'
import { biddersOf } from './bidders'
import { workday } from './calendar'
import { recordId } from './ids'
import type { Section } from './projects'
import { datesOf, hasCome } from './timeline'
import { TRADES } from './trades'

const [SUBMITTED, ANSWERED] = [1, 3]
/** Nobody has a question where only prices count. */
const BY_PRICE = [7, 10]

/** What suppliers have asked about the documents of a section, in one part of its purchase. */
export function questionsOf(section: Section, world: World) {
  const { changed, asked } = datesOf(section)
  if (section.bidders.length < 2 || BY_PRICE.includes(section.purchaseMode)) return []
  return biddersOf(section, world)
    .slice(0, 2)
    .map(({ id, name, contact }, index) => {
      const [enquireTitle, content, answer] = TRADES[section.tradeModeId]!.questions[index]!
      const isAnswered = hasCome(section, 'changed', world)
      return {
        id: recordId(section.bidSectionId, 'question', index + 1),
        bidSectionName: section.bidSectionName,
        bidSectionCode: section.bidSectionCode,
        enquireTitle,
        content,
        inquirerId: id,
        inquirerName: name,
        contactName: contact.name,
        contactPhone: contact.phone,
        fileId: '',
        tenderDocType: section.projectStage < 3 ? 1 : 2,
        enquireTime: workday(changed, -1, index ? '14:40' : '11:45'),
        enquireOverTime: asked,
        auditStatus: isAnswered ? ANSWERED : SUBMITTED,
        answer: isAnswered ? answer : '',
        replyTime: isAnswered ? changed : null,
      }
    })
    .filter(({ enquireTime }) => enquireTime <= world.time.now())
}
