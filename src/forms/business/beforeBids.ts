import { codes } from '@/domain/codes'
import { preset, sharing } from '../preset'
import type { BusinessRule } from '../rules'
import type { BusinessForm } from '../table'

const MOBILE = { rule: 'mobilePhone', ruleMessage: '请输入正确的手机号' }

const result = preset([
  [
    'bidSectionName',
    '标段/包名称',
    'input-string',
    'r',
    { handleButton: true, placeholder: '请选择', requiredMessage: '请选择' },
  ],
  ['bidSectionCode', '标段/包编号', 'input-string', 'rd'],
  ['purchaseProjectTypeName', '项目类型', 'input-string', 'rd'],
  ['purchaseModeName', '采购方式', 'select', 'rd', { options: codes(['1', '公开招标'], ['2', '邀请招标']) }],
  ['reviewTime', '评审时间', 'datePicker', 'r'],
  ['fileId', '资格预审报告', 'file', 'r'],
])

const resultRule: BusinessRule = { bidSectionName: { disabled: (_, options) => options.notCanEdit } }

/** What invites bidders to the site and to a meeting, and who may bid after a pre-qualification. */
export const beforeBidsForms: Record<string, BusinessForm> = {
  surveyNotice: {
    codeList: ['CG-0091'],
    description: '标前准备-踏勘通知信息',
    preset: preset([
      ['surveyNoticeTitle', '踏勘通知名称', 'input-string', 'r'],
      ['issueTime', '发布时间', 'datePicker', 'r'],
      ['contactPerson', '联系人', 'input-string', 'r'],
      ['contactNumber', '联系电话', 'input-string', 'r', MOBILE],
      ['surveyStartTime', '踏勘开始时间', 'datePicker', 'r'],
      ['surveyEndTime', '踏勘结束时间', 'datePicker', 'r'],
      ['surveyAddr', '踏勘地点', 'input-string', 'r'],
      ['surveyType', '踏勘组织形式', 'select', 'r', { options: codes([1, '采购人统一组织'], [2, '投标人自行踏勘']) }],
      ['surveyContent', '通知内容', 'textarea', 'r'],
    ]),
  },
  surveyNoticeByProjectInfo: {
    codeList: ['CG-0092'],
    description: '标前准备-踏勘通知信息-项目信息',
    preset: preset([
      ['purchaseProjectName', '项目名称', 'input-string', 'rd'],
      ['purchaseProjectCode', '项目编号', 'input-string', 'rd'],
    ]),
  },
  premeetNotice: {
    codeList: ['CG-0093'],
    description: '标前准备-投标预备会通知信息',
    preset: preset([
      ['meetNoticeName', '会议通知名称', 'input-string', 'r'],
      ['publishTime', '发布时间', 'datePicker', 'r'],
      ['contactName', '联系人', 'input-string', 'r'],
      ['contactPhonenumber', '联系电话', 'input-string', 'r', MOBILE],
      ['meetStartTime', '会议开始时间', 'datePicker', 'r'],
      ['meetEndTime', '会议结束时间', 'datePicker', 'r'],
      ['meetAddress', '会议地点', 'input-string', 'r'],
      ['meetOrganizeForm', '会议组织形式', 'radio', 'r', { options: codes([1, '线下'], [0, '线上']) }],
      ['meetContent', '会议内容', 'textarea', 'r'],
      ['attachmentFileId', '相关附件', 'file'],
    ]),
  },
  qualificationResultsConfig: {
    codeList: ['CG-0101'],
    description: '资审结果-资审结果信息',
    preset: result,
    rule: resultRule,
  },
  qualificationResultsNoticeConfig: {
    codeList: ['CG-0102'],
    description: '资审结果-资审结果通知',
    preset: sharing(result, [
      'bidSectionName',
      'bidSectionCode',
      ['purchaseProjectTypeName', '项目类型', 'select', 'rd'],
      ['purchaseModeName', '采购方式', 'input-string', 'rd'],
      'reviewTime',
      ['fileId', '资格预审报告', 'slot'],
    ]),
    rule: resultRule,
  },
}
