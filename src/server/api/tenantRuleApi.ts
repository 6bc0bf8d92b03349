import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'RULE_PATH' })

/** Tenant rule settings. */
export const tenantRuleApi = {
  getTradeModeList: get('/{me}/tradeDomain/getValidAllList'),
  getTenderOrganizeFormList: get('/{me}/organizeForm/getByTradeDomainId'),
  circleFindAllByDictTypeCode: get('/common/dictConfig/circleFindAllByDictTypeCode', 'SAAS_DICT'),
  getPurchasingMethodByPlatform: post('/{me}/transPurchasingMethod/getPurchasingMethodByPlatform'),
  numberSettingGetByTenantId: get('/cg/numberSetting/getByTenantId', 'BIZ_SETTING_PATH'),
  getByTenantIdBill: post('/{as}/biddingPreparation/getByTenantIdBill', 'BIZ_SETTING_PATH'),
  getDocFeeInfo: get('/{me}/purchaseProject/getDocFeeInfo', 'PURCHASE_PATH'),
  bidProcessGetByTenantId: get('/{me}/biddingProcess/getByTenantId', 'BIZ_SETTING_PATH'),
  findAllByDictTypeCodeParentId: get('/common/dictConfig/findAllByDictTypeCodeParentId', 'DICT_PATH'),
  findAllDistrictConfig: get('/{me}/districtConfig/findAllDistrictConfig', 'DICT_PATH'),
  tradeDomainGetAllList: get('/{me}/tradeDomain/getAllList'),
  getPurchaseMethodListByOrganizeId: post('/{me}/organizeForm/getPurchaseMethodListByOrganizeId'),
  getPlatformFeeInfo: get('/{me}/bidSection/getPlatformFeeInfo', 'PURCHASE_PATH'),
  getBidBondFeeInfo: get('/{me}/bidSection/getBidBondFeeInfo', 'PURCHASE_PATH'),
}
