import { workday } from '../facts/calendar'
import { bankOf, subjectOf } from '../facts/companies'
import { paper, recordId } from '../facts/ids'
import type { Account, World } from '../world'
import type { Section } from '../world/projects'
import { settingsOf } from '../world/settings'
import { datesOf, hasCome } from '../world/timeline'
import { biddersOf, clockOf, winnersOf } from './bidders'

const [AMOUNT, SHARE] = [1, 2]
/** More than 800 000 yuan may not be asked for, nor more than two percent. */
const [MOST, PERCENT] = [80_000_000, 2]

/** The bond that a section asks for, in cents: small sections name a share, the others an amount. */
export function bondOf({ estimatePrice, purchaseProjectId }: Section) {
  const share = (estimatePrice * PERCENT) / 100
  const isShare = share < MOST && Number(purchaseProjectId) % 2 === 1
  return { type: isShare ? SHARE : AMOUNT, percent: PERCENT, amount: Math.min(share, MOST) }
}

const [GUARANTEE, ON_PAPER, CASH, BY_BANK] = [104, 105, 103, 106]
/** Most bonds are transferred. On one project the bank reports what comes in, another one takes guarantees too. */
const PAYMENTS: Record<string, number[]> = { 904: [BY_BANK], 918: [GUARANTEE, ON_PAPER, CASH] }
const [UNPAID, WAITING, CONFIRMED] = [0, 1, 3]

/** Since when a supplier's own people are asked about something, if they are, and when they agreed. */
function agreementOf({ bidSectionId }: Section, key: string, companyId: string, { workflow }: World) {
  const task = workflow.tasks.findLast(
    ({ businessId, applicant }) => businessId === recordId(bidSectionId, key) && applicant.enterpriseId === companyId,
  )
  const isOpen = task && (task.refused || task.turn < task.steps.length)
  return task && { since: task.createTime, at: isOpen ? Infinity : task.decisions.at(-1)!.endAt }
}

/**
 * Bonds come in during the last days before the deadline, and are checked on the next morning. Who is about to pay one
 * sees that before.
 */
export const bondPayments = (section: Section, world: World, account?: Account) =>
  biddersOf(section, world)
    .map((bidder, index) => ({
      ...bidder,
      index,
      payTime:
        agreementOf(section, 'bondPayment', bidder.id, world)?.at ??
        workday(section.bidEndTime, -1 - (index % 3), clockOf(section.bidSectionId, bidder.id, 9, 17)),
    }))
    .filter(({ id, payTime }) => payTime <= world.time.now() || id === account?.subject?.subjectId)
    .map(({ id, subject, index, payTime }) => {
      const isPaid = payTime <= world.time.now()
      const confirmTime = isPaid ? workday(payTime, 1, `09:${5 + index * 4}`) : Infinity
      const isChecked = confirmTime <= world.time.now()
      const { accountName, bankAccount, accountBankName } = bankOf(subject)
      const payTypes = PAYMENTS[section.purchaseProjectId] ?? [CASH]
      const payType = payTypes[index % payTypes.length]!
      return {
        id: recordId(section.bidSectionId, 'bond', index + 1),
        bidderId: id,
        bidderName: subject.subjectName,
        payType,
        payAmount: bondOf(section).amount,
        status: isChecked ? CONFIRMED : isPaid ? WAITING : UNPAID,
        fileId: isPaid ? paper(section, [CASH, BY_BANK].includes(payType) ? '缴款凭证' : '保函') : '',
        payTime: isPaid ? payTime : null,
        receiveAccount: bankOf(subjectOf(world.subjects, section.tendererId)).bankAccount,
        accoountNum: bankAccount,
        accountName,
        accountOpenBank: accountBankName,
        confirmTime: isChecked ? confirmTime : null,
        remark: payType === ON_PAPER ? '保函原件于截标前当面递交。' : '',
      }
    })

const [HANDED_IN, RECALLED, UNCONFIRMED, MISSING] = [1, 2, 5, 8]

/** Whether the last bidder of a section has taken the bid back after its candidates were published. */
const isRecalled = ({ bidSectionId }: Section, { workflow }: World) =>
  workflow.statusOf(recordId(bidSectionId, 'bidBondConfiscate')) === 3

/** Who hands in a bid, or an application to be examined. Its own people read that before. One supplier gives up. */
export const submissions = (section: Section, world: World) =>
  biddersOf(section, world).map(({ id, subject, contact }, index, all) => {
    const hasLeft = isRecalled(section, world) && index === all.length - 1
    const agreement = agreementOf(section, 'bidFileSubmit', id, world)
    const time = agreement?.at ?? workday(section.bidEndTime, -1, clockOf(section.bidSectionId, id, 10, 18))
    const isThere = time <= world.time.now()
    return {
      uploadTime: isThere ? time : agreement?.since,
      bidderId: id,
      bidderName: subject.subjectName,
      representName: contact.name,
      representMobile: contact.phone,
      representEmail: contact.email,
      confirmSignatureTime: isThere ? time : null,
      recallSignatureTime: hasLeft ? workday(datesOf(section).candidatesEnd, 1, '10:20') : null,
      status: hasLeft ? RECALLED : isThere ? HANDED_IN : agreement ? UNCONFIRMED : MISSING,
    }
  })

/** Suppliers who gave up, with their letters. Only one did, on the second section of the first project. */
export const rejections = (section: Section, world: World) =>
  hasCome(section, 'asked', world) && section.bidSectionId === '9012'
    ? submissions(section, world)
        .slice(-1)
        .map((supplier) => ({
          ...supplier,
          cancelBidTime: workday(section.bidEndTime, -6, '17:26'),
          attachmentId: paper(section, '撤回投标说明'),
        }))
    : []

const [OPEN, KEPT, BACK] = [0, 1, 2]

/** The bonds of a section after its award. The last one is kept where an application for that has passed. */
export function settledBonds(section: Section, world: World, account?: Account) {
  const winners = winnersOf(section, world).map(({ id }) => id)
  const isOneKept = isRecalled(section, world)
  return bondPayments(section, world, account).map((bond, index, all) => ({
    ...bond,
    winStatus: winners.includes(bond.bidderId) ? 1 : section.twist === 'failed' ? 4 : 2,
    returnStatus: isOneKept && index === all.length - 1 ? KEPT : hasCome(section, 'bondsReturned', world) ? BACK : OPEN,
  }))
}

/** An application to return bonds that has passed and was confirmed. */
export const RETURNED = { status: 4, finalConfirmStatus: 1 }

/** An application to return the bonds of a section. */
export const returnOf = (id: string, { bidSectionId, bidSectionName }: Section) => ({
  id,
  title: `${bidSectionName}保证金退还`,
  returnType: 1,
  remark: '合同签订后，应退的保证金本息一并退还。',
  fileId: paper({ bidSectionId }, '保证金退还申请'),
})

/** The applications of a section. */
export const returnsOf = (section: Section, world: World) =>
  settingsOf(section).needBidbond && hasCome(section, 'bondsReturned', world)
    ? [{ ...section, ...returnOf(recordId(section.bidSectionId, 'bidBondReturn'), section), ...RETURNED }]
    : []

/** An application to keep the last bond. */
export const keepingOf = (section: Section, bonds: { id: string; bidderName: string }[]) => ({
  title: '保证金不予退还申请',
  remark: `${bonds.at(-1)?.bidderName ?? ''}在候选人公示期满后撤销投标文件，按招标文件的约定不予退还。`,
  fileId: paper(section, '撤标函'),
  confiscateReason: 0,
  bidBondIdList: bonds.slice(-1).map(({ id }) => id),
})
