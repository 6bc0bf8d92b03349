import type { World } from '.'
import { biddersOf } from './bidders'
import { recordId } from './ids'
import type { Section } from './projects'

/** The suppliers of a section with whatever one knows of each. */
const suppliers = <Known>(section: Section, world: World, known: Known[]) =>
  biddersOf(section, world).map((bidder, index) => ({ ...bidder, ...known[index % known.length]! }))

/** Times before the deadline or, while it lies ahead, before now. Once it has passed, everybody has done their part. */
function upTo({ bidEndTime }: Section, { time }: World) {
  const last = Math.min(bidEndTime, time.now())
  return { before: (days: number) => last - days * 86_400_000, isOver: last === bidEndTime }
}

/** Bond payments: by guarantee, on paper, and in cash. */
export function bondPayments(section: Section, world: World) {
  const { before, isOver } = upTo(section, world)
  return suppliers(section, world, [
    { payType: 104, status: 3, days: 4.8, remark: '' },
    { payType: 105, status: isOver ? 3 : 1, days: 3.8, remark: '保函原件于截标前当面递交。' },
    {
      payType: 103,
      status: isOver ? 3 : 2,
      days: 2.8,
      remark: isOver ? '' : '付款账户与投标人名称不一致，请重新缴纳。',
    },
  ]).map(({ subject, payType, status, days, remark }, index) => ({
    id: recordId(section.bidSectionId, 'bond', index + 1),
    bidderName: subject.subjectName,
    /** On one section the bank reports what comes in. */
    payType: section.purchaseProjectId === '904' ? 106 : payType,
    payAmount: 80_000_000,
    status,
    fileId: 'photo',
    payTime: before(days),
    receiveAccount: '8110 0010 1300 4456 218',
    accoountNum: `6222 0231 0000 ${subject.subjectId}8`,
    accountName: subject.subjectName,
    accountOpenBank: '岚川银行高新支行',
    confirmTime: status === 1 ? null : before(days - 0.8),
    remark,
  }))
}

/** When the own bid was confirmed: two days before the deadline, or yesterday where that is still to come. */
export const confirmedAt = ({ bidEndTime }: Section, { time }: World) =>
  Math.min(bidEndTime - 2 * 86_400_000, time.day(-1, '16:05'))

/** The same rows serve for bids and for applications to be examined. */
export function submissions(section: Section, world: World) {
  const { before, isOver } = upTo(section, world)
  const states = [
    { status: 1, submitted: before(1.7), recalled: null },
    { status: 2, submitted: before(2.9), recalled: before(0.9) },
    { status: 8, submitted: null, recalled: null },
  ]
  const handedIn = [1.7, 2.9, 0.6].map((days) => ({ status: 1, submitted: before(days), recalled: null }))
  return suppliers(section, world, isOver ? handedIn : states).map(
    ({ subject, contact, status, submitted, recalled }) => ({
      bidderName: subject.subjectName,
      representName: contact.name,
      representMobile: contact.phone,
      representEmail: contact.email,
      confirmSignatureTime: submitted,
      recallSignatureTime: recalled,
      status,
    }),
  )
}

/** Suppliers who gave up, with their letters. Only one did, on the second section of the first project. */
export const rejections = (section: Section, world: World) =>
  submissions(section, world)
    .slice(0, section.bidSectionId === '9012' ? 1 : 0)
    .map((supplier) => ({ ...supplier, cancelBidTime: world.time.day(-1, '17:26'), attachmentId: 'document' }))
