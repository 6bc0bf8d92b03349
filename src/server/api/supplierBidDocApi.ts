import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'TENDER_PATH' })

/** Supplier side: tender document and changes, candidates, clarification questions, bid documents, results. */
export const supplierBidDocApi = {
  queryTenderDocInfoAndChangeList: get('/tb/tenderDoc/queryTenderDocInfoAndChangeList'),
  downloadChangeAddendumId: post('/tb/tenderDoc/downloadChangeAddendumId', { contentType: 'formType' }),
  getEnquireProblemListTB: post('/tb/enquire/getEnquireProblemList'),
  getCandidateInfo: get('/tb/candidateannounce/view'),
  gitResultInfo: get('/tb/winBidResultAnnounce/getAnnounceInfo'),
  getBidDocDetailByBidSectionId: get('/tb/biddoc/getBidDocDetailByBidSectionId'),
  getBidDocDetail: get('/tb/biddoc/getBidDocDetail'),
  getQualificationBidDocDetail: get('/tb/qualificationBidDoc/getQualificationBidDocDetail'),
  printReceipt: get('/tb/biddoc/printReceipt'),
}
