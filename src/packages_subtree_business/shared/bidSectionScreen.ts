import { findDescendantMenuByID } from '@/domain/services/dictionaries'
import { getCatagoryOptionData } from '@/domain/services/planning'
import { fetchFormJson } from '@/forms/definition'
import type { FormModel } from '@/forms/rules'
import { blocks, byColumns, form, recordScreen, rows, unit, wayOf } from '@/records'
import { accepted } from '@/server/accepted'
import { ALL_PARTS, FAMILIES, readSection, type Family } from './bidSection'
import type { SectionParams } from './bidSectionParts'
import { invertextMapData } from './planItems'
import { sectionItem } from './planning'

const INVITED = 2
const EMPTY = '没有数据哦~'

interface Supplier {
  enterpriseName?: string
  enterpriseCode?: string
  businessType?: string
  tagName?: string
  contactPerson?: string
  contactNumber?: string
}

/** The screen of a bid section. The differences between the four kinds are in `FAMILIES`. */
export function bidSectionScreen(family: Family) {
  const { ask, cards, parts, hasMaterials } = FAMILIES[family]

  async function loadFields(params: SectionParams) {
    const examinationType = params.qualificationExaminationType
    const forms = cards(params).map(({ formCode, stage }) =>
      fetchFormJson({ ...wayOf(params), formCode, stage, ...(stage === 3 && { examinationType }) }),
    )
    return Promise.all(forms)
  }

  return recordScreen({
    approval: 'none',
    record: async ({ bidSectionId, prefix: identity }: SectionParams): Promise<FormModel> =>
      bidSectionId ? accepted(ask<FormModel>({ id: bidSectionId }, { identity })) : {},
    more: {
      fields: loadFields,
      // Each kind loads only some of these parts. The type names all of them, so that the view can read any.
      ...(parts as typeof ALL_PARTS),
      specialityTree: ({ projectMethod: id }: SectionParams) => findDescendantMenuByID('specialty_category', { id }),
      categoryOptions: getCatagoryOptionData,
    },
    view(
      section,
      { fields, platform, documents, columns, version, platformFee: fee, ...lists },
      params: SectionParams,
    ) {
      const { model, options } = readSection(family, section, params, { platform, documents })
      const shown = {
        ...model,
        ...(version && { billOfQuantitiesVersionName: version }),
        ...(fee && { platformFee: fee }),
      }
      const roundList = () =>
        (model.roundList ?? []).map((round: { round: number; duration: number }) =>
          rows('', round, [[`第${round.round}轮竞价时长`, 'duration', unit('分钟')]]),
        )
      return [
        cards(params).map(({ title }, index) =>
          form(title, fields?.[index], shown, {
            options: { ...options, ...lists },
            empty: EMPTY,
            slots: { roundList },
          }),
        ),
        Number(params.purchaseMethod) === INVITED &&
          blocks('邀请供应商', (section.unitList ?? []) as Supplier[], [
            ['主体名称', 'enterpriseName'],
            ['主体代码', 'enterpriseCode'],
            ['主体类型', 'businessType'],
            ['标签名称', 'tagName'],
            ['联系人', 'contactPerson'],
            ['联系电话', 'contactNumber'],
          ]),
        hasMaterials?.(section) &&
          blocks(
            '物资规格明细',
            invertextMapData(section.materialDetailList),
            // The materials of an online bidding show as everywhere else: as they come.
            family === 'compete' ? byColumns(columns) : (columns?.map(sectionItem) ?? []),
            { empty: '暂无数据' },
          ),
      ]
    },
  })
}
