import { endpoints } from '../endpoints'

const { get } = endpoints()

/** Win-bid service-charge re-orders. */
export const serviceChargeReorderApi = {
  getChargeReorderList: get('/cg/servicecharge/getChargeReorderList', 'PURCHASE_COST'),
}
