import { omitBy, pick } from 'es-toolkit'
import type { Load } from '@/components/loading/useLoad'
import { acceptedList } from '@/server/accepted'
import { dataQueryApi } from '@/server/api/dataQueryApi'
import { isEmpty, timestampToSecond } from '@/values'

export interface Option {
  code: string | number
  name: string
}

interface FieldSettings {
  options?: readonly Option[]
  isMany?: boolean
  /** Loads further choices from the platform. */
  load?: () => Promise<Option[]>
  /** The parameters that take the two ends of a period. */
  period?: readonly [start: string, end: string]
}

/** What the platform offers, by the key of the field. */
export type Offered = Record<string, Load<Option[]>>

/** A field of the filter. With neither choices nor a period it takes a text. */
export interface QueryField extends FieldSettings {
  key: string
  name: string
}

type OptionCall =
  | 'getTradingOptions'
  | 'getpurchasingPatternOptions'
  | 'getprojectTypeOptions'
  | 'getpurchasingAgentOptions'
  | 'getitemExceptionTypeOptions'

const offers = (call: OptionCall, name: string, query?: object) => async () =>
  (await acceptedList(dataQueryApi[call]<Record<string, string>[]>(query))).map((row) => ({
    code: row.id || row.subject_id!,
    name: row[name]!,
  }))

const ALL = [{ code: '', name: '全部' }]
const YES_NO = [
  { code: 1, name: '是' },
  { code: 0, name: '否' },
]

/**
 * Fields of the filter, in the order in which they show. What is filled in stays by its key through all kinds, so a key
 * means the same in each.
 */
const fields = (...rows: [key: string, name: string, settings?: FieldSettings][]): QueryField[] =>
  rows.map(([key, name, settings]) => ({ key, name, ...settings }))

// prettier-ignore
const OF_SECTIONS = fields(
  ['trading', '交易领域', { options: ALL, load: offers('getTradingOptions', 'trade_domain_name') }],
  ['organizationalForm', '组织形式', { options: ALL }],
  ['purchasingPattern', '采购模式', { options: ALL, load: offers('getpurchasingPatternOptions', 'name') }],
  ['procurementMethodScope', '采购方式范围', { options: [{ code: '', name: '全部' }, { code: '1', name: '依法' }, { code: '0', name: '非依法' }] }],
  ['procurementMethod', '采购方式', { options: ALL }],
  ['purchasingAgent', '采购人', { isMany: true, options: [], load: offers('getpurchasingAgentOptions', 'subject_name') }],
  ['projectType', '项目类型', { isMany: true, options: [], load: offers('getprojectTypeOptions', 'dict_name', { dictTypeCode: 'specialty_category' }) }],
  ['ggissueTime', '公告发布时间', { period: ['resulAnnounceStartTime', 'resultAnnounceEndTime'] }],
  ['kbimeAll', '开标时间', { period: ['kbTime', 'jbTime'] }],
  ['zbjegsTime', '中标结果公示时间', { period: ['issueTimeStart', 'issueTimeEnd'] }],
)
// prettier-ignore
const OF_USERS = fields(
  ['warehouseEntryTime', '入库时间', { period: ['startTime', 'endTime'] }],
  ['subjectType', '主体类型', { isMany: true, options: [{ code: 2, name: '企业' }, { code: 1, name: '自然人' }] }],
  ['isSmallFirm', '是否小微企业', { isMany: true, options: YES_NO }],
  ['isHeighFirm', '是否高新企业', { isMany: true, options: YES_NO }],
)
// prettier-ignore
const OF_BIDS = fields(
  ['bidSectionName', '供应商名称'],
  ['bidSectionCode', '供应商代码'],
  ['bidSectionNameBid', '采购人(投标明细)'],
  ['tenderingAgencyName', '招标代理机构'],
  ['isWinningCandidate', '是否中标候选人', { isMany: true, options: YES_NO }],
  ['isBidWinner', '是否中标人', { isMany: true, options: YES_NO }],
  ['projectParticipationTime', '参与项目时间', { period: ['startTime', 'endTime'] }],
  ['bidWinningNoticeTime', '中标通知书发布时间', { period: ['issueTimeStart', 'issueTimeEnd'] }],
)
// prettier-ignore
const OF_EXCEPTIONS = fields(
  ['itemExceptionType', '项目异常类型', { isMany: true, options: [], load: offers('getitemExceptionTypeOptions', 'exception_name') }],
  ['projectExceptionReleaseTime', '项目异常发布时间', { period: ['startTime', 'endTime'] }],
)
/** The fields of a section by which exceptions can be searched too. */
const ALSO_OF_EXCEPTIONS = [
  ...['trading', 'organizationalForm', 'purchasingPattern', 'procurementMethodScope', 'procurementMethod'],
  'projectType',
]

/** A kind of data that can be searched: the fields of its filter, and the call. */
export interface QueryDetailKind {
  type: number
  name: string
  fields: QueryField[]
  search: 'bidDetailSearch' | 'userDetailSearch' | 'tenderDetailSearch' | 'abnormalDetailSearch'
}
export const KINDS: QueryDetailKind[] = [
  { type: 1, name: '标段明细数据', fields: OF_SECTIONS, search: 'bidDetailSearch' },
  { type: 2, name: '用户明细数据', fields: OF_USERS, search: 'userDetailSearch' },
  { type: 3, name: '投标明细统计', fields: OF_BIDS, search: 'tenderDetailSearch' },
  {
    type: 4,
    name: '异常明细数据',
    fields: [...OF_SECTIONS.filter(({ key }) => ALSO_OF_EXCEPTIONS.includes(key)), ...OF_EXCEPTIONS],
    search: 'abnormalDetailSearch',
  },
]

/** What a person has filled in, by the key of the field. A period is a list of two moments. */
export type Filled = Record<string, any>

/** The filter as it is sent, without empty fields and without those of other kinds. */
export function amendparameter({ fields }: Pick<QueryDetailKind, 'fields'>, filled: Filled) {
  const texts = fields.filter(({ period }) => !period).map(({ key }) => key)
  const moments = fields.flatMap(({ key, period }) =>
    (period ?? []).map((name, end) => [name, timestampToSecond(filled[key]?.[end])]),
  )
  const all = { ...pick(filled, texts), ...Object.fromEntries(moments) }
  return omitBy(all, isEmpty)
}

/** A column of the result: its title, and the key under which a row holds its value. */
export interface DataColumn {
  id: string
  detailName: string
  detailCode: string
}

export interface ExportTemplate {
  id: string
  templateName: string
}

export const newTemplate = () => ({ name: '', columns: [] as DataColumn[] })
export type NewTemplate = ReturnType<typeof newTemplate>

export const templatesOf = (templateCategory: number) =>
  acceptedList(dataQueryApi.getExportTemplateByTemplateCategory<ExportTemplate[]>({ templateCategory }))
export const columnsOfTemplate = (templateId: string) =>
  acceptedList(dataQueryApi.getDetailCodeByTemplateId<DataColumn[]>({ templateId }))
