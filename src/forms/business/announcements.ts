import { BOND_METHOD } from '@/domain/bonds'
import { codes } from '@/domain/codes'
import { RELEASE_FORM_DEFAULT_OPTIONS } from '@/domain/notices'
import { isFramework } from '@/domain/purchaseMode'
import { derive, preset } from '../preset'
import { from, type BusinessRule, type FormModel } from '../rules'
import type { BusinessForm } from '../table'
import { AMOUNT_OR_SHARE, PHONE, YES_NO } from './common'

const byPre = preset([
  ['registrationStartTime', '报名开始时间', 'datePicker', 'r'],
  ['registrationEndTime', '报名截止时间', 'datePicker', 'r'],
  ['bidSaleStartTime', '售标开始时间', 'datePicker', 'r'],
  ['bidSaleEndTime', '售标截止时间', 'datePicker', 'r'],
  ['clarifyEndTime', '澄清截止时间', 'datePicker', 'r'],
  ['bidEndTime', '截标/开标时间', 'datePicker', 'r'],
  ['refreshBtn', '标段同步时间', 'button', '', { defaultValue: '同步其他标段' }],
  ['tradeAddress', '交易地点', 'input-string', 'd'],
  ['qualificationRequirement', '资格条件', 'textarea'],
  ['biddingScope', '标段/包内容', 'textarea'],
  ['reckonPrice', '概算价', 'input-number', 'dh', { format: 'money', unit: 6 }],
  ['protocolTerm', '协议期限', 'input-number', 'dh', { format: 'date', unit: 365, numberMin: 0 }],
])

const registration: BusinessRule = {
  registrationStartTime: { hide: (_, options) => !options.isNeedRegistrationStatus },
  registrationEndTime: { hide: (_, options) => !options.isNeedRegistrationStatus },
}

const byPreRule: BusinessRule = {
  ...registration,
  bidSaleStartTime: { hide: (_, options) => options.haveDocStatus },
  bidSaleEndTime: { hide: (_, options) => options.haveDocStatus },
  refreshBtn: { hide: (_, options) => options.bidListLength <= 1, emit: 'copyTimes' },
  reckonPrice: { hide: (_, options) => !options.reckonPricestatus },
  protocolTerm: { hide: (_, options) => !isFramework(options) },
}

const hasNoRounds = (model: FormModel) => model.competeMode === 1 || model.competeMode === 2
const isByDetail = (model: FormModel) => model.competeType === 2

/** A procurement announcement: its project, the notice itself, and one form for each bid section. */
export const announcementForms: Record<string, BusinessForm> = {
  announcementProjectForm: {
    codeList: ['CG-0071'],
    description: '公告-项目信息',
    preset: preset([
      ['purchaseProjectName', '项目名称', 'input-string', 'd'],
      ['purchaseProjectCode', '项目编号', 'input-string', 'd'],
      ['purchaseProjectType', '项目类型', 'input-string', 'd', { filterName: 'purchaseProjectTypeFilter' }],
      ['purchasePatternName', '采购模式', 'input-string', 'd'],
      ['purchaseModeName', '采购方式', 'input-string', 'd'],
      ['industrySort', '国民经济分类', 'input-string', 'd', { filterName: 'industrySortFilter' }],
      ['qualificationMethod', '资审方式', 'input-string', 'd', { filterName: 'qualificationMethodFilter' }],
      ['projectOverview', '项目概况', 'textarea', 'r'],
    ]),
  },
  announcementNoticeForm: {
    codeList: ['CG-0072'],
    description: '公告-公告信息',
    preset: preset([
      ['noticeName', '公告名称', 'input-string', 'r'],
      ['pushMediaStatus', '是否发布至媒体', 'radio', 'r', { options: YES_NO }],
      ['noticeMedia', '公告发布媒体', 'select-multiple', 'r'],
      ['noticeStartTime', '公告发布时间', 'datePicker', 'r'],
      ['showType', '公告发布形式', 'radio', 'r', { options: RELEASE_FORM_DEFAULT_OPTIONS }],
      ['remarks', '公告信息', 'textarea', 'r'],
      ['remarksFileId', '公告附件', 'file'],
      ['winBidPrinciple', '定标原则', 'input-string', 'r'],
      ['supervisorName', '监督人名称', 'input-string', 'r'],
      ['supervisorContactNumber', '监督人电话', 'input-string', 'r', PHONE],
      ['supplierBasicRequirement', '供应商基本要求', 'textarea', 'r'],
    ]),
    rule: {
      pushMediaStatus: {
        disabled: (_, options) => Number(options.pageType) === 3,
        // The platform's own site, "0", is always among the media.
        change: (_, model) => {
          model.noticeMedia = [...new Set([...(model.noticeMedia ?? []), '0'])]
        },
      },
      noticeMedia: {
        options: from('noticeMediaOptions'),
        hide: (model) => !model.pushMediaStatus,
        disabled: (_, options) => Number(options.pageType) === 3,
      },
      noticeStartTime: {
        disabled: (_, options) => ![2, 4, 8].includes(Number(options.pageType)),
        emit: 'handleNoticeStartTimeChange',
      },
      showType: { disabled: (_, options) => Number(options.pageType) === 3 },
    },
  },
  announcementBidFormByPre: {
    codeList: ['CG-0073'],
    description: '公告-标段信息-预审',
    preset: byPre,
    rule: byPreRule,
  },
  announcementBidFormByPost: {
    codeList: ['CG-0074'],
    description: '公告-标段信息-后审',
    preset: derive(byPre, {
      add: [
        ['allowUnionEnterprise', '是否允许联合体投标', 'radio', 'd', { options: codes(['1', '是'], ['0', '否']) }],
        ['needBidbond', '是否缴纳保证金', 'radio', 'd', { options: codes(['1', '是'], ['0', '否']) }],
        ['bidBondAmount', '投标保证金金额', 'input-number', 'd', { format: 'money' }],
        ['bidBondChargeType', '保证金收取方式', 'select', 'd', { options: BOND_METHOD }],
      ],
    }),
    rule: {
      ...byPreRule,
      needBidbond: { hide: (_, options) => options.bidBondStatus == null },
      bidBondAmount: { ...AMOUNT_OR_SHARE, hide: (_, options) => Number(options.bidBondStatus) !== 1 },
      bidBondChargeType: { hide: (_, options) => Number(options.bidBondStatus) !== 1 },
    },
  },
  announcementBidFormByCompete: {
    codeList: ['CG-0075'],
    description: '公告-标段信息-竞价',
    preset: preset([
      ['registrationStartTime', '报名开始时间', 'datePicker', 'r'],
      ['registrationEndTime', '报名截止时间', 'datePicker', 'r'],
      ['bidEndTime', '竞价开始时间', 'datePicker', 'r'],
      ['competeForm', '竞价形式', 'input-string', 'rd', { filterName: 'competeFormFilter' }],
      ['competeMode', '竞价方式', 'input-string', 'rd', { filterName: 'competeModeFilter' }],
      ['roundNumber', '轮次', 'input-string', 'rd', { filterName: 'roundNumberFilter' }],
      ['competeType', '竞价类型', 'input-string', 'rd', { filterName: 'competeTypeFilter' }],
      ['competeDuration', '竞价时长', 'input-string', 'rd', { filterName: 'durationFilter' }],
      ['competeInterval', '每轮竞价间隔时间', 'input-string', 'rd', { filterName: 'durationFilter' }],
      ['competeRoundList', '每轮竞价时长', 'component', 'd'],
      ['delayDuration', '延时时长', 'input-string', 'rd', { filterName: 'durationFilter' }],
      ['startPrice', '起始价', 'input-number', 'rd', { format: 'money', unit: 2 }],
      ['priceRange', '降价（加价）幅度', 'input-number', 'rd', { format: 'money', unit: 2 }],
      ['biddingScope', '竞价范围', 'textarea', 'r'],
      ['qualificationRequirement', '资格条件', 'textarea', 'r'],
    ]),
    rule: {
      ...registration,
      roundNumber: { hide: hasNoRounds },
      competeDuration: { hide: (model) => model.competeMode === 3 || model.competeMode === 4 },
      competeInterval: { hide: (model) => hasNoRounds(model) || (model.competeMode === 4 && model.roundNumber === 1) },
      competeRoundList: { hide: hasNoRounds },
      delayDuration: { hide: (model) => model.setDelay !== '1' },
      startPrice: { hide: (model) => model.setStartPrice !== '1' || isByDetail(model) },
      priceRange: { hide: (model) => model.setRange !== '1' || isByDetail(model) },
    },
  },
}
