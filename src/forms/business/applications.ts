import { codes } from '@/domain/codes'
import { derive, preset, sharing } from '../preset'
import { from, type BusinessRule } from '../rules'
import type { BusinessForm } from '../table'

const DICTIONARY = { treeNodeKey: 'dictCode', propsLabel: 'dictName' }

const supplier = preset([
  ['corpAdressType', '境内外企业', 'radio', 'd', { options: codes([1, '境内'], [2, '境外及特殊企业']) }],
  ['subjectName', '企业名称', 'input-string', 'd'],
  ['creditCode', '社会信用代码', 'input-string', 'd'],
  ['legalPersonFullName', '法定代表人', 'input-string', 'd'],
  ['legalPersonCertType', '证件类型', 'radio', '', { options: codes([0, '身份证'], [1, '其他']) }],
  ['legalPersonAttachmentId', '证件附件', 'file'],
  ['registerAmount', '注册资金', 'input-number', '', { format: 'money' }],
  ['registerAddress', '注册地址', 'input-string'],
  ['setUpTime', '成立时间', 'datePicker'],
  ['businessStartTime', '营业开始时间', 'datePicker'],
  ['businessEndTime', '营业结束时间', 'datePicker'],
  ['legalPersonIdCard', '证件编号', 'input-string'],
  ['certificateIssueTime', '发证日期', 'datePicker'],
  ['effectiveTime', '有效期至', 'datePicker'],
  ['supplierCategory', '供应商品类', 'tree', 'r'],
  ['businessScopeIds', '主营业务', 'textarea'],
  ['economyIds', '国民经济分类', 'tree', 'r', DICTIONARY],
  ['adminRegionCode', '所在行政区域', 'cascader', 'r'],
  ['industryTypeIds', '行业分类', 'tree', 'r', DICTIONARY],
  ['businessLicenseAttachmentId', '营业执照附件', 'file'],
  ['undertakingAttachmentId', '诚信承诺书', 'file'],
])

const rule: BusinessRule = {
  supplierCategory: { treeData: from('supplierCategoryList') },
  economyIds: { treeData: from('economyList') },
  adminRegionCode: { options: from('regionList') },
  industryTypeIds: { treeData: from('industryList') },
}

/** With these a company or a person applies to act on a platform. */
export const applicationForms: Record<string, BusinessForm> = {
  supplierApplyConfig: {
    codeList: ['UC-0001'],
    description: '供应商业务申请',
    preset: supplier,
    rule,
  },
  agentApplyConfig: {
    codeList: ['UC-0002'],
    description: '招标代理业务申请',
    preset: derive(supplier, { remove: ['supplierCategory'] }),
    rule,
  },
  naturalApplyConfig: {
    codeList: ['UC-0003'],
    description: '自然人业务申请',
    preset: sharing(supplier, [
      ['subjectName', '自然人姓名', 'input-string', 'd'],
      ['creditCode', '证件号码', 'input-string', 'd'],
      'legalPersonCertType',
      'legalPersonAttachmentId',
      ['registerAddress', '通讯地址', 'input-string'],
      'supplierCategory',
      ['businessScopeIds', '营业范围', 'textarea', 'd'],
      'economyIds',
      'industryTypeIds',
      'undertakingAttachmentId',
    ]),
    rule,
  },
}
