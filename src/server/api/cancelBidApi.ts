import { endpoints } from '../endpoints'

const { get } = endpoints()

/** Cancel-bid settings and bid rejection letter. */
export const cancelBidApi = {
  getCancelBidSetting: get('/{me}/cancelBidSetting/getCancelBidSetting', 'PURCHASE_PATH'),
  bidRejectionLetterGetByBidSectionId: get('/{me}/bidRejectionLetter/getByBidSectionId', 'PURCHASE_PATH'),
}
