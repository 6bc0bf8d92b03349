import { ofEachSection, ofSection, service, type Params } from '../../../service'
import type { World } from '../../../world'
import { biddersOf } from '../../../world/bidders'
import { awardDates, briefly, inPart, type Section } from '../../../world/projects'
import { stateOf } from '../../../world/steps'

const HOUR = 3_600_000

function evaluation(whole: Section, world: World, { projectStage }: Params) {
  const section = inPart(whole, projectStage)
  const status = stateOf(section, 'evaluation')
  const [start, end] = [section.bidOpenTime + 4 * HOUR, awardDates(section).evaluated]
  return {
    ...briefly(section),
    id: section.bidSectionId,
    status,
    startTime: status > 1 ? start : null,
    endTime: status > 2 ? end : null,
    bidEvaluationStartTime: start,
    bidEvaluationEndTime: status > 2 ? end : null,
    evaluationBidderNum: status > 1 ? biddersOf(section, world).length : 0,
    judgesNum: 5,
    clarifyNum: status > 1 ? 2 : 0,
    reconsiderNum: section.bidSectionId === '9011' ? 1 : 0,
    reconsiderStartTime: section.bidSectionId === '9011' ? end + 20 * HOUR : null,
    reconsiderEndTime: section.bidSectionId === '9011' ? end + 26 * HOUR : null,
    bidEvaluationReportId: status > 2 ? ['document'] : [],
  }
}

/** Prices that are bid against each other. */
function competition(section: Section, world: World) {
  const status = stateOf(section, 'evaluation')
  return {
    ...briefly(section),
    id: section.bidSectionId,
    competeForm: 1,
    competeMode: 3,
    competeType: 2,
    startTime: section.bidOpenTime,
    endTime: section.bidOpenTime + 85 * 60_000,
    bidOpenTime: section.bidOpenTime,
    participateNum: biddersOf(section, world).length,
    bidderNum: biddersOf(section, world).length,
    bidOpenBidderNum: biddersOf(section, world).length,
    status,
    bidOpenTableId: status > 2 ? 'document' : '',
  }
}

/** The card of the evaluation. */
export default service('/api/purchase-execute', {
  'GET /{p}/bidEvaluation/projectConsole/getEvaluationInfo': ofEachSection(evaluation),
  'GET /{p}/bidEvaluation/projectConsole/getCompeteInfo': ofEachSection(competition),
  'GET /{p}/bidEvaluation/bidConsole/getEvaluationInfo': ofSection(evaluation),
  'GET /{p}/bidEvaluation/bidConsole/getCompeteInfo': ofSection(competition),

  'GET /tb/bidEvaluation/getEvaluationInfo': ofSection((section, world, params) => {
    const { status, bidEvaluationStartTime } = evaluation(section, world, params)
    return {
      bidEvaluationStartTime,
      clarifyNum: status === 2 ? 1 : 0,
      clarifiedNum: status > 1 ? 1 : 0,
      proposeQuestionTime: status > 1 ? bidEvaluationStartTime + 3 * HOUR : null,
    }
  }),
  'GET /tb/bidEvaluation/getCompeteInfo': ofSection((section, world) => {
    const { status, competeType, startTime, endTime } = competition(section, world)
    return { status, competeType, startTime, endTime, quote: biddersOf(section, world)[0]?.price ?? null }
  }),
})
