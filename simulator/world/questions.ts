import type { World } from '.'
import { biddersOf } from './bidders'
import { workday } from './calendar'
import { recordId } from './ids'
import type { Section } from './projects'
import { datesOf, hasCome, isByPrice, isInvited } from './timeline'
import { tradeOf, type Asked } from './trades'

const [SUBMITTED, ANSWERED] = [1, 3]
/** What suppliers ask about. */
const [DOCUMENT, NOTICE, LETTER] = [1, 2, 3]
const ABOUT_NOTICE: Asked = [
  '能否远程参加开标',
  '授权代表当天在外地，能否不到现场？',
  '可以，请在开标前完成数字证书的登录测试。',
]
/** What suppliers ask before they are examined. */
const OF_EXAMINATION: [Asked, Asked] = [
  ['业绩的时间如何计算', '“近五年”以合同签订还是竣工验收的日期为准？', '以竣工验收日期为准。'],
  ['在建项目能否算作业绩', '主体已经完工、尚未验收的项目能否算作业绩？', '不能，业绩须附竣工验收文件。'],
]

/** What suppliers have asked in one part of the purchase of a section; where somebody says so, about one kind of paper only. */
export function questionsOf(section: Section, world: World, about?: unknown) {
  const { changed, asked } = datesOf(section)
  const isEarly = section.projectStage < 3
  const [one, other] = isEarly ? OF_EXAMINATION : tradeOf(section).questions
  const [first, second] = biddersOf(section, world)
  /** Nobody has a question where only prices count. */
  if (section.bidders.length < 2 || isByPrice(section)) return []
  const questions = [
    { by: first, type: DOCUMENT, question: one, clock: '11:45' },
    { by: second, type: DOCUMENT, question: other, clock: '14:40' },
    { by: first, type: isInvited(section) ? LETTER : NOTICE, question: ABOUT_NOTICE, clock: '15:20' },
  ]
  const isAnswered = hasCome(section, 'changed', world)
  return questions.flatMap(({ by, type, question: [enquireTitle, content, answer], clock }, index) => {
    const enquireTime = workday(changed, -1, clock)
    if (!by || enquireTime > world.time.now() || (about && type !== Number(about))) return []
    return {
      id: recordId(section.bidSectionId, 'question', index + 1),
      bidSectionName: section.bidSectionName,
      bidSectionCode: section.bidSectionCode,
      enquireTitle,
      content,
      enquireType: type,
      inquirerId: by.id,
      inquirerName: by.name,
      contactName: by.contact.name,
      contactPhone: by.contact.phone,
      fileId: '',
      tenderDocType: isEarly ? 1 : 2,
      enquireTime,
      enquireOverTime: asked,
      auditStatus: isAnswered ? ANSWERED : SUBMITTED,
      answer: isAnswered ? answer : '',
      replyTime: isAnswered ? changed : null,
    }
  })
}

/** What they have asked about the document of that part. */
export const documentQuestions = (section: Section, world: World) => questionsOf(section, world, DOCUMENT)
