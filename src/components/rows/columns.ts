import { showValue, type ValueKind } from './showValue'

/** A column that a platform or a project defines for its materials, goods or services. */
export interface TableColumnInfo {
  columnNameCn: string
  columnNameEn: string
  unit?: string | null
  /** 1 amount, 2 text, 3 date, 4 code of a list, 5 code of a tree. */
  fieldType?: number | null
  extMap?: { options?: object[] } | null
  options?: object[] | null
}

const KINDS: Record<number, ValueKind> = { 3: 'date', 4: 'val', 5: 'tree' }

/** The column's name and its unit, which some names have in them already. */
export const columnTitle = ({ columnNameCn, unit }: TableColumnInfo): string =>
  !unit || /[（(](.+)[）)]$/.exec(columnNameCn)?.[1] === unit ? columnNameCn : `${columnNameCn}（${unit}）`

/** The value of a column. Fields that the platform has added are in `extMap`, and come first. */
export function columnValue(row: object, { columnNameEn, fieldType, extMap, options }: TableColumnInfo) {
  const values: Record<string, unknown> = { ...row, ...(row as { extMap?: object }).extMap }
  const formatList = fieldType === 5 ? options : extMap?.options
  return showValue(KINDS[fieldType ?? 2], values[columnNameEn], { formatList })
}
