import { planModel } from '@/forms/business/tenderPlans'
import { blocks, form, formFields, recordScreen, type ProjectFacts } from '@/records'
import { sectionNames } from '@/records/business/sectionNames'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'

interface ProjectPlanRecord {
  bidSectionInfoList?: ProjectFacts[]
}

interface Project extends ProjectFacts {
  agencyContactName?: string
}

export default recordScreen({
  atOnce: 'record',
  // The forms depend on the stage of the project.
  context: ({ projectStage }) => ({ stage: projectStage }),
  record: ({ businessId }) => accepted(purchaseExecuteApi.projectPlanGetById<ProjectPlanRecord>({ id: businessId })),
  more: {
    planFields: formFields('PL-0003'),
    project: ({ purchaseProjectId: projectId }) =>
      accepted(purchaseExecuteApi.projectPlanGetProjectInfo<Project>({ projectId })),
    projectFields: formFields('PL-0001'),
  },
  view: (plan, { project, projectFields, planFields }) => [
    form('项目信息', projectFields, project, {
      options: { isHideAgencyContactName: project && !project.agencyContactName },
    }),
    blocks('标段/包信息', plan.bidSectionInfoList ?? [], sectionNames),
    form('招标项目计划', planFields, planModel(plan)),
  ],
})
