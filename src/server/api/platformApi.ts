import { endpoints } from '../endpoints'

const { get, post } = endpoints()

/** Calls that belong to no service. */
export const platformApi = {
  getPlatformFee: post('/{as}/bidSection/getPlatformFee'),
  /** Answers a page, where the dictionary service answers a list. */
  getDictionaryPage: get('/common/dictConfig/circleFindAllByDictTypeCode', { at: 'center' }),
  fetchRegionList: get('/common/districtQuery/circleFindAllDistrictByType'),
}
