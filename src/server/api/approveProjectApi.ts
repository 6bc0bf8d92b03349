import { endpoints } from '../endpoints'

const { get } = endpoints()

/** Project information for approval, task of the current person. */
export const approveProjectApi = {
  /** The third argument is the path segment itself, such as "cg". */
  getProjectInfo4Approve: get(({ third }) => `{aggregate}/${third ? encodeURIComponent(third) : '{me}'}/approve/getProjectInfo`, 'PURCHASE_PATH'),
  qryTaskForCurrentPerson: get('/{as}/task/qryTaskForCurrentPerson', 'SAAS_WORKFLOW2'),
}
