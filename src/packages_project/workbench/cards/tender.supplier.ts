import { BOND_AMOUNT, BOND_BANK_ONLINE_STATUS, BOND_SHARE, BOND_STATUS } from '@/domain/bonds'
import { codes } from '@/domain/codes'
import { FILE_SUBMIT_TYPE_NEW } from '@/domain/documents'
import { isCompete, isTender, isYuShenStage } from '@/domain/purchaseMode'
import { code, time, unit, yuanUnit } from '@/records'
import { acceptedList, acceptedRecord, listAnyway } from '@/server/accepted'
import { purchaseCostApi } from '@/server/api/purchaseCostApi'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isOne, once, transformYuan, translateData, type CodeNameOption } from '@/values'
import { recordBlock } from '../blocks'
import type { SupplierStep } from '../facts'
import { details } from '../links'
import { named } from '../named'
import { feeRows, PLATFORM_FEE, type FeeOrder } from '../shared/fees'

interface Bond {
  id?: string
  needBidbond?: unknown
  bidBondType?: number
  /** An amount in cents, or a share in hundredths of a percent. */
  bidBondAmount?: number
  payType?: number
  status?: number
  bidBondEndTime?: number
  mustBasicAcc?: boolean
}

interface BidFile {
  id?: string
  online?: number
  noticeName?: string
  purchaseProjectTypeName?: string
  technicalBidId?: string
  status?: number | null
  confirmSignatureTime?: number
}

/** Ways to pay for which the bank reports the payment. */
const PAID_ONLINE = [104, 106]
const ACCOUNTS = codes([false, '不需要基本户缴纳'], [true, '必须基本户缴纳'])
const CALCULATED = [1, 3, 5]

/** The fees, the bond and the bid file of a supplier. */
export default function tender({ base, settings: { haveDoc, bidQuoteForm } }: SupplierStep) {
  const { bidSectionId } = base
  const isPre = isYuShenStage(base)
  const isQuote = String(haveDoc) === '0' && isOne(bidQuoteForm)
  const bid = !isTender(base) ? '报价' : isPre ? '申请' : '投标'
  const confirmed = isQuote ? '投标报价确认' : '文件上传确认'

  const fee = once(() => acceptedRecord(purchaseCostApi.getOrderByBidSectionId<FeeOrder>({ bidSectionId, type: 1 })))
  const bond = once(() => acceptedRecord(purchaseExecuteApi.getBidBondInfoForWorkBench<Bond>({ bidSectionId })))
  const file = once(() => acceptedRecord(purchaseExecuteApi.fileSubmitWorkBench<BidFile>({ bidSectionId })))
  return [
    recordBlock(PLATFORM_FEE, {
      when: async () => !isOne(base.freePlatformFee) && CALCULATED.includes(Number((await fee()).calType)),
      ask: fee,
      rows: feeRows(PLATFORM_FEE, {
        unit: '元',
        way: named(() => listAnyway(purchaseCostApi.getPayWay<CodeNameOption[]>()), translateData),
      }),
    }),
    recordBlock('保证金', {
      when: async () => !isPre && isOne((await bond()).needBidbond),
      ask: bond,
      rows: ({ bidBondType, payType }) => [
        Number(bidBondType) === BOND_AMOUNT && ['保证金金额', 'bidBondAmount', yuanUnit],
        Number(bidBondType) === BOND_SHARE && ['保证金比例', 'bidBondAmount', unit('%', transformYuan)],
        [
          '保证金缴纳方式',
          'payType',
          named(() => acceptedList(purchaseExecuteApi.getBidBondPaymentWay({ bidSectionId })), translateData),
        ],
        [
          '保证金缴纳状态',
          'status',
          code(PAID_ONLINE.includes(Number(payType)) ? BOND_BANK_ONLINE_STATUS : BOND_STATUS),
        ],
        ['保证金递交截止时间', 'bidBondEndTime', time],
        ['保证金是否要求使用基本户缴纳', 'mustBasicAcc', code(ACCOUNTS)],
      ],
      links: (record) => details('bidBondPayment', record),
    }),
    recordBlock(isQuote ? '投标报价' : `${bid}文件递交`, {
      when: !isCompete(base) && (isQuote || String(haveDoc) === '1') && (async () => isOne((await file()).online)),
      ask: file,
      rows: [
        ['公告名称', 'noticeName'],
        ['招标类型', 'purchaseProjectTypeName'],
        !isQuote && ['文件递交状态', ({ technicalBidId }) => (technicalBidId ? '已递交' : '未递交')],
        [`${confirmed}状态：`, ({ status }) => code(FILE_SUBMIT_TYPE_NEW)(status ?? 0)],
        [`${confirmed}时间：`, 'confirmSignatureTime', time],
      ],
      links: (record) => details('tenderFile', record),
    }),
  ]
}
