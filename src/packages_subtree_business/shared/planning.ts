import type { VNodeChild } from 'vue'
import { columnTitle, type TableColumnInfo } from '@/components/rows/columns'
import { MONEY_RATE_OPTIONS } from '@/domain/currencies'
import { PLAN_TYPE, PROJECT_TYPE } from '@/domain/projects'
import type { FormField } from '@/forms/fields'
import type { FormOptions } from '@/forms/rules'
import { blocks, byColumns, code, form, inWan, time, type Row } from '@/records'
import { accepted } from '@/server/accepted'
import { purchaseFlowSupportApi } from '@/server/api/purchaseFlowSupportApi'
import { transformYuan, type CodeNameOption } from '@/values'
import { changeUnit, invertextMapData, type PlanItemRow } from './planItems'

// The way and the kind of amount for `changeUnit`.
const FROM_CENTS = 2
const OF_MATERIALS = 1

/** The items with their amounts in the unit that the column's title names, which is 万元 unless that says otherwise. */
function inTheirUnit(items: PlanItemRow[], columns: TableColumnInfo[]): PlanItemRow[] {
  const unit = columns.find(({ columnNameEn }) => columnNameEn === 'reckonAmount')?.unit
  return changeUnit(items, FROM_CENTS, OF_MATERIALS, MONEY_RATE_OPTIONS.find(({ code }) => code === unit)?.value)
}

/** Loads the columns that the platform defines. */
export async function itemColumns(definition: {
  id?: string
  purchaseLink?: number
}): Promise<(TableColumnInfo & { showStatus?: number })[] | undefined> {
  if (!definition.id) return []
  const form = await accepted(
    purchaseFlowSupportApi.getMaterialDetailFormInfoManagement<{ columnInfos?: TableColumnInfo[] } | null>(definition),
  )
  return form?.columnInfos
}

/** A row of an item that shows dates to the second. `byColumns` only shows the day. */
export const toTheSecond = (column: TableColumnInfo): Row<PlanItemRow> => {
  const { columnNameCn, columnNameEn, fieldType } = column
  return fieldType === 3 ? [columnNameCn, columnNameEn, time] : byColumns([column])[0]
}

/** A row of a bid section's item. Amounts come in cents, and show in the unit of their column. */
export function sectionItem(column: TableColumnInfo): Row<PlanItemRow> {
  const { columnNameEn, fieldType, unit } = column
  const money = fieldType === 1 && MONEY_RATE_OPTIONS.find(({ code: name }) => name === unit)
  return money ? [columnTitle(column), columnNameEn, (cents) => transformYuan(cents, money.value)] : toTheSecond(column)
}

/** Shows items that are materials. `categories` has the names for one of the columns. */
export const materials = (
  title: string,
  items: PlanItemRow[] | undefined,
  columns: TableColumnInfo[] = [],
  { categories, row }: { categories?: object[]; row?: typeof toTheSecond } = {},
): VNodeChild => {
  const named = columns.map((column) =>
    column.columnNameEn === 'catagoryId' ? { ...column, options: categories } : column,
  )
  return blocks(
    title,
    items && inTheirUnit(invertextMapData(items), columns),
    row ? named.map(row) : byColumns(named),
    { empty: '暂无数据' },
  )
}

/** Shows items that are projects. Their form can have further fields of the platform, and `more` rows stand above it. */
export const projects = (
  title: string,
  items: PlanItemRow[] | undefined,
  fields: FormField[] | undefined,
  options: FormOptions,
  more: Row<PlanItemRow>[] = [],
): VNodeChild => {
  const name = fields?.find(({ key }) => key === 'projectName')?.config.label
  return blocks(title, items, [[name ?? '项目名称', 'projectName'], ...more], {
    foot: (item) =>
      form(
        '',
        fields?.filter(({ key }) => key !== 'projectName'),
        item,
        { options, isPtFile: true },
      ),
  })
}

export interface PlanSummary {
  planName?: string
  planCode?: string
  planType?: number
  planTypeName?: string
  projectType?: number
  budget?: number
  planTime?: number
}

/** Some records have the number of a project's type, others the id of its entry in the dictionary, which names `types`. */
export const projectType = (types: readonly CodeNameOption[] = []) => code([...PROJECT_TYPE, ...types])

/** Shows the plans of a record. Some labels depend on the record. */
export const plans = (
  title: string,
  list: PlanSummary[] | undefined,
  types: readonly CodeNameOption[] | undefined,
  { name = '计划名称', number = '计划编号', when = '预计采购时间' } = {},
): VNodeChild =>
  blocks(title, list, [
    [name, 'planName'],
    [number, 'planCode'],
    ['计划类型', ({ planType, planTypeName }) => planTypeName ?? code(PLAN_TYPE)(planType)],
    ['项目类型', 'projectType', projectType(types)],
    ['预算金额（万元）', 'budget', inWan],
    [when, 'planTime', time],
  ])
