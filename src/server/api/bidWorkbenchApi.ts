import { endpoints } from '../endpoints'

const { get } = endpoints({ service: 'PURCHASE_PATH' })

/** Bid-section workbench step data. */
export const bidWorkbenchApi = {
  queryNoticeByBidSectionId: get('/{me}/prequalificationNotice/queryNoticeByBidSectionId'),
  queryReportByBidSectionId: get('/{me}/prequalificationReport/queryReportByBidSectionId'),
  bidDocQualificationGetBidDocBaseInfoForBidWorkBench: get('/{me}/bidDocQualification/getBidDocBaseInfoForBidWorkBench'),
  queryTenderDocInfoByBidSectionId: get('/{me}/tenderDoc/queryTenderDocInfoByBidSectionId'),
  getChangeAndClarifyForBidWorkBench: get('/{me}/enquire/enquireInfoForBidWorkBench'),
  getDissentInfoForBidWorkBench: get('/{me}/dissent/dissentInfoForBidWorkBench'),
  getInventoryDocByBidSectionId: get('/{me}/inventoryAndPriceControl/getInventoryDocByBidSectionId', 'TENDER_PATH'),
  getBidWorkbenchAnnouncement: get('/{me}/tendernotice/bid/view'),
  getRegistrationReviewByBidSectionId: get('/{me}/tendernotice/bid/getRegistrationReviewByBidSectionId'),
  getBidWorkbenchTenderControlPrice: get('/{me}/tendernoticepricecontrol/getBidWorkBenchInfo'),
  getSurveyByBidSectionId: get('/{me}/surveyNotice/getByBidSectionId'),
  getInvitationLetterByBidSectionId: get('/{me}/inviteletter/bid/view'),
  getBidDocBaseInfoForBidWorkBench: get('/{me}/biddoc/getBidDocBaseInfoForBidWorkBench'),
  bidBondInfoForBidWorkBench: get('/{me}/bidBond/bidBondInfoForBidWorkBench'),
  bidderBidSimpleStatisticInfo: get('/cg/bidProgress/bidderBidSimpleStatisticInfo'),
  returnGetBidBondReturnForBidBench: get('/cg/bidbondreturn/getBidBondReturnForBidBench'),
  bidConsoleOpenBidInfo: get('/{me}/bidOpen/bidConsole/getOpenBidInfo'),
  getOpenBidDocInfo: get('/{me}/bidOpen/bidConsole/getOpenBidDocInfo'),
  getOpenBidMaterialInfo: get('/{me}/bidOpen/bidConsole/getOpenBidMaterialInfo'),
  bidConsoleCompeteInfo: get('/cg/bidEvaluation/bidConsole/getCompeteInfo'),
  bidConsoleEvaluationInfo: get('/cg/bidEvaluation/bidConsole/getEvaluationInfo'),
  getSupplierSolicitationInfoForBidSection: get('/{me}/supplierSolicitation/getSupplierSolicitationInfoForBidSection'),
  fetchGetSupplierTrailResult: get('/{me}/supplierSolicitationTrailResult/getByBid'),
  candidateannounceBidView: get('/{me}/candidateannounce/bid/view'),
  confirmwinbidderBidList: get('/{me}/unnecessary/confirmwinbidder/bid/list'),
  unnecessaryConfirmwinbidderBidList: get('/{me}/unnecessary/confirmwinbidder/bid/list'),
  getWinBidResultAnnounceBaseInfo: get('/{me}/winBidResultAnnounce/getWinBidResultAnnounceBaseInfo'),
  getWinBidResultNoticeBaseInfo: get('/{me}/winBidResultNotice/getWinBidResultNoticeBaseInfo'),
  getServiceChargeListByBidSectionId: get('/cg/servicecharge/getServiceChargeListByBidSectionId', 'PURCHASE_COST'),
  contractBidView: get('/{me}/contract/bid/view'),
  queryListByBidSectionId: get('/{me}/archive/queryListByBidSectionId'),
}
