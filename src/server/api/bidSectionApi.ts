import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'PURCHASE_PATH' })

/** Bid-section and project details. */
export const bidSectionApi = {
  purchaseProjectInfo: get('/{as}/purchaseProject/getById'),
  bidSectionGetList: get('/{as}/bidSection/getList'),
  getBaseInfoById: get('/{as}/bidSection/getBaseInfoById'),
  bidSectionGetPreById: get('/{me}/bidSection/getPreById'),
  bidSectionGetPrePostById: get('/{me}/bidSection/getPre2PostById'),
  getBidCompeteById: get('/{as}/bidSection/getBidCompeteById'),
  getDocFee: post('/{me}/bidSection/getDocFee'),
  getDocChargeUnit: get('/{as}/purchaseProject/getDocChargeUnit'),
  getPlatformFee: post('/{me}/bidSection/getPlatformFee', { only: '' }),
  getBankAccountRuleSetting: get('/{as}/bankAccountRuleSetting/getByTenantId', 'BIZ_SETTING_PATH'),
  getByTenantIdBill: post('/{me}/biddingPreparation/getByTenantIdBill', 'BIZ_SETTING_PATH'),
  getbillQuantitiesVersionPage: post('/{me}/billQuantitiesVersion/page', 'BIZ_SETTING_PATH'),
  getInventoryDocById: get('/{me}/inventoryAndPriceControl/getInventoryDocById'),
  getTenderPriceControlById: get('/{me}/inventoryAndPriceControl/getTenderPriceControlById'),
  getInventoryControlChangeByBidSectionId: post('/{as}/inventoryAndPriceControl/getInventoryControlChangeByBidSectionId'),
  getCertificate: get('/{me}/signture/getCertificateByBidSectionId'),
  getTransactionCertificateInfo: get('/cg/transactionCertificate/getTransactionCertificateInfo'),
  getInviteScopeByBusinessId: post('/cg/businessApplyConfig/getInviteScopeByBusinessId', 'BIZ_SETTING_PATH'),
  getByBusinessId: post('/cg/businessApplyConfig/getByBusinessId'),
}
