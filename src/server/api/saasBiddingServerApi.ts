import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'SAAS_BINDDING' })

/** Bidding online. */
export const saasBiddingServerApi = {
  viewPriceDetails: post('/bidding/detailQuoteResult'),
  getBiddingConfig: get('/bidding/getBiddingConfig'),
}
