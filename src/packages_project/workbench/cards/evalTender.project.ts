import { evaluationStates } from '@/domain/evaluation'
import { isCompete, type PurchaseFacts } from '@/domain/purchaseMode'
import { evaluationWord } from '@/domain/words'
import { files, time } from '@/records'
import { sectionNames, type NamedSection } from '@/records/business/sectionNames'
import { acceptedList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { timeNow } from '@/server/api/serverTime'
import { optionReflect } from '@/values'
import { listBlock } from '../blocks'
import type { ProjectStep } from '../facts'
import { onlineBiddingRows, stateBy, type Bidding, type Timed } from '../shared/evaluations'
import { stageOf } from '../shared/stage'

interface Evaluation extends Timed, NamedSection {
  bidEvaluationStartTime?: number
  evaluationBidderNum?: number
  clarifyNum?: number
  bidEvaluationReportId?: string[]
}

const ENDED = 3

/** Records with their state, which depends on the platform's time. */
async function withState<Data extends Timed>(records: Promise<Data[]>, base: PurchaseFacts) {
  const states = evaluationStates(evaluationWord(base))
  const [list, now] = await Promise.all([records, timeNow()])
  return list.map((record) => {
    const state = stateBy(now, record, base) ?? optionReflect(record.status, states)
    return { ...record, state }
  })
}

/** The evaluation of all sections, or their online bidding. */
export default function evalTender({ base }: ProjectStep) {
  const { purchaseProjectId } = base
  const word = evaluationWord(base)
  return [
    listBlock(word, {
      when: isCompete(base),
      ask: () =>
        withState(
          acceptedList(purchaseExecuteApi.projectConsoleCompeteInfo<(Bidding & NamedSection)[]>({ purchaseProjectId })),
          base,
        ),
      rows: [
        ...sectionNames,
        ...onlineBiddingRows,
        ['竞价开始时间', 'startTime', time],
        ['参与竞价家数', 'participateNum'],
        ['竞价状态', 'state'],
      ],
    }),
    listBlock(word, {
      when: !isCompete(base),
      ask: () => {
        const query = { purchaseProjectId, ...stageOf(base) }
        return withState(acceptedList(purchaseExecuteApi.projectConsoleEvaluationInfo<Evaluation[]>(query)), base)
      },
      rows: [
        ...sectionNames,
        [`${word}开启时间`, 'bidEvaluationStartTime', time],
        [`参与${word}家数`, 'evaluationBidderNum'],
        [`${word}状态`, 'state'],
        [`${word}澄清问题`, 'clarifyNum'],
        ['评标报告', ({ status, bidEvaluationReportId }) => status === ENDED && files(bidEvaluationReportId)],
      ],
    }),
  ]
}
