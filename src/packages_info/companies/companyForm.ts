import { codes } from '@/domain/codes'
import { CERT_TYPE, corpType } from '@/domain/subjects'
import { isGiven, ownFields, type Check } from '@/forms/ownFields'
import type { FormModel } from '@/forms/rules'
import { reg_name, reg_telphone } from '@/values'
import { fromFiles, intoFiles } from '../applications/fileFields'
import { INDUSTRIES, INDUSTRY, REGIONS, SCOPE } from '../applications/sharedFields'
import { certTypeOf } from '../certification/realName'

/** A company that applies to become a subject. The platform stores it in three parts. */
export interface CorpSubject {
  subject?: FormModel | null
  legalInfo?: FormModel | null
  bankInfo?: FormModel | null
  /** The legal person's certificate. Some replies have it inside `legalInfo`. */
  legalPersonAttachmentDto?: FormModel | null
}

const DOMESTIC = 1
const PLACES = codes([DOMESTIC, '境内企业'], [2, '中国港澳台企业/境外企业及特殊企业'])

const isDomestic = ({ corpAdressType }: FormModel) => corpAdressType === DOMESTIC
const isBranch = (company: FormModel) => isDomestic(company) && !!company.subsidiaryStatus
/** Fields that a branch leaves out, because its parent company has them. */
const onlyOfCompany = { hide: isBranch }
const onlyOfBranch = { hide: (company: FormModel) => !isBranch(company) }
/** A parent company that the platform knows is found by a search. Any other one is typed. */
const ofParent = { ...onlyOfBranch, disabled: (company: FormModel) => company.parentCompanyChooseStatus }
const forBranch = (text: string) => (company: FormModel) => (isBranch(company) ? text : null)

/** What else shows them, such as `business-info-detail.ts`, names those that it wants. */
export const BASE_FIELDS = ownFields(
  [
    ['corpAdressType', '境内外企业', 'select', 'r', { options: PLACES }],
    [
      'subsidiaryStatus',
      '是否分公司或项目部',
      'radio',
      'r',
      { options: codes([true, '是'], [false, '否']), defaultValue: false },
    ],
    ['parentCompanyName', '母公司企业名称', 'input-string', 'r'],
    ['parentCompanyCreditCode', '母公司社会信用代码', 'input-string', 'r'],
    ['branchAddress', '通讯地址', 'slot'],
    ['subjectName', '企业名称', 'input-string', 'r', { placeholder: '请输入' }],
    ['givenCode', '虚拟企业代码', 'slot', '', { placeholder: '自动生成，不可修改' }],
    ['creditCode', '社会信用代码', 'input-string', 'r', { placeholder: '请输入' }],
    ['corpType', '企业类型', 'select', 'r', { options: codes(...corpType, [4, '社会团体'], [5, '其他']) }],
    ['industryTypeIds', '行业分类', 'tree', 'r', INDUSTRY],
    ['adminRegionCode', '所在行政区', 'cascader', 'r'],
    ['mailingAddress', '企业通讯地址', 'input-string', 'r'],
    ['registerAmount', '注册资金(万元)', 'input-number', 'r', { format: 'money', unit: 6, numberMin: 0 }],
    ['registerAddress', '注册地址', 'input-string', 'r'],
    ['microSmallState', '是否小微企业', 'switch', 'r', { defaultValue: false }],
    ['contactPerson', '联系人', 'input-string', 'r'],
    ['contactPhone', '联系电话', 'phone', 'r'],
    ['hiTechState', '是否高新企业', 'switch', 'r', { defaultValue: false }],
    ['businessScopeIds', '营业范围', 'input-string', 'r', SCOPE],
    [
      'businessLicenseAttachmentId',
      '营业执照附件',
      'file',
      'r',
      { count: 1, fileNameKey: 'businessLicenseAttachmentName' },
    ],
    ['parentCompanyAuthorizationFileId', '母公司授权书附件', 'file', 'r', { count: 1 }],
    ['authorizationTemplate', '请上传有母公司盖章的授权书附件模板', 'slot'],
    ['comment', '备注', 'textarea', 'r', { placeholder: '请输入' }],
  ],
  {
    subsidiaryStatus: { hide: (company) => !isDomestic(company), emit: 'branch' },
    parentCompanyName: ofParent,
    parentCompanyCreditCode: ofParent,
    branchAddress: { ...onlyOfBranch, required: true, value: ({ mailingAddress }) => mailingAddress },
    subjectName: { label: forBranch('分公司名称/项目部名称') },
    givenCode: { hide: (company, { isRead }) => isRead || isDomestic(company), value: ({ creditCode }) => creditCode },
    creditCode: {
      label: (company) => forBranch('分公司/项目部主体代码')(company) ?? (isDomestic(company) ? null : '虚拟企业代码'),
      placeholder: forBranch('自动生成'),
      disabled: isBranch,
      required: (company) => !isBranch(company),
    },
    industryTypeIds: INDUSTRIES,
    adminRegionCode: REGIONS,
    registerAmount: onlyOfCompany,
    registerAddress: onlyOfCompany,
    microSmallState: onlyOfCompany,
    businessLicenseAttachmentId: { label: forBranch('母公司营业执照') },
    parentCompanyAuthorizationFileId: onlyOfBranch,
  },
)
export const BASE_CHECKS: Check<typeof BASE_FIELDS>[] = [
  ['corpAdressType', isGiven, '请选择境内外企业'],
  ['subjectName', isGiven, '请输入企业名称'],
  ['corpType', isGiven, '请选择企业类型'],
  ['industryTypeIds', isGiven, '请选择国民经济分类'],
  ['businessScopeIds', isGiven, '请填写营业范围'],
  ['businessLicenseAttachmentId', isGiven, '请上传营业执照'],
  ['adminRegionCode', isGiven, '请选择所在行政区'],
  ['mailingAddress', isGiven, '请填写通讯地址'],
  ['contactPhone', reg_telphone, '联系电话格式不正确'],
]

export const LEGAL_FIELDS = ownFields([
  ['legalPersonFullName', '姓名', 'input-string', 'r'],
  ['legalPersonCertType', '证件类型', 'select', 'r', { options: CERT_TYPE }],
  ['legalPersonIdCard', '证件号码', 'input-string', 'r'],
  ['legalPersonAttachmentId', '证件附件', 'file', 'r', { count: 1, fileNameKey: 'legalPersonAttachmentName' }],
])
export const LEGAL_CHECKS: Check<typeof LEGAL_FIELDS>[] = [
  ['legalPersonFullName', reg_name, '姓名请输入中文'],
  ['legalPersonCertType', Number.isInteger, '请选择证件类型'],
  ['legalPersonIdCard', isGiven, '请填写证件号码'],
  ['legalPersonAttachmentId', isGiven, '请上传证件附件'],
]

export const BANK_FIELDS = ownFields([
  ['accountName', '账号名称', 'input-string', 'r'],
  ['bankAccount', '账号', 'input-string', 'r'],
  ['accountBankName', '开户银行', 'input-string', 'r'],
  ['basicAccountAttachmentId', '基本账户附件', 'file', 'r', { fileNameKey: 'basicAccountAttachmentName' }],
])
export const BANK_CHECKS: Check<typeof BANK_FIELDS>[] = [
  ['accountName', isGiven, '账号名称'],
  ['bankAccount', isGiven, '账号'],
  ['accountBankName', isGiven, '开户银行'],
]

/** The values with which a new application begins. */
export const NEW_COMPANY: CorpSubject = {
  subject: { corpAdressType: DOMESTIC },
  legalInfo: { legalPersonCertType: 0 },
}

/** Converts the stored parts into the values of the three forms. */
export function toForms({ subject, legalInfo, bankInfo, legalPersonAttachmentDto }: CorpSubject) {
  const certificate = legalPersonAttachmentDto ?? legalInfo?.legalPersonAttachmentDto
  return {
    subject: {
      ...fromFiles(subject ?? {}, 'businessLicenseAttachment'),
      subsidiaryStatus: !!subject?.subsidiaryStatus,
      corpType: Number(subject?.corpType) || null,
      corpAdressType: PLACES.find(({ code }) => code === Number(subject?.corpAdressType))?.code,
    },
    legalInfo: {
      ...fromFiles({ ...legalInfo, legalPersonAttachmentDto: certificate }, 'legalPersonAttachment'),
      legalPersonCertType: certTypeOf(legalInfo?.legalPersonCertType),
    },
    bankInfo: fromFiles(bankInfo ?? {}, 'basicAccountAttachment'),
  }
}

/** Converts the values of the three forms into the parts to store. */
export const fromForms = (subject: FormModel, legal: FormModel, bankInfo: FormModel) => ({
  subject: intoFiles(subject, 'businessLicenseAttachment'),
  legal: intoFiles(legal, 'legalPersonAttachment'),
  bankInfo: intoFiles(bankInfo, 'basicAccountAttachment'),
})
