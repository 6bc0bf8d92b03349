import { mapValues, omit } from 'es-toolkit'
import { codes, frozen } from './codes'

/** The texts of one setting by its codes. JavaScript sorts such keys by number, with -1 at the end. */
export type SettingTexts = Readonly<Record<string, string>>

const NO_YES = { 0: '否', 1: '是' }
const NONE_SOME = { 0: '无', 1: '有' }
const BEFORE_DEADLINE = { 0: '截标前不展示', 1: '截标前展示' }
const PUBLICITY = { 0: '不公示', 1: '公示' }
const LEAST = { 1: '一', 3: '三', [-1]: '不限' }
const MOST = { 1: '1', 3: '3', [-1]: '不限' }
const REGISTRATION = { 0: '不报名', 1: '报名需审核', 2: '报名不审核' }
const TOO_FEW_REGISTRATIONS = { 3: '流标', 4: '终止' }
const CONTROL = { 1: '全流程电子化', 2: '线上线下相结合' }
const DOC_ACCESS = { 1: '线上获取', 2: '线下获取' }
const DOC_UPLOAD = { 1: '与公告/邀请函同时上传', 2: '公告/邀请函发布后上传' }
const SUBMISSION = { 1: '线上递交', 2: '线下递交' }
const USED = { 0: '不使用', 1: '使用' }
const BOOKING = { 1: '公告前', 2: '开启前' }
const OPENING = { 1: '线上开启', 2: '线下开启' }
const REVIEW = { 1: '线上评审', 2: '线下评审' }
const APPLICATION = { 0: '不可申请', 1: '可申请' }
const CERTIFICATE_STEP = { 1: '公告发布后', 2: '中标结果公示后' }

/** Settings of every project, with pre-qualification or without. */
const common = {
  publicMethod: { 1: '公开', 2: '邀请' },
  haveProjectDetail: NONE_SOME,
  haveTradeCertificateList: NO_YES,
  haveProjectPlanList: NO_YES,
  supervisorSign: NO_YES,

  haveDocStep: NO_YES,
  haveBiddingPrepareStep: NO_YES,
  haveEvaluationStep: NO_YES,
  haveConfirmBidStep: NO_YES,
  haveBidAfterStep: NO_YES,

  bidQuoteForm: { 1: '线上报价', 2: '线下报价' },
  bidderManualConfirmQuote: NO_YES,
  leastBidderNum: LEAST,
  bidderNum: MOST,
  quoteEvaluationForm: { 1: '按文件', 2: '按明细' },
  evaluationConfirmBidType: { 1: '平定一体', 2: '评定分离' },
  isAllowMultipleWinBidder: NO_YES,
  isAllowRepeatedlyWinBids: NO_YES,

  haveWinBidCandidateAnnounce: NO_YES,
  haveWinBidResultAnnounce: NO_YES,
  onlineSignProtocol: NO_YES,
  haveContractRecord: NO_YES,
  haveDataArchive: NO_YES,
}

/** Settings of a project with pre-qualification. */
const preliminaryExamination = {
  ...common,
  preReckonPricePublicity: PUBLICITY,
  preProcessControl: CONTROL,
  preIsNeedRegistration: REGISTRATION,
  preLeastSignUpBidderNum: LEAST,
  preMaxInviteNum: MOST,
  prePublishBidPremeetNotice: NO_YES,

  haveDoc: NO_YES,
  preDocGetMethod: DOC_ACCESS,
  preDocUploadStep: DOC_UPLOAD,
  preBidDocUseBraid: NO_YES,
  preViewSupplierInfo: BEFORE_DEADLINE,
  preViewBidderInfo: BEFORE_DEADLINE,
  preShowPotentialBidder: BEFORE_DEADLINE,

  preBidForm: SUBMISSION,
  preUseBraidTool: NO_YES,
  preNeedEncrypt: NO_YES,
  preBidderIsUseCa: USED,

  preHaveMeetingReservation: { 0: '无', 1: '非必须', 2: '必须预约' },
  preMeetingReservationStep: BOOKING,
  preHaveBidOpenStep: NO_YES,
  preOpenMethod: OPENING,
  preBidOpenPublicQuote: NO_YES,
  prePublicBidderWhenBidOpen: NO_YES,
  preIsContinueBidOpen: APPLICATION,
  preEvaluationForm: REVIEW,
  evaluationType: REVIEW,

  haveTradeCertificate: NO_YES,
  tradeCertificateGenerateStep: CERTIFICATE_STEP,
}

const postOnly = {
  reckonPricePublicity: PUBLICITY,
  processControl: CONTROL,
  registrationMethod: REGISTRATION,
  leastSignUpBidderNum: LEAST,
  signUpBidderNotEnoughBidStatus: TOO_FEW_REGISTRATIONS,
  maxInviteNum: MOST,
  onlinePublishSurveyNotice: NO_YES,
  publishBidPremeetNotice: NO_YES,
  needOnlineResponse: NO_YES,

  haveDoc: NONE_SOME,
  docGetMethod: DOC_ACCESS,
  docUploadStep: DOC_UPLOAD,
  bidDocUseBraid: NO_YES,
  haveBillOfQuantities: NO_YES,
  needControlPrice: NO_YES,
  publicControlPrice: NO_YES,
  viewSupplierInfo: BEFORE_DEADLINE,
  viewBidderInfo: BEFORE_DEADLINE,
  showPotentialBidder: BEFORE_DEADLINE,

  bidForm: SUBMISSION,
  isSubmitDoc: NO_YES,
  isUseTool: NO_YES,
  isNeedEncrypt: NO_YES,
  bidderIsUseCa: USED,
  doubleEnvelope: NO_YES,

  haveMeetingReservation: { 0: '无', 1: '非必须', 2: '必须' },
  meetingReservationStep: BOOKING,
  haveBidOpenStep: { 0: '不需要', 1: '需要' },
  bidOpenType: { 1: '线上开标', 2: '线下开标' },
  bidOpenMode: { 1: '开标系统', 2: '只查看报价' },
  bidOpenPublicQuote: NO_YES,
  publicBidderWhenBidOpen: NO_YES,
  isContinueBidOpen: APPLICATION,
  evaluationType: { 1: '线上评标', 2: '线下评标' },
  evaluationMode: { 1: '评标系统', 2: '在线报价', 3: '报价和谈判' },

  haveSolicitationResultAnnounce: NO_YES,
  haveWinBidNotice: NO_YES,
  haveTradeCertificate: NONE_SOME,
  tradeCertificateGenerateStep: { ...CERTIFICATE_STEP, 4: '中标合同备案后' },
}

/** The texts of the process settings, by kind of project. The setting's key is the platform's. */
export const processConfigTextMap = frozen({
  preliminaryExamination,
  postExamination: { ...common, ...postOnly },

  /** A project with pre-qualification, read with the settings of both its stages. */
  preAndPost: {
    ...omit(postOnly, [
      'viewSupplierInfo',
      'bidDocUseBraid',
      'haveSolicitationResultAnnounce',
      'publicBidderWhenBidOpen',
      'haveWinBidNotice',
    ]),
    ...omit(preliminaryExamination, [
      'preViewSupplierInfo',
      'preBidDocUseBraid',
      'preIsNeedRegistration',
      'preLeastSignUpBidderNum',
      'preIsContinueBidOpen',
      'haveTradeCertificateList',
      'haveProjectPlanList',
      'prePublishBidPremeetNotice',
    ]),
  },

  /** Online bidding in one mode, on one object. */
  competeConfig: {
    bidMethodObj: { 1: '自由竞价', 2: '单轮竞价', 3: '多轮竞价', 4: '限时竞价' },
    bidObj: { 1: '按标段/包', 2: '按明细' },
    biddingRound: { 0: '1轮', 1: '2轮', 2: '3轮', 3: '4轮', 4: '5轮' },
    haveRange: NO_YES,
    biddingForm: { 1: '竞低价', 2: '竞高价' },
    delayBidding: NO_YES,
    endEliminate: NO_YES,
    haveStartPrice: NO_YES,
    haveSupplierWriteQuantity: NO_YES,
  },

  /** The project around an online bidding. */
  competeBaseConfig: {
    haveTradeCertificate: NO_YES,
    tradeCertificateGenerateStep: CERTIFICATE_STEP,
    registrationMethod: REGISTRATION,
    hideQuoteForPurchaser: NO_YES,
    haveWinBidResultAnnounce: NO_YES,
    haveWinBidNotice: NO_YES,
    onlineSignProtocol: NO_YES,
    haveContractRecord: NO_YES,
    haveDataArchive: NO_YES,
    haveBiddingAgreement: { 0: '无', 1: '有', 2: '有且需要签名' },
    signUpBidderNotEnoughBidStatus: TOO_FEW_REGISTRATIONS,
    leastSignUpBidderNum: LEAST,
    haveTradeCertificateList: NO_YES,
    haveProjectPlanList: NO_YES,
    isAllowMultipleWinBidder: NO_YES,
  },
})

/** The texts as choices of a form's fields. */
export const preBidConfigMap = choices(processConfigTextMap.preliminaryExamination)
export const postBidConfigMap = choices(processConfigTextMap.postExamination)
export const postBidConfigMapByCompete = choices({
  ...processConfigTextMap.competeBaseConfig,
  ...processConfigTextMap.competeConfig,
})

/* @__NO_SIDE_EFFECTS__ */
function choices<Section extends Record<string, SettingTexts>>(section: Section) {
  return frozen(
    mapValues(section, (texts) => codes(...Object.entries(texts).map(([code, name]) => [Number(code), name] as const))),
  )
}
