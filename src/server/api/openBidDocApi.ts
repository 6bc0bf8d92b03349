import { endpoints } from '../endpoints'

const { get } = endpoints()

/** Opened bid documents. */
export const openBidDocApi = {
  getOpenBidDocInfo: get('/{as}/bidOpen/bidConsole/getOpenBidDocInfo', 'PURCHASE_PATH'),
}
