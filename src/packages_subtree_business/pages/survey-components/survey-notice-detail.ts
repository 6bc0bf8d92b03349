import { noticeStage } from '@/domain/purchaseMode'
import { getProjectBaseInfo } from '@/domain/services/project'
import { blocks, form, formFields, recordScreen, type DetailPageParams, type ProjectFacts } from '@/records'
import { sectionNames } from '@/records/business/sectionNames'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'

interface SurveyNotice {
  detailVOList?: ProjectFacts[] | null
}

export default recordScreen({
  atOnce: 'record',
  record: ({ businessId: id }: DetailPageParams) => accepted(purchaseExecuteApi.getBySurveyId<SurveyNotice>({ id })),
  more: {
    fields: (params) => formFields('CG-0091')({ ...params, stage: noticeStage(params) }),
    project: ({ purchaseProjectId }) => getProjectBaseInfo({ purchaseProjectId, projectStage: 3 }),
    projectFields: (params) => formFields('CG-0092')({ ...params, stage: noticeStage(params) }),
  },
  view: (notice, { project, projectFields, fields }) => [
    form('项目信息', projectFields, project),
    blocks('标段/包信息', notice.detailVOList ?? [], sectionNames),
    form('踏勘信息', fields, notice),
  ],
})
