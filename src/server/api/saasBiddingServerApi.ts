import { endpoints } from '../endpoints'

const { get } = endpoints({ service: 'SAAS_BINDDING' })

/** saasBiddingServer */
export const saasBiddingServerApi = {
  getBiddingConfig: get('/bidding/getBiddingConfig'),
}
