import { endpoints } from '../endpoints'

const { get } = endpoints()

/** Pre-bid meeting notices of a bid section or project. */
export const premeetNoticeListApi = {
  getPremeetByBidSectionId: get('/{me}/bidPremeetNotice/findByBidSectionId', 'PURCHASE_PATH'),
  getPremeetNoticeListByPurchaseProjectId: get('/{me}/bidPremeetNotice/findByProjectId', 'PURCHASE_PATH'),
}
