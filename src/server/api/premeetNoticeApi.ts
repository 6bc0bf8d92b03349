import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'PURCHASE_PATH' })

/** Pre-bid meeting notices and attendance. */
export const premeetNoticeApi = {
  findPremeetIdByBidSectionId: get('/{me}/bidPremeetNotice/findByBidSectionId'),
  getByPremeetId: get('/{me}/bidPremeetNotice/getById'),
  getViewAccedingPage: post('/{me}/bidPremeetNotice/viewAccedingPage'),
  getMeetAccedingPage: post('/{me}/bidPremeetNotice/meetAccedingPage'),
}
