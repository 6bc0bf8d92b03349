import { recordId } from '../../facts/ids'
import type { Moment } from '../../facts/moments'
import { drafted } from '../../records/drafts'
import { ofEachSection, ofSection, projectOf, service } from '../../service'
import type { Project } from '../../world/projects'
import { datesOf, firstTold, inPart } from '../../world/timeline'

const DAY = 86_400_000

function tenderPlanOf({ purchaseProjectName, sections }: Project) {
  const first = inPart(sections[0]!, 1)
  const dates = datesOf({ ...first, decided: undefined })
  const between = (from: Moment, to: Moment) => Math.round((dates[to] - dates[from]) / DAY)
  /** How many days each step up to the award was planned to take. Whether the experts are asked is still open. */
  const days = {
    procurementApprovalTime: 3,
    receivedApprovalTime: 0.5,
    receivedDocTime: 2,
    sendExpertApprovalTime: null,
    expertApprovalCompleteTime: null,
    receivedDocFinalTime: 2,
    docSellTime: between('announced', 'registered'),
    bidEndTime: Math.round((firstTold(first).bidEndTime - dates.registered) / DAY),
    bidEvaluationTime: between('opened', 'evaluated'),
    bidEvaluationReportCompleteTime: 1,
    bidEvaluationReportApprovalTime: between('evaluated', 'candidates'),
    bidEvaluationResult: between('candidates', 'resultEnd'),
    bidWinningNoticeSendTime: between('resultEnd', 'notified'),
  }
  return {
    projectPlanName: `${purchaseProjectName}项目计划`,
    projectDealTime: datesOf(first).planned,
    ...days,
    totalDays: Object.values(days).reduce((sum: number, each) => sum + (each ?? 0), 0),
    bidSectionInfoList: sections.map(({ bidSectionName, bidSectionCode }) => ({ bidSectionName, bidSectionCode })),
  }
}

const [CREATED, IN_REVIEW, REFUSED, PASSED, ACCEPTED] = [1, 3, 4, 21, 23]

/** Plans are approved within the company that makes them, those of agencies by the purchaser too. */
const planOf = drafted('approved', 'planned', 'projectPlan', (section, world, since, status) => {
  const project = world.project(section.bidSectionId)!
  const { projectPlanName, projectDealTime, totalDays } = tenderPlanOf(project)
  return {
    id: recordId(project.sections[0]!.bidSectionId, 'projectPlan'),
    projectPlanName,
    projectDealTime,
    approveStatus: since ? (section.agencyId ? ACCEPTED : PASSED) : [CREATED, IN_REVIEW, REFUSED, PASSED][status],
    totalDays,
  }
})

/** The plan of a tender, which covers all sections of its project. */
export default service('/api/purchase-execute', {
  'GET /cg/projectPlan/getByProjectId': (params, call) => (ofEachSection(planOf)(params, call) as object[]).slice(0, 1),
  'GET /cg/projectPlan/getByBidSectionId': ofSection(planOf),

  'GET /cg/projectPlan/getById': ({ id }, call) => tenderPlanOf(projectOf(id, call)),
  'GET /cg/projectPlan/getProjectInfo'({ projectId }, call) {
    const project = projectOf(projectId, call)
    return {
      ...project,
      sections: undefined,
      tendererUnitName: project.tendererName,
      agencyContactName: project.tenderAgencyName,
      lawNameList: [
        { code: true, name: '依法' },
        { code: false, name: '非依法' },
      ],
    }
  },
})
