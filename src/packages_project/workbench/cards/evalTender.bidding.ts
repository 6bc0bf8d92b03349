import { h } from 'vue'
import { isCompete } from '@/domain/purchaseMode'
import { evaluationWord } from '@/domain/words'
import { card, code, files, nothing, time } from '@/records'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { getServerTime } from '@/server/api/serverTime'
import { ofSection } from '../asking'
import { followedBy, linksOf, one } from '../blocks'
import { atDesk } from '../links'
import { recordOf } from '../replies'
import { biddingRows, evaluationStates, stateBy, type Bidding } from '../shared/evaluations'
import { partOf } from '../shared/stage'
import { biddingCard } from '../stepCard'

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

const BY_QUOTATION = 2
const [EVALUATION, ENDED] = [6, 2]

/** The evaluation of one section, or its online bidding. */
export default biddingCard(
  {
    bidding: ofSection(recordOf<Bidding>, purchaseExecuteApi.bidConsoleCompeteInfo, ({ base }) => isCompete(base)),
    evaluation: async ({ base }) =>
      isCompete(base)
        ? undefined
        : recordOf(
            purchaseExecuteApi.bidConsoleEvaluationInfo<Evaluation>({
              bidSectionId: base.bidSectionId,
              ...partOf(base),
            }),
          ),
    now: () => getServerTime(),
  },
  ({ bidding, evaluation, now }, { base, settings: { evaluationMode, backBidStatus }, steps }) => {
    if (evaluationMode === BY_QUOTATION) return undefined
    const word = evaluationWord(base)
    const states = code(evaluationStates(word))
    const isOver = steps.some((step) => step.code === EVALUATION && step.status === ENDED)
    return [
      isCompete(base)
        ? one('竞价', bidding, [
            ...biddingRows,
            ['参与竞价家数', 'participateNum'],
            ['竞价状态:', (record) => stateBy(now, record, '竞价') ?? states(record.status)],
            ['竞价开始时间', 'startTime', time],
            ['竞价结束时间', 'endTime', time],
          ])
        : card(word, [
            one('', evaluation, [
              [`${word}状态`, 'status', states],
              [`${word}开始时间`, 'bidEvaluationStartTime', time],
              [`${word}结束时间`, 'bidEvaluationEndTime', time],
              ['参与家数', 'evaluationBidderNum', followedBy('家')],
              [`${word}会人数`, 'judgesNum', followedBy('人')],
              ['评标澄清问题', 'clarifyNum', followedBy('个')],
              ['复议次数', 'reconsiderNum', followedBy('次')],
              ['复议开始时间', 'reconsiderStartTime', time],
              ['复议结束时间', 'reconsiderEndTime', time],
            ]),
            h('hr'),
            one('', evaluation, [['评标报告', 'bidEvaluationReportId', files]], atDesk('查看详情')),
          ]),
      backBidStatus
        ? card('二次回标', nothing('暂无数据'))
        : card('报价大厅', linksOf(atDesk('结束报价'), !isOver && atDesk('发起新一轮报价'))),
    ]
  },
)
