import { codes } from '@/domain/codes'
import { session } from '@/session'
import { preset } from '../preset'
import { from } from '../rules'
import type { BusinessForm } from '../table'
import { DEPARTMENT, IN_WAN, PLAN_NUMBER, PROJECT_TYPE_FIELD, YES_NO } from './common'

const BUDGET = { ...IN_WAN, requiredMessage: '请输入预算金额' }

/** Purchase managers can't change whether an application has details, except on one kind of page. */
const isSettled = (_: unknown, { pageType }: { pageType?: unknown }) =>
  session.identity.get() === 'purchaseManagement' && String(pageType) !== '4'

/** What a department needs, and what a unit applies to buy. */
export const purchaseApplicationForms: Record<string, BusinessForm> = {
  CgglApplyInformationForm: {
    codeList: ['CGGL-211'],
    description: '采购申请-申请单信息表单',
    preset: preset([
      ['applyFormName', '申请单名称', 'input-string', 'r', { maxlength: 50 }],
      ['applyFormCode', '申请单编号', 'input-string', 'r', { maxlength: 50 }],
      PROJECT_TYPE_FIELD,
      ['deptId', '采购部门', 'cascader', 'r', DEPARTMENT],
      ['transFieldId', '交易领域', 'select'],
      ['tenderOrganizeForm', '组织形式', 'select', 'r'],
      ['purchasePatternId', '采购模式', 'select'],
      ['purchaseMode', '采购方式', 'select'],
      ['projectName', '项目名称', 'input-string'],
      ['tenderAgencyId', '代理机构', 'select', 'r', { multiple: true }],
      ['budget', '预算金额', 'input-number', 'r', BUDGET],
      ['tendererId', '申请人所在单位', 'select', 'r'],
      [
        'handlerName',
        '采购经办人',
        'input-string',
        'rd',
        { handleButton: true, placeholder: '请选择采购经办人', requiredMessage: '请选择采购经办人' },
      ],
      ['inventory', '品类', 'cascader', '', { propsValue: 'value', propsLabel: 'label' }],
      ['planTime', '预计采购时间', 'datePicker', 'r'],
      ['fileId', '上传附件', 'file'],
      ['remark', '备注', 'textarea'],
      ['isMaterial', '是否有明细', 'radio', 'r', { options: YES_NO }],
      ['materialType', '明细类型', 'radio', 'r', { options: codes([1, '订单类'], [2, '项目类']) }],
    ]),
    rule: {
      applyFormCode: PLAN_NUMBER,
      projectType: { options: from('projectTypeOptions') },
      tendererId: { options: from('tendererNameOptions'), emit: 'tendererChg' },
      deptId: { options: from('departmentOptions') },
      transFieldId: { options: from('transFieldOptions'), emit: 'transFieldChg' },
      tenderOrganizeForm: { options: from('organFormOptions'), emit: 'organFormIdSelect' },
      purchasePatternId: { options: from('purchasePatternOptions'), emit: 'purchasePatternIdSelect' },
      purchaseMode: { options: from('purchaseModeOptions') },
      tenderAgencyId: {
        options: from('tenderAgencyIdOptions'),
        hide: (_, options) => options.tenderOrganizeFormCode === 1,
      },
      inventory: { options: from('categoryOptions') },
      isMaterial: { disabled: isSettled },
      materialType: { hide: (model) => model.isMaterial !== true, disabled: isSettled },
    },
  },
  CgglApplyProjectInformationForm: {
    codeList: ['CGGL-212'],
    description: '采购申请-项目信息表单',
    preset: preset([
      ['projectName', '项目名称', 'input-string', 'r', { maxlength: 50 }],
      ['projectCode', '项目编号', 'input-string', 'r', { maxlength: 50 }],
      PROJECT_TYPE_FIELD,
      ['budget', '预算金额(万元)', 'input-number', 'r', BUDGET],
    ]),
    rule: { projectType: { options: from('projectTypeOptions') } },
  },
  CgglDemandInformationForm: {
    codeList: ['CGGL-311'],
    description: '采购需求-需求单信息表单',
    preset: preset([
      ['demandName', '需求单名称', 'input-string', 'r'],
      ['demandCode', '需求单编号', 'input-string', 'r'],
      ['demandUnitName', '需求单位', 'input-string', 'rd'],
      ['demandDepartmentId', '需求部门', 'cascader', 'r', DEPARTMENT],
      ['demandTypeName', '需求类型', 'input-string', 'rd'],
      ['estimatedPurchasesTotal', '预估采购总额', 'input-number', 'r', IN_WAN],
      ['deliveryTime', '交付/实施时间', 'datePicker', 'r'],
      ['deliveryAddress', '交付/实施地点', 'input-string', 'r'],
      ['demandOverview', '需求概况', 'textarea', 'r'],
      ['haveDetail', '是否有需求明细', 'radio', 'r', { options: YES_NO }],
    ]),
    rule: {
      // Here the same setting means the opposite: true has the platform number the demand.
      demandCode: {
        disabled: (_, options) => options.purchasePlanNumberWay === true,
        required: (_, options) => options.purchasePlanNumberWay === false,
        placeholder: (_, options) => (options.purchasePlanNumberWay === true ? '自动生成无需填写' : '请输入计划编号'),
      },
      demandDepartmentId: { options: from('demandDepartmentList') },
    },
  },
}
