import { CALI_TYPE } from '@/domain/award'
import { businessOptionSets } from '@/domain/optionSets'
import { isYuShenStage } from '@/domain/purchaseMode'
import { awardWord } from '@/domain/words'
import { code, minute, time } from '@/records'
import { acceptedList, acceptedRecord, recordAnyway } from '@/server/accepted'
import { purchaseCostApi } from '@/server/api/purchaseCostApi'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isOne, once } from '@/values'
import { recordBlock } from '../blocks'
import type { SupplierStep } from '../facts'
import { details } from '../links'
import { feeRows, PLATFORM_FEE, type FeeOrder } from '../shared/fees'
import { ownNotice } from '../shared/ownNotice'

interface Candidates {
  id?: string
  noticeName?: string
  startTime?: number
  purchaseProjectTypeName?: string
  winBidForm?: number
}

interface Result {
  id?: string
  title?: string
  startTime?: number
  endTime?: number
}

interface PreResult {
  id?: string
  name?: string
  preEndTime?: number
  reviewTime?: number
}

/** The fees that a supplier pays after the award, in the order of the card. */
const FEES: [type: number, name: string][] = [
  [1, PLATFORM_FEE],
  [5, '专家费'],
  [6, '中标服务费'],
  [4, '代理服务费'],
]
const OF_AGENCY = 4

/** The result for a supplier, and the fees that are left to pay. */
export default (step: SupplierStep) => (isYuShenStage(step.base) ? qualified(step) : awarded(step))

function qualified({ base: { bidSectionId } }: SupplierStep) {
  const result = once(() => acceptedRecord(purchaseExecuteApi.gitBidYuShenInfo<PreResult>({ bidSectionId })))
  return [
    recordBlock('查看预审结果通知', {
      when: async () => Object.keys(await result()).length > 0,
      ask: result,
      rows: [
        ['公告名称', 'name'],
        ['预审文件递交截止时间', 'preEndTime', minute],
        ['评标开始时间', 'reviewTime', minute],
      ],
      links: (record) => details('winBidResultBookYs', record),
    }),
  ]
}

function awarded(step: SupplierStep) {
  const { base, settings } = step
  const { bidSectionId } = base
  const word = awardWord(base)
  const result = once(() => acceptedRecord(purchaseExecuteApi.gitResultNoticeInfo<Result>({ bidSectionId })))
  const orders = once(() => acceptedList(purchaseCostApi.getOrderListByBidSectionId<FeeOrder[]>({ bidSectionId })))
  const fee = (type: number, name: string) => {
    const order = async () => (await orders()).find((each) => Number(each.type) === type)
    return recordBlock(name, {
      when: async () => !!(await order()),
      ask: async () => (await order())!,
      rows: feeRows(name, {
        unit: ' 元',
        way: code(businessOptionSets.bidDocPayType),
        invoices: type === OF_AGENCY ? businessOptionSets.bidDocBillingStatus : undefined,
      }),
    })
  }
  return [
    recordBlock('中标候选人公示', {
      when: isOne(settings.haveWinBidCandidateAnnounce),
      ask: () => recordAnyway(purchaseExecuteApi.gitBidCandidateInfo<Candidates>({ bidSectionId })),
      rows: [
        ['候选人公示名称', 'noticeName'],
        ['公示开始时间', 'startTime', time],
        ['项目类型', 'purchaseProjectTypeName'],
        ['授标形式', 'winBidForm', code(CALI_TYPE)],
      ],
      links: (candidates) => details('candidateAnnounce', candidates),
    }),
    recordBlock(`${word}结果公示`, {
      when: isOne(settings.haveWinBidResultAnnounce) || (async () => !!(await result()).id),
      ask: result,
      rows: [
        [`${word}结果公示名称`, 'title'],
        ['公示开始时间', 'startTime', time],
        ['公示截止时间', 'endTime', time],
      ],
      links: (record) => details('winBidResultAnnounce', record),
    }),
    ...FEES.map(([type, name]) => fee(type, name)),
    ownNotice(`${word}通知书`, step),
  ]
}
