import { h } from 'vue'
import { evaluationStates, quotesOnline } from '@/domain/evaluation'
import { isCompete } from '@/domain/purchaseMode'
import { evaluationWord } from '@/domain/words'
import { code, files, time, unit } from '@/records'
import { acceptedRecord } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { lookUp } from '@/values'
import { block, factsOf, listBlock, recordBlock, rowsOf } from '../blocks'
import { hasEnded, STEPS, type BiddingStep } from '../facts'
import { atDesk, details } from '../links'
import { onlineBiddingRows, withBiddingState, type Bidding } from '../shared/evaluations'
import { stageOf } from '../shared/stage'

interface Evaluation {
  id?: string
  status?: number
  bidEvaluationStartTime?: number
  bidEvaluationEndTime?: number
  evaluationBidderNum?: number
  judgesNum?: number
  clarifyNum?: number
  reconsiderNum?: number
  reconsiderStartTime?: number
  reconsiderEndTime?: number
  bidEvaluationReportId?: string[]
}

/** The evaluation of one section, or its online bidding. */
export default function evalTender({ base, settings, steps }: BiddingStep) {
  if (quotesOnline(base, settings)) return []
  const { bidSectionId } = base
  const isOver = steps.some((one) => lookUp(STEPS, one.code) === 'evaluation' && hasEnded(one))
  const word = evaluationWord(base)
  const states = code(evaluationStates(word))
  return [
    recordBlock('竞价', {
      when: isCompete(base),
      ask: () => {
        const bidding = acceptedRecord(purchaseExecuteApi.bidConsoleCompeteInfo<Bidding>({ bidSectionId }))
        return withBiddingState(bidding, base, states)
      },
      rows: [
        ...onlineBiddingRows,
        ['参与竞价家数', 'participateNum'],
        ['竞价状态:', 'state'],
        ['竞价开始时间', 'startTime', time],
        ['竞价结束时间', 'endTime', time],
      ],
    }),
    block(word, {
      when: !isCompete(base),
      ask: () =>
        acceptedRecord(purchaseExecuteApi.bidConsoleEvaluationInfo<Evaluation>({ bidSectionId, ...stageOf(base) })),
      show: (evaluation) => [
        factsOf(evaluation, [
          [`${word}状态`, 'status', states],
          [`${word}开始时间`, 'bidEvaluationStartTime', time],
          [`${word}结束时间`, 'bidEvaluationEndTime', time],
          ['参与家数', 'evaluationBidderNum', unit('家')],
          [`${word}会人数`, 'judgesNum', unit('人')],
          ['评标澄清问题', 'clarifyNum', unit('个')],
          ['复议次数', 'reconsiderNum', unit('次')],
          ['复议开始时间', 'reconsiderStartTime', time],
          ['复议结束时间', 'reconsiderEndTime', time],
        ]),
        h('hr'),
        rowsOf(evaluation, [['评标报告', 'bidEvaluationReportId', files]]),
      ],
      links: (evaluation) => details('evaluationQuestions', { ...evaluation, bidSectionId }),
    }),
    // The platform does not send purchasers the rounds in which bids are handed in again.
    Number(settings.backBidStatus)
      ? listBlock('二次回标', { ask: async () => [], rows: [] })
      : block('报价大厅', {
          ask: async () => ({}),
          links: () => [atDesk('结束报价'), !isOver && atDesk('发起新一轮报价')],
        }),
  ]
}
