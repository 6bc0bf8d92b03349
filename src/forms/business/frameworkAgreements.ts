import { codes } from '@/domain/codes'
import { derive, preset, sharing, type FieldRow } from '../preset'
import type { BusinessRule } from '../rules'
import type { BusinessForm } from '../table'
import { autoNumber } from './common'

const project = preset([
  ['purchaseProjectName', '项目名称', 'input-string', 'd'],
  ['purchaseProjectCode', '项目编号', 'input-string', 'd'],
  ['purchaseProjectTypeName', '项目类型', 'input-string', 'd'],
  ['purchaseModeName', '采购方式', 'input-string', 'd'],
  ['industrySort', '国民经济分类', 'input-string', 'd', { filterName: 'industrySortFilter' }],
  ['qualificationExaminationType', '资审方式', 'select', 'd', { options: codes([1, '资格预审'], [2, '资格后审']) }],
])

/** The file of the agreement. Purchaser and supplier have it under different keys. */
const agreement = (file: string) =>
  preset([
    ['agreementName', '协议名称', 'input-string', 'r'],
    ['agreementCode', '协议编号', 'input-string', 'rd'],
    ['startTime', '协议开始时间', 'datePicker', 'r'],
    ['endTime', '协议结束时间', 'datePicker', 'r'],
    ['agreementDescription', '协议描述', 'textarea', 'r'],
    [file, '框架协议上传', 'file', 'r'],
    ['priceListFileId', '价格清单', 'file'],
    ['terminateReason', '终止原因', 'textarea', 'rd'],
  ])

const ENDED: BusinessRule = { terminateReason: { hide: (model) => !model.terminateReason } }

const signer = (phone?: FieldRow[4], email?: FieldRow[4]) =>
  preset([
    ['agencySubjectName', '协议签约主体', 'input-string', 'rd'],
    ['contactPerson', '协议业务联系人', 'input-string', 'r'],
    ['contactPhone', '联系人电话', 'input-string', 'r', phone],
    ['contactEmail', '联系人邮箱', 'input-string', '', email],
  ])

/** A framework agreement after the award, as the purchaser and as the supplier sees it. */
export const frameworkAgreementForms: Record<string, BusinessForm> = {
  projectBaseFormMarkAfter: { codeList: ['CG-1104'], description: '项目信息--标后', preset: project },
  projectBaseFormBidMarkAfter: {
    codeList: ['CG-1105'],
    description: '标段信息--标后',
    preset: preset([
      ['bidSectionName', '标段名称', 'input-string', 'd'],
      ['bidSectionCode', '标段编号', 'input-string'],
    ]),
    rule: {
      bidSectionCode: {
        handleButton: (_, options) => options.status === 'add',
        disabled: (_, options) => options.status !== 'add',
      },
    },
  },
  frameworkProtocolInformation: {
    codeList: ['CG-1106'],
    description: '框架协议信息',
    preset: agreement('agreementFileId'),
    rule: { ...ENDED, agreementCode: autoNumber((options) => options.isAutomaticNumber === true) },
  },
  protocolScopeInformation: {
    codeList: ['CG-1107'],
    description: '协议范围信息',
    preset: derive(signer({ rule: 'mobilePhoneOrLandlineNumber' }, { rule: 'email' }), {
      add: [
        ['agreementUseRange', '协议使用范围', 'radio', 'r', { options: codes([0, '本企业'], [1, '本企业及下级企业']) }],
      ],
    }),
  },
  projectBaseFormMarkAfterByTransaction: {
    codeList: ['TB-1104'],
    description: '框架协议-项目信息--标后--投标',
    preset: sharing(project, [
      'purchaseProjectName',
      'purchaseProjectCode',
      ['bidSectionName', '标段/包名称', 'input-string', 'd'],
      ['bidSectionCode', '标段编号', 'input-string', 'd'],
      ['purchaseProjectManagerName', '项目经理', 'input-string', 'd'],
      ['contactPhone', '联系方式', 'input-string', 'd'],
      ['bidEvaluationStartTime', '评标开始时间', 'datePicker', 'd'],
    ]),
  },
  frameworkProtocolInformationByTransaction: {
    codeList: ['TB-1106'],
    description: '框架协议信息--投标',
    preset: agreement('signFileId'),
    rule: ENDED,
  },
  protocolScopeInformationByTransaction: {
    codeList: ['TB-1107'],
    description: '协议范围信息--投标',
    preset: signer(),
  },
}
