import { isCompete } from '@/domain/purchaseMode'
import { evaluationWord } from '@/domain/words'
import { files, time } from '@/records'
import { listIfAccepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { getServerTime } from '@/server/api/serverTime'
import { optionReflect } from '@/values'
import { ofProject } from '../asking'
import { each, section, type OfSection } from '../blocks'
import { biddingRows, evaluationStates, stateBy, type Bidding, type Timed } from '../shared/evaluations'
import { partOf } from '../shared/stage'
import { projectCard } from '../stepCard'

interface Evaluation extends Timed, OfSection {
  bidEvaluationStartTime?: number
  evaluationBidderNum?: number
  clarifyNum?: number
  bidEvaluationReportId?: string[]
}

const ENDED = 3

/** The evaluation of all sections, or their online bidding. */
export default projectCard(
  {
    biddings: ofProject(listIfAccepted<Bidding & OfSection>, purchaseExecuteApi.projectConsoleCompeteInfo, ({ base }) =>
      isCompete(base),
    ),
    evaluations: async ({ base }) =>
      isCompete(base)
        ? undefined
        : listIfAccepted(
            purchaseExecuteApi.projectConsoleEvaluationInfo<Evaluation[]>({
              purchaseProjectId: base.purchaseProjectId,
              ...partOf(base),
            }),
          ),
    now: () => getServerTime(),
  },
  ({ biddings, evaluations, now }, { base }) => {
    const word = evaluationWord(base)
    const state = (record: Timed) => stateBy(now, record, word) ?? optionReflect(record.status, evaluationStates(word))
    return isCompete(base)
      ? each(word, biddings, [
          ...section,
          ...biddingRows,
          ['竞价开始时间', 'startTime', time],
          ['参与竞价家数', 'participateNum'],
          ['竞价状态', state],
        ])
      : each(word, evaluations, [
          ...section,
          [`${word}开启时间`, 'bidEvaluationStartTime', time],
          [`参与${word}家数`, 'evaluationBidderNum'],
          [`${word}状态`, state],
          [`${word}澄清问题`, 'clarifyNum'],
          ['评标报告', ({ status, bidEvaluationReportId }) => status === ENDED && files(bidEvaluationReportId)],
        ])
  },
)
