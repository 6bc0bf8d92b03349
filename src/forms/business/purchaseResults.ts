import { codes } from '@/domain/codes'
import { preset } from '../preset'
import { from, type FieldRule, type FormModel } from '../rules'
import type { BusinessForm } from '../table'
import { autoNumber, YES_NO } from './common'
import { budgetFault } from './purchaseProgramme'

const isPlanned = (model: FormModel) => model.inAnnualPlan

const unit: FieldRule = { options: from('unitList'), requiredMessage: '请选择单位' }

/** How a purchase begins, and how it ended. */
export const purchaseResultForms: Record<string, BusinessForm> = {
  CgglPurchaseResultByProjectInfo: {
    codeList: ['CGGL-1314'],
    description: '采购结果-项目信息表单',
    preset: preset([
      ['purchaseProjectName', '项目名称', 'input-string', 'd'],
      ['purchaseSubjectName', '采购主体', 'input-string', 'd'],
      ['purchaseModeName', '采购方式', 'input-string', 'd'],
      ['purchaseProjectTypeName', '项目类型', 'input-string', 'd'],
      ['transPurchase', '是否交易平台采购', 'select', 'd', { options: YES_NO }],
      ['publishingForm', '发布形式', 'select', 'd', { options: codes([1, '公开'], [2, '邀请']) }],
      ['applyerName', '申请人', 'input-string', 'd'],
      ['applyDepartmentName', '申请部门', 'input-string', 'd'],
      ['judgingPrinciplesName', '评审原则', 'input-string', 'd'],
      ['contactNumber', '申请人联系方式', 'input-string', 'd'],
      ['winBidderNumber', '中标(选)供应商数量', 'input-number', 'd'],
    ]),
  },
  CgglPurchaseResultInfo: {
    codeList: ['CGGL-1413'],
    description: '采购结果-采购结果信息表单',
    preset: preset([
      ['hasWinBidderCandidate', '是否有中标(选)候选人', 'radio', 'r', { options: codes([1, '是'], [0, '否']) }],
      ['bidSectionBudget', '项目预算价', 'input-number', 'd'],
      ['bidSectionBudgetUnit', '', 'select', 'd'],
      ['bidEvaluationReportId', '评审报告', 'file', 'r'],
      ['otherFileId', '其他资料', 'file'],
    ]),
    rule: {
      // Only a platform's own arrangement brings this field.
      bidSectionName: { disabled: (_, options) => options.notCanEdit },
      bidSectionBudgetUnit: { options: from('unitList') },
    },
  },
  CgglCreatePurchaseByProjectInfo: {
    codeList: ['CGGL-810'],
    description: '采购建项-项目信息表单',
    preset: preset([
      ['purchaseProjectName', '项目名称', 'input-string', 'r'],
      ['purchaseProjectCode', '立项单号', 'input-string', 'r'],
      ['currency', '币种', 'select'],
      ['budgetAmount', '预算金额', 'input-number', 'r'],
      ['unit', '', 'select', 'r'],
      ['projectOriginalBudget', '项目原预算', 'input-number', 'r'],
      ['projectOriginalBudgetUnit', '', 'select', 'r'],
      ['briefDescription', '采购需求简要说明', 'textarea', 'r'],
      ['projectPlan', '项目计划', 'textarea', 'r'],
      ['projectAnnex', '立项附件', 'file', 'r'],
      [
        'purchaseSubjectId',
        '采购主体',
        'cascader',
        'r',
        { propsValue: 'currentCorpId', propsLabel: 'nodeName', propsChlidren: 'subNodeList' },
      ],
      ['inAnnualPlan', '是否年度计划内', 'radio', '', { options: YES_NO }],
      ['managementConsulting', '管理咨询', 'radio', '', { options: YES_NO }],
      ['digitalProjects', '是否数字化项目', 'radio', '', { options: YES_NO }],
    ]),
    rule: {
      purchaseProjectCode: autoNumber((options) => options.numberRules),
      currency: { options: from('currencyList'), emit: 'currencyChange' },
      budgetAmount: { faultOf: budgetFault },
      unit,
      projectOriginalBudget: { hide: isPlanned },
      projectOriginalBudgetUnit: { ...unit, hide: isPlanned },
      purchaseSubjectId: { options: from('purchaseSubjectList') },
      digitalProjects: { hide: isPlanned },
    },
  },
  CgglCreatePurchaseByApplicantUser: {
    codeList: ['CGGL-811'],
    description: '采购建项-申请人信息表单',
    preset: preset([
      ['applyerName', '申请人', 'input-string', 'rd'],
      ['applyDepartmentId', '申请部门', 'select', 'r'],
      ['contactNumber', '联系方式', 'input-string', 'r'],
    ]),
    rule: {
      applyDepartmentId: { options: from('demandDepartmentList'), propsValue: 'nodeId', propsLabel: 'nodeName' },
    },
  },
}
