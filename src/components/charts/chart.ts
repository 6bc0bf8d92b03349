import Big from 'big.js'

/** A series of a chart: the field of a row that it draws. */
export interface Series<Row> {
  name?: string
  value: keyof Row & string
}

/** What a chart draws of a list of rows. */
export interface ChartOf<Row> {
  kind: 'ring' | 'column' | 'bar'
  /** The field that names a slice or a column. */
  category: keyof Row & string
  series: Series<Row>[]
  /** What the figures count, and by how much the stored ones are divided for it. */
  unit?: string
  divisor?: number
  stacked?: boolean
}

export interface Drawn {
  names: string[]
  series: { name: string; values: number[] }[]
}

const SHOWN_DIGITS = 4

/** Exact to four digits; what is missing counts as nothing. */
export const scaled = (value: unknown, divisor = 1): number =>
  Number(new Big(Number(value) || 0).div(divisor).round(SHOWN_DIGITS))

export const shape = <Row extends object>({ category, series, divisor }: ChartOf<Row>, rows: Row[]): Drawn => ({
  names: rows.map((row) => String(row[category] ?? '')),
  series: series.map(({ name = '', value }) => ({ name, values: rows.map((row) => scaled(row[value], divisor)) })),
})

/** The share of a figure in the sum of all. */
export function share(value: number, all: number[]): string {
  const sum = all.reduce((so, more) => so.plus(more), new Big(0))
  return sum.eq(0) ? '--' : `${Number(new Big(value).div(sum).round(SHOWN_DIGITS).times(100))}%`
}
