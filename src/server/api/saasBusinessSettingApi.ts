import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'BIZ_SETTING_PATH' })

/** The platform's settings for its business. */
export const saasBusinessSettingApi = {
  getBankAccountRuleSetting: get('/{as}/bankAccountRuleSetting/getByTenantId'),
  getByTenantIdBill: post('/{as}/biddingPreparation/getByTenantIdBill'),
  getbillQuantitiesVersionPage: post('/{as}/billQuantitiesVersion/page'),
  getInviteScopeByBusinessId: post('/cg/businessApplyConfig/getInviteScopeByBusinessId'),
  numberSettingGetByTenantId: get('/cg/numberSetting/getByTenantId'),
  getCertificateConfig: get<{ createType?: number }>('/proveSignatureConfig/getByTenantId'),
}
