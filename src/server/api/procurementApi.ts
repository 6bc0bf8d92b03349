import { prefix } from '@/session'
import { endpoints } from '../endpoints'
import { lookups } from './lookupApi'
import { appreciationServiceGetList } from './valueAddedServices'

const verbs = endpoints({ service: 'PURCHASE_PATH' })
const { get, post } = verbs

/** Purchasers act on their tasks, everybody else manages them. */
const taskRoot = (identity?: string | null) => (prefix(identity) === 'cg' ? 'task' : 'management')

/** Procurement execution, for the business and step screens. */
export const procurementApi = {
  // Tender notices, invitation letters and survey notices
  getAnnouncementDetail: get('/{as}/tendernotice/project/view'),
  listHistory: get('/{as}/tendernotice/listHistory'),
  getNoticeBaseClarifyInfo: get('/{as}/tendernotice/getNoticeBaseInfo'),
  getPurchaseUnitList: get('/{as}/tendernotice/listTendererByPurchaseProjectId'),
  listPublishingMedia: get('/{as}/publishingmedia/listPublishingMedia'),
  getInvitationLetter: get('/{as}/inviteletter/project/view'),
  inviteletterListHistory: get('/{as}/inviteletter/listHistory'),
  getInviteLetterBaseClarifyInfo: get('/{as}/inviteletter/getInviteLetterBaseInfo'),
  getMaterialDetailFormByBidSectionId: get('{aggregate}/{as}/materialDetail/getMaterialDetailFormByBidSectionId'),
  platformDictConfigGetByProjectName: get('/noauth/platformDictConfig/purchaseCatalogue/getByProjectName', { service: 'DICT_PATH', at: 'center' }),
  getBySurveyId: get('/{as}/surveyNotice/getById'),

  // Procurement documents and their changes
  queryTenderDocInfo: get('/{as}/tenderDoc/queryTenderDocInfo'),
  queryTenderDocInfoByNoticeId: get('/{as}/tenderDoc/queryTenderDocInfoByNoticeId'),
  getFeeConfigureInfo: get('/{as}/tenderDoc/getFeeConfigureInfo'),
  getBaseInfoByTenderDocId: get('/{as}/tenderDoc/queryBaseInfoByTenderDocId'),
  getTenderDocChangeInfo: get('/{as}/tenderDoc/tenderDocAddendumInfo'),

  // Inventories, control prices and bid-section base information
  getPriceControlDetail: get('/{as}/tendernoticepricecontrol/getPriceControlDetail'),
  getInventoryControlChangeById: get('/{as}/inventoryAndPriceControl/getInventoryControlChangeById'),
  getInventoryDocCanChangeTypes: get('/{me}/inventoryAndPriceControl/getCanChangeTypes'),
  getBaseInfoById: get('/cg/bidSection/getBaseInfoById'),
  getBaseeFyInfoById: get('/{as}/bidSection/getBaseInfoById'),
  getBaseFyInfoById: get('/cg/bidSection/getBaseInfoById'),

  // Supplier collection
  fetchSupplierSolicitationBaseInfo: get('/{as}/supplierSolicitation/getBaseInfoByBidSectionId'),
  fetchSupplierSolicitationBaseInfoForTB: get('/{as}/supplierSolicitation/getBaseInfoByBidSectionId', 'TENDER_PATH'),
  fetchSupplierSolicitationResultEnterInfo: get('/{as}/supplierSolicitationResultEnter/getByBidSectionId'),
  fetchSupplierSolicitationNoticeInfo: get('/{as}/supplierSolicitationResultAnnounce/getByBidSectionId'),
  fetchSupplierSolicitationNoticeInfoForTB: get('/{as}/supplierSolicitation/getSupplierSolicitationAnnounceById', 'TENDER_PATH'),
  fetchSupplierSolicitationTrailResultInfo: get('/{as}/supplierSolicitationTrailResult/getByBidId'),
  fetchSupplierSolicitationTrailInfo: get('/{as}/supplierSolicitationTrail/getByBidSectionId'),

  // Bid bonds, their return and their confiscation
  bidBondGetBidBondAndBidBaseInfo: get('/{as}/bidBond/getBidBondAndBidBaseInfo', 'TENDER_PATH'),
  bidBondGetBidBondList: get('/{as}/bidBond/getBidBondList', 'TENDER_PATH'),
  bidBondGetBidBondDetail: get('/{as}/bidBond/getBidBondDetail', 'TENDER_PATH'),
  returnGetBidBaseInfo: get('/{as}/bidbondreturn/getBidBaseInfo'),
  returnGetNeedReturnBidBond: get('/{as}/bidbondreturn/getNeedReturnBidBond'),
  returnGetBidBondReturnDetail: get('/{as}/bidbondreturn/getBidBondReturnDetail'),
  getBidBaseInfoByBondNotReturn: get('/{as}/bidBondConfiscate/getBidBaseInfo'),
  getBidBonConfiscateVO: get('/{as}/bidBondConfiscate/getBidBonConfiscateVO'),
  getNeedConfiscateBidBond: get('/{as}/bidBondConfiscate/getNeedConfiscateBidBond'),

  // Bid files and qualification files
  biddocGetAllBidDocList: get('/{as}/biddoc/getAllBidDocList', 'TENDER_PATH'),
  biddocBidDocBaseInfo: get('/{as}/biddoc/bidDocBaseInfo', 'TENDER_PATH'),
  bidDocQualificationGetAllBidDocList: get('/{as}/bidDocQualification/getAllBidDocList', 'TENDER_PATH'),
  bidDocQualificationBidDocBaseInfo: get('/{as}/bidDocQualification/bidDocBaseInfo', 'TENDER_PATH'),

  // Bid opening and venue
  getByBidSectionId: get('/{as}/bidOpen/getByBidSectionId'),
  meetAppointmentView: get('/{as}/meetAppointment/view', 'TENDER_PATH'),

  // Evaluation service
  queryTbrPb: post('/bideval/review/queryTbrPb', 'SAAS_PING_BIAO'),
  findBackBidById: get('/backBid/findBackBidById', 'SAAS_PING_BIAO'),
  findTbrBackBid: get('/backBid/findTbrBackBid', 'SAAS_PING_BIAO'),
  ptFileCheck: post('/file/bd/ptFileCheck', 'SAAS_PING_BIAO'),
  queryWorkFlowByBusinessId: get('/workFlow/queryByBusinessId', 'SAAS_PING_BIAO'),
  findBusinessData: post('/workFlow/findBusinessData', 'SAAS_PING_BIAO'),

  // Online negotiation, online bidding and inquiry quotes
  getAuditingQuote: get('/workFlow/getAuditingQuote', 'SAAS_ON'),
  getBiddingConfig: get('/bidding/getBiddingConfig', 'SAAS_BINDDING'),
  bidConsoleCompeteInfo: get('/cg/bidEvaluation/bidConsole/getCompeteInfo'),
  getInquiryProjectByBidSectionId: get('/{as}/purchaseProject/getInquiryProjectByBidSectionId'),
  getQuotePriceStatistics: get('/{as}/bidQuotePrice/getQuotePriceStatistics'),

  // Pre-qualification results
  queryNoticeInfoById: get('/{as}/prequalificationNotice/queryNoticeInfoById'),
  queryReportInfoById: get('/{as}/prequalificationReport/queryReportInfoById'),

  // Expert service
  tradeQueryXiangMu: post('/saas-zhuanjia/trade/system/queryXiangMu', { service: 'SAAS_ZHUANJIA', at: 'center', contentType: 'formType' }),
  tradeQueryXiangMuByBusiniessId: post('/saas-zhuanjia/trade/system/queryXiangMuByBusiniessId', {
    service: 'SAAS_ZHUANJIA',
    at: 'center',
    contentType: 'formType',
  }),
  getChouQuKu: get('/saas-zhuanjia/trade/system/getChouQuKu', { service: 'SAAS_ZHUANJIA', at: 'center' }),

  // Award steps
  candidateannounceView: get('/{as}/candidateannounce/project/view'),
  candidateannounceListHistory: post('/{as}/candidateannounce/bid/listHistory'),
  getWinBidResultAnnounceBidInfo: get('/{as}/winBidResultAnnounce/getWinBidResultAnnounceBidInfo'),
  getWinBidResultAnnounceDetail: get('/{as}/winBidResultAnnounce/getWinBidResultAnnounceDetail'),
  getWinBidCandidateList: get('/{as}/winBidResultAnnounce/getWinBidCandidateList'),
  winBidResultAnnounceListHistory: post('/{as}/winBidResultAnnounce/bid/listHistory'),
  getWinBidResultNoticeBidInfo: get('/{as}/winBidResultNotice/getWinBidResultNoticeBidInfo'),
  getWinBidResultNoticeList: get('/{as}/winBidResultNotice/getWinBidResultNoticeList'),
  winBidResultNoticeListHistory: post('/{as}/winBidResultNotice/bid/listHistory'),
  confirmwinbidderView: get('/{as}/unnecessary/confirmwinbidder/project/view'),
  unnecessaryConfirmwinbidderView: get('/{as}/unnecessary/confirmwinbidder/project/view'),
  getByMatterCode: post('/{as}/purchaseSignatureConfig/getByMatterCode', 'RULE_PATH'),

  // Contracts, archives and service charges
  getSingleWinContract: get('/{as}/contract/getSingleWinContract'),
  contractView: get('/{as}/contract/view'),
  queryInfoById: get('/{as}/archive/queryInfoById'),
  getInitAgency: post('/cg/servicecharge/getInitAgency', 'PURCHASE_COST'),
  getAgency: get('/cg/servicecharge/getAgency', 'PURCHASE_COST'),

  // Objections, reconsiderations, tender exceptions and strategies
  dissentGetDissentReplyBaseInfo: get('/{as}/dissent/getDissentReplyBaseInfo'),
  dissentGetDissentReplyDetail2: get('/cg/dissent/getDissentReplyDetail2'),
  reconsiderGetBaseInfo: get('/{as}/reconsider/getBaseInfo'),
  reconsiderGetById: get('/{as}/reconsider/getById'),
  getBaseInfo: get('/cg/tenderException/getBidBaseInfo'),
  getTenderExceptionDetail: get('/cg/tenderException/getTenderExceptionDetail'),
  getCanTransPurchaseModeByTenderException: get('/{as}/processMaintain/getCanTransPurchaseMode', 'RULE_PATH'),
  getStrategyById: post(({ params: id }) => `/purchase-plan/plan/strategy/getStrategyById?id=${encodeURIComponent(id)}`, { only: '' }),

  // Lookups
  ...lookups(verbs),
  getByTenantIdBill: post('/{as}/biddingPreparation/getByTenantIdBill', 'BIZ_SETTING_PATH'),
  acceptPlatformCorpInfo: get('/trans/corp/subject/acceptPlatformCorpInfo', { service: 'SUBJECT_PATH', contentType: 'formType' }),
  fetchMessageDetail: get('/messageRemind/detail'),
  appreciationServiceGetList,

  // Task actions and organisation pickers
  queryTaskSetting: get('/{as}/task/qryTaskSetting', { service: 'SAAS_WORKFLOW2', timeout: 10_000 }),
  addPreSign: post(({ identity }) => `/{as}/${taskRoot(identity)}/addPreSign`, 'SAAS_WORKFLOW2'),
  transfer: post(({ identity }) => `/{as}/${taskRoot(identity)}/transfer`, 'SAAS_WORKFLOW2'),
  organizationPage: post('/{as}/corpEmployee/organizationPage', 'SUBJECT_PATH'),
  AllOrganizationTree: get('/{as}/organization/AllOrganizationTree', 'SUBJECT_PATH'),
}
