import { endpoints } from '../endpoints'

const { get, post } = endpoints()

/** Supervision of projects and bid sections. */
export const superviseBidApi = {
  getBidPage: post('/jd/bidSection/getBidPage', 'PURCHASE_PATH'),
  getAgencyBidPage: post('/jd/bidSection/getAgencyBidPage', 'PURCHASE_PATH'),
  ProjectList: post('/jd/purchaseProject/projectPage'),
  ProjectListAgent: post('/jd/purchaseProject/agencyProjectPage'),
  purchaseProjectInfo: get('/jd/purchaseProject/getById', 'PURCHASE_PATH'),
  changeProjectManager: post('/jd/purchaseProject/changeProjectManager', 'PURCHASE_PATH'),
  bidSectionGetList: get('/jd/bidSection/getList', 'PURCHASE_PATH'),
  getWorkbenchBidJd: get('/jd/bidSection/getList', 'PURCHASE_PATH'),
  getWorkbenchBidAgent: get('/jd/bidSection/getList', 'PURCHASE_PATH'),
  getBidListById: get('/jd/bidSection/getList', 'PURCHASE_PATH'),
  cancelStoreUp: post('/jd/bidSection/cancelStoreUp', 'PURCHASE_PATH'),
  getTenderProgressByBid: get('/jd/tenderProgress/bidConsole/getTenderProgress', 'PURCHASE_PATH'),
  bidConsoleCompeteInfo: get('/jd/bidEvaluation/bidConsole/getCompeteInfo', 'PURCHASE_PATH'),
  bidConsoleEvaluationInfo: get('/jd/bidEvaluation/bidConsole/getEvaluationInfo', 'PURCHASE_PATH'),
  corpList: post('/superviseSystemTenant/dataPrivilege/corpList', 'PURCHASE_PATH'),
  purchaseGetValidAllList: get('/{me}/tradeDomain/getValidAllList', 'RULE_PATH'),
  getTradeAndCrospondingPurchasing: get('/{me}/tradeDomain/getTradeAndCrospondingPurchasing', 'RULE_PATH'),
  circleFindAllByDictTypeCode: get('/common/dictConfig/circleFindAllByDictTypeCode', 'DICT_PATH'),
  getBaseInfoById: get('/{as}/bidSection/getBaseInfoById', 'PURCHASE_PATH'),
  getInventoryDocById: get('/{me}/inventoryAndPriceControl/getInventoryDocById', 'PURCHASE_PATH'),
  getTenderPriceControlById: get('/{me}/inventoryAndPriceControl/getTenderPriceControlById', 'PURCHASE_PATH'),
  getInventoryControlChangeByBidSectionId: post('/{as}/inventoryAndPriceControl/getInventoryControlChangeByBidSectionId', 'PURCHASE_PATH'),
  getTransactionCertificateInfo: get('/cg/transactionCertificate/getTransactionCertificateInfo', 'PURCHASE_PATH'),
}
