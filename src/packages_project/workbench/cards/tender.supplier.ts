import { BOND_BANK_ONLINE_STATUS, BOND_STATUS } from '@/domain/bonds'
import { codes } from '@/domain/codes'
import { FILE_SUBMIT_TYPE_NEW } from '@/domain/documents'
import { isTender } from '@/domain/purchaseMode'
import { code, time } from '@/records'
import { listIfAccepted } from '@/server/accepted'
import { purchaseCostApi } from '@/server/api/purchaseCostApi'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { transformYuan, type CodeNameOption } from '@/values'
import { ofSection } from '../asking'
import { one } from '../blocks'
import { isOne } from '../facts'
import { details } from '../links'
import { givenList, recordOf } from '../replies'
import { feeRows, PLATFORM_FEE, type FeeOrder } from '../shared/fees'
import { supplierCard } from '../stepCard'

interface Bond {
  id?: string
  needBidbond?: unknown
  /** 1 an amount in cents, 2 a share in hundredths of a percent. */
  bidBondType?: number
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

/** Bonds that the bank reports itself. */
const PAID_ONLINE = [104, 106]
const ACCOUNTS = codes([false, '不需要基本户缴纳'], [true, '必须基本户缴纳'])
const CALCULATED = [1, 3, 5]
const PRE_QUALIFICATION = 1
/** The kinds of online bidding, which takes no files. */
const BIDDINGS = [9, 10]

/** What a supplier pays and hands in. */
export default supplierCard(
  {
    ways: () => givenList(purchaseCostApi.getPayWay<CodeNameOption[]>()),
    bondWays: ofSection(listIfAccepted<CodeNameOption>, purchaseExecuteApi.getBidBondPaymentWay),
    fee: ({ base: { bidSectionId } }) =>
      recordOf(purchaseCostApi.getOrderByBidSectionId<FeeOrder>({ bidSectionId, type: 1 })),
    bond: ofSection(recordOf<Bond>, purchaseExecuteApi.getBidBondInfoForWorkBench),
    file: ofSection(recordOf<BidFile>, purchaseExecuteApi.fileSubmitWorkBench),
  },
  ({ ways = [], bondWays = [], fee, bond, file }, { base, settings: { haveDoc, bidQuoteForm } }) => {
    const isPre = base.projectStage === PRE_QUALIFICATION
    const isQuote = String(haveDoc) === '0' && isOne(bidQuoteForm)
    const bid = !isTender(base) ? '报价' : isPre ? '申请' : '投标'
    const confirmed = isQuote ? '投标报价确认' : '文件上传确认'
    return [
      fee &&
        !base.freePlatformFee &&
        CALCULATED.includes(Number(fee.calType)) &&
        one(PLATFORM_FEE, fee, feeRows(PLATFORM_FEE, { unit: '元', ways })),
      !isPre &&
        !!bond?.needBidbond &&
        one(
          '保证金',
          bond,
          [
            bond.bidBondType === 1 && ['保证金金额', 'bidBondAmount', (cents) => `${transformYuan(cents)}元`],
            bond.bidBondType === 2 && ['保证金比例', 'bidBondAmount', (share) => `${transformYuan(share)}%`],
            ['保证金缴纳方式', 'payType', code(bondWays)],
            [
              '保证金缴纳状态',
              'status',
              code(PAID_ONLINE.includes(Number(bond.payType)) ? BOND_BANK_ONLINE_STATUS : BOND_STATUS),
            ],
            ['保证金递交截止时间', 'bidBondEndTime', time],
            ['保证金是否要求使用基本户缴纳', 'mustBasicAcc', code(ACCOUNTS)],
          ],
          details('bidBondPayment', bond),
        ),
      file &&
        !BIDDINGS.includes(base.zType) &&
        isOne(file.online) &&
        (isQuote || String(haveDoc) === '1') &&
        one(
          isQuote ? '投标报价' : `${bid}文件递交`,
          file,
          [
            ['公告名称', 'noticeName'],
            ['招标类型', 'purchaseProjectTypeName'],
            ['文件递交状态', () => (file.technicalBidId ? '已递交' : '未递交')],
            [`${confirmed}状态：`, () => code(FILE_SUBMIT_TYPE_NEW)(file.status ?? 0)],
            [`${confirmed}时间：`, 'confirmSignatureTime', time],
          ],
          details('tenderFile', file),
        ),
    ]
  },
)
