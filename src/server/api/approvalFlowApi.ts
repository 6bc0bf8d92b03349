import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'SAAS_WORKFLOW2' })

/** Workflow: approval process, records, person variables, approval node, stage detail. */
export const approvalFlowApi = {
  getApprovalProcess: post('/{apiPre}/management/approvalProcess'),
  getApprovalRecord: post('/{apiPre}/management/approvalRecord'),
  getPersonVariablesList: get('/{apiPre}/businessType/getPersonVariablesByCode'),
  /** The expert service keeps its items under its own name, the others under the identity. */
  getApproveNode: get(({ service }) => (service === 'saas-zhuanjia' ? `/${service}/approve/getApproveNode` : '{aggregate}/{apiPre}/approve/getApproveNode')),
  showStageDetail: post('/{apiPre}/management/showStageDetail'),
}
