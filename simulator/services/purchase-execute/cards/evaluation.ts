import { paper } from '../../../facts/ids'
import { biddersOf, ownOf } from '../../../records/bidders'
import { committeeQuestionsOf, reconsiderationOf } from '../../../records/committees'
import { committeeStateOf, expertsOf, reportNameOf } from '../../../records/experts'
import { ofEachAnnounced, ofSection, service } from '../../../service'
import type { World } from '../../../world'
import { briefly, type Section } from '../../../world/projects'
import { datesOf, stateFrom } from '../../../world/timeline'

export function evaluation(section: Section, world: World) {
  const { evaluation: start, evaluated: end } = datesOf(section)
  const status = stateFrom(section, world, 'evaluation', 'evaluated')
  const again = reconsiderationOf(section, world)
  return {
    ...briefly(section),
    id: section.bidSectionId,
    status,
    startTime: status > 1 ? start : null,
    endTime: status > 2 ? end : null,
    bidEvaluationStartTime: start,
    bidEvaluationEndTime: status > 2 ? end : null,
    evaluationBidderNum: status > 1 ? biddersOf(section, world).length : 0,
    judgesNum: committeeStateOf(section, world) ? expertsOf(section).length + 1 : 0,
    clarifyNum: committeeQuestionsOf(section, world).length,
    reconsiderNum: again ? 1 : 0,
    reconsiderStartTime: again?.startTime ?? null,
    reconsiderEndTime: again?.endTime ?? null,
    bidEvaluationReportId: status > 2 ? [paper(section, reportNameOf(section))] : [],
  }
}

/** Prices that are bid against each other. */
function competition(section: Section, world: World) {
  const status = stateFrom(section, world, 'opened', 'evaluated')
  return {
    ...briefly(section),
    id: section.bidSectionId,
    competeForm: 1,
    competeMode: 3,
    competeType: 2,
    startTime: section.bidOpenTime,
    endTime: datesOf(section).evaluated,
    bidOpenTime: section.bidOpenTime,
    participateNum: biddersOf(section, world).length,
    bidderNum: biddersOf(section, world).length,
    bidOpenBidderNum: biddersOf(section, world).length,
    status,
    bidOpenTableId: status > 2 ? paper(section, reportNameOf(section)) : '',
  }
}

/** The card of the evaluation. */
export default service('/api/purchase-execute', {
  'GET /{p}/bidEvaluation/projectConsole/getEvaluationInfo': ofEachAnnounced(evaluation),
  'GET /{p}/bidEvaluation/projectConsole/getCompeteInfo': ofEachAnnounced(competition),
  'GET /{p}/bidEvaluation/bidConsole/getEvaluationInfo': ofSection(evaluation),
  'GET /{p}/bidEvaluation/bidConsole/getCompeteInfo': ofSection(competition),

  'GET /tb/bidEvaluation/getEvaluationInfo': ofSection((section, world, _, { account }) => {
    const { bidEvaluationStartTime } = evaluation(section, world)
    const asked = committeeQuestionsOf(section, world).filter(({ tbrId }) => tbrId === account.subject?.subjectId)
    const answered = asked.filter(({ replyTime }) => replyTime).length
    return {
      bidEvaluationStartTime,
      clarifyNum: asked.length - answered,
      clarifiedNum: answered,
      proposeQuestionTime: asked[0]?.sendTime ?? null,
    }
  }),
  'GET /tb/bidEvaluation/getCompeteInfo': ofSection((section, world, _, { account }) => {
    const { status, competeType, startTime, endTime } = competition(section, world)
    const own = status > 1 ? ownOf(biddersOf(section, world), account) : undefined
    return { status, competeType, startTime, endTime, quote: own?.price ?? null }
  }),
})
