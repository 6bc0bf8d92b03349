import type { VNodeChild } from 'vue'
import type { TableColumnInfo } from '@/components/rows/columns'
import { PLAN_TYPE, PROJECT_TYPE } from '@/domain/projects'
import type { FormField } from '@/forms/fields'
import { blocks, byColumns, code, figure, inWan, time, type Row } from '@/records'
import { accepted } from '@/server/accepted'
import { purchaseFlowSupportApi } from '@/server/api/purchaseFlowSupportApi'
import { fixNumber, isPresent, type CodeNameOption } from '@/values'

/** What plans, applications and demands list: materials in columns of the platform's own, or projects. */
export type Item = Record<string, any> & { extMap?: object | null }

/** Items with their amount, which comes in cents, in 万元: that is the unit in the column's title. */
const itemsInWan = (items: Item[] | undefined, amount: string): Item[] | undefined =>
  items?.map((item) => (isPresent(item[amount]) ? { ...item, [amount]: fixNumber(item[amount], 6) } : item))

/** The columns of a kind of items. */
export async function itemColumns(definition: {
  id?: string
  purchaseLink?: number
}): Promise<(TableColumnInfo & { showStatus?: number })[]> {
  if (!definition.id) return []
  const form = await accepted(
    purchaseFlowSupportApi.getMaterialDetailFormInfoManagement<{ columnInfos?: TableColumnInfo[] } | null>(definition),
  )
  return form?.columnInfos ?? []
}

/** A row of an item. Here dates read to the second, where `byColumns` shows the day alone. */
export const toTheSecond = (column: TableColumnInfo): Row<Item> => {
  const { columnNameCn, columnNameEn: key, fieldType } = column
  return fieldType === 3
    ? [columnNameCn, ({ extMap, ...item }) => time({ ...item, ...extMap }[key])]
    : byColumns([column])[0]
}

/** Items that are materials, by their columns and the categories that one of these names. */
export const materials = (
  title: string,
  items: Item[] | undefined,
  columns: TableColumnInfo[] = [],
  { categories, row }: { categories?: object[]; row?: typeof toTheSecond } = {},
): VNodeChild => {
  const named = columns.map((column) =>
    column.columnNameEn === 'catagoryId' ? { ...column, options: categories } : column,
  )
  return blocks(title, itemsInWan(items, 'reckonAmount'), row ? named.map(row) : byColumns(named), {
    empty: '暂无数据',
  })
}

/** Items that are projects, with the fields of a form as their rows. */
export const projects = (
  title: string,
  items: Item[] | undefined,
  titles?: FormField[],
  types?: object[],
): VNodeChild =>
  blocks(
    title,
    itemsInWan(items, 'budget'),
    (titles ?? []).map(({ key, name, type }): Row<Item> => [name, key, type === 'select' ? code(types as []) : figure]),
  )

export interface PlanSummary {
  planName?: string
  planCode?: string
  planType?: number
  planTypeName?: string
  projectType?: number
  budget?: number
  planTime?: number
}

/** Plans that belong to a record. The labels of some columns differ by record. */
export const plans = (
  title: string,
  list: PlanSummary[] | undefined | null,
  { name = '计划名称', number = '计划编号', when = '预计采购时间', types = [] as CodeNameOption[] } = {},
): VNodeChild =>
  blocks(title, list ?? [], [
    [name, 'planName'],
    [number, 'planCode'],
    ['计划类型', ({ planType, planTypeName }) => planTypeName ?? code(PLAN_TYPE)(planType)],
    // Some records keep the type's number, others the id of its entry in the dictionary.
    ['项目类型', 'projectType', code([...PROJECT_TYPE, ...types])],
    ['预算金额（万元）', 'budget', inWan],
    [when, 'planTime', time],
  ])
