import { ROLE } from '@/domain/subjects'
import { categoryTree, type Category } from '@/domain/services/supplierCategories'
import { fetchFormJsonCommon } from '@/forms/definition'
import type { FormField } from '@/forms/fields'
import type { FormModel } from '@/forms/rules'
import { accepted, acceptedList, listAnyway } from '@/server/accepted'
import { mervoCatagoryApi } from '@/server/api/mervoCatagoryApi'
import { saasDictApi } from '@/server/api/saasDictApi'
import { saasSubjectApi } from '@/server/api/saasSubjectApi'
import { session } from '@/session'
import type { CorpSubject } from '../companies/companyForm'
import { isOwnHost, type AppliedPlatform } from './membership'

/** The parts of the form that a platform wants for a role; empty if it has no form. */
export interface ApplyConfig {
  businessApplyConfigId?: string
  qualificationInfo?: boolean
  staffQualification?: boolean
  subjectTags?: boolean
}

/** Says which form is needed for a role. */
export interface BusinessInfoQuery {
  role: number
  /** The platform on which the company applies. */
  platformId?: string
  platformName?: string
  /** The id of an earlier application. */
  formId?: string
  /** The id of the template with the form's settings. */
  templateId?: string
}

const SUPPLIERS = [ROLE.supplier, ROLE.ownSupplier]
const subjectId = () => session.user.get()?.subjectInfo?.id

/** Loads the form, its lists, and the known data of the company. */
export async function loadBusinessInfo({ role, platformId, formId, templateId }: BusinessInfoQuery) {
  const formCode = SUPPLIERS.includes(role) ? 'UC-0001' : 'UC-0002'
  const [fields, record] = await Promise.all([
    fetchFormJsonCommon({ formCode, businessId: templateId || null }),
    formId ? fetchStored(formId) : fetchCompany(),
  ])
  const lists = {
    regionList: () => acceptedList(saasDictApi.findAllDistrictConfigCenter<object[]>({ platformId })),
    industryList: () =>
      acceptedList(saasDictApi.circleFindAllByDictTypeCode<object[]>({ dictTypeCode: 'classify_category' })),
    economyList: () =>
      acceptedList(saasDictApi.centerFindAllDicts<object[]>({ dictTypeCode: 'industry_category', platformId })),
    supplierCategoryList: () => fetchCategories(platformId),
  }
  return { fields: fields.map(arranged), record: toForm(record), lists }
}

async function fetchCategories(platformId?: string) {
  const query = { company_id: platformId, platform_id: platformId }
  return categoryTree(await listAnyway(mervoCatagoryApi.getsupplierCategoryDicts<Category[]>(query)))
}

/** Here the codes of these industries are the entries' `dictId`. */
const arranged = (field: FormField): FormField =>
  field.key === 'economyIds' ? { ...field, config: { ...field.config, treeNodeKey: 'dictId' } } : field

async function fetchCompany(): Promise<FormModel> {
  const call = isOwnHost() ? saasSubjectApi.getSubjectAuthByIdZH : saasSubjectApi.getSubjectAuthById
  const { subject, legalInfo, legalPersonAttachmentDto } =
    (await accepted(call<CorpSubject>({ subjectId: subjectId(), alter: false }))) ?? {}
  const company: FormModel = { ...subject, ...legalInfo }
  return { ...company, legalPersonAttachmentDto: company.legalPersonAttachmentDto ?? legalPersonAttachmentDto }
}

async function fetchStored(formId: string): Promise<FormModel> {
  const call = isOwnHost()
    ? saasSubjectApi.getPlatformCorpDetailByFormIds
    : saasSubjectApi.getPlatformCorpDetailByFormId
  return (await accepted(call<FormModel>({ formId, supplierFormId: formId }))) ?? {}
}

const toForm = (record: FormModel): FormModel => ({
  ...record,
  legalPersonAttachmentId: record.legalPersonAttachmentDto?.legalPersonAttachmentId ?? '',
  businessLicenseAttachmentId: record.businessLicenseAttachmentDto?.businessLicenseAttachmentId ?? '',
  registerAmount: record.registerAmount || null,
})

/** Hands in the application on the trade platform. `settleRelIds` names the company that runs the picked platform. */
export async function saveBusinessInfo(query: BusinessInfoQuery, values: FormModel, picked?: AppliedPlatform) {
  const { role: businessType, platformId, formId } = query
  const { legalPersonAttachmentId, businessLicenseAttachmentId } = values
  const businessApplyConfigId = picked?.businessApplyConfigId
  const application = {
    businessType,
    id: '',
    platformIds: [platformId],
    settleRelIds: picked?.subjectId ? [picked.subjectId] : [],
    subjectId: subjectId(),
    supplierOrAgentBaseSaveCmd: {
      ...values,
      id: formId || null,
      businessApplyConfigId,
      legalPersonAttachmentDto: { legalPersonAttachmentId },
      businessLicenseAttachmentDto: { businessLicenseAttachmentId },
      registerAmount: values.registerAmount || null,
      industryTypeIds: joined(values.industryTypeIds),
      economyIds: joined(values.economyIds),
      supplierCategory: joined(values.supplierCategory),
    },
    businessApplyConfigId,
  }
  const call = isOwnHost()
    ? saasSubjectApi.savePlatformCorpInfoZH({ ...application, businessTypes: [businessType], ids: [], platformId })
    : saasSubjectApi.savePlatformCorpInfoCorp(application)
  await accepted(call)
}

const joined = (codes: unknown) => String(codes ?? '')
