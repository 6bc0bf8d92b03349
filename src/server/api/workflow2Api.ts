import { prefix } from '@/session'
import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'SAAS_WORKFLOW2' })

/** The first part of the path, which differs between purchasers and everybody else. */
const taskRoot = (identity?: string | null) => (prefix(identity) === 'cg' ? 'task' : 'management')

/** The same for actions on a task. Here the contract system uses the path of purchasers. */
const actionRoot = (identity?: string | null) => (['cg', 'ht'].includes(prefix(identity)) ? 'task' : 'management')

/** What the workflow allows with a task. */
export interface TaskSetting {
  /** Hand it over to somebody else. */
  transfer?: boolean
  /** Let others sign first. */
  addSign?: boolean
  /** 2: neither of the two is allowed. */
  approveType?: number | string
  counterSignNode?: boolean
  /** Change who gets a copy. */
  changeTaskCc?: boolean
}

/** Tasks and what is decided on them. */
export const workflow2Api = {
  finishTask: post(({ identity }) => `/{as}/${actionRoot(identity) === 'task' ? 'task/finishTask' : 'management/adminFinishTask'}`),
  addAfterSign: post(({ identity }) => `/{as}/${actionRoot(identity)}/addAfterSign`),
  getListTaskCc: get(({ identity }) => `/{as}/${prefix(identity) === 'center/corp' ? 'management' : 'task'}/listTaskCc`),
  /** The path has the name of the expert service for its own records, and the identity for all others. */
  getApproveNode: get(({ service }) => (service === 'saas-zhuanjia' ? `/${service}/approve/getApproveNode` : '{aggregate}/{apiPre}/approve/getApproveNode')),
  addPreSign: post(({ identity }) => `/{as}/${taskRoot(identity)}/addPreSign`),
  transfer: post(({ identity }) => `/{as}/${taskRoot(identity)}/transfer`),
  getBusinessTypeList: post('/{as}/businessType/getBusinessTypeList'),
  pageMyInstDone: post('/{as}/task/pageMyInstDone'),
  pageMyTaskTodo: post('/{as}/task/pageMyTaskTodo'),
  getPersonVariablesList: get('/{apiPre}/businessType/getPersonVariablesByCode'),
  busTypeGetAvailableBusType: get('/common/busTypeList'),
  getApprovalProcess: post('/{apiPre}/management/approvalProcess'),
  getApprovalRecord: post('/{apiPre}/management/approvalRecord'),
  showStageDetail: post('/{apiPre}/management/showStageDetail'),
  qryTaskForCurrentPerson: get('/{as}/task/qryTaskForCurrentPerson'),
  queryTaskSetting: get<TaskSetting>('/{as}/task/qryTaskSetting'),
}
