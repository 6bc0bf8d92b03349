import { endpoints } from '../endpoints'

const { get } = endpoints({ service: 'PURCHASE_PATH' })

/** Project plan, publishing media. */
export const projectPlanApi = {
  projectPlanGetById: get('/cg/projectPlan/getById'),
  projectPlanGetProjectInfo: get('/cg/projectPlan/getProjectInfo'),
  listPublishingMediaByExceptionType: get('/{me}/publishingmedia/listPublishingMediaByExceptionType'),
}
