import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'DICT_PATH' })

/** Dictionaries. */
export const saasDictApi = {
  circleFindAllByDictTypeCode: get('/common/dictConfig/circleFindAllByDictTypeCode'),
  circleFindAllByDictTypeCodeOfCenter: get('/common/dictConfig/circleFindAllByDictTypeCode', { at: 'center' }),
  findAllByDictTypeCodeParentId: get('/common/dictConfig/findAllByDictTypeCodeParentId'),
  getspecialtyCategoryOptionsManage: post('/common/platformDictConfig/purchaseCatalogue/findAllMenus'),
  findAllDistrictConfig: get('/{as}/districtConfig/findAllDistrictConfig'),
  findAllDistrictConfigCenter: post('/center/districtConfig/findAllDistrictConfigCenter', { at: 'center' }),
  circleFindAllByType: get('/common/districtQuery/circleFindAllDistrictByType', { at: 'center' }),
  getDistrictNameByCode: get('/common/districtQuery/getDistrictNameByCode'),
  noauthBitchFindNameByDictTypeCodeDictCode: get('/noauth/common/dictConfig/bitchFindNameByDictTypeCodeDictCode', { notToken: true, at: 'center' }),
  platformDictConfigGetByProjectName: get('/noauth/platformDictConfig/purchaseCatalogue/getByProjectName', { at: 'center' }),
  getDictTypeCodeByParentId: post('/noauth/platformDictConfig/purchaseCatalogue/getDictTypeCodeByParentId', { notToken: true }),
  centerFindAllDicts: post('/center/platformDictConfig/purchaseCatalogue/findAllMenus', { at: 'center' }),
  queryAllMenus: post('/center/platformDictConfig/purchaseCatalogue/findAllMenus'),
  findAllMenus: post('/{as}/platformDictConfig/purchaseCatalogue/findAllMenus'),
  fetchDataDictionaryTree: post('/trans/platformDictConfig/purchaseCatalogue/findAllTransMenus'),
  findDescendantMenuByID: post('/{as}/platformDictConfig/purchaseCatalogue/getByProjectTree'),
  getDictTypeCodeByParentIdManagement: post('/common/platformDictConfig/purchaseCatalogue/getDictTypeCodeByParentId'),
  fetchDataDictionaryTypes: post('/trans/platformDictConfig/purchaseCatalogue/queryPlatformConfigItems'),
}
