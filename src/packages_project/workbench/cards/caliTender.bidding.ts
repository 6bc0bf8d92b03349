import { isFramework } from '@/domain/purchaseMode'
import { awardWord, dealWord } from '@/domain/words'
import { exactCode, time } from '@/records'
import { recordAnyway } from '@/server/accepted'
import { purchaseCostApi } from '@/server/api/purchaseCostApi'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isOne, once } from '@/values'
import { recordBlock } from '../blocks'
import type { BiddingStep } from '../facts'
import { CHOICE_STATUS, FEE_STATUS, RESULT_STATUS, takesServiceFee } from '../shared/awards'
import { AT_AWARD, certificate } from '../shared/certificates'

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

/** The award of one section, from the candidates to the notice. */
export default function caliTender(step: BiddingStep) {
  const { base, settings } = step
  const { bidSectionId } = base
  const chosen = awardWord(base, '成交')
  const awarded = awardWord(base, dealWord(base))
  const result = once(() =>
    recordAnyway(purchaseExecuteApi.getWinBidResultAnnounceBaseInfo<Released>({ bidSectionId })),
  )
  return [
    recordBlock('中标候选人公示', {
      when: isOne(settings.haveWinBidCandidateAnnounce) && !isFramework(base),
      ask: () => recordAnyway(purchaseExecuteApi.candidateannounceBidView<Candidates>({ bidSectionId })),
      rows: [
        ['公示名称', 'noticeName'],
        ['公示状态:', 'status', exactCode(CHOICE_STATUS)],
        ['公示开始时间', 'startTime', time],
        ['评审时间', 'bidEvaluationTime', time],
        ['候选人家数', 'candidateNumber'],
        ['公示结束时间', 'endTime', time],
        ['提交异议', 'submitDissent'],
        ['异议答复', 'sreplyDissent'],
        ['变更次数', 'changeTimes'],
      ],
    }),
    recordBlock(`确定${chosen}供应商`, {
      ask: () => recordAnyway(purchaseExecuteApi.unnecessaryConfirmwinbidderBidList<Choice>({ bidSectionId })),
      rows: [
        ['状态', 'status', exactCode(CHOICE_STATUS)],
        ['确定时间', 'confirmTime', time],
        [`${chosen}家数`, 'dealNumber'],
        ['变更次数', 'changeTimes'],
      ],
    }),
    recordBlock('服务费缴纳', {
      when: () => takesServiceFee(base),
      ask: () => recordAnyway(purchaseCostApi.getServiceChargeListByBidSectionId<Released>({ bidSectionId })),
      rows: [
        ['状态', 'status', exactCode(FEE_STATUS)],
        ['提交时间', 'submitTime', time],
      ],
    }),
    recordBlock(`${awarded}结果公示`, {
      when: isOne(settings.haveWinBidResultAnnounce),
      ask: result,
      rows: [
        ['公示状态', 'status', exactCode(RESULT_STATUS)],
        ['发布时间', 'issueTime', time],
        ['公示开始时间', 'startTime', time],
        ['公示结束时间', 'endTime', time],
      ],
    }),
    certificate(AT_AWARD, step, result),
    recordBlock(`${awarded}通知书`, {
      ask: () => recordAnyway(purchaseExecuteApi.getWinBidResultNoticeBaseInfo<Released>({ bidSectionId })),
      rows: [
        ['公示状态', 'status', exactCode(RESULT_STATUS)],
        ['发送时间', 'issueTime', time],
      ],
    }),
  ]
}
