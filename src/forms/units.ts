import Big from 'big.js'
import { currencyOptions } from '@/domain/currencies'
import { fixNumber, type UnitMode } from '@/values/numbers'
import type { FieldConfig } from './kinds'

/**
 * Amounts are stored in the smallest unit: cents, grams, days, and shares as fractions. A field shows them in its own
 * unit. This is the stored value as people read it; null where it is no plain number.
 */
export function setDecimalPlace(value: unknown, config: FieldConfig): number | null {
  const { powerOrDivisor = 'power' } = groupOf(config)
  const size = Number(unitOf(config)?.value ?? 0)
  const shown = fixNumber(value, size, powerOrDivisor, config.format === 'percent' ? 'minus' : 'plus')
  return shown !== null && Number.isInteger(config.decimalPlace)
    ? new Big(shown).round(config.decimalPlace, Big.roundHalfUp).toNumber()
    : shown
}

/** The way back for a number that was typed. Cents are whole. */
export function storedNumber(value: unknown, config: FieldConfig): number {
  const size = unitOf(config)?.value ?? 0
  const factor = groupOf(config).powerOrDivisor === 'divisor' ? new Big(size || 1) : new Big(10).pow(size)
  const shown = new Big(Number(value))
  const stored = config.format === 'percent' ? shown.div(factor) : shown.times(factor)
  return (config.format === 'money' ? stored.round() : stored).toNumber()
}

/** What stands behind the number. A plain number names its unit itself. */
export function useUnitText(config: FieldConfig): string {
  if (config.dataType !== 'number' || !config.format) return ''
  return config.format === 'number' ? String(config.unit || '') : (unitOf(config)?.label ?? '')
}

/** The units of a field without one of its own begin with the one that it takes. */
export const unitsOf = (config: FieldConfig) => groupOf(config).options

interface UnitGroup {
  powerOrDivisor?: UnitMode
  options: readonly { label: string; value: number }[]
}

const groupOf = ({ format, currency }: FieldConfig): UnitGroup =>
  (format === 'money' ? currencyOptions.find(({ value }) => value === currency) : UNITS[format ?? '']) ?? {
    options: [],
  }

const unitOf = (config: FieldConfig) =>
  config.unit === '' ? undefined : unitsOf(config).find(({ value }) => value === Number(config.unit))

const UNITS: Record<string, UnitGroup> = {
  weight: {
    powerOrDivisor: 'power',
    options: [
      { label: '克', value: 0 },
      { label: '千克', value: 3 },
      { label: '吨', value: 6 },
    ],
  },
  percent: {
    powerOrDivisor: 'power',
    options: [
      { label: '%', value: 2 },
      { label: '‰', value: 3 },
      // Some shares are stored as percent, or like money in hundredths of one.
      { label: '%', value: 0 },
      { label: '%', value: -2 },
    ],
  },
  date: {
    powerOrDivisor: 'divisor',
    options: [
      { label: '日', value: 1 },
      { label: '周', value: 7 },
      { label: '月', value: 31 },
      { label: '年', value: 365 },
    ],
  },
}
