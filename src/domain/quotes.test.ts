import { expect, it } from 'vitest'
import { furtherQuotes, quotedCents, quotedHundredths } from './quotes'

const currencies = [
  { dictCode: '1', dictName: '人民币' },
  { dictCode: '2', dictName: '美元' },
]

it.each([
  [500, { currency: 1, unit: 2 }, '0.005千元 人民币'],
  [500, { currency: 1, unit: 3 }, '0.0005万元 人民币'],
  [5, { currency: 1, unit: 4 }, '5 人民币'],
  [500, { currency: 2, unit: 2 }, '5 美元'],
  [500, { currency: 12 }, '5 币种12'],
  [500, { unit: 3 }, '0.0005万元'],
  [500, {}, '5元'],
  [0, { currency: null }, '0元'],
  [null, { currency: 1 }, ''],
])('reads %s cents, quoted as %j', (cents, quoted, text) => {
  expect(quotedCents(cents, quoted, currencies)).toBe(text)
})

it('leaves an amount in its unit that is kept in hundredths of it', () => {
  expect(quotedHundredths(250, { currency: 1, unit: 3 }, currencies)).toBe('2.5万元 人民币')
})

it('shows no bare code behind an amount while the currencies are unknown', () => {
  expect(quotedCents(500, { currency: 1, unit: 1 })).toBe('5元')
})

it('takes the labels of further quotes from one supplier and the values from each', () => {
  const [first, second] = [
    { multipleQuoteInfo: [{ var: '年费', key: 'yearly' }], yearly: 0 },
    { multipleQuoteInfo: null, yearly: '8' },
  ]
  const [[label, read]] = furtherQuotes(first) as [[string, (quoted: object) => string]]
  expect([label, read(first), read(second), read({})]).toEqual(['年费', '0', '8', ''])
  expect(furtherQuotes(undefined)).toEqual([])
})
