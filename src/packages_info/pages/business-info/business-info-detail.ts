import { h } from 'vue'
import { codes } from '@/domain/codes'
import { AUTH_STATUS, CORPORATE_CERTIFICATION_STATUS, corpType, ROLE } from '@/domain/subjects'
import type { FormField } from '@/forms/fields'
import type { FieldConfig } from '@/forms/kinds'
import type { FormModel } from '@/forms/rules'
import { code, form, minute, recordScreen, rows, type DetailPageParams } from '@/records'
import { accepted } from '@/server/accepted'
import { saasSubjectApi } from '@/server/api/saasSubjectApi'
import { saasTenantApi } from '@/server/api/saasTenantApi'
import { session } from '@/session'
import { isOne } from '@/values'
import QkUserApprovalRecord from '../../applications/QkUserApprovalRecord.vue'
import { BANK_FIELDS, BASE_FIELDS, LEGAL_FIELDS, toForms, type CorpSubject } from '../../companies/companyForm'

interface Application extends CorpSubject {
  /** The natural person, who has no `subject`. */
  baseInfo?: FormModel
  applyTime?: number
  verifyPassedTime?: number
  /** When an application to run a platform was passed. */
  passTime?: number
  authStatus?: number
}

/** Picks fields of a form in another order, and changes some of their settings. */
const arranged = (fields: FormField[], rows: (string | [key: string, config: FieldConfig])[]) =>
  rows.map((row) => {
    const [key, config] = typeof row === 'string' ? [row] : row
    const field = fields.find((each) => each.key === key)!
    return { ...field, config: { ...field.config, ...config } }
  })

const BASE = arranged(BASE_FIELDS, [
  'corpAdressType',
  'subsidiaryStatus',
  'parentCompanyName',
  'parentCompanyCreditCode',
  'subjectName',
  'creditCode',
  ['corpType', { options: codes(...corpType, [4, '机关法人'], [5, '社会组织']) }],
  'industryTypeIds',
  'adminRegionCode',
  ['registerAmount', { label: '注册资金' }],
  'registerAddress',
  'mailingAddress',
  'contactPerson',
  'contactPhone',
  'hiTechState',
  'microSmallState',
  'businessScopeIds',
  'comment',
  'businessLicenseAttachmentId',
  'parentCompanyAuthorizationFileId',
])
const LEGAL = arranged(LEGAL_FIELDS, [
  'legalPersonFullName',
  ['legalPersonCertType', { options: codes([0, '身份证'], [1, '其他证件']) }],
  'legalPersonIdCard',
  'legalPersonAttachmentId',
])
const BANK = arranged(BANK_FIELDS, [
  ['accountName', { label: '账户名称' }],
  'bankAccount',
  'accountBankName',
  'basicAccountAttachmentId',
])

const isOperator = ({ businessType }: DetailPageParams<'businessType'>) => Number(businessType) === ROLE.operator

/**
 * Converts a natural person into the record of a company. The platform has always had the account's name and its bank
 * the wrong way round for persons.
 */
function asCompany(application: Application | null): Application | null {
  const { baseInfo, bankInfo } = application ?? {}
  if (!baseInfo) return application
  const account = { ...bankInfo, accountName: bankInfo?.accountBankName, accountBankName: bankInfo?.accountName }
  return { ...application, subject: { ...baseInfo, subjectName: baseInfo.name }, bankInfo: account }
}

/** An application for a role on a platform, with the present data of its company or person. */
export default recordScreen({
  async record(params: DetailPageParams<'businessType'>): Promise<Application | null> {
    if (isOperator(params)) {
      const application = await accepted(
        saasTenantApi.fetchOperateSubjectInfo<Application | null>({ platformId: params.id }),
      )
      return application && { ...application, subject: application }
    }
    const subjectId = session.user.get()?.subjectInfo?.id
    return subjectId
      ? asCompany(await accepted(saasSubjectApi.getSubjectAuthByIdZH<Application | null>({ subjectId })))
      : {}
  },
  view(application, _, params: DetailPageParams<'businessType'>) {
    const record = toForms(application)
    const legal = {
      ...record.legalInfo,
      legalPersonCertType: isOne(application.legalInfo?.legalPersonCertType) ? 1 : 0,
    }
    const isForPlatform = isOperator(params)
    return [
      form('基本信息', BASE, record.subject, { isPtFile: true }),
      form('法定代表人', LEGAL, legal, { isPtFile: true }),
      form('基本账户信息', BANK, record.bankInfo, { isPtFile: true }),
      // This is the state of the company's certification. The application's own state is in its history below.
      rows(isForPlatform ? '审核状态' : '主体认证', application, [
        ['申请时间', 'applyTime', minute],
        ['通过时间', isForPlatform ? 'passTime' : 'verifyPassedTime', minute],
        ['审核状态', 'authStatus', code([...AUTH_STATUS, ...CORPORATE_CERTIFICATION_STATUS])],
      ]),
      h(QkUserApprovalRecord, {
        businessType: isForPlatform ? '3' : params.businessType,
        businessId: params.id,
        service: isForPlatform ? 'TENANT_PATH' : undefined,
      }),
    ]
  },
})
