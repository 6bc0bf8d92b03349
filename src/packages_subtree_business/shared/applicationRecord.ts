import { categoryTree, type Category } from '@/domain/services/supplierCategories'
import { BUSINESS_ROLES } from '@/domain/subjects'
import { fetchFormJsonCommon } from '@/forms/definition'
import type { FormModel } from '@/forms/rules'
import { form, recordScreen, type DetailPageParams } from '@/records'
import { accepted, acceptedList, listAnyway } from '@/server/accepted'
import { mervoCatagoryApi } from '@/server/api/mervoCatagoryApi'
import { platformApi } from '@/server/api/platformApi'
import { saasDictApi } from '@/server/api/saasDictApi'
import { saasSubjectApi } from '@/server/api/saasSubjectApi'
import { optionName } from '@/values'

type Params = DetailPageParams<'supplierFormId' | 'platformId' | 'businessType' | 'businessApplyConfigId'>

const dictionary = (dictTypeCode: string) => () =>
  acceptedList(saasDictApi.fetchDataDictionaryTree<object[]>({ dictTypeCode }))

/** The form of an application for a role, as it was filled in. `arranged` names the form. */
export const applicationRecord = (arranged: (params: Params) => { formCode: string; businessId: unknown }) =>
  recordScreen({
    atOnce: 'all',
    record: async ({ supplierFormId }: Params) =>
      toForm(await accepted(saasSubjectApi.getPlatformCorpDetailByFormId<FormModel | null>({ supplierFormId }))),
    more: {
      fields: (params: Params) => fetchFormJsonCommon(arranged(params)),
      regionList: () => acceptedList(platformApi.fetchRegionList<object[]>({ type: 5 })),
      industryList: dictionary('classify_category'),
      economyList: dictionary('industry_category'),
      supplierCategoryList: async ({ platformId }: Params) =>
        categoryTree(await listAnyway(mervoCatagoryApi.getCatagoryOption<Category[]>({ company_id: platformId }))),
    },
    view: (application, { fields, ...options }) => form('详细信息', fields, application, { options, isPtFile: true }),
    title: ({ businessType }: Params) => `${optionName(businessType, BUSINESS_ROLES)}业务申请`,
  })

const toForm = (application: FormModel | null): FormModel | null =>
  application && {
    ...application,
    legalPersonAttachmentId: application.legalPersonAttachmentDto?.legalPersonAttachmentId ?? '',
    businessLicenseAttachmentId: application.businessLicenseAttachmentDto?.businessLicenseAttachmentId ?? '',
    adminRegionCode: (application.adminRegionCode ?? []).filter((code: unknown) => code && code !== 'null'),
  }
