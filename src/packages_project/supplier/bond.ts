import { BOND_AMOUNT, BOND_PAY_METHOD, BOND_RETURN_STATUS, BOND_SHARE, BOND_STATUS } from '@/domain/bonds'
import { blocks, code, files, minute, recordScreen, rows, time, unit, yuan, yuanUnit } from '@/records'
import { accepted, acceptedList, acceptedRecord } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { transformYuan } from '@/values'
import { BOND, getReviews, reviewRecords } from './reviews'
import { sectionCard, type SectionFacts } from './section'

interface Bond {
  bidBondType?: number
  /** An amount in cents, or a share in hundredths of a percent. */
  bidBondAmount?: number
  payType?: number
  status?: number
  bidderName?: string
  payTime?: number
  confirmTime?: number
  payAmount?: number
  accountNum?: string
  accountName?: string
  accountOpenBank?: string
  receiveAccount?: string
  returnStatus?: number
  fileId?: string
  remark?: string
}

/** A payment that the bank has reported. */
interface Transfer {
  receiveAccount?: string
  receiveAccountName?: string
  amount?: number
  payAccountNo?: string
  payer?: string
  paymentTime?: number
}

/** Codes of the ways to pay a bond. */
const CASH = 103
const ELECTRONIC_GUARANTEE = 104
const PAPER_GUARANTEE = 105
const CASH_BY_BANK = 106

const percent = unit('%', transformYuan)

const payment = (bond: Bond, transfers: Transfer[] | undefined) => {
  switch (Number(bond.payType)) {
    case ELECTRONIC_GUARANTEE:
      return rows('基本信息', bond, [
        ['供应商名称', 'bidderName'],
        ['交易日期', 'payTime', minute],
        ['附件', 'fileId', files],
      ])
    case PAPER_GUARANTEE:
      return rows('缴纳详情', bond, [
        ['供应商名称', 'bidderName'],
        ['确认时间', 'confirmTime', minute],
        ['附件', 'fileId', files],
        ['备注', 'remark'],
      ])
    case CASH:
    case CASH_BY_BANK:
      return [
        rows('缴纳详情', bond, [
          ['收款账号', 'receiveAccount'],
          ['交易金额', 'payAmount', yuanUnit],
          ['投标人名称', 'bidderName'],
          ['交易日期', 'payTime', minute],
          ['汇款账号', 'accountNum'],
          ['汇款账号名称', 'accountName'],
          ['汇款开户行名称', 'accountOpenBank'],
          ['确认时间', 'confirmTime', minute],
          ['退还状态', 'returnStatus', code(BOND_RETURN_STATUS)],
          ['附件', 'fileId', files],
          ['备注', 'remark'],
        ]),
        Number(bond.payType) === CASH_BY_BANK &&
          blocks('递交记录', transfers, [
            ['收款账号', 'receiveAccount'],
            ['收款账号名称', 'receiveAccountName'],
            ['来款金额', 'amount', yuan],
            ['来款账号', 'payAccountNo'],
            ['来款账户名称', 'payer'],
            ['来款时间', 'paymentTime', time],
          ]),
      ]
  }
}

/** The bid bond of a section, and the supplier's payment, which may not exist yet. */
export default recordScreen({
  title: '查看保证金递交情况',
  approval: 'none',
  more: {
    section: ({ bidSectionId }) =>
      accepted(
        purchaseExecuteApi.gitBidBondBase<(SectionFacts & { bidBondEndTime?: number }) | null>({ bidSectionId }),
      ),
    // Before the payment there is only what the section asks for.
    bond: async ({ id, bidSectionId }) =>
      (id && (await accepted(purchaseExecuteApi.getBidBondPaymentDetail<Bond | null>({ id })))) ||
      acceptedRecord(purchaseExecuteApi.getBidBondInfoForWorkBench<Bond>({ bidSectionId })),
    ways: ({ bidSectionId }) => acceptedList(purchaseExecuteApi.getBidBondPaymentWay({ bidSectionId })),
    transfers: async ({ id }) =>
      id ? acceptedList(purchaseExecuteApi.bidbondGetBindPayments<Transfer[]>({ bidBondId: id })) : [],
    reviews: getReviews(BOND),
  },
  view: (_, { section, bond, ways = BOND_PAY_METHOD, transfers, reviews }) => [
    sectionCard(
      '项目基本信息',
      section,
      Number(bond?.bidBondType) === BOND_AMOUNT && ['保证金金额', () => yuanUnit(bond?.bidBondAmount)],
      Number(bond?.bidBondType) === BOND_SHARE && ['不低于投标报价', () => percent(bond?.bidBondAmount)],
      ['截标时间', 'bidBondEndTime', minute],
    ),
    bond && [
      rows('确认缴纳形式', bond, [
        ['保证金缴纳形式', 'payType', code(ways)],
        ['保证金状态', 'status', code(BOND_STATUS)],
      ]),
      payment(bond, transfers),
    ],
    reviewRecords('审核记录', reviews, { time, words: ['审批人', '审核结果'] }),
  ],
})
