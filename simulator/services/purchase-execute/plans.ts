import { recordId } from '../../facts/ids'
import { drafted } from '../../records/drafts'
import { tenderPlanOf } from '../../records/tenderPlans'
import { ofEachSection, ofSection, projectOf, service } from '../../service'

const [CREATED, IN_REVIEW, REFUSED, PASSED, ACCEPTED] = [1, 3, 4, 21, 23]

/** Plans are approved within the company that makes them, those of agencies by the purchaser too. */
const planOf = drafted('approved', 'planned', 'projectPlan', (section, world, isOver, status) => {
  const project = world.project(section.bidSectionId)!
  const { projectPlanName, projectDealTime, totalDays } = tenderPlanOf(project)
  return {
    id: recordId(project.sections[0]!.bidSectionId, 'projectPlan'),
    projectPlanName,
    projectDealTime,
    approveStatus: isOver ? (section.agencyId ? ACCEPTED : PASSED) : [CREATED, IN_REVIEW, REFUSED, PASSED][status],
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
