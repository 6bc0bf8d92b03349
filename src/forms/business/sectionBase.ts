import { codes } from '@/domain/codes'
import { PLAT_CHARGE_METHOD } from '@/domain/fees'
import { isFramework } from '@/domain/purchaseMode'
import { getProjectClassification } from '@/domain/services/dictionaries'
import { preset, derive, sharing } from '../preset'
import { dictionary, from, type BusinessRule, type FormModel, type FormOptions } from '../rules'
import { getNodeByValuePath } from '../trees'
import type { BusinessForm } from '../table'
import { AMOUNT_OR_SHARE, isShare, PROJECT_NUMBER, repurchaseRules } from './common'

const TREE = { propsValue: 'id', propsLabel: 'dictName' }
const ACCOUNT_NODES = codes(
  [1, '公告审核通过或邀请审核通过'],
  [2, '公告发布或邀请函发布'],
  [3, '供应商点击缴纳'],
  [4, '会议预约审核通过'],
  [5, '立项审核通过'],
)
const SOLD = codes([false, '不出售'], [true, '出售'])

const post = preset([
  ['bidSectionName', '标段/包名称', 'input-string', 'r'],
  ['bidSectionCode', '标段/包编号', 'input-string', 'r'],
  ['purchaseProjectTypeName', '采购类型', 'input-string', 'rd'],
  ['bidSectionType', '标段分类', 'tree', 'r', { propsLabel: 'dictName' }],
  ['industryCategory', '行业分类', 'cascader', 'r', TREE],
  ['speciality', '专业', 'cascader', 'r', TREE],
  ['purchaseDirectory', '采购类别', 'cascader', 'r', { propsValue: 'value', propsLabel: 'label' }],
  ['reckonPrice', '概算价', 'input-number', 'r', { format: 'money', unit: 6, numberMin: 0 }],
  ['evaluationMethodId', '评审办法', 'select', 'r'],
  ['constructionPeriod', '工期', 'input-number', '', { format: 'date', numberMin: 0 }],
  ['projectDescription', '工程说明', 'textarea'],
  ['qualificationLevel', '供应商资质要求/供应商资质等级', 'textarea'],
  ['performanceRequirements', '供应商业绩要求', 'textarea', 'h'],
  ['projectManagerMinimumRequirements', '供应商拟收入项目负责人最低要求', 'textarea', 'h'],
  ['otherRequirements', '供应商其他要求', 'textarea', 'h'],
  ['useSingleSourceReason', '拟采用单一来源采购方式的原因及相关说明（单一）', 'textarea', 'h'],
  ['sellDoc', '文件是否出售', 'radio', 'rh', { options: SOLD }],
  ['docPrice', '文件售价', 'input-number', 'rh', { format: 'money' }],
  ['repurchaseDocFeeRule', '重新招标时文件费收费规则', 'radio', 'r'],
  ['havePlatformFee', '是否收取平台服务费', 'radio', 'rh', { options: codes([0, '否'], [1, '是']) }],
  ['platformFeeChargeUnit', '平台服务费收费单位', 'input-string', 'rd'],
  ['platformFeePayType', '平台服务费收费方式', 'select', 'rd', { options: PLAT_CHARGE_METHOD }],
  ['platformFee', '平台服务费收费金额', 'input-number', 'rd', { format: 'money' }],
  ['needBidbond', '是否缴纳保证金', 'radio', 'r'],
  ['bidBondChargeUnit', '保证金收费单位', 'input-string', 'rd'],
  [
    'bidBondPayType',
    '保证金缴纳方式',
    'cascader',
    'rh',
    { propsValue: 'id', propsLabel: 'name', propsChlidren: 'childInfo', multiple: true },
  ],
  ['virtualAccountCreateNode', '虚拟子账号生成节点', 'select', 'rh', { options: ACCOUNT_NODES }],
  ['bidBondChargeType', '保证金收取方式', 'select', 'rh'],
  ['bidBond', '保证金金额', 'input-number', 'rh', { format: 'money', numberMin: 0 }],
  ['qualificationRequirement', '资格要求/资格条件', 'textarea', 'h'],
  ['biddingScope', '标段包内容', 'textarea', 'r'],
  ['allowUnionEnterprise', '是否接受联合体投标', 'radio', 'r', { options: codes([false, '不接受'], [true, '接受']) }],
  ['unionEcterpriseReson', '联合体投标要求', 'input-string', 'r'],
  ['tradeAddress', '交易地点', 'input-string', 'r'],
  ['purchaseCommissionDetailsFileId', '采购委托明细表', 'file', 'h'],
  ['projectAgencyAgreementFileId', '采购项目委托代理协议扫描件', 'file', 'h'],
  ['otherMaterialFileId', '其他材料', 'file', 'h'],
  ['specialCaseFileId', '特殊情况附件', 'file', 'h'],
  ['doubleEnvelope', '是否使用双信封', 'radio', 'r', { options: codes([false, '否'], [true, '是']) }],
  ['protocolTerm', '协议期限', 'input-number', 'r', { format: 'date', unit: 365, numberMin: 0 }],
])

const hasNoPlatformFee = (model: FormModel, { plateFormBase = {} }: FormOptions) =>
  plateFormBase.platformFeeFree ||
  plateFormBase.havePlatformFee === 0 ||
  (plateFormBase.havePlatformFee === 2 && model.havePlatformFee !== 1) ||
  model.platformFeeFree ||
  model.platformFeeChargeUnitId === null
const hasNoBond = (model: FormModel, { bidBondBase }: FormOptions) =>
  bidBondBase?.hasBondCost === 0 || model.needBidbond !== true

/** Whether one of the chosen ways to pay goes through the bank. */
function paysByBank(model: FormModel, { bidBondBase, bidBondCascaderProps }: FormOptions) {
  const paths: unknown[] = Array.isArray(model.bidBondPayType) ? model.bidBondPayType : []
  return paths.some((path) => {
    const node = getNodeByValuePath(bidBondCascaderProps ?? {}, bidBondBase?.bidBondPayMethod, [path].flat())
    return !node || node.type === '1'
  })
}

const both: BusinessRule = {
  bidSectionCode: PROJECT_NUMBER,
  bidSectionType: {
    load: { classification: dictionary('section_classification') },
    treeData: from('classification'),
  },
  industryCategory: {
    load: { industryCategoryTree: dictionary('classify_category') },
    options: from('industryCategoryTree'),
  },
  speciality: { options: from('specialityTree') },
  purchaseDirectory: { options: from('categoryOptions') },
  reckonPrice: { emit: 'computedBondCharge' },
  havePlatformFee: { hide: (_, { plateFormBase }) => plateFormBase?.havePlatformFee !== 2 },
  platformFeeChargeUnit: { hide: hasNoPlatformFee },
  platformFeePayType: { hide: hasNoPlatformFee, options: from('platChargeMethod') },
  platformFee: {
    hide: (model, options) =>
      hasNoPlatformFee(model, options) || (model.platformFeeCalcType === 2 && model.platformFeePayType !== 3),
    disabled: (_, { plateFormBase }) => plateFormBase?.allowModifyFee !== 1,
  },
}

const hasNoRepurchaseRule = (sold: unknown, options: FormOptions) =>
  !options.rePurchase || !options.isChargeTypeByBid || sold !== true

const postRule: BusinessRule = {
  ...both,
  evaluationMethodId: { options: from('reviewPostMethod'), emit: 'handlPreEvaluationMethod' },
  sellDoc: {
    options: (_, { docFeeBase }) => docFeeBase?.docFeeOption,
    hide: (model, { isChargeTypeByBid, docFeeBase, filePrice }) =>
      !isChargeTypeByBid || model.tenderDocGetMethod === 2 || docFeeBase?.hasDocFee === 0 || filePrice === 0,
    disabled: (model) => model.tenderDocGetMethod === 2,
  },
  docPrice: {
    numberMin: (model) => model.feeLowerLimit || 0,
    hide: (model, options) => model.sellDoc !== true || !options.isChargeTypeByBid,
    disabled: (_, options) => options.hasDocFee === 0 || options.docChargeUnitData?.feeRuleConfig === 2,
  },
  repurchaseDocFeeRule: {
    options: (_, { docChargeUnitData }) => repurchaseRules(docChargeUnitData?.repurchaseDocFeeRule),
    hide: (model, options) => hasNoRepurchaseRule(model.sellDoc, options),
  },
  needBidbond: {
    options: (_, { bidBondBase }) => bidBondBase?.bondHaveCost ?? [],
    hide: (model, { bidBondBase }) =>
      bidBondBase?.hasBondCost === 0 || (!bidBondBase?.hasBondCost && model.needBidbond === null),
  },
  bidBondChargeUnit: { hide: hasNoBond },
  bidBondPayType: { hide: hasNoBond, options: (_, { bidBondBase }) => bidBondBase?.bidBondPayMethod ?? [] },
  virtualAccountCreateNode: {
    options: (_, { virtualAccountOpenWayList = [] }) =>
      ACCOUNT_NODES.filter(
        ({ code }) => code === 3 || !virtualAccountOpenWayList.some((way: any) => way.virtualMode === 2),
      ),
    hide: (model, options) => model.needBidbond !== true || !paysByBank(model, options),
  },
  bidBondChargeType: {
    hide: hasNoBond,
    options: (_, { bidBondBase }) => bidBondBase?.bondPriceType ?? [],
    change: (_, model) => {
      model.bidBond = ''
    },
  },
  bidBond: {
    ...AMOUNT_OR_SHARE,
    hide: hasNoBond,
    requiredMessage: (model) => (isShare(model) ? '请输入保证金比例' : '请输入保证金金额'),
    // A section keeps its share in ten-thousandths of a percent.
    unit: (model) => (isShare(model) ? -4 : null),
    numberMax: (model) => (isShare(model) ? 100 : null),
  },
  unionEcterpriseReson: { hide: (model) => model.allowUnionEnterprise !== true },
  doubleEnvelope: { hide: (model) => model.haveDoc === 0 },
  protocolTerm: { hide: (_, options) => !isFramework(options), numberMax: 1_000_000 },
}

const pre = sharing(post, [
  'bidSectionName',
  'bidSectionCode',
  'purchaseProjectTypeName',
  'bidSectionType',
  'industryCategory',
  'speciality',
  'purchaseDirectory',
  'reckonPrice',
  ['preEvaluationMethodId', '评审办法', 'select', 'r'],
  ['constructionPeriod', '工期', 'input-number', '', { unit: '天' }],
  ['qualificationLevel', '供应商资质要求/供应商资质等级', 'textarea', 'r'],
  'projectDescription',
  'performanceRequirements',
  'projectManagerMinimumRequirements',
  'otherRequirements',
  ['sellPreDoc', '文件是否出售', 'radio', 'rh', { options: SOLD }],
  ['preDocPrice', '文件售价', 'input-number', 'rh', { format: 'money' }],
  ['preRepurchaseDocFeeRule', '重新招标时文件费收费规则', 'radio', 'r'],
  'havePlatformFee',
  'platformFeeChargeUnit',
  'platformFeePayType',
  'platformFee',
  'qualificationRequirement',
  'biddingScope',
  'tradeAddress',
  ['prePurchaseCommissionDetailsFileId', '采购委托明细表', 'file'],
  ['preProjectAgencyAgreementFileId', '采购项目委托代理协议扫描件', 'file'],
  ['preOtherMaterialFileId', '其他材料', 'file'],
  ['preSpecialCaseFileId', '特殊情况附件', 'file'],
  ['preProtocolTerm', '协议期限', 'input-number', 'r', { format: 'date', unit: 365, numberMin: 0 }],
])

const WITHOUT_DIRECT: string[] = [
  'evaluationMethodId',
  'performanceRequirements',
  'projectManagerMinimumRequirements',
  'otherRequirements',
  'useSingleSourceReason',
  'sellDoc',
  'docPrice',
  'platformFeeChargeUnit',
  'platformFeePayType',
  'platformFee',
  'needBidbond',
  'bidBondChargeUnit',
  'bidBondPayType',
  'virtualAccountCreateNode',
  'bidBondChargeType',
  'bidBond',
  'qualificationRequirement',
  'allowUnionEnterprise',
  'unionEcterpriseReson',
  'purchaseCommissionDetailsFileId',
  'projectAgencyAgreementFileId',
  'otherMaterialFileId',
  'specialCaseFileId',
  'doubleEnvelope',
]
const WITHOUT_COMPETE = [
  'evaluationMethodId',
  'constructionPeriod',
  'projectDescription',
  'useSingleSourceReason',
  'sellDoc',
  'docPrice',
  'allowUnionEnterprise',
  'unionEcterpriseReson',
  'tradeAddress',
  'doubleEnvelope',
]
/** A bid section by itself: what is bought, and what taking part in it costs. */
export const sectionBaseForms: Record<string, BusinessForm> = {
  projectBidPostBaseForm: {
    codeList: ['CG-005'],
    description: '项目立项-标段-后审标段基本信息',
    preset: post,
    rule: postRule,
  },
  projectBidPostBaseFormBySupplierSolicitation: {
    codeList: ['CG-0051'],
    description: '项目立项-标段-后审标段-供应商征集-基本信息',
    preset: derive(post, { remove: ['doubleEnvelope'] }),
    rule: postRule,
  },
  projectBidPostBaseFormByDirectEntrust: {
    codeList: ['CG-0052'],
    description: '项目立项-标段-后审标段-直接委托-基本信息',
    preset: derive(post, { remove: WITHOUT_DIRECT }),
    rule: postRule,
  },
  directEntrustBidForm: {
    codeList: ['502'],
    description: '直接委托-标段基本信息',
    preset: derive(post, {
      remove: WITHOUT_DIRECT,
      add: [['purchaseProjectCategory', '项目类别', 'tree', 'r', { treeNodeKey: 'dictCode', propsLabel: 'dictName' }]],
    }),
    rule: {
      ...postRule,
      purchaseProjectCategory: {
        load: { regionTypeList: getProjectClassification },
        treeData: from('regionTypeList'),
      },
    },
  },
  projectBidPostBaseFormByCompete: {
    codeList: ['CG-0053'],
    description: '项目立项-标段-后审标段-竞价-基本信息',
    preset: derive(post, { remove: WITHOUT_COMPETE, rename: { biddingScope: '竞价范围' } }),
    rule: postRule,
  },
  projectBidPreBaseForm: {
    codeList: ['CG-003'],
    description: '项目立项-标段-预审标段基本信息',
    preset: pre,
    rule: {
      ...both,
      preEvaluationMethodId: { options: from('reviewPreMethod'), emit: 'handlPreEvaluationMethod' },
      sellPreDoc: {
        options: (_, { docFeeBase }) => docFeeBase?.docFeeOption,
        hide: (_, { isChargeTypeByBid, docFeeBase, filePrice }) =>
          !isChargeTypeByBid || docFeeBase?.hasDocFee === 0 || filePrice === 0,
        disabled: (model, { docFeeBase }) => model.preDocGetMethod === 2 || docFeeBase?.hasDocFee === 0,
      },
      preDocPrice: {
        ...postRule.docPrice,
        hide: (model, options) => model.sellPreDoc === false || !options.isChargeTypeByBid,
      },
      preRepurchaseDocFeeRule: {
        ...postRule.repurchaseDocFeeRule,
        hide: (model, options) => hasNoRepurchaseRule(model.sellPreDoc, options),
      },
      preProtocolTerm: { hide: (_, options) => !isFramework(options) },
    },
  },
}
