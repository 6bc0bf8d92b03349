import type { Entry } from '@/components/choice/path'
import { codes } from '@/domain/codes'
import { ZS_TYPE } from '@/domain/projects'
import { HOME_POWERS, isHomeCurrency } from '@/domain/currencies'
import { allowsMode, budgetInCents } from '@/domain/purchaseStrategy'
import { preset, sharing } from '../preset'
import { absent, from, type BusinessRule, type FieldRule, type FormModel, type FormOptions } from '../rules'
import type { BusinessForm } from '../table'
import { autoNumber, YES_NO } from './common'

const REASONS = { propsValue: 'dictId', propsLabel: 'dictName', multiple: true }
const chooser = (placeholder: string) => ({ handleButton: true, placeholder, requiredMessage: placeholder })

type FaultOf = NonNullable<FieldRule['faultOf']>

/** Checks a budget. It can have as many decimals as there are cents in its unit. */
export const budgetFault: FaultOf = (value, { currency, unit }) => {
  if (value !== 0 && !value) return '不能为空'
  if (Number(value) === 0) return '不能为0'
  if (!/^\d+(\.\d*)?$/.test(String(value))) return '请输入纯数字'
  const limit = isHomeCurrency(currency) ? HOME_POWERS[unit] : 2
  const decimals = (String(value).split('.')[1] ?? '').length
  return Boolean(currency && unit && limit !== undefined && decimals > limit) && `最多可以输入${limit}位小数`
}
const winnerFault: FaultOf = (value, model) => {
  if (value !== 0 && !value) return '不能为空'
  if (!Number.isInteger(Number(value))) return '请输入整数'
  if (Number(model.purchaseMode) === 6) return Number(value) !== 1 && '采购方式为单一来源时，数量只能是1'
  return Number(value) < 1 && '请输入大于0的整数'
}

/** The purchase modes. Those that the strategy does not allow are grey, but can still be chosen. */
function purchaseModes(model: FormModel, options: FormOptions) {
  const { purchasePatternIdList, purchaseStrategyList, allPurchaseMethds, convertRate } = options
  // The modes load together with the patterns.
  if (!purchasePatternIdList) return absent(options)
  const cents = model.unit && model.currency ? budgetInCents(model, convertRate) : undefined
  return (allPurchaseMethds ?? [])
    .filter(({ code }: Entry) => ![7, 22].includes(Number(code)))
    .map(({ id, code, name }: Entry) => ({
      dictCode: code,
      color: allowsMode(purchaseStrategyList ?? [], id, { cents, projectType: model.projectType }) ? '' : '#c5c9d0',
      name,
      code: id,
    }))
}

const isSingleSource = (model: FormModel) => Number(model.purchaseMode) === 6
const hasNoCriteria = (model: FormModel) =>
  model.transPurchase !== false || isSingleSource(model) || model.judgingPrinciplesName !== '综合评审法'

const bid = preset([
  ['bidSectionName', '标段名称', 'input-string', 'r'],
  ['bidSectionCode', '标段单号', 'input-string', 'r'],
  ['bidSectionBudget', '标段（包）预算', 'input-number', 'r'],
  ['unit', '', 'select', 'r'],
  ['currency', '币种', 'select', 'r'],
  ['separator-1', '', 'separator'],
  ['tradeModeId', '交易领域', 'select', 'r'],
  ['tenderOrganizeFormId', '组织形式', 'radio'],
  ['projectType', '项目类型', 'select', 'r'],
  ['purchasePatternId', '采购模式', 'select', 'r'],
  ['purchaseModeId', '采购方式', 'select', 'r'],
  ['changedPurchaseMode', '是否转变为其他采购方式', 'radio', 'rh', { options: YES_NO }],
  ['purchaseModeChangeReason', '采购方式转变原因', 'cascader', 'r', REASONS],
  ['additionalNotes', '原因补充说明', 'textarea', 'r'],
  ['publishingForm', '发布形式', 'select', 'r', { options: codes([1, '公开'], [2, '邀请']) }],
  ['centredPurchaseProject', '是否集中采购项目', 'radio', 'r', { options: YES_NO }],
  ['frameworkProject', '是否框架协议项目', 'radio', 'r', { options: YES_NO }],
  ['transPurchase', '是否交易平台采购', 'radio', 'rh', { options: YES_NO }],
  ['notOnPlatformReason', '不上平台采购说明', 'cascader', 'r', REASONS],
  ['platformManagerName', '推送至招采平台经办人', 'input-string', 'rd', chooser('请选择经办人')],
  ['accordingLawTender', '是否依法必须招标项目', 'radio', 'r', { options: YES_NO }],
  ['separator-2', '', 'separator'],
  ['judgingMethod', '资审方式', 'select', 'r', { options: ZS_TYPE }],
  ['preJudgingWay', '资格预审的评审办法', 'select', 'r'],
  ['judgingPrinciples', '评审原则', 'select', 'r', { options: codes([1, '综合评审法'], [2, '经评审的最低价法']) }],
  ['commerceJudgingCriteria', '商务评审标准', 'textarea', 'r'],
  ['techJudgingCriteria', '技术评审标准', 'textarea', 'r'],
  ['unionEnterprise', '是否接受联合体投标', 'radio', 'r', { options: YES_NO }],
  ['unionEnterpriseRequire', '联合体投标要求', 'textarea', 'r'],
  ['winBidderNumber', '中标（选）供应商数量', 'input-number', 'r'],
])

const money: BusinessRule = {
  bidSectionCode: autoNumber((options) => options.numberRules, '请填写标段单号'),
  bidSectionBudget: { faultOf: budgetFault, emit: 'bidSectionBudgetChange' },
  currency: { options: from('currencyList'), emit: 'currencyChange' },
  unit: { options: from('unitList'), requiredMessage: '请选择单位', emit: 'unitChange' },
}

const bidRule: BusinessRule = {
  ...money,
  tradeModeId: { options: from('tradeAreaList'), emit: 'tradeModeIdChange' },
  tenderOrganizeFormId: { options: from('organizeFormList'), emit: 'tenderOrganizeFormIdChange' },
  projectType: { options: from('projectTypeList'), emit: 'projectTypeChange' },
  purchasePatternId: { options: from('purchasePatternIdList'), emit: 'purchasePatternIdChange' },
  purchaseModeId: { options: purchaseModes, emit: 'purchaseModeChange' },
  notOnPlatformReason: { options: from('notOnPlatformReasonList'), hide: (model) => model.transPurchase !== false },
  platformManagerName: { hide: (model) => model.transPurchase !== true },
  purchaseModeChangeReason: {
    options: from('purchaseModeChangeReasonList'),
    hide: (model) => model.changedPurchaseMode !== true,
  },
  additionalNotes: { hide: (model) => model.changedPurchaseMode !== true },
  accordingLawTender: { hide: (model) => model.transPurchase !== true || ![1, 2].includes(Number(model.purchaseMode)) },
  judgingMethod: { options: (_, options) => options.examinationTypeList, emit: 'judgingMethodChange' },
  preJudgingWay: { options: from('preJudgingPrinciplesList'), hide: (model) => model.judgingMethod !== 1 },
  judgingPrinciples: { options: from('judgingPrinciplesList'), hide: isSingleSource, emit: 'judgingPrinciplesChange' },
  commerceJudgingCriteria: { hide: hasNoCriteria },
  techJudgingCriteria: { hide: hasNoCriteria },
  unionEnterpriseRequire: { hide: (model) => model.unionEnterprise !== true },
  winBidderNumber: { faultOf: winnerFault },
}

const FILE_LIMIT = 50_000_000

/** Purchases outside the platform need a file only above a certain budget. */
function needsFile(model: FormModel, { convertRate }: FormOptions): boolean {
  if (model.transPurchase !== false) return model.transPurchase === true
  const cents = typeof model.bidSectionBudget === 'number' ? budgetInCents(model, convertRate) : undefined
  return cents !== undefined && cents >= FILE_LIMIT
}
const isOnPlatform = (model: FormModel) => model.transPurchase !== false

/** How a bid section is to be bought, before its project is set up. */
export const purchaseProgrammeForms: Record<string, BusinessForm> = {
  CgglPurchaseProgrammeByProjectInfo: {
    codeList: ['CGGL-511'],
    description: '采购方案-项目信息表单',
    preset: preset([
      ['purchaseProjectCode', '立项单号', 'input-string', 'rd'],
      ['purchaseProjectName', '项目名称', 'input-string', 'rd'],
      ['purchaseSubjectName', '采购主体', 'input-string', 'rd'],
      ['budgetAmount', '预算金额', 'input-string', 'rd'],
    ]),
  },
  CgglPurchaseProgrammeByBidInfo: {
    codeList: ['CGGL-512'],
    description: '采购方案-方案信息表单',
    preset: bid,
    rule: bidRule,
  },
  CgglPurchaseProgrammeByBidInfoFramework: {
    codeList: ['CGGL-515'],
    description: '采购方案-框架协议-方案信息表单',
    preset: sharing(bid, [
      'bidSectionName',
      'bidSectionCode',
      'bidSectionBudget',
      'unit',
      'currency',
      ['agreementName', '框架协议名称', 'input-string', 'rd', chooser('请选择框架协议')],
      ['agreementCode', '框架协议编号', 'input-string', 'rd'],
    ]),
    rule: money,
  },
  CgglPurchaseProgrammeByPurchaseFile: {
    codeList: ['CGGL-513'],
    description: '采购方案-采购文件信息表单',
    preset: preset([
      [
        'manifestDetailType',
        '清单模板',
        'select',
        'r',
        { options: codes([1, '总价报价模板'], [2, '单价报价模板'], [3, '分项报价模板']) },
      ],
      ['manifestDetailCurrency', '币种', 'select', 'r'],
      ['purchaseFileBySlot', '', 'slot'],
      ['useStandardTemplate', '是否使用标准化范本', 'radio', 'r', { options: YES_NO }],
      ['purchaseFile', '采购文件', 'file', 'r'],
      ['annex', '其他附件', 'file'],
    ]),
    rule: {
      purchaseFile: { required: needsFile, emit: 'purchaseFileChange' },
      manifestDetailType: { hide: isOnPlatform, emit: 'manifestDetailTypeChange' },
      manifestDetailCurrency: {
        options: from('currencyList'),
        hide: isOnPlatform,
        emit: 'manifestDetailCurrencyChange',
      },
    },
  },
  CgglPurchaseProgrammeByContactInfo: {
    codeList: ['CGGL-514'],
    description: '采购方案-联系人信息表单',
    preset: preset([
      ['applyDepartmentId', '申请人', 'select', 'r'],
      ['purchaseProjectMembersByName', '项目组成员', 'input-string', 'rd', chooser('请选择项目组成员')],
    ]),
    rule: { applyDepartmentId: { options: from('deptList'), emit: 'applyDepartmentIdChange' } },
  },
}
