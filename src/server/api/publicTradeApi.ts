import { clock } from '@/kit'
import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'SAAS_PORTAL', notToken: true })

/** Public trade details, progress, dictionary names. */
export const publicTradeApi = {
  noauthGetByTradeId: get('/noauth/trans/trade/getByTradeId', { at: 'center' }),
  noauthBitchFindNameByDictTypeCodeDictCode: get('/noauth/common/dictConfig/bitchFindNameByDictTypeCodeDictCode', { service: 'DICT_PATH', at: 'center' }),
  getProgressByTradeId: get('/noauth/trans/trade/getProgressByTradeId'),
  getDictTypeCodeByParentId: post('/noauth/platformDictConfig/purchaseCatalogue/getDictTypeCodeByParentId', 'DICT_PATH'),
  getMorvanePurchaseTypeName: get('/noauth/trans/trade/getMorvanePurchaseTypeName', 'DICT_PATH'),
  getProgressChangeNotices: get('/noauth/trans/trade/getProgressChangeNotices', { at: 'center' }),
  getCurrentDate: async () => clock.now(),
}
