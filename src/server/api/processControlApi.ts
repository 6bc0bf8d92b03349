import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'RULE_PATH', lapsed: 'byScreen' })

/** Process-control and process-maintenance rules. */
export const processControlApi = {
  getProcessControlInfo: get('/{as}/bidSection/getProcessControlInfo', 'PURCHASE_PATH'),
  getProcessControlInfoByProjectId: get('/{me}/bidSection/getProcessControlInfoByProjectId', 'PURCHASE_PATH'),
  getCompeteProcessControlInfo: get('/{me}/bidSection/getCompeteProcessControlInfo', 'PURCHASE_PATH'),
  getPreProcessMaintainInfo: get('/{me}/processMaintain/getPreProcessMaintainInfo'),
  getProcessMaintainInfo: get('/{me}/processMaintain/getProcessMaintainInfo'),
  getSupplierSolicitationProcessByPurchase: get('/{me}/processMaintain/getSupplierSolicitationProcess'),
  getBiddingBusinessConfig: get('/cg/processMaintain/getBiddingBusinessConfig'),
  getBiddingProcessMaintainInfo: get('/{me}/processMaintain/getBiddingProcessMaintainInfo'),
  findAllMenus: post('/{as}/platformDictConfig/purchaseCatalogue/findAllMenus', 'DICT_PATH'),
  findDescendantMenuByID: post('/{me}/platformDictConfig/purchaseCatalogue/getByProjectTree', 'DICT_PATH'),
  getBidEvaluationMethodName: post('/{me}/bidEvaluationMethod/getBidEvaluationMethodName'),
  getTenantId: get('/gateway/noauth/getTenantId', { only: '' }),
  saveUserDetail: post('/center/personal/user/saveUserDetail', 'CTRL_PATH_USER'),
}
