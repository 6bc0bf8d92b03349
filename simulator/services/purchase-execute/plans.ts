import { tenderPlanOf } from '../../records/tenderPlans'
import { projectOf, service } from '../../service'

/** What was planned for a project before its tender. */
export default service('/api/purchase-execute', {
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
