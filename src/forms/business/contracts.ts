import { preset } from '../preset'
import { from, type FieldRule, type FormOptions } from '../rules'
import type { BusinessForm } from '../table'

/** A dictionary of the platform as a tree of types. */
const types = (option: string): FieldRule => ({
  propsValue: 'dictId',
  propsLabel: 'dictName',
  options: from(option),
})

/** When a signed contract is changed, its parties stay the same. */
const hasParties = (_: unknown, { signOperateType }: FormOptions) => ['change', 'update'].includes(signOperateType)

/** The basic fields of a contract, and of the template from which it is made. */
export const contractForms: Record<string, BusinessForm> = {
  contractDraftConfig: {
    codeList: ['CT-0002'],
    description: '合同基本信息',
    preset: preset([
      ['contractNo', '合同编号', 'input-string', 'd', { placeholder: '自动读取不可编辑' }],
      ['setUpTime', '创建时间', 'datePicker', 'd', { placeholder: '提交时自动生成不可选择' }],
      ['contractName', '合同名称', 'input-string', 'r'],
      ['contractType', '合同类别', 'cascader', 'r'],
      ['contractStartTime', '生效日期', 'slot'],
      ['contractEndTime', '终止日期', 'slot'],
      ['signingSubject', '签约主体', 'select', 'r'],
      ['subjectIdentity', '主体身份', 'select', 'r'],
      ['settlementType', '结算类型', 'select', 'r'],
      ['contractAmount', '合同金额(万元)', 'input-number', 'r', { format: 'money', unit: 6 }],
      ['currency', '币种', 'select', 'r'],
      ['contractInfoDesc', '合同说明', 'textarea'],
      ['attachment', '附件', 'file'],
    ]),
    rule: {
      // The first four fields exist only if a platform has added them.
      adminRegionCode: { options: from('regionList') },
      industryTypeIds: { treeData: from('industryList') },
      economyIds: { treeData: from('economyList') },
      supplierCategory: { treeData: from('supplierCategoryList') },
      contractType: { ...types('contractTypeList'), emit: 'changeContractType' },
      contractStartTime: { required: true, requiredMessage: '请选择合同生效开始时间' },
      contractEndTime: { required: true, requiredMessage: '请选择合同生效结束时间' },
      signingSubject: { options: from('signingSubjectList'), disabled: hasParties },
      subjectIdentity: { options: from('subjectIdentityList'), disabled: hasParties },
      settlementType: { options: from('settlementTypeList') },
      contractAmount: { required: (model) => model.settlementType !== 2 },
      currency: { options: from('currentyList') },
    },
  },
  contractTempleteConfig: {
    codeList: ['CT-0003'],
    description: '基本信息表单',
    preset: preset([
      ['templateCode', '模版编号', 'input-string', 'd', { placeholder: '自动读取不可编辑' }],
      ['createTime', '创建时间', 'datePicker', 'd', { placeholder: '提交时自动生成不可选择' }],
      ['templateName', '模版名称', 'input-string', 'r'],
      ['templateType', '模版类别', 'cascader', 'r'],
      ['templateStartTime', '生效开始时间', 'slot'],
      ['templateEndTime', '生效截止时间', 'slot'],
      ['templateDesc', '模版使用说明', 'textarea'],
      ['templateAttachment', '附件', 'file'],
    ]),
    rule: {
      templateType: types('templateTypeList'),
      templateStartTime: { required: true, requiredMessage: '请选择生效开始时间' },
      templateEndTime: { required: true, requiredMessage: '请选择生效截止时间' },
    },
  },
}
