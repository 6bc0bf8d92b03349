import { codes } from '@/domain/codes'
import { postBidConfigMap } from '@/domain/processSettings'
import { isFramework } from '@/domain/purchaseMode'
import { derive, preset, sharing } from '../preset'
import type { BusinessRule, FieldRule, FormModel, FormOptions } from '../rules'
import type { BusinessForm } from '../table'
import { settingFrom } from './common'

export const setting = settingFrom(postBidConfigMap)

const FLAG = codes([false, '否'], [true, '是'])

const settings = preset([
  setting('reckonPricePublicity', '预算价公示'),
  setting('haveProjectDetail', '项目明细'),
  ['isNeedRegistration', '是否需要报名', 'radio', 'r', { options: postBidConfigMap.registrationMethod }],
  setting('leastSignUpBidderNum', '最少报名人数', 'rh'),
  setting('signUpBidderNotEnoughBidStatus', '报名供应商不足时项目状态', 'rh'),
  setting('maxInviteNum', '最大邀请数量'),
  setting('processControl', '流程控制'),

  setting('haveDoc', '是否有招标文件'),
  ['tenderDocGetMethod', '招标文件获取', 'radio', 'r', { options: postBidConfigMap.docGetMethod }],
  // Here 0 shows it, unlike in the settings below.
  [
    'downloadStatusShow',
    '招标文件下载/购买情況展示',
    'radio',
    'r',
    { options: codes([0, '截标前展示'], [1, '截标前不展示']) },
  ],
  setting('docUploadStep', '招标文件上传环节'),
  setting('showPotentialBidder', '潜在投标人展示'),
  setting('viewBidderInfo', '查看投标人信息'),
  setting('viewSupplierInfo', '供应商投标信息展示'),
  setting('haveMeetingReservation', '是否有会议预约'),
  setting('meetingReservationStep', '会议预约环节'),
  setting('haveTradeCertificate', '是否有交易证明书'),
  ['havePlanStage', '招标方案环节', 'radio', 'r', { options: postBidConfigMap.haveTradeCertificateList }],
  ['haveProjectPlan', '工作任务计划', 'radio', 'rdh', { options: postBidConfigMap.haveProjectPlanList }],
  setting('tradeCertificateGenerateStep', '交易证明书环节'),

  setting('bidForm', '投标文件递交形式'),
  ['needEncrypt', '投标文件是否需要加密', 'radio', 'r', { options: FLAG }],
  setting('bidQuoteForm', '投标报价形式'),
  setting('onlinePublishSurveyNotice', '是否在线发布踏勘通知'),
  setting('publishBidPremeetNotice', '是否发布投标预备会通知'),
  setting('needOnlineResponse', '是否需在线响应', 'rh'),

  setting('haveBidOpenStep', '是否需要开标', 'rh'),
  setting('bidOpenPublicQuote', '开标时是否公开投标报价'),
  setting('publicBidderWhenBidOpen', '开标时是否公开投标单位'),
  ['useBraidTool', '招标文件是否使用在线编制', 'radio', 'r', { options: postBidConfigMap.isUseTool }],
  setting('bidOpenType', '开标形式'),
  setting('isContinueBidOpen', '截标时未满足家数是否继续开标'),
  setting('bidOpenMode', '开标方式', 'rh'),
  ['openNumber', '最少供应商数量', 'radio', 'r', { options: postBidConfigMap.leastBidderNum }],
  setting('bidderManualConfirmQuote', '供应商手动确认报价'),
  ['bidEvaluationType', '评标形式', 'radio', 'r', { options: postBidConfigMap.evaluationType }],
  setting('evaluationMode', '评标方式', 'rd'),

  setting('onlineSignProtocol', '是否线上签订框架协议'),
  ['isAllowRepeatedlyWinBid', '是否允许多次中标', 'radio', 'r', { options: postBidConfigMap.isAllowRepeatedlyWinBids }],
  setting('isAllowMultipleWinBidder', '是否允许多家中标人'),
  setting('haveWinBidCandidateAnnounce', '是否进行中标候选人公示'),
  setting('haveWinBidResultAnnounce', '是否进行中标结果公示'),
  setting('haveContractRecord', '是否进行中标合同备案'),
  setting('haveDataArchive', '是否进行项目资料归档'),

  setting('haveBillOfQuantities', '是否有工程量清单'),
  ['needControlPrice', '是否有控制价文件', 'radio', 'r', { options: FLAG }],
  setting('publicControlPrice', '控制价文件是否公示'),
  ['billOfQuantitiesType', '类型', 'radio', 'rh', { options: codes([1, '国标'], [0, '非国标']) }],
  [
    'billOfQuantitiesVersionName',
    '请选择应用版本',
    'input-string',
    'rh',
    { handleButton: true, placeholder: '请选择应用版本', requiredMessage: '请选择应用版本' },
  ],
])

const isElectronic = (model: FormModel) => model.processControl === 1
const hasNoRegistration = (model: FormModel) => ![1, 2].includes(model.isNeedRegistration)

const hasNoDoc = (model: FormModel) => model.haveDoc !== 1
const hasNoDocOnline = (model: FormModel) => hasNoDoc(model) || model.tenderDocGetMethod !== 1
const hasNoQuantities = (model: FormModel) => hasNoDocOnline(model) || model.haveBillOfQuantities !== 1

const hasNoOpening = (model: FormModel) => model.haveBidOpenStep === 0
const isOpenedOffline = (model: FormModel) => model.bidOpenType !== 1
const hasNoOnlineOpening = (model: FormModel) => hasNoOpening(model) || isOpenedOffline(model)

/** A rule's `change`: if this answer is chosen, other settings get these values. */
export const settles =
  (answer: unknown, others: object): FieldRule['change'] =>
  (chosen, model) => {
    if (chosen === answer) Object.assign(model, others)
  }

const ON_PAPER = { haveBidOpenStep: 1, bidOpenType: 2, bidEvaluationType: 2 }

/** A framework agreement picks a shortlist, not a winner. */
const inFramework = (label: string) => (_model: FormModel, options: FormOptions) =>
  isFramework(options) ? label : null

const AFTER_BOOKING = codes(...postBidConfigMap.tradeCertificateGenerateStep, [3, '会议预约后'])

const rule: BusinessRule = {
  isNeedRegistration: { hide: (_, options) => options.purchaseSubmitTypeByPost !== 1 },
  leastSignUpBidderNum: { hide: hasNoRegistration },
  signUpBidderNotEnoughBidStatus: { hide: hasNoRegistration },
  maxInviteNum: { hide: (_, options) => options.purchaseSubmitTypeByPost !== 2 },
  processControl: {
    change(control, model) {
      if (control !== 1) return
      Object.assign(model, { tenderDocGetMethod: 1, haveDoc: 1, bidForm: 1, haveBidOpenStep: 1, bidOpenType: 1 })
      Object.assign(model, { evaluationMode: 1, bidEvaluationType: 1, doubleEnvelope: false })
      if (model.useBraidTool === 1) model.bidOpenMode = 1
    },
  },

  haveDoc: {
    disabled: isElectronic,
    change(has, model) {
      if (has === 0) Object.assign(model, { bidOpenMode: 2, evaluationMode: 2 })
      model.doubleEnvelope = has === 0 ? '' : false
    },
  },
  tenderDocGetMethod: {
    hide: hasNoDoc,
    disabled: isElectronic,
    change: settles(2, { ...ON_PAPER, bidForm: 2 }),
    emit: 'handleTenderDocGetMethod',
  },
  downloadStatusShow: { hide: hasNoDocOnline },
  docUploadStep: { hide: (model, options) => hasNoDocOnline(model) || options.purchaseSubmitTypeByPost === 2 },
  useBraidTool: {
    hide: hasNoDocOnline,
    change(isUsed, model) {
      if (isUsed === 1 && isElectronic(model))
        Object.assign(model, { bidOpenType: 1, bidOpenMode: 1, evaluationMode: 1 })
    },
  },
  haveBillOfQuantities: { hide: hasNoDocOnline },
  billOfQuantitiesType: { hide: hasNoQuantities, options: (_, options) => options.billOptions },
  billOfQuantitiesVersionName: { hide: (model) => hasNoQuantities(model) || model.billOfQuantitiesType !== 1 },
  needControlPrice: { hide: hasNoQuantities },
  publicControlPrice: { hide: (model) => hasNoQuantities(model) || model.needControlPrice !== true },

  haveMeetingReservation: {
    change(reservation, model) {
      const { tradeCertificateGenerateStep: step } = model
      const isLost = (step === 3 && reservation !== 2) || (step === 4 && reservation !== 0)
      if (isLost) model.tradeCertificateGenerateStep = ''
    },
  },
  meetingReservationStep: { hide: (model) => ![1, 2].includes(model.haveMeetingReservation) },
  tradeCertificateGenerateStep: {
    hide: (model) => model.haveTradeCertificate !== 1,
    options: (model) => (model.haveMeetingReservation === 2 ? AFTER_BOOKING : null),
  },
  needOnlineResponse: { hide: (model) => model.onlinePublishSurveyNotice !== 1 },
  havePlanStage: {
    change(has, model) {
      model.haveProjectPlan = has
    },
  },
  haveProjectPlan: { hide: (model) => model.haveProjectPlan !== 1 },

  bidForm: {
    hide: hasNoDoc,
    disabled: (model) => isElectronic(model) || model.tenderDocGetMethod === 2,
    change: settles(2, ON_PAPER),
  },
  bidQuoteForm: {
    hide: (model) => !hasNoDoc(model),
    change(form, model) {
      if (form === 2 && model.haveDoc === 0) Object.assign(model, { bidOpenType: 2, bidEvaluationType: 2 })
    },
  },
  needEncrypt: { hide: (model) => hasNoDoc(model) || model.bidForm !== 1, disabled: hasNoOpening },

  haveBidOpenStep: {
    disabled: (model) => model.bidForm === 2,
    change(has, model) {
      if (has !== 0 || model.bidForm !== 1) return
      Object.assign(model, { bidOpenType: 1, bidOpenMode: 1, bidOpenPublicQuote: 1, bidderManualConfirmQuote: 0 })
      Object.assign(model, { evaluationMode: 1, needEncrypt: false })
    },
  },
  bidOpenType: {
    hide: hasNoOpening,
    disabled: (model) =>
      isElectronic(model) || model.bidForm === 2 || (model.haveDoc === 0 && model.bidQuoteForm === 2),
    change: settles(2, { bidEvaluationType: 2 }),
  },
  bidOpenMode: {
    hide: hasNoOnlineOpening,
    disabled: (model) => model.haveDoc === 0 || (isElectronic(model) && model.useBraidTool === 1),
    change(mode, model) {
      model.evaluationMode = mode === 1 ? 1 : 2
    },
  },
  bidderManualConfirmQuote: { hide: hasNoOnlineOpening },
  openNumber: { hide: isOpenedOffline },
  isContinueBidOpen: { hide: isOpenedOffline },
  bidOpenPublicQuote: {
    hide: hasNoOnlineOpening,
    change: settles(1, { publicBidderWhenBidOpen: 1 }),
  },
  publicBidderWhenBidOpen: { hide: (model) => model.bidOpenPublicQuote !== 0 },
  bidEvaluationType: {
    disabled: (model) => isElectronic(model) || model.bidForm === 2 || isOpenedOffline(model),
  },
  evaluationMode: { hide: (model) => model.bidOpenType === 2 || model.bidEvaluationType === 2 },

  onlineSignProtocol: { hide: (_, options) => !isFramework(options) },
  isAllowRepeatedlyWinBid: { label: inFramework('是否允许多次入围') },
  isAllowMultipleWinBidder: { label: inFramework('是否允许多家供应商入围') },
  haveWinBidCandidateAnnounce: { hide: (_, options) => isFramework(options) },
  haveWinBidResultAnnounce: { label: inFramework('是否进行入围结果公示') },
}

/** Which steps a bid section without pre-qualification goes through, and how each of them runs. */
export const sectionSettingForms: Record<string, BusinessForm> = {
  projectBidPostConfigForm: {
    codeList: ['CG-006'],
    description: '项目立项-标段-后审标段配置信息',
    preset: settings,
    rule,
  },
  projectBidPostConfigFormBySupplierSolicitation: {
    codeList: ['CG-0061'],
    description: '项目立项-标段-后审标段-供应商征集-配置信息',
    preset: derive(settings, {
      remove: [
        'haveTradeCertificate',
        'tradeCertificateGenerateStep',
        'onlinePublishSurveyNotice',
        'needOnlineResponse',
        'haveWinBidCandidateAnnounce',
        'haveWinBidResultAnnounce',
      ],
      add: [setting('haveSolicitationResultAnnounce', '是否进行征集结果公示')],
    }),
    rule,
  },
  projectBidPostConfigFormByDirectEntrust: {
    codeList: ['CG-0062', '503'],
    description: '项目立项-标段-后审标段-直接委托-配置信息',
    preset: sharing(settings, [
      'reckonPricePublicity',
      'haveProjectDetail',
      'processControl',
      'haveWinBidCandidateAnnounce',
      'haveWinBidResultAnnounce',
      'haveContractRecord',
    ]),
    rule: {
      haveProjectDetail: { options: codes([1, '有']) },
      processControl: { options: codes([2, '线上线下相结合']) },
    },
  },
  projectBidPreToPostConfigForm: {
    codeList: ['CG-0041'],
    description: '项目立项-标段-预审转后审标段-后审-配置信息',
    preset: derive(settings, {
      remove: ['isNeedRegistration', 'signUpBidderNotEnoughBidStatus', 'leastSignUpBidderNum'],
    }),
    rule,
  },
}
