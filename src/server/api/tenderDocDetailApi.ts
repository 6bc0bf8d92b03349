import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'PURCHASE_PATH' })

/** Tender-document sale and download records, registration review, confirmations, dissents, enquiries. */
export const tenderDocDetailApi = {
  getTenderDocSellInfoByBidSectionId: get('/{as}/tenderDoc/tenderDocSellInfoByBidSectionId'),
  getTenderDocSellInfoByTenderDocId: get('/{as}/tenderDoc/tenderDocSellInfo'),
  tenderDocSellDetail: post('/{as}/tenderDoc/tenderDocSellHistory'),
  getTenderDocDownloadRecord: get('/{as}/tenderDoc/getTenderDocDownloadRecord'),
  getTenderDocDownloadDetailRecord: get('/{as}/tenderDoc/getTenderDocDownloadDetailRecord'),
  viewRegistrationReviewById: get('/{as}/tendernotice/project/viewRegistrationReviewById'),
  getSupplierRegistList: get('/{as}/tendernotice/bid/listBidConfirmRecord'),
  dissentGetProjectDissentList: post('/{as}/dissent/getProjectDissentList'),
  dissentFindDissentForBid: post('/{as}/dissent/findDissentForBid'),
  getEnquireList: post('/{me}/enquire/getEnquireList'),
  getEnquireDetail: get('/{me}/enquire/getEnquireDetail'),
  contractView: get('/{me}/contract/view'),
  getBasicInfoByProjectId: get('/cg/purchaseProject/getBasicInfo'),
}
