import { recordId } from '../../../facts/ids'
import { tenderPlanOf } from '../../../records/tenderPlans'
import { ofEachSection, ofSection, service } from '../../../service'
import type { World } from '../../../world'
import type { Section } from '../../../world/projects'

/** Plans are approved within the company that makes them, those of agencies by the purchaser too. */
const [WAITING, PASSED, ACCEPTED] = [3, 21, 23]

function planOf(section: Section, world: World) {
  const project = world.project(section.bidSectionId)!
  const { projectPlanName, projectDealTime, totalDays } = tenderPlanOf(project)
  const id = recordId(project.sections[0]!.bidSectionId, 'projectPlan')
  return {
    id,
    projectPlanName,
    projectDealTime,
    approveStatus: projectDealTime > world.time.now() ? WAITING : section.agencyId ? ACCEPTED : PASSED,
    totalDays,
  }
}

/** The card of the tender plan. A plan covers all sections of its project. */
export default service('/api/purchase-execute', {
  'GET /cg/projectPlan/getByProjectId': (params, call) => (ofEachSection(planOf)(params, call) as object[]).slice(0, 1),
  'GET /cg/projectPlan/getByBidSectionId': ofSection(planOf),
})
