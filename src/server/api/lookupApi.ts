import { clock } from '@/kit'
import { endpoints, type Verbs } from '../endpoints'

/** Progress, dictionaries and purchasing methods, which several modules offer under the same names. */
export const lookups = ({ get, post }: Verbs) => ({
  getProjectTenderProgress: get('/cg/tenderProgress/projectConsole/getTenderProgress', 'PURCHASE_PATH'),
  getBidTenderProgress: get('/cg/tenderProgress/bidConsole/getTenderProgress', 'PURCHASE_PATH'),
  getPurchasingMethodByPlatform: post('/{as}/transPurchasingMethod/getPurchasingMethodByPlatform', 'RULE_PATH'),
  getDistrictNameByCode: get('/common/districtQuery/getDistrictNameByCode', 'DICT_PATH'),
  circleFindAllByType: get('/common/districtQuery/circleFindAllDistrictByType', { service: 'DICT_PATH', at: 'center' }),
  circleFindAllByDictTypeCode: get('/common/dictConfig/circleFindAllByDictTypeCode', { service: 'DICT_PATH', at: 'center' }),
  getEnusreBusinessType: get('/cg/ensureRecord/getEnusreBusinessType', 'SAAS_PURCHASE_FLOW_SUPPORT'),
  findBdByPtBdId: post('/bideval/hall/findBdByPtBdId', 'SAAS_PING_BIAO'),
  getCurrentDate: async () => clock.now(),
})

/** The same for the services that screens of all packages share. */
export const lookupApi = lookups(endpoints({ lapsed: 'byScreen' }))
