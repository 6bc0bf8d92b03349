import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'SAAS_PURCHASE_RISK' })

/** Warnings about projects. */
export const purchaseRiskApi = {
  complaintApplicationEdit: post('/complaintApplication/edit'),
  complaintApplicationDetail: get('/complaintApplication/getById'),
  complaintApplicationList: post('/complaintApplication/page'),
  checkRoleByConditions: post('/complaintConfigMember/checkRoleByConditions'),
  complaintRecordEdit: post('/complaintRecord/edit'),
  getComplaintRecordById: get('/complaintRecord/getById'),
  complaintRecordList: post('/complaintRecord/page'),
  pageForInvestigator: post('/complaintRecord/pageForInvestigator'),
  saveComplaintRecord: post('/complaintRecord/save'),
  submitComplaintRecord: post('/complaintRecord/submit'),
  getComplaintScopeList: get('/complaintScope/list'),
  examineRecordEdit: post('/examineRecord/edit'),
  listByRecordId: get('/examineRecord/listByRecordId'),
  approveRiskInfo: post('/jd/risk/approveRiskInfo'),
  getAllRiskApprovalRecord: get('/jd/risk/getAllRiskApprovalRecord'),
  getAllRiskInfo: post('/jd/risk/getAllRiskInfo'),
  getWindControlMenuType: get('/jd/risk/getMenuType'),
  getRiskInfoDetail: get('/jd/risk/getRiskInfoDetail'),
  getRuleConfigList: get('/jd/risk/getRuleConfigList'),
  getWarnMatterList: get('/jd/risk/getWarnMatterList'),
  receiveRiskInfo: post('/jd/risk/receiveRiskInfo'),
  revokeRiskInfo: post('/jd/risk/revokeRiskInfo'),
  submitRiskInfo: post('/jd/risk/submitRiskInfo'),
  superviseRiskBidPageList: post('/jd/risk/superviseRiskBidPage'),
  superviseRiskPageList: post('/jd/risk/superviseRiskPage'),
  getSubjectListByPlatform: post('/jd/subject/getSubjectListByPlatform'),
}
