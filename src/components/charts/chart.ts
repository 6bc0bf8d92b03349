import Big from 'big.js'

/** A series of a chart: the field of a row that it draws. */
export interface Series<Row> {
  name?: string
  value: keyof Row & string
}

/** Which fields of its rows a chart draws, and how. */
export interface ChartOf<Row> {
  kind: 'ring' | 'column' | 'bar'
  /** The field that names a slice or a column. */
  category: keyof Row & string
  series: Series<Row>[]
  /** The unit of the figures, and the number by which the stored ones are divided. */
  unit?: string
  divisor?: number
  stacked?: boolean
  /** The colour of each series, if not the usual one. */
  colours?: string[]
  /** How much of a long name stands beside its column or bar; Infinity for all of it. */
  longest?: number
  /** Long names go on in the next line, and are not turned. */
  wraps?: boolean
}

/** The slices of a ring, in their order. */
export const RING_COLOURS = (
  '#e58a74 #4db0e8 #5fcdb5 #f5da6d #8aa1f3 #89b6e3 #fab9e8 #8ed4e9 #e98ec5 #5ea8ff ' +
  '#dc89e3 #f05a5a #bad748 #d7c048 #f56d7d #f3c38a #a68ee9 #ffb9a3 #84e28e #edcd25'
).split(' ')

export interface Drawn {
  names: string[]
  series: { name: string; values: number[] }[]
}

const SHOWN_DIGITS = 4

/** Exact to four digits; what is missing counts as nothing. */
export const scaled = (value: unknown, divisor: number): number =>
  Number(new Big(Number(value) || 0).div(divisor).round(SHOWN_DIGITS))

export const shape = <Row extends object>({ category, series, divisor = 1 }: ChartOf<Row>, rows: Row[]): Drawn => ({
  names: rows.map((row) => String(row[category] ?? '')),
  series: series.map(({ name = '', value }) => ({ name, values: rows.map((row) => scaled(row[value], divisor)) })),
})

/** The share of a figure in the sum of all. */
export function getRate(value: number, all: number[]): string {
  const sum = all.reduce((so, more) => so.plus(more), new Big(0))
  return sum.eq(0) ? '0%' : `${Number(new Big(value).div(sum).round(SHOWN_DIGITS).times(100))}%`
}

/** As tall as it has to be for the name of each bar. */
export const roomFor = ({ kind }: Pick<ChartOf<never>, 'kind'>, rows: unknown[], least: number): number =>
  kind === 'bar' ? Math.max(least, 80 + 22 * rows.length) : least
