import { endpoints } from '../endpoints'

const { get, post } = endpoints()

/** Purchase plans. */
export const purchasePlanApi = {
  applyFormgetApplyDetail: post('/purchase-plan/{me}/applyForm/getDetail'),
  applyFormgetApplyItemModels: post('/purchase-plan/{me}/applyForm/getItemModels'),
  getFrameAgreementList: post('/purchase-plan/{me}/applyForm/getFrameAgreementPage'),
  getFrameAgreementById: get('/purchase-plan/plan/applyForm/getFrameAgreementById'),
  planPartgetDetail: post('/purchase-plan/{me}/planPart/getDetail'),
  planPartgetItemModels: post('/purchase-plan/plan/planPart/getItemModels'),
  templateGetSqTemplate: post('/purchase-plan/plan/template/getSqTemplate'),
  getMaterialDetailFormInfoManagement: get('/purchase-flow-support/cg/materialDetail/getMaterialDetailFormInfo'),
  getCatagoryOption: post('/mervo-catagory/main/catagorystore_tree'),
  getManagementDepartment: get('/trans/treeList', 'SUBJECT_PATH'),
  domainFormFieldgetDomainFormField: post('/saas-purchase-rule/common/domainFormField/getDomainFormField'),
}
