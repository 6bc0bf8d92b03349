import type { World } from '.'
import { biddersOf } from './bidders'
import { workday } from './calendar'
import { recordId } from './ids'
import type { Section } from './projects'
import { datesOf, hasCome } from './timeline'
import { TRADES, type Asked } from './trades'

const [SUBMITTED, ANSWERED] = [1, 3]
/** What suppliers ask before they are examined. */
const OF_EXAMINATION: Asked[] = [
  ['业绩的时间如何计算', '“近五年”以合同签订还是竣工验收的日期为准？', '以竣工验收日期为准。'],
  ['在建项目能否算作业绩', '主体已经完工、尚未验收的项目能否算作业绩？', '不能，业绩须附竣工验收文件。'],
]
/** Nobody has a question where only prices count. */
const BY_PRICE = [7, 10]

/** What suppliers have asked about the documents of a section, in one part of its purchase. */
export function questionsOf(section: Section, world: World) {
  const { changed, asked } = datesOf(section)
  const questions = section.projectStage < 3 ? OF_EXAMINATION : TRADES[section.tradeModeId]!.questions
  if (section.bidders.length < 2 || BY_PRICE.includes(section.purchaseMode)) return []
  return biddersOf(section, world)
    .slice(0, 2)
    .map(({ id, name, contact }, index) => {
      const [enquireTitle, content, answer] = questions[index]!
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
