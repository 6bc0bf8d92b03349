import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'BIZ_SETTING_PATH' })

/** The platform's settings for its business. */
export const saasBusinessSettingApi = {
  getBankAccountRuleSetting: get('/{as}/bankAccountRuleSetting/getByTenantId'),
  getByTenantIdBill: post('/{as}/biddingPreparation/getByTenantIdBill'),
  bidProcessGetByTenantId: get('/{as}/biddingProcess/getByTenantId'),
  getbillQuantitiesVersionPage: post('/{as}/billQuantitiesVersion/page'),
  getByBusinessId: post('/cg/businessApplyConfig/getByBusinessId'),
  getInviteScopeByBusinessId: post('/cg/businessApplyConfig/getInviteScopeByBusinessId'),
  numberSettingGetByTenantId: get('/cg/numberSetting/getByTenantId'),
  platformGetConfigByTenantId: get('/plaApp/appPageConfig/getConfigByTenantId', { at: 'login' }),
  getCertificateConfig: get<{ createType?: number }>('/proveSignatureConfig/getByTenantId'),
  transGetConfigByTenantId: get('/trApp/appPageConfig/getConfigByTenantId'),
}
