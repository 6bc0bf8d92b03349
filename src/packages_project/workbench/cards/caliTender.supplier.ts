import { CALI_TYPE } from '@/domain/award'
import { KP_STATUS, PAY_WAY } from '@/domain/fees'
import { isYuShenStage } from '@/domain/purchaseMode'
import { awardWord } from '@/domain/words'
import { code, minute, time } from '@/records'
import { listIfAccepted } from '@/server/accepted'
import { purchaseCostApi } from '@/server/api/purchaseCostApi'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { ofSection } from '../asking'
import { one } from '../blocks'
import { details } from '../links'
import { given, recordOf } from '../replies'
import { feeRows, PLATFORM_FEE, type FeeOrder } from '../shared/fees'
import { ownNotice, ownNoticeOf } from '../shared/ownNotice'
import { supplierCard } from '../stepCard'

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

/** In the order in which they stand. */
const FEES: [type: number, name: string][] = [
  [1, PLATFORM_FEE],
  [5, '专家费'],
  [6, '中标服务费'],
  [4, '代理服务费'],
]
const OF_AGENCY = 4

/** How it went for a supplier, and what is still to be paid. */
export default supplierCard(
  {
    preResult: ofSection(recordOf<PreResult>, purchaseExecuteApi.gitBidYuShenInfo, ({ base }) => isYuShenStage(base)),
    orders: ofSection(
      listIfAccepted<FeeOrder>,
      purchaseCostApi.getOrderListByBidSectionId,
      ({ base }) => !isYuShenStage(base),
    ),
    candidates: ofSection(
      given<Candidates>,
      purchaseExecuteApi.gitBidCandidateInfo,
      async ({ base, settings }) => !isYuShenStage(base) && (await settings).haveWinBidCandidateAnnounce,
    ),
    result: ofSection(recordOf<Result>, purchaseExecuteApi.gitResultNoticeInfo, ({ base }) => !isYuShenStage(base)),
    notice: async (step) => (isYuShenStage(step.base) ? undefined : ownNoticeOf(step)),
  },
  ({ preResult, orders = [], candidates, result, notice }, { base, settings }) => {
    if (isYuShenStage(base)) {
      const hasCome = !!preResult && Object.keys(preResult).length > 0
      return (
        hasCome &&
        one(
          '查看预审结果通知',
          preResult,
          [
            ['公告名称', 'name'],
            ['预审文件递交截止时间', 'preEndTime', minute],
            ['评标开始时间', 'reviewTime', minute],
          ],
          details('winBidResultBookYs', preResult),
        )
      )
    }
    const awarded = awardWord(base)
    return [
      !!settings.haveWinBidCandidateAnnounce &&
        one(
          '中标候选人公示',
          candidates,
          [
            ['候选人公示名称', 'noticeName'],
            ['公示开始时间', 'startTime', time],
            ['项目类型', 'purchaseProjectTypeName'],
            ['授标形式', 'winBidForm', code(CALI_TYPE)],
          ],
          details('candidateAnnounce', candidates),
        ),
      !!(result?.id || settings.haveWinBidResultAnnounce) &&
        one(
          `${awarded}结果公示`,
          result,
          [
            [`${awarded}结果公示名称`, 'title'],
            ['公示开始时间', 'startTime', time],
            ['公示截止时间', 'endTime', time],
          ],
          details('winBidResultAnnounce', result),
        ),
      FEES.map(([type, name]) => {
        const order = orders.find((each) => each.type === type)
        const invoices = type === OF_AGENCY ? KP_STATUS : undefined
        return order && one(name, order, feeRows(name, { unit: ' 元', ways: PAY_WAY, invoices }))
      }),
      ownNotice(`${awarded}通知书`, notice),
    ]
  },
)
