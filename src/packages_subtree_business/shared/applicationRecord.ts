import { categoryTree } from '@/domain/services/supplierCategories'
import { fetchFormJsonCommon } from '@/forms/definition'
import type { FormModel } from '@/forms/rules'
import { form, recordScreen, type DetailParams } from '@/records'
import { accepted, listIfAccepted } from '@/server/accepted'
import { supplierApplyDictApi } from '@/server/api/supplierApplyDictApi'
import { userCenterApi } from '@/server/api/userCenterApi'

type Params = DetailParams<'supplierFormId' | 'platformId' | 'businessType' | 'businessApplyConfigId'>

const dictionary = (dictTypeCode: string) => () =>
  listIfAccepted(supplierApplyDictApi.fetchDataDictionaryTree<object[]>({ dictTypeCode }))

/** An application for a role on a platform, as its form was filled in. `arranged` tells which form it is. */
export const applicationRecord = (arranged: (params: Params) => { formCode: string; businessId: unknown }) =>
  recordScreen({
    record: async ({ supplierFormId }: Params) =>
      toForm((await accepted(userCenterApi.getPlatformCorpDetailByFormId<FormModel>({ supplierFormId }))) ?? {}),
    more: {
      fields: (params: Params) => fetchFormJsonCommon(arranged(params)),
      regionList: () => listIfAccepted(supplierApplyDictApi.fetchRegionList<object[]>({ type: 5 })),
      industryList: dictionary('classify_category'),
      economyList: dictionary('industry_category'),
      supplierCategoryList: async ({ platformId }: Params) =>
        categoryTree((await supplierApplyDictApi.getsupplierCategoryDicts({ company_id: platformId })).data),
    },
    view: (application, { fields, ...options }) => form('详细信息', fields, application, { options, isPtFile: true }),
    title: '业务申请',
  })

const toForm = (application: FormModel): FormModel => ({
  ...application,
  legalPersonAttachmentId: application.legalPersonAttachmentDto?.legalPersonAttachmentId ?? '',
  businessLicenseAttachmentId: application.businessLicenseAttachmentDto?.businessLicenseAttachmentId ?? '',
  adminRegionCode: (application.adminRegionCode ?? []).filter((code: unknown) => code && code !== 'null'),
})
