import type { TableColumnInfo } from '@/components/rows/columns'
import { codes } from '@/domain/codes'
import { isDirectEntrust, isSupplierSolicitation } from '@/domain/purchaseMode'
import { findDescendantMenuByID } from '@/domain/services/dictionaries'
import { getPlatformFeeInfo } from '@/domain/services/fees'
import { getCategories } from '@/domain/services/planning'
import { fetchProjectBidEvaluationOptions } from '@/domain/services/purchaseRules'
import { fetchFormJson } from '@/forms/definition'
import type { FormModel } from '@/forms/rules'
import { blocks, byColumns, form, recordScreen, rows, unit } from '@/records'
import { accepted, ifAccepted } from '@/server/accepted'
import { platformApi } from '@/server/api/platformApi'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { saasBusinessSettingApi } from '@/server/api/saasBusinessSettingApi'
import { readSection, type Family, type SectionParams } from './bidSection'

interface Card {
  title: string
  formCode: string
  stage: number
}

const card = (title: string, formCode: string, stage: number): Card => ({ title, formCode, stage })
const EARLY = [card('标段/包信息-资格预审阶段', 'CG-003', 1), card('配置信息', 'CG-004', 1)]

/** By family: the address that tells the section, and the forms that it fills. */
const FAMILIES: Record<
  Family,
  { ask: typeof purchaseExecuteApi.getBidCompeteById; cards: (params: SectionParams) => Card[] }
> = {
  pre: { ask: purchaseExecuteApi.bidSectionGetPreById, cards: () => EARLY },
  preToPost: {
    ask: purchaseExecuteApi.bidSectionGetPrePostById,
    cards: () => [...EARLY, card('标段/包信息-资格后审阶段', 'CG-005', 2), card('配置信息', 'CG-0041', 2)],
  },
  post: {
    ask: purchaseExecuteApi.bidSectionGetById,
    cards(params) {
      const variant = isSupplierSolicitation(params) ? '1' : isDirectEntrust(params) ? '2' : ''
      return [card('标段/包信息', `CG-005${variant}`, 3), card('配置信息', `CG-006${variant}`, 3)]
    },
  },
  compete: {
    ask: purchaseExecuteApi.getBidCompeteById,
    cards: () => [card('标段/包信息-竞价', 'CG-0053', 3), card('配置信息', 'CG-0063', 3)],
  },
}

const EMPTY = '没有数据哦~'
const BILLS = codes([1, '国标'], [0, '非国标'])

interface Supplier {
  enterpriseName?: string
  enterpriseCode?: string
  businessType?: string
  tagName?: string
  contactPerson?: string
  contactNumber?: string
}

/** What the codes of a section stand for. */
const listing =
  <Row>(load: (params: SectionParams) => Promise<Row[]>) =>
  async (params: SectionParams): Promise<Row[]> =>
    (await load(params)) ?? []

const evaluationMethods = (examination?: number) =>
  listing(({ tradeDomainId, purchaseMethodId, projectMethod, qualificationExaminationType }) =>
    fetchProjectBidEvaluationOptions({
      tradeDomainId,
      purchaseTypeId: purchaseMethodId,
      projectTypeId: projectMethod,
      examinationType: examination ?? qualificationExaminationType,
    }),
  )

async function billKinds() {
  const setting = await ifAccepted(
    saasBusinessSettingApi.getByTenantIdBill<{ billType?: number[] }>({ billQuantitiesVersion: true }),
  )
  // The setting counts 非国标 as 2.
  return setting?.billType ? BILLS.filter(({ code }) => setting.billType!.includes(code === 1 ? 1 : 2)) : BILLS
}

/** The columns of a section's materials: its own, or those of its kind of project. */
async function materialColumns({ projectMethod, purchasePatternCode }: SectionParams, asked: Promise<FormModel>) {
  const { materialDetailDefinitionId: id, competeType, setRange, setStartPrice } = await asked
  const definition = Number(id)
    ? { id }
    : { id: '0', purchaseProjectType: projectMethod, competeType, setRange, setStartPrice }
  const form = await accepted(
    purchaseExecuteApi.getMaterialDetailFormInfo<{ columnInfos?: TableColumnInfo[] }>({
      ...definition,
      purchasePatternCode,
    }),
  )
  return form?.columnInfos
}

/** What only some kinds of sections need is not asked for by the others. */
const when = <Load>(isNeeded: boolean, load: Load): Load =>
  isNeeded ? load : ((async () => undefined) as unknown as Load)

interface Round {
  round: number
  duration: number
}
interface Version {
  list?: { versionName?: string }[]
}
async function billVersion(_: unknown, asked: Promise<FormModel>) {
  const { billOfQuantitiesVersionId: id } = await asked
  const versions = id && (await ifAccepted(saasBusinessSettingApi.getbillQuantitiesVersionPage<Version>({ id })))
  return versions ? versions.list?.[0]?.versionName : undefined
}

/** A fee that follows the estimated price is worked out anew. */
async function platformFee({ purchaseProjectId }: SectionParams, asked: Promise<FormModel>) {
  const { platformFeeCalcType, reckonPrice: fee } = await asked
  return platformFeeCalcType === 1
    ? (await platformApi.getPlatformFee<number>({ purchaseProjectId, fee })).data
    : undefined
}

function partsOf(family: Family) {
  const isPost = family !== 'pre'
  const { cards } = FAMILIES[family]
  return {
    fields: ({ tradeDomainId, organizeFormId, purchaseMethodId, ...params }: SectionParams) => {
      const way = { tradeDomainId, organizeFormId, purchaseMethodId }
      const examinationType = params.qualificationExaminationType
      return Promise.all(
        cards(params).map(({ formCode, stage }) =>
          fetchFormJson({ ...way, formCode, stage, ...(stage === 3 && { examinationType }) }),
        ),
      )
    },
    specialityTree: listing(({ projectMethod: id }) => findDescendantMenuByID('specialty_category', { id })),
    categoryOptions: listing(getCategories),
    reviewPreMethod: when(!isPost || family === 'preToPost', evaluationMethods()),
    reviewPostMethod: when(isPost, evaluationMethods(family === 'preToPost' ? 2 : undefined)),
    billOptions: when(isPost && family !== 'compete', billKinds),
    platform: when(family !== 'preToPost', async (params: SectionParams) =>
      isDirectEntrust(params) ? undefined : getPlatformFeeInfo(params.purchaseProjectId, params.bidSectionId),
    ),
    documents: when(
      family !== 'compete',
      async ({ purchaseProjectId }: SectionParams) =>
        (await purchaseExecuteApi.getDocChargeUnit({ purchaseProjectId })).data,
    ),
    virtualAccountOpenWayList: when(isPost, () =>
      ifAccepted(saasBusinessSettingApi.getBankAccountRuleSetting<object[]>({})),
    ),
    columns: when(family === 'compete' || family === 'preToPost', materialColumns),
    version: when(family === 'preToPost', billVersion),
    platformFee: when(family === 'compete', platformFee),
  }
}

/** One section of a project, as it was drawn up. The four kinds differ in their forms and in what these go by. */
export function bidSectionScreen(family: Family) {
  const { ask, cards } = FAMILIES[family]
  return recordScreen({
    approval: 'none',
    record: async ({ bidSectionId, prefix: identity }: SectionParams): Promise<FormModel> =>
      bidSectionId ? accepted(ask<FormModel>({ id: bidSectionId }, { identity })) : {},
    more: partsOf(family),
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
        (model.roundList ?? []).map((each: Round) =>
          rows('', each, [[`第${each.round}轮竞价时长`, 'duration', unit('分钟')]]),
        )
      const hasMaterials = family === 'preToPost' || (family === 'compete' && section.competeType === 2)
      return [
        cards(params).map(({ title }, index) =>
          form(title, fields?.[index], shown, {
            options: { ...options, ...lists },
            empty: EMPTY,
            slots: { roundList },
          }),
        ),
        Number(params.purchaseMethod) === 2 &&
          blocks('邀请供应商', (section.unitList ?? []) as Supplier[], [
            ['主体名称', 'enterpriseName'],
            ['主体代码', 'enterpriseCode'],
            ['主体类型', 'businessType'],
            ['标签名称', 'tagName'],
            ['联系人', 'contactPerson'],
            ['联系电话', 'contactNumber'],
          ]),
        hasMaterials && blocks('物资规格明细', (section.materialDetailList ?? []) as object[], byColumns(columns)),
      ]
    },
  })
}
