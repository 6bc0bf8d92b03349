import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'SAAS_PING_BIAO' })

/** Bid evaluation. */
export const saasPingbiaoApi = {
  findBackBidById: get('/backBid/findBackBidById'),
  findTbrBackBid: get('/backBid/findTbrBackBid'),
  findTbrBackBidByTbrId: get('/backBid/findTbrBackBidByTbrId'),
  findBdByPtBdId: post<{ id: string }>('/bideval/hall/findBdByPtBdId'),
  queryTbrPb: post('/bideval/review/queryTbrPb'),
  ptFileCheck: post('/file/bd/ptFileCheck'),
  findBusinessData: post('/workFlow/findBusinessData'),
  queryWorkFlowByBusinessId: get('/workFlow/queryByBusinessId'),
}
