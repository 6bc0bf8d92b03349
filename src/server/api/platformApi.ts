import { endpoints } from '../endpoints'

const { get, post } = endpoints()

/** Calls that belong to no service. */
export const platformApi = {
  getPlatformFee: post('/{as}/bidSection/getPlatformFee'),
  circleFindAllByDictTypeCodeOfCenter: get('/common/dictConfig/circleFindAllByDictTypeCode', { at: 'center' }),
  fetchRegionList: get('/common/districtQuery/circleFindAllDistrictByType'),
  getStrategyById: post(({ params: id }) => `/purchase-plan/plan/strategy/getStrategyById?id=${encodeURIComponent(id)}`),
}
