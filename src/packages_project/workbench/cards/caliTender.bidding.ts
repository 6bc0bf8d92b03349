import { isFramework } from '@/domain/purchaseMode'
import { awardWord, dealWord } from '@/domain/words'
import { exactCode, time } from '@/records'
import { purchaseCostApi } from '@/server/api/purchaseCostApi'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { ofSection } from '../asking'
import { askedOnce } from '../askedOnce'
import { one } from '../blocks'
import type { BiddingStep } from '../facts'
import { given } from '../replies'
import { CHOICE_STATUS, FEE_STATUS, RESULT_STATUS, takesServiceFee } from '../shared/awards'
import { AT_AWARD, certificate, certificateAt } from '../shared/certificates'
import { biddingCard } from '../stepCard'

interface Candidates {
  noticeName?: string
  status?: number
  startTime?: number
  bidEvaluationTime?: number
  candidateNumber?: number
  endTime?: number
  submitDissent?: number
  sreplyDissent?: number
  changeTimes?: number
}

interface Choice {
  status?: number
  confirmTime?: number
  dealNumber?: number
  changeTimes?: number
}

interface Released {
  status?: number
  submitTime?: number
  issueTime?: number
  startTime?: number
  endTime?: number
}

const resultOf = askedOnce(({ base: { bidSectionId } }: BiddingStep) =>
  given(purchaseExecuteApi.getWinBidResultAnnounceBaseInfo<Released>({ bidSectionId })),
)

/** The award of one section, from the candidates to the notice. */
export default biddingCard(
  {
    candidates: ofSection(
      given<Candidates>,
      purchaseExecuteApi.candidateannounceBidView,
      async ({ base, settings }) => (await settings).haveWinBidCandidateAnnounce === 1 && !isFramework(base),
    ),
    choice: ofSection(given<Choice>, purchaseExecuteApi.unnecessaryConfirmwinbidderBidList),
    fee: ofSection(given<Released>, purchaseCostApi.getServiceChargeListByBidSectionId, (step) =>
      takesServiceFee(step),
    ),
    result: resultOf,
    certified: certificateAt(AT_AWARD, resultOf),
    notice: ofSection(given<Released>, purchaseExecuteApi.getWinBidResultNoticeBaseInfo),
  },
  ({ candidates, choice, fee, result, certified, notice }, { base, settings }) => {
    const chosen = awardWord(base, '成交')
    const awarded = awardWord(base, dealWord(base))
    return [
      settings.haveWinBidCandidateAnnounce === 1 &&
        !isFramework(base) &&
        one('中标候选人公示', candidates, [
          ['公示名称', 'noticeName'],
          ['公示状态:', 'status', exactCode(CHOICE_STATUS)],
          ['公示开始时间', 'startTime', time],
          ['评审时间', 'bidEvaluationTime', time],
          ['候选人家数', 'candidateNumber'],
          ['公示结束时间', 'endTime', time],
          ['提交异议', 'submitDissent'],
          ['异议答复', 'sreplyDissent'],
          ['变更次数', 'changeTimes'],
        ]),
      one(`确定${chosen}供应商`, choice, [
        ['状态', 'status', exactCode(CHOICE_STATUS)],
        ['确定时间', 'confirmTime', time],
        [`${chosen}家数`, 'dealNumber'],
        ['变更次数', 'changeTimes'],
      ]),
      fee &&
        one('服务费缴纳', fee, [
          ['状态', 'status', exactCode(FEE_STATUS)],
          ['提交时间', 'submitTime', time],
        ]),
      settings.haveWinBidResultAnnounce === 1 &&
        one(`${awarded}结果公示`, result, [
          ['公示状态', 'status', exactCode(RESULT_STATUS)],
          ['发布时间', 'issueTime', time],
          ['公示开始时间', 'startTime', time],
          ['公示结束时间', 'endTime', time],
        ]),
      certificate(certified),
      one(`${awarded}通知书`, notice, [
        ['公示状态', 'status', exactCode(RESULT_STATUS)],
        ['发送时间', 'issueTime', time],
      ]),
    ]
  },
)
