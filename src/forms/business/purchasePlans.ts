import { BOND_METHOD } from '@/domain/bonds'
import { codes } from '@/domain/codes'
import { session } from '@/session'
import { preset, sharing } from '../preset'
import { from, type BusinessRule, type FormOptions } from '../rules'
import type { BusinessForm } from '../table'
import { DEPARTMENT, IN_WAN, PLAN_NUMBER, PROJECT_TYPE_FIELD, YES_NO } from './common'

const LINKS = codes([1, '采购计划'], [2, '采购需求'], [3, '不关联'])

const plan = preset([
  ['planName', '计划名称', 'input-string', 'r', { maxlength: 50 }],
  ['planCode', '计划编号', 'input-string', 'r', { maxlength: 50 }],
  ['planTypeName', '计划类型', 'select', 'rd'],
  PROJECT_TYPE_FIELD,
  ['tendererId', '采购单位名称', 'select', 'r'],
  ['deptId', '采购部门', 'cascader', 'r', DEPARTMENT],
  ['budget', '预算金额', 'input-number', 'r', { ...IN_WAN, requiredMessage: '请填写预算金额' }],
  ['planTime', '计划采购时间', 'datePicker', 'r'],
  ['contactPerson', '项目联系人', 'input-string', 'r'],
  ['transFieldId', '交易领域', 'select'],
  ['organFormId', '组织形式', 'select'],
  ['purchasePatternId', '采购模式', 'select'],
  ['purchaseMode', '拟采购方式', 'select'],
  ['planEndTime', '预计结束时间', 'datePicker'],
  ['inventory', '品类', 'cascader', '', { propsValue: 'value', propsLabel: 'label' }],
  ['fileId', '附件', 'file'],
  ['accordingLawTender', '采购范围', 'textarea'],
  ['reminderStartTime', '提醒开始时间', 'datePicker'],
  ['reminderEndTime', '提醒结束时间', 'datePicker'],
  [
    'reminderFrequency',
    '提醒频率',
    'select',
    '',
    { options: codes(['1', '每天一次'], ['2', '每周一次'], ['3', '每月一次']) },
  ],
  ['isMaterial', '是否有明细', 'radio', 'r', { options: YES_NO, defaultValue: false }],
  ['materialType', '明细类型', 'radio', 'r', { options: codes([1, '订单类'], [2, '项目类']) }],
  ['relationDataType', '关联数据', 'radio', 'r', { options: LINKS }],
])

const choices: BusinessRule = {
  projectType: { options: from('projectTypeOptions') },
  tendererId: { options: from('tendererNameOptions') },
  deptId: { options: from('departmentOptions') },
  transFieldId: { options: from('transFieldOptions'), emit: 'transFieldSelect' },
  organFormId: { options: from('organFormOptions'), emit: 'organFormIdSelect' },
  purchasePatternId: { options: from('purchasePatternOptions'), emit: 'purchasePatternIdSelect' },
  purchaseMode: { options: from('purchaseModeOptions') },
  inventory: { options: from('categoryOptions') },
}

const planRule: BusinessRule = {
  ...choices,
  planCode: PLAN_NUMBER,
  materialType: { hide: (model) => model.isMaterial !== true, disabled: (_, options) => isSettled(options) },
  relationDataType: { disabled: true },
}

/** Whether a plan has details can be changed on one kind of page only. */
const isSettled = (options: FormOptions) => String(options.pageType) !== '4'

/** What a company plans to buy: by itself, together with others, or over a year. */
export const purchasePlanForms: Record<string, BusinessForm> = {
  CgglPlanSheetInformationForm: {
    codeList: ['CGGL-111', 'CGGL-121'],
    description: '计划单信息表单-自采和集采',
    preset: plan,
    rule: {
      ...planRule,
      isMaterial: {
        disabled: (_, options) => session.identity.get() === 'purchaseManagement' && isSettled(options),
      },
    },
  },
  CgglPlanSheetInformationFormByYear: {
    codeList: ['CGGL-131'],
    description: '年度采购计划-项目类-计划单信息表单',
    preset: sharing(plan, [
      'planName',
      'planCode',
      'planTypeName',
      'projectType',
      'budget',
      'tendererId',
      'deptId',
      'planTime',
      'fileId',
      ['remark', '备注', 'textarea'],
      'planEndTime',
      'inventory',
      'reminderStartTime',
      'reminderEndTime',
      'reminderFrequency',
      'isMaterial',
      'materialType',
      ['relationDataType', '关联数据', 'radio', 'r', { options: LINKS.slice(1) }],
    ]),
    rule: {
      ...planRule,
      tendererId: { ...choices.tendererId, emit: 'tendererChg' },
      transFieldId: { ...choices.transFieldId, emit: 'transFieldChg' },
      organFormId: { ...choices.organFormId, emit: 'organFormChg' },
      purchasePatternId: { ...choices.purchasePatternId, emit: 'purchasePatternChg' },
      materialType: { ...planRule.materialType, disabled: true },
    },
  },
  CgglPlanProjectInformationFormByYearChild: {
    codeList: ['CGGL-132'],
    description: '年度采购计划-项目类-子计划单信息表单',
    preset: sharing(plan, [
      ['planName', '子计划名称', 'input-string', 'r', { maxlength: 50 }],
      ['planCode', '子计划编号', 'input-string', 'r', { maxlength: 50 }],
      'planTypeName',
      'projectType',
      'tendererId',
      'deptId',
      ['budget', '预算金额', 'input-number', 'r', { format: 'money', unit: 6 }],
      'contactPerson',
      'transFieldId',
      'organFormId',
      'purchasePatternId',
      'purchaseMode',
      'inventory',
      'planTime',
      'planEndTime',
      ['fileId', '附件', 'file', 'r'],
      'accordingLawTender',
      'reminderStartTime',
      'reminderEndTime',
      'reminderFrequency',
      'materialType',
    ]),
    rule: { ...choices, materialType: { disabled: (_, options) => !options.isAdd } },
  },
  CgglPlanProjectInformationForm: {
    codeList: ['CGGL-112', 'CGGL-122', 'CGGL-133'],
    description: '项目信息表单',
    preset: preset([
      ['projectName', '项目名称', 'input-string', 'r', { maxlength: 50 }],
      ['projectCode', '项目编号', 'input-string', '', { maxlength: 50 }],
      PROJECT_TYPE_FIELD,
      ['budget', '预算金额(万元)', 'input-number', 'r', IN_WAN],
    ]),
    rule: { projectType: choices.projectType },
  },
  planSheetInformationForm: {
    codeList: ['B111', 'B121'],
    description: '标段信息',
    preset: preset([
      ['purchaseProjectName', '项目名称', 'input-string'],
      ['purchaseProjectCode', '项目编号', 'input-string', 'r'],
      ['purchaseProjectType', '项目类型', 'input-string', 'r'],
      ['purchaseModeName', '采购方式', 'input-string', 'r'],
      ['industrySort', '国民经济分类', 'input-string', 'r'],
      ['qualificationMethod', '资审方式', 'input-string', 'r'],
      ['projectOverview', '项目概况', 'textarea'],
      ['bidBondChargeType', '保证金收取方式', 'select', 'rdh', { options: BOND_METHOD }],
      ['renderField', 'render字段', 'component'],
    ]),
    rule: { purchaseProjectName: { emit: 'purchaseProjectNameChange' }, industrySort: { disabled: true } },
  },
}
