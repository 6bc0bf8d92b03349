import Big from 'big.js'
import { currencyOptions } from '@/domain/currencies'
import { lookUp } from '@/values'
import * as numbers from '@/values/numbers'
import type { FieldConfig } from './kinds'

/**
 * The stored value in the unit of its field; null if it is no plain number. Amounts are stored in the smallest unit:
 * cents, grams, days, and shares as fractions.
 */
export function setDecimalPlace(value: unknown, config: FieldConfig): number | null {
  const { powerOrDivisor = 'power' } = groupOf(config)
  const size = Number(unitOf(config)?.value ?? 0)
  const shown = numbers.fixNumber(value, size, powerOrDivisor, config.format === 'percent' ? 'minus' : 'plus')
  return shown !== null && Number.isInteger(config.decimalPlace)
    ? new Big(shown).round(config.decimalPlace, Big.roundHalfUp).toNumber()
    : shown
}

/** A typed number in the smallest unit, as it is stored. Cents are rounded. */
export function storedNumber(value: number, config: FieldConfig): number {
  const size = unitOf(config)?.value ?? 0
  const factor = groupOf(config).powerOrDivisor === 'divisor' ? new Big(size || 1) : new Big(10).pow(size)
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
export const unitsOf = (config: FieldConfig) => groupOf(config).options

interface UnitGroup {
  powerOrDivisor?: numbers.UnitMode
  options: readonly { label: string; value: number }[]
}

const groupOf = ({ format, currency }: FieldConfig): UnitGroup =>
  (format === 'money' ? currencyOptions.find(({ value }) => value === (currency || 'CNY')) : lookUp(UNITS, format)) ?? {
    options: [],
  }

const unitOf = (config: FieldConfig) => unitsOf(config).find(({ value }) => value === Number(config.unit))

const UNITS: Record<string, UnitGroup> = {
  weight: units('power', ['克', 0], ['千克', 3], ['吨', 6]),
  // The last three are for shares that are stored as percent, as hundredths or as ten-thousandths of a percent.
  percent: units('power', ['%', 2], ['‰', 3], ['%', 0], ['%', -2], ['%', -4]),
  date: units('divisor', ['日', 1], ['周', 7], ['月', 31], ['年', 365]),
}

function units(powerOrDivisor: numbers.UnitMode, ...options: [label: string, value: number][]): UnitGroup {
  return { powerOrDivisor, options: options.map(([label, value]) => ({ label, value })) }
}
