import { pick } from 'es-toolkit'
import type { TableColumnInfo } from '@/components/rows/columns'
import { listOf } from '@/server/accepted'
import { fixNumber, isPresent, lookUp } from '@/values'

/** An entry of a plan, an application or a demand: a material, whose columns the platform defines, or a project. */
export type PlanItemRow = Record<string, any> & { extMap?: object | null }

const SHEETS = { 1: 'CGGL-111', 2: 'CGGL-121', 3: 'CGGL-131' }
const PROJECT_SHEETS = { 1: 'CGGL-112', 2: 'CGGL-122' }

/** The form of a plan. */
export const calculateFormcode = (planType: unknown): string => lookUp<string>(SHEETS, planType) ?? 'CGGL-132'

/** The form whose fields are the labels of a plan's projects. Only annual plans have one for materials too. */
export function calculateTableFormcode(planType: unknown, materialType: unknown): string | undefined {
  const sheet = lookUp<string>(PROJECT_SHEETS, planType)
  return sheet && Number(materialType) !== 2 ? undefined : (sheet ?? 'CGGL-133')
}

/** The items with the columns that the platform has added among their own. These win. */
export const invertextMapData = (items: readonly PlanItemRow[] | null | undefined): PlanItemRow[] =>
  listOf(items).map(({ extMap, ...item }) => ({ ...item, ...extMap }))

/** The way back: the columns that the platform has added go into `extMap`, as the JSON text that it stores. */
export function getextMapData(columns: (TableColumnInfo & { fieldAttribute?: number })[], items: PlanItemRow[]) {
  const added = columns.filter(({ fieldAttribute }) => fieldAttribute === 2).map(({ columnNameEn }) => columnNameEn)
  const hasAdded = (item: PlanItemRow) => added.some((key) => key in item)
  return items.map((item) => (hasAdded(item) ? { ...item, extMap: JSON.stringify(pick(item, added)) } : item))
}

/**
 * Converts the amount of each item from cents to 万元, or to another unit of 10^power cents; with `direction` 1 back to
 * cents. `kind` is 1 for materials, whose amounts are estimates, and else stands for projects, which have budgets.
 */
export function changeUnit(items: readonly PlanItemRow[], direction: number, kind: unknown, power = 6): PlanItemRow[] {
  const key = Number(kind) === 1 ? 'reckonAmount' : 'budget'
  const convert = (amount: unknown) =>
    direction === 1 ? Math.round(Number(amount) * 10 ** power) : fixNumber(amount, power)
  return items.map((item) => (isPresent(item[key]) ? { ...item, [key]: convert(item[key]) } : item))
}
