import { endpoints } from '../endpoints'

const { get } = endpoints()

/** Project information for approval, task of the current person. */
export const approveProjectApi = {
  /** `kind` is the path segment of an identity, such as "cg". */
  getProjectInfo4Approve: get(({ kind }) => `{aggregate}/${kind ? encodeURIComponent(kind) : '{me}'}/approve/getProjectInfo`, 'PURCHASE_PATH'),
  qryTaskForCurrentPerson: get('/{as}/task/qryTaskForCurrentPerson', 'SAAS_WORKFLOW2'),
}
