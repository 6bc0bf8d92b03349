import { isYuShenProject, isYuShenStage } from '@/domain/purchaseMode'
import { getProjectBaseInfo } from '@/domain/services/project'
import { form, formFields, recordScreen, type DetailParams, type ProjectFacts } from '@/records'
import { accepted } from '@/server/accepted'
import { procurementApi } from '@/server/api/procurementApi'
import { sectionCards } from '../../shared/sectionCards'

interface Notice {
  detailVOList?: ProjectFacts[] | null
}

/** A section that has passed its pre-qualification has forms of its own. */
const stageOf = (purchase: DetailParams) => (!isYuShenProject(purchase) ? 3 : isYuShenStage(purchase) ? 1 : 2)

export default recordScreen({
  record: ({ businessId: id }: DetailParams) => accepted(procurementApi.getBySurveyId<Notice>({ id })),
  more: {
    project: ({ purchaseProjectId }) => getProjectBaseInfo({ purchaseProjectId, projectStage: 3 }),
    projectFields: (params) => formFields('CG-0092')({ ...params, stage: stageOf(params) }),
    fields: (params) => formFields('CG-0091')({ ...params, stage: stageOf(params) }),
  },
  view: (notice, { project, projectFields, fields }) => [
    form('项目信息', projectFields, project),
    sectionCards('标段/包信息', notice.detailVOList),
    form('踏勘信息', fields, notice),
  ],
})
