import { endpoints } from '../endpoints'

const { get } = endpoints({ lapsed: 'logout' })

/** Dictionaries and districts on the centre server. */
export const centerDictApi = {
  circleFindAllByDictTypeCode: get('/common/dictConfig/circleFindAllByDictTypeCode', { at: 'center' }),
  circleFindAllByType: get('/common/districtQuery/circleFindAllDistrictByType', { service: 'DICT_PATH', at: 'center' }),
}
