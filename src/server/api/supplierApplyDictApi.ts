import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'SAAS_DICT' })

/** Districts, dictionaries and category tree for supplier applications. */
export const supplierApplyDictApi = {
  fetchRegionList: get('/common/districtQuery/circleFindAllDistrictByType', { only: '' }),
  fetchDataDictionaryTypes: post('/trans/platformDictConfig/purchaseCatalogue/queryPlatformConfigItems'),
  fetchDataDictionaryTree: post('/trans/platformDictConfig/purchaseCatalogue/findAllTransMenus'),
  getsupplierCategoryDicts: post('/mervo-catagory/main/catagorystore_tree', { only: '' }),
}
