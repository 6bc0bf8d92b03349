import type { TableColumnInfo } from '@/components/rows/columns'
import { findDescendantMenuByID } from '@/domain/services/dictionaries'
import { getCatagoryOptionData } from '@/domain/services/planning'
import { BUSUNESS_TYPE } from '@/domain/subjects'
import { fetchFormJson } from '@/forms/definition'
import type { FormModel } from '@/forms/rules'
import { blocks, code, form, recordScreen, wayOf, type DetailPageParams } from '@/records'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { hasOwnColumns } from '../../shared/bidSectionParts'
import { invertextMapData } from '../../shared/planItems'
import { sectionItem } from '../../shared/planning'

type Params = DetailPageParams<'projectMethodType' | 'purchaseProjectTypeName'>

interface Supplier {
  enterpriseName?: string
  enterpriseCode?: string
  subjectType?: number
  contactPerson?: string
  contactNumber?: string
}

const fieldsOf = (formCode: string) => (params: Params) => fetchFormJson({ ...wayOf(params), formCode, stage: 3 })

export default recordScreen({
  approval: 'none',
  record: async ({ bidSectionId: id }: Params): Promise<FormModel> =>
    id ? accepted(purchaseExecuteApi.bidSectionGetById<FormModel>({ id })) : {},
  more: {
    fields: fieldsOf('502'),
    settingFields: fieldsOf('503'),
    async columns({ projectMethodType }: Params, recordPromise: Promise<FormModel>) {
      const { materialDetailDefinitionId: id } = await recordPromise
      const definition = hasOwnColumns(id) ? { id } : { purchaseProjectType: projectMethodType }
      const details = purchaseExecuteApi.getMaterialDetailFormInfo<{ columnInfos?: TableColumnInfo[] }>(definition)
      return (await accepted(details))?.columnInfos
    },
    specialityTree: ({ projectMethodType: id }: Params) => findDescendantMenuByID('specialty_category', { id }),
    categoryOptions: getCatagoryOptionData,
  },
  view(section, { fields, settingFields, columns, ...options }, { purchaseProjectTypeName }: Params) {
    const model = { ...section, purchaseProjectTypeName: purchaseProjectTypeName ?? section.purchaseProjectTypeName }
    return [
      form('标段/包信息', fields, model, { options }),
      form('配置信息', settingFields, model, { options }),
      blocks('邀请供应商', (section.unitList ?? []) as Supplier[], [
        ['主体名称', 'enterpriseName'],
        ['主体代码', 'enterpriseCode'],
        ['主体类型', 'subjectType', code(BUSUNESS_TYPE)],
        ['联系人', 'contactPerson'],
        ['联系电话', 'contactNumber'],
      ]),
      blocks('项目明细', invertextMapData(section.materialDetailList), columns?.map(sectionItem) ?? []),
    ]
  },
})
