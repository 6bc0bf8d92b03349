import { codes } from '@/domain/codes'
import { isCompete, isXunJia } from '@/domain/purchaseMode'
import { circleFindAllByType } from '@/domain/services/dictionaries'
import { toast } from '@/kit'
import { derive, preset } from '../preset'
import { dictionary, from, type BusinessRule, type FormModel, type FormOptions } from '../rules'
import type { BusinessForm } from '../table'
import { BY_LAW, EMAIL, PHONE, PROJECT_NUMBER, repurchaseRules, YES_NO } from './common'

const FUND_SOURCES = codes(
  ['1', '集团划拨'],
  ['2', '国家预算资金'],
  ['3', '国内贷款'],
  ['4', '融资'],
  ['5', '债券'],
  ['6', '利用外资'],
  ['7', '外商直接投资'],
  ['8', '自筹资金'],
  ['9', '其他资金来源'],
)

const projectBase = preset([
  ['applyName', '关联数据', 'input-string', 'd'],
  ['purchaseProjectName', '采购项目名称', 'input-string', 'r'],
  ['purchaseProjectCode', '采购项目编号', 'input-string', 'rd', { placeholder: '请填写项目编号' }],
  ['regionCode', '所在行政区域', 'cascader', 'r'],
  ['purchasePatternName', '采购模式', 'select', 'rd'],
  ['address', '项目地址', 'input-string', 'r'],
  ['purchaseProjectTypeName', '项目类型', 'input-string', 'rd'],
  ['accordingLawTender', '招标范围', 'radio', 'rd', { options: BY_LAW }],
  ['purchaseModeName', '采购方式', 'select', 'rd'],
  [
    'preToPostPurchaseModeName',
    '预审转后审采购方式',
    'input-string',
    'd',
    { placeholder: '转后审时自动显示对应名称，无需填写' },
  ],
  ['qualificationExaminationType', '资审方式', 'select', 'rd', { options: codes([1, '资格预审'], [2, '资格后审']) }],
  ['tenderOrganizeForm', '组织方式', 'select', 'rd', { options: codes([1, '自行组织'], [2, '委托代理']) }],
  ['industrySort', '国民经济分类', 'tree', 'r', { treeNodeKey: 'dictCode', propsLabel: 'dictName' }],
  ['purchaseProjectManagerName', '经办人', 'input-string', 'rd'],
  ['purchaseProjectManagerNameNew', '项目经理', 'input-string', 'rd', { isFree: true }],
  ['tenderDocChargeUnit', '文件收费单位', 'input-string', 'rd'],
  ['tenderDocChargeType', '文件收费方式', 'radio', 'r'],
  ['sellDoc', '文件是否出售', 'radio', 'rh', { options: codes([false, '不出售'], [true, '出售']) }],
  ['repurchaseDocFeeRule', '重新招标时文件费收费规则', 'radio', 'r'],
  ['preDocPrice', '预审文件售价', 'input-number', 'rh', { format: 'money' }],
  ['docPrice', '采购招标文件售价', 'input-number', 'rh', { format: 'money' }],
  ['publicScope', '公开/邀请范围', 'cascader', 'r', { multiple: true }],
  ['fundSource', '资金来源', 'select', 'r', { options: FUND_SOURCES }],
  ['isUseTag', '是否邀请标签内供应商', 'radio', 'r', { options: YES_NO }],
  ['constructionProjectName', '建设项目名称', 'input-string', 'r'],
  ['purchasePlanCode', '采购计划编号', 'input-string', 'r'],
  ['totalBudget', '项目总预算', 'input-number', 'r', { format: 'money', numberMin: 0 }],
  ['declarePerson', '申报责任人', 'input-string', 'r'],
  ['povertyAlleviationProject', '是否扶贫项目', 'radio', 'r', { options: YES_NO }],
  ['pppProject', '是否PPP项目', 'radio', 'r', { options: YES_NO }],
  ['drugPurchaseProject', '是否药品采购项目', 'radio', 'r', { options: YES_NO }],
  ['containsImportedProducts', '是否含进口产品', 'radio', 'r', { options: YES_NO }],
  ['specialCaseDescription', '特殊情况说明', 'textarea', 'r'],
  ['projectOverview', '项目概况', 'textarea', 'r'],
  ['supplierBasicRequirement', '供应商基本要求', 'textarea', 'r'],
  ['fileId', '附件', 'file'],
  ['contractId', '委托合同', 'file'],
  ['specialCaseFileId', '特殊情况附件', 'file'],
])

const isQuoted = (model: FormModel) => isXunJia(model) || isCompete(model)
const hasNoDocFee = (model: FormModel) => isQuoted(model) || model.hasDocFee === 0 || model.hasDocFee === null
const isNotSoldByProject = (model: FormModel) => model.tenderDocChargeType !== 3 || model.sellDoc !== true

const price = {
  numberMin: (model: FormModel) => model.feeLowerLimit || 0,
  disabled: (model: FormModel, options: FormOptions) => options.feeData?.hasDocFee === 0 || model.feeRuleConfig === 2,
}

const projectBaseRule: BusinessRule = {
  applyName: { hide: (model) => !model.applyName },
  purchaseProjectCode: PROJECT_NUMBER,
  regionCode: { load: { regionList: circleFindAllByType }, options: from('regionList') },
  accordingLawTender: { options: (model) => model.lawNameList },
  preToPostPurchaseModeName: { hide: (model) => model.qualificationExaminationType !== 1 },
  industrySort: {
    load: { industryList: dictionary('industry_category') },
    treeData: from('industryList'),
    change: (codes) => {
      if (codes?.length > 2000) toast('国民经济分类选择过多!')
    },
  },
  tenderDocChargeUnit: { hide: hasNoDocFee },
  tenderDocChargeType: {
    options: from('saleType'),
    hide: hasNoDocFee,
    disabled: (model) => model.rePurchase,
    emit: 'tenderDocChargeChange',
  },
  sellDoc: {
    options: (_, options) => options.feeData?.docFeeOption,
    hide: (model, options) => model.tenderDocChargeType !== 3 || options.feeData?.hasDocFee === 0,
    disabled: (_, options) => options.feeData?.hasDocFee === 0,
  },
  repurchaseDocFeeRule: {
    options: (_, options) => repurchaseRules(options.repurchaseDocFeeRule),
    hide: (model) => !model.rePurchase || model.hasDocFee === 0 || isQuoted(model) || isNotSoldByProject(model),
  },
  preDocPrice: { ...price, hide: (model) => isNotSoldByProject(model) || model.qualificationExaminationType !== 1 },
  docPrice: { ...price, hide: isNotSoldByProject },
  // Platforms that have arranged the form keep other keys with this field than its choices have.
  publicScope: {
    options: from('publicScopeList'),
    propsValue: 'code',
    propsLabel: 'label',
    propsChlidren: 'children',
  },
  isUseTag: { hide: (model) => Number(model.purchaseType) === 2 },
}

const isSelfOrganised = (model: FormModel) => model.tenderOrganizeForm === 1

/** The first card of a procurement project, and who buys. */
export const projectBaseForms: Record<string, BusinessForm> = {
  projectBaseForm: {
    codeList: ['CG-001'],
    description: '项目立项-项目基本信息',
    preset: projectBase,
    rule: projectBaseRule,
  },
  projectBaseFormByCompete: {
    codeList: ['CG-0011'],
    description: '项目立项-项目基本信息-竞价',
    preset: derive(projectBase, {
      remove: [
        'qualificationExaminationType',
        'tenderDocChargeUnit',
        'repurchaseDocFeeRule',
        'tenderDocChargeType',
        'sellDoc',
        'preDocPrice',
        'docPrice',
        'isUseTag',
      ],
    }),
    rule: projectBaseRule,
  },
  projectBaseFormBySupplierSolicitation: {
    codeList: ['CG-0012'],
    description: '项目立项-项目基本信息-供应商征集',
    preset: derive(projectBase, {
      remove: ['tenderDocChargeUnit', 'preDocPrice', 'isUseTag'],
      add: [
        [
          'tradingCenterTransactionDirectory',
          '交易中心交易目录',
          'cascader',
          'r',
          { propsValue: 'id', propsLabel: 'dictName', requiredMessage: '请选择交易目录' },
        ],
        ['sasacPurchaseDirectory', '国资委采购目录', 'cascader', 'r', { propsValue: 'id', propsLabel: 'dictName' }],
        [
          'supplierSolicitationType',
          '供应商征集类别',
          'cascader',
          'r',
          { propsValue: 'value', propsLabel: 'label', requiredMessage: '请选择征集类别' },
        ],
        ['executeCycle', '执行周期', 'input-number', 'r', { unit: '月', numberMin: 0 }],
      ],
    }),
    rule: {
      ...projectBaseRule,
      tradingCenterTransactionDirectory: {
        load: { tradeDirectoryList: dictionary('trade_center_directory') },
        options: from('tradeDirectoryList'),
      },
      sasacPurchaseDirectory: {
        load: { sasacPurchaseDirectoryList: dictionary('sasac_procurement_catalogue') },
        options: from('sasacPurchaseDirectoryList'),
      },
      supplierSolicitationType: { options: from('supplierSolicitationTypeList') },
    },
  },
  projectBaseFormByDirectEntrust: {
    codeList: ['CG-0013', '500'],
    description: '项目立项-项目基本信息-直接委托',
    preset: derive(projectBase, {
      remove: [
        'qualificationExaminationType',
        'tenderDocChargeUnit',
        'tenderDocChargeType',
        'repurchaseDocFeeRule',
        'sellDoc',
        'preDocPrice',
        'docPrice',
        'fundSource',
        'isUseTag',
      ],
    }),
    rule: projectBaseRule,
  },
  projectPurchaseUnitForm: {
    codeList: ['CG-002', '501'],
    description: '项目立项-采购单位信息',
    preset: preset([
      ['tendererName', '采购单位', 'input-string', 'rd'],
      ['contactPerson', '采购联系人', 'input-string', 'r'],
      ['contactNumber', '采购人联系电话', 'input-string', 'r', PHONE],
      ['contactEmail', '采购人邮箱', 'input-string', 'r', EMAIL],
      [
        'hasProjectResponsible',
        '是否有项目负责人',
        'radio',
        'r',
        { isFree: true, options: codes([1, '是'], [0, '否']) },
      ],
      ['projectResponsibleName', '项目负责人', 'input-string', 'rd', { isFree: true }],
      ['tenderAgencyName', '代理机构', 'input-string', 'rdh'],
      ['agencyContactPerson', '代理联系人', 'input-string', 'rh'],
      ['agencyContactNumber', '代理联系电话', 'input-string', 'rh', PHONE],
      ['agencyContactEmail', '代理邮箱', 'input-string', 'r', EMAIL],
    ]),
    rule: {
      hasProjectResponsible: { hide: isSelfOrganised },
      projectResponsibleName: { hide: (model) => isSelfOrganised(model) || model.hasProjectResponsible !== 1 },
      tenderAgencyName: { hide: isSelfOrganised },
      agencyContactPerson: { hide: isSelfOrganised },
      agencyContactNumber: { hide: isSelfOrganised },
      agencyContactEmail: { hide: isSelfOrganised },
    },
  },
}
