import { expect, test } from 'vitest'
import type { FieldConfig } from './kinds'
import { setDecimalPlace, storedNumber, useUnitText } from './units'

const money = { format: 'money', currency: 'CNY' }

test.each<[FieldConfig, unknown, number | null, string]>([
  [{ ...money, unit: 2 }, 12345, 123.45, '元'],
  [{ ...money, unit: 6 }, 1234500, 1.2345, '万元'],
  [{ ...money, unit: '6' }, 1234500, 1.2345, '万元'],
  [{ ...money, unit: 6, decimalPlace: 2 }, 1234500, 1.23, '万元'],
  [{ ...money, unit: 2 }, '0.50', 0.005, '元'],
  [{ ...money, unit: 2 }, 0, 0, '元'],
  [{ ...money, unit: 2 }, -500, null, '元'],
  [{ ...money, unit: 2 }, null, null, '元'],
  [{ format: 'money', currency: 'GBP', unit: 240 }, 1044, 4.35, '英镑'],
  [{ format: 'money', currency: 'GBP', unit: 7 }, 1000, 1000, ''],
  [{ format: 'money', currency: 'XXX', unit: 2 }, 100, 100, ''],
  [{ format: 'weight', unit: 3 }, 2500, 2.5, '千克'],
  [{ format: 'percent', unit: 2 }, 0.07, 7, '%'],
  [{ format: 'percent', unit: -2 }, 2500, 25, '%'],
  [{ format: 'date', unit: 7 }, 10, 1.42, '周'],
  [{ format: 'number', unit: '台' }, 12.5, 12.5, '台'],
])('%o shows %s as %s%s', (config, stored, shown, unit) => {
  expect(setDecimalPlace(stored, config)).toBe(shown)
  expect(useUnitText({ ...config, dataType: 'number' })).toBe(unit)
})

test.each<[FieldConfig, number, number]>([
  [{ ...money, unit: 2 }, 19.99, 1999],
  [{ ...money, unit: 2 }, -1.5, -150],
  [{ ...money, unit: 2 }, 1.005, 101],
  [{ format: 'weight', unit: 3 }, 2.3, 2300],
  [{ format: 'percent', unit: 2 }, 7.3, 0.073],
  [{ format: 'date', unit: 7 }, 2, 14],
])('%o stores %s as %s', (config, typed, stored) => {
  expect(storedNumber(typed, config)).toBe(stored)
})
