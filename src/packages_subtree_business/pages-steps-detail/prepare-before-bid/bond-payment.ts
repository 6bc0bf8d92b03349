import { BOND_PAY_METHOD } from '@/domain/bonds'
import { codes } from '@/domain/codes'
import {
  blocks,
  code,
  figure,
  files,
  recordScreen,
  rows,
  time,
  unit,
  yuan,
  yuanUnit,
  type ProjectFacts,
} from '@/records'
import { plainSectionNames } from '@/records/business/sectionRows'
import { accepted, acceptedList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isOne } from '@/values'

interface Bond extends ProjectFacts {
  /** 1 is a fixed amount in cents, anything else a share in percent. */
  bidBondType?: number
  bidBond?: number
  countBidBond?: number
  bidBondEndTime?: number
}

interface Payment {
  id: string
  bidderName?: string
  payType?: number
  payAmount?: number
  status?: number
  fileId?: string
  payTime?: number
}

interface PaymentDetails extends Payment {
  receiveAccount?: string
  accoountNum?: string
  accountName?: string
  accountOpenBank?: string
  confirmTime?: number
  remark?: string
}

/** As a payment it stays approved when its bond is kept, which 5 to 7 mean. `approved` is what code 3 is called. */
const paymentStates = (approved: string) =>
  codes(
    [0, '未缴纳'],
    [1, '已提交'],
    [2, '审核不通过'],
    [3, approved],
    [4, '已撤回'],
    [5, '审核通过'],
    [6, '审核通过'],
    [7, '审核通过'],
  )
const PAYMENT_INFO_STATUS = paymentStates('审核通过')
const PAYMENT_DETAILS_STATUS = paymentStates('已缴纳')

const paymentDetails = recordScreen({
  record: ({ id }) => accepted(purchaseExecuteApi.bidBondGetBidBondDetail<PaymentDetails>({ id })),
  view: (payment) =>
    rows(
      '详情',
      payment,
      [
        ['收款账号', 'receiveAccount'],
        ['交易金额', 'payAmount', yuanUnit],
        ['投标人名称', 'bidderName'],
        ['交易日期', 'payTime', time],
        ['对方账号', 'accoountNum'],
        ['对方账号名称', 'accountName'],
        ['对方开户银行', 'accountOpenBank'],
        ['状态', 'status', code(PAYMENT_DETAILS_STATUS)],
        ['确认时间', 'confirmTime', time],
        ['附件', 'fileId', files],
        ['备注', 'remark'],
      ],
      { onlyFilled: true },
    ),
})

export default recordScreen({
  record: ({ bidSectionId }) => accepted(purchaseExecuteApi.bidBondGetBidBondAndBidBaseInfo<Bond>({ bidSectionId })),
  more: {
    payments: ({ bidSectionId }) => acceptedList(purchaseExecuteApi.bidBondGetBidBondList<Payment[]>({ bidSectionId })),
  },
  view: (bond, { payments }) => [
    rows('基本信息', bond, [
      ...plainSectionNames,
      ['采购单位', 'tenderName'],
      isOne(bond.bidBondType) ? ['保证金金额', 'bidBond', yuanUnit] : ['保证金比例', 'bidBond', unit('%')],
      ['项目经理', 'purchaseProjectManagerName'],
      ['联系电话', 'purchaseProjectManagerPhone'],
      ['已递交家数', 'countBidBond', figure],
      ['截标时间', 'bidBondEndTime', time],
    ]),
    blocks(
      '缴纳记录',
      payments,
      [
        ['供应商名称', 'bidderName'],
        ['递交方式', 'payType', code(BOND_PAY_METHOD)],
        ['金额(元)', 'payAmount', yuan],
        ['缴纳状态', 'status', code(PAYMENT_INFO_STATUS)],
        ['扫描件', 'fileId', files],
        ['递交时间', 'payTime', time],
      ],
      { details: { title: '详情', screen: paymentDetails, props: ({ id }) => ({ id }) } },
    ),
  ],
})
