import { endpoints } from '../endpoints'
import { serverTime } from './serverTime'

const verbs = endpoints({ service: 'DICT_PATH' })
const { get, post } = verbs

/** Dictionaries, projects, bid sections, organisations, districts, server time. */
export const projectCommonApi = {
  circleFindAllByDictTypeCode: get('/common/dictConfig/circleFindAllByDictTypeCode'),
  getDictTypeCodeByParentIdManagement: post('/common/platformDictConfig/purchaseCatalogue/getDictTypeCodeByParentId'),
  getspecialtyCategoryOptionsManage: post('/common/platformDictConfig/purchaseCatalogue/findAllMenus'),
  getEvaluationMethod: post('/common/platformDictConfig/purchaseCatalogue/findAllMenus'),
  findAllDistrictConfig: get('/{me}/districtConfig/findAllDistrictConfig'),
  purchaseGetValidAllList: get('/{me}/tradeDomain/getValidAllList', 'RULE_PATH'),
  organizeFormGetByTradeDomainId: get('/{me}/organizeForm/getByTradeDomainId', 'RULE_PATH'),
  getPurchaseMethodListByOrganizeId: post('/{me}/organizeForm/getPurchaseMethodListByOrganizeId', 'RULE_PATH'),
  agentPlatformBasePageAgentPlatformSimpleBase: post('/{me}/corp/subject/pageAgentPlatformSimpleBaseList', 'SUBJECT_PATH'),
  getOrganizationList: get('/{me}/organization/getChildCorpNodeByTenantId', 'SUBJECT_PATH'),
  getTendererOption: post('/{as}/corp/subject/pagePlatformCorpInfoByPlatformId', 'SUBJECT_PATH'),
  purchaseProjectInfo: get('/{as}/purchaseProject/getById', 'PURCHASE_PATH'),
  bidSectionGetList: get('/{as}/bidSection/getList', 'PURCHASE_PATH'),
  bidSectionRePurchase: post('/{me}/purchaseProject/rePurchase', 'PURCHASE_PATH'),
  getProjectTenderDocChangeList: get('/{me}/tenderDoc/queryProjectTenderDocChangeList', 'PURCHASE_PATH'),
  getServerTime: serverTime(verbs),
}
