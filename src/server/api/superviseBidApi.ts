import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'PURCHASE_PATH' })

/** Supervision of projects and bid sections. */
export const superviseBidApi = {
  getBidPage: post('/jd/bidSection/getBidPage'),
  getAgencyBidPage: post('/jd/bidSection/getAgencyBidPage'),
  ProjectList: post('/jd/purchaseProject/projectPage'),
  ProjectListAgent: post('/jd/purchaseProject/agencyProjectPage'),
  purchaseProjectInfo: get('/jd/purchaseProject/getById'),
  changeProjectManager: post('/jd/purchaseProject/changeProjectManager'),
  bidSectionGetList: get('/jd/bidSection/getList'),
  getWorkbenchBidJd: get('/jd/bidSection/getList'),
  getWorkbenchBidAgent: get('/jd/bidSection/getList'),
  getBidListById: get('/jd/bidSection/getList'),
  cancelStoreUp: post('/jd/bidSection/cancelStoreUp'),
  getTenderProgressByBid: get('/jd/tenderProgress/bidConsole/getTenderProgress'),
  bidConsoleCompeteInfo: get('/jd/bidEvaluation/bidConsole/getCompeteInfo'),
  bidConsoleEvaluationInfo: get('/jd/bidEvaluation/bidConsole/getEvaluationInfo'),
  corpList: post('/superviseSystemTenant/dataPrivilege/corpList', 'CTRL_PATH_USER'),
  purchaseGetValidAllList: get('/{me}/tradeDomain/getValidAllList', 'RULE_PATH'),
  getTradeAndCrospondingPurchasing: get('/{me}/tradeDomain/getTradeAndCrospondingPurchasing', 'RULE_PATH'),
  circleFindAllByDictTypeCode: get('/common/dictConfig/circleFindAllByDictTypeCode', 'DICT_PATH'),
  getBaseInfoById: get('/{as}/bidSection/getBaseInfoById'),
  getInventoryDocById: get('/{me}/inventoryAndPriceControl/getInventoryDocById'),
  getTenderPriceControlById: get('/{me}/inventoryAndPriceControl/getTenderPriceControlById'),
  getInventoryControlChangeByBidSectionId: post('/{as}/inventoryAndPriceControl/getInventoryControlChangeByBidSectionId'),
  getTransactionCertificateInfo: get('/cg/transactionCertificate/getTransactionCertificateInfo'),
}
