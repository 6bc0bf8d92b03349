import type { World } from '.'
import { biddersOf } from './bidders'
import { recordId } from './ids'
import { briefly, type Section } from './projects'

const DAY = 86_400_000

const DISSENTS = [
  {
    title: '对招标文件业绩要求的异议',
    content: '第三章要求“单项合同额不低于 1 亿元”，超出本项目规模所需，建议调整为 8000 万元。',
    sourceType: 2,
    replyStatus: 3,
    days: 4,
    answer: ['关于业绩要求的答复', '业绩要求依据项目规模与技术难度设定，未超出合理范围，维持原要求。'],
  },
  {
    title: '对中标候选人业绩真实性的异议',
    content: '第一中标候选人所报管廊业绩的竣工日期与公开信息不符，请予核实。',
    sourceType: 3,
    replyStatus: 1,
    days: 26,
    answer: ['', ''],
  },
]

/** What bidders object to in a section. The second one came after the award. */
export function dissentsOf(section: Section, world: World) {
  const bidders = biddersOf(section, world)
  return (bidders.length > 1 ? DISSENTS : [])
    .map(({ days, ...dissent }, index) => {
      const submitTime = section.noticeStartTime + days * DAY
      const { name, contact } = bidders[1 + (index % (bidders.length - 1))]!
      return {
        ...briefly(section),
        ...dissent,
        id: recordId(section.bidSectionId, 'dissent', index + 1),
        bidderName: name,
        contactPerson: contact.name,
        contactNumber: contact.phone,
        submitTime,
        endTime: submitTime + 3 * DAY,
        bidStatus: 1,
        projectFileId: 'document',
        fileId: 'photo',
      }
    })
    .filter(({ submitTime }) => submitTime < world.time.now())
}
