import Big from 'big.js'
import { currencyOptions } from '@/domain/currencies'
import * as numbers from '@/values/numbers'
import type { FieldConfig } from './kinds'

/**
 * The stored value in the unit of its field; null if it is no plain number. Amounts are stored in the smallest unit:
 * cents, grams, days, and shares as fractions.
 */
export function setDecimalPlace(value: unknown, config: FieldConfig): number | null {
  const direction = config.format === 'percent' ? 'minus' : 'plus'
  const shown = numbers.fixNumber(value, numType(config), powerOrDivisor(config), direction)
  return shown !== null && Number.isInteger(config.decimalPlace)
    ? new Big(shown).round(config.decimalPlace, Big.roundHalfUp).toNumber()
    : shown
}

/** A typed number in the smallest unit, as it is stored. Cents are rounded. */
export function storedNumber(value: number, config: FieldConfig): number {
  const size = numType(config)
  const factor = powerOrDivisor(config) === 'divisor' ? new Big(size || 1) : new Big(10).pow(size)
  const shown = new Big(value)
  const stored = config.format === 'percent' ? shown.div(factor) : shown.times(factor)
  return (config.format === 'money' ? stored.round() : stored).toNumber()
}

/** The unit that shows after the number; empty if the label has it already. */
export function useUnitText(config: FieldConfig): string {
  if (config.dataType !== 'number' || !config.format) return ''
  const text = config.format === 'number' ? String(config.unit || '') : (unitOf(config)?.label ?? '')
  return config.label?.includes(`(${text})`) ? '' : text
}

/** The units that a field can have. Without one of its own it takes the first. */
export const unitsOf = ({ format, currency }: FieldConfig) =>
  getFormatPowerOrDivisorItem(format, currency).options ?? []

const unitOf = (config: FieldConfig) => {
  const units = config.format === 'percent' ? [...unitsOf(config), ...STORED_SHARES] : unitsOf(config)
  return units.find(({ value }) => value === Number(config.unit))
}

/** The size of a field's unit, and what it means. */
export const numType = (config: FieldConfig): number => unitOf(config)?.value ?? 0
export const powerOrDivisor = ({ format, currency }: FieldConfig): numbers.UnitMode =>
  getFormatPowerOrDivisorItem(format, currency).powerOrDivisor ?? 'power'

interface UnitGroup {
  powerOrDivisor: numbers.UnitMode
  options: readonly { label: string; value: number }[]
}

/** The units of a format; for money those of its currency. */
export const getFormatPowerOrDivisorItem = (format?: string, currency?: string): Partial<UnitGroup> =>
  (format === 'money'
    ? currencyOptions.find(({ value }) => value === (currency || 'CNY'))
    : UNITS.find(({ type }) => type === format)) ?? {}

export const UNITS = [
  units('重量', 'weight', 'power', ['克', 0], ['千克', 3], ['吨', 6]),
  units('比例', 'percent', 'power', ['%', 2], ['‰', 3]),
  units('日期', 'date', 'divisor', ['日', 1], ['周', 7], ['月', 31], ['年', 365]),
]
/** Of shares that are stored as percent, as hundredths or as ten-thousandths of a percent. */
const STORED_SHARES = [0, -2, -4].map((value) => ({ label: '%', value }))

function units(label: string, type: string, powerOrDivisor: numbers.UnitMode, ...options: [string, number][]) {
  return { label, type, powerOrDivisor, options: options.map(([label, value]) => ({ label, value })) }
}
