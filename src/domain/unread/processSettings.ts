import { omit, pick } from 'es-toolkit'
import { frozen } from '../codes'
import { processConfigTextMap as current } from '../processSettings'

const { preliminaryExamination: pre, postExamination: post, competeConfig, competeBaseConfig } = current
const TOOL = { 0: '不使用', 1: '使用', 2: '文件上传时定义' }
const DOC_UPLOAD = { 1: '与公告同时上传', 2: '公告发布后上传' }
const MOST = { 1: '1', 3: '3', '∞': '不限' }

const preliminaryExamination = {
  ...omit(pre, [
    'preViewSupplierInfo',
    'preUseBraidTool',
    'preBidDocUseBraid',
    'preNeedEncrypt',
    'bidQuoteForm',
    'onlineSignProtocol',
    'preOpenMethod',
    'preBidOpenPublicQuote',
    'prePublicBidderWhenBidOpen',
    'preEvaluationForm',
    'supervisorSign',
    'preIsNeedRegistration',
    'preLeastSignUpBidderNum',
    'preIsContinueBidOpen',
    'haveTradeCertificateList',
    'haveProjectPlanList',
    'prePublishBidPremeetNotice',
  ]),
  preIsUseTool: TOOL,
  preIsNeedEncrypt: pre.preNeedEncrypt,
  preBidOpenType: pre.preOpenMethod,
  preEvaluationType: pre.preEvaluationForm,
  preHaveBidOpenStep: { 1: '是', 2: '否' },
  preDocUploadStep: DOC_UPLOAD,
  bidderNum: MOST,
}

const postExamination = {
  ...omit(post, [
    'viewSupplierInfo',
    'bidDocUseBraid',
    'onlinePublishSurveyNotice',
    'publishBidPremeetNotice',
    'bidQuoteForm',
    'needOnlineResponse',
    'onlineSignProtocol',
    'haveSolicitationResultAnnounce',
    'publicBidderWhenBidOpen',
    'haveBillOfQuantities',
    'publicControlPrice',
    'bidOpenMode',
    'evaluationMode',
    'supervisorSign',
    'signUpBidderNotEnoughBidStatus',
    'leastSignUpBidderNum',
    'isContinueBidOpen',
    'haveWinBidNotice',
    'haveTradeCertificateList',
    'haveProjectPlanList',
  ]),
  twoStageForm: { 1: '双信封', 2: '两步制' },
  bidderNum: MOST,
  docUploadStep: DOC_UPLOAD,
  haveBidOpenStep: { 0: '否', 1: '是' },
  isUseTool: TOOL,
  tradeCertificateGenerateStep: pre.tradeCertificateGenerateStep,
}

/** An older edition of the texts. */
export const olderProcessConfigTextMap = frozen({
  preliminaryExamination,
  postExamination,
  preAndPost: {
    ...postExamination,
    ...preliminaryExamination,
    preBidOpenPublicQuote: pre.preBidOpenPublicQuote,
    preViewBidderInfo: { 1: '截标前展示', 2: '截标前不展示' },
  },
  competeConfig: {
    ...omit(competeConfig, ['haveSupplierWriteQuantity']),
    bidMethodObj: { 1: '自由竞价', 2: '单轮竞价', 3: '多轮竞价' },
    biddingRound: { 1: '2轮', 2: '3轮', 3: '4轮', 4: '5轮' },
  },
  competeBaseConfig: pick(competeBaseConfig, [
    'registrationMethod',
    'haveWinBidResultAnnounce',
    'haveWinBidNotice',
    'haveContractRecord',
    'haveDataArchive',
    'haveBiddingAgreement',
  ]),
})
