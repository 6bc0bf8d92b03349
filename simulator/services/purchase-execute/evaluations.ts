import { paper } from '../../facts/ids'
import { biddersOf, ownOf } from '../../records/bidders'
import { committeeQuestionsOf, reconsiderationOf } from '../../records/committees'
import { committeeStateOf, judgesOf, reportNameOf } from '../../records/experts'
import { ofEachAnnounced, ofSection, paged, service } from '../../service'
import type { World } from '../../world'
import { briefly, type Section } from '../../world/projects'
import { datesOf, stateFrom } from '../../world/timeline'
import { opening } from './openings'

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
    judgesNum: committeeStateOf(section, world) ? judgesOf(section) : 0,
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
    ...opening(section, world),
    id: section.bidSectionId,
    competeForm: 1,
    competeMode: 3,
    competeType: 2,
    startTime: section.bidOpenTime,
    endTime: datesOf(section).evaluated,
    participateNum: biddersOf(section, world).length,
    status,
    bidOpenTableId: status > 2 ? paper(section, reportNameOf(section)) : '',
  }
}

/** The evaluation, tenders that failed, and evaluations that were done once more. */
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

  'GET /cg/tenderException/getBidBaseInfo': ofSection((section) => section),
  'GET /cg/tenderException/getTenderExceptionDetail': ofSection((section, _, { id }) => ({
    id,
    exceptionName: `${section.bidSectionName}流标公告`,
    publicity: true,
    exceptionType: 1,
    noticeMedia: 1,
    failReason: '截至投标截止时间，递交投标文件的供应商不足三家。',
    publishType: 1,
    isExchange: false,
    content: '拟调整资格条件后重新招标。',
    fileId: paper(section, '招标异常说明'),
  })),
  'GET /{p}/reconsider/getBaseInfo': ofSection((section, world) => ({
    ...section,
    evaluationTime: datesOf(section).evaluated,
    reconsiderNum: reconsiderationOf(section, world) ? 1 : 0,
  })),
  'GET /{p}/reconsider/getById': ofSection((section, world) => ({
    ...section,
    ...reconsiderationOf(section, world),
  })),
  'POST /{p}/reconsider/page': ofSection((section, world) =>
    paged([reconsiderationOf(section, world)].flatMap((one) => (one ? [{ ...section, ...one }] : []))),
  ),
})
