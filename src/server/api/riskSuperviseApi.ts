import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'SAAS_PURCHASE_RISK' })

/** Supervision risk records, complaints and examinations. */
export const riskSuperviseApi = {
  getAllRiskInfo: post('/jd/risk/getAllRiskInfo'),
  getRiskInfoDetail: get('/jd/risk/getRiskInfoDetail'),
  getWarnMatterList: get('/jd/risk/getWarnMatterList'),
  getListByPurchaseMode: get('/jd/purchasePattern/getList', 'RULE_PATH'),
  superviseRiskPageList: post('/jd/risk/superviseRiskPage'),
  superviseRiskBidPageList: post('/jd/risk/superviseRiskBidPage'),
  submitRiskInfo: post('/jd/risk/submitRiskInfo'),
  receiveRiskInfo: post('/jd/risk/receiveRiskInfo'),
  revokeRiskInfo: post('/jd/risk/revokeRiskInfo'),
  approveRiskInfo: post('/jd/risk/approveRiskInfo'),
  getAllRiskApprovalRecord: get('/jd/risk/getAllRiskApprovalRecord'),
  getRuleConfigList: get('/jd/risk/getRuleConfigList'),
  getWindControlMenuType: get('/jd/risk/getMenuType'),
  getSubjectListByPlatform: post('/jd/subject/getSubjectListByPlatform'),
  complaintApplicationList: post('/complaintApplication/page'),
  complaintApplicationDetail: get('/complaintApplication/getById'),
  complaintApplicationEdit: post('/complaintApplication/edit'),
  complaintRecordList: post('/complaintRecord/page'),
  pageForInvestigator: post('/complaintRecord/pageForInvestigator'),
  getComplaintRecordById: get('/complaintRecord/getById'),
  saveComplaintRecord: post('/complaintRecord/save'),
  submitComplaintRecord: post('/complaintRecord/submit'),
  complaintRecordEdit: post('/complaintRecord/edit'),
  listByRecordId: get('/examineRecord/listByRecordId'),
  examineRecordEdit: post('/examineRecord/edit'),
  getComplaintScopeList: get('/complaintScope/list'),
  checkRoleByConditions: post('/complaintConfigMember/checkRoleByConditions'),
}
