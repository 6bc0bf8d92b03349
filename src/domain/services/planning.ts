import { acceptedAnyway, acceptedPage, listAnyway, listOf, wholeList } from '@/server/accepted'
import { mervoCatagoryApi } from '@/server/api/mervoCatagoryApi'
import { saasDictApi } from '@/server/api/saasDictApi'
import { saasSubjectApi } from '@/server/api/saasSubjectApi'
import { isSameId } from '@/values/texts'
import {
  asChoices,
  getInviteInfo,
  getOrganizeForms,
  getPurchaseMethodListByOrganizeId,
  getTradeDomains,
} from './purchaseRules'

/** The fields of plans and applications that hold codes. */
export interface PlanningRecord {
  /** The unit that buys. */
  tendererId?: string
  /** The field of trade. */
  transFieldId?: string
  /** Who organises the purchase. Some plans have it in `organFormId` instead. */
  tenderOrganizeForm?: string
  organFormId?: string
  purchasePatternId?: string
}

export interface CategoryNode {
  value: string
  label: string
  children?: CategoryNode[]
}

/** The categories of goods. Records keep their ids as texts. */
export async function getCatagoryOptionData(): Promise<CategoryNode[]> {
  const asText = (nodes: unknown): CategoryNode[] =>
    Array.isArray(nodes)
      ? nodes.map((node) => ({
          ...node,
          value: String(node.value),
          ...(node.children && { children: asText(node.children) }),
        }))
      : []
  return asText(await listAnyway(mervoCatagoryApi.getCatagoryOption<CategoryNode[]>({})))
}

interface DictionaryRow {
  id: string
  dictName: string
}
/** The project types: the top level of the specialities, by id. */
export const getProjectTypes = () =>
  asChoices(
    saasDictApi.getDictTypeCodeByParentIdManagement<DictionaryRow[]>({
      parentId: '0',
      dictTypeCode: 'specialty_category',
    }),
    'dictName',
    'id',
  )

interface Unit {
  subjectId: string
  subjectName: string
}

/** The units that may buy. The platform tells them only to the identity of its operator. */
export async function getTenderers(identity = 'tradePlatformControlSystem') {
  const query = { pageNum: 1, pageSize: 1000, subjectName: '', businessType: 5, isHasMyCorp: true }
  const ask = (page: object) => saasSubjectApi.getTendererOption<{ list?: Unit[] }>(page, { identity })
  const units = await acceptedPage(wholeList(ask, query))
  return units.map(({ subjectId: code, subjectName: name }) => ({ name, code }))
}

const getMyPlatformCorpInfoList = () =>
  asChoices(
    saasSubjectApi.agentPlatformBasePageAgentPlatformSimpleBase<{ agentSubjectId: string; agentSubjectName: string }[]>(
      { pageNum: 1, pageSize: 1000 },
    ),
    'agentSubjectName',
    'agentSubjectId',
  )

/** The purchase patterns. Some platforms list purchase methods instead, with name and id in other fields. */
export const getPurchaseMethodList = async (tradeDomainId?: string, organizeFormId?: string) =>
  (await getPurchaseMethodListByOrganizeId(tradeDomainId, organizeFormId)).map((pattern) => ({
    ...pattern,
    name: pattern.purchasingMethodName ?? pattern.name,
    code: pattern.purchaseMethodId ?? pattern.id,
  }))

const getManagementDepartment = async (corpId?: string) =>
  listOf(await acceptedAnyway(saasSubjectApi.getManagementDepartment<object[]>({ corpId })))

/** The lists that name the codes of a plan or an application, by the option that its form reads. */
export const planningOptions = {
  purchasePlanNumberWay: async () => (await getInviteInfo())?.purchaseApplyNumberWay ?? null,
  categoryOptions: named(getCatagoryOptionData),
  projectTypeOptions: named(getProjectTypes),
  tendererNameOptions: named(() => getTenderers()),
  transFieldOptions: named(getTradeDomains),
  tenderAgencyIdOptions: named(getMyPlatformCorpInfoList),
  departmentOptions: named(({ tendererId }) => getManagementDepartment(tendererId)),
  organFormOptions: named(({ transFieldId }) => getOrganizeForms(transFieldId)),
  // Annual plans have no pattern, and lack the fields to ask for one.
  purchasePatternOptions: named(async ({ purchasePatternId, transFieldId, tenderOrganizeForm, organFormId }) =>
    purchasePatternId ? getPurchaseMethodList(transFieldId, tenderOrganizeForm ?? organFormId) : [],
  ),
}

function named<Row>(load: (record: PlanningRecord) => Promise<Row[]>) {
  return async (_: unknown, record: Promise<PlanningRecord>): Promise<Row[]> => load(await record)
}

/** Adds the purchase methods of the record's pattern, for forms that also ask for the method. */
export const withModes = <
  Options extends { purchasePatternOptions?: Awaited<ReturnType<typeof getPurchaseMethodList>> },
>(
  options: Options,
  { purchasePatternId }: PlanningRecord,
) => ({
  ...options,
  purchaseModeOptions: options.purchasePatternOptions
    ?.filter(({ code }) => isSameId(code, purchasePatternId))
    .flatMap(({ settingVos }) => settingVos ?? [])
    .map(({ id, name }) => ({ code: id, name })),
})
