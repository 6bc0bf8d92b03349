import { expect, it } from 'vitest'
import { getRate, scaled, shape } from './chart'

it.each([
  [123456, 10_000, 12.3456],
  [4, 10_000, 0.0004],
  [0.4, 10_000, 0],
  [12.345678, 1, 12.3457],
  ['7', 1, 7],
  [null, 10_000, 0],
])('shows %s over %s as %s', (value, divisor, shown) => expect(scaled(value, divisor)).toBe(shown))

it.each([
  [1, [1, 2], '33.33%'],
  [2, [1, 2], '66.67%'],
  [0.1, [0.1, 0.2], '33.33%'],
  [5, [5], '100%'],
  [0, [0, 0], '0%'],
])('tells the share of %s in %s', (value, all, text) => expect(getRate(value, all)).toBe(text))

it('draws rows in their order, also where they lack something', () => {
  const rows = [{ name: '城投', count: 20_000 }, { count: 5 }, { name: '水务' }]
  const series = [{ value: 'count' as const }]
  expect(
    shape<{ name?: string; count?: number }>({ kind: 'bar', category: 'name', series, divisor: 10_000 }, rows),
  ).toEqual({
    names: ['城投', '', '水务'],
    series: [{ name: '', values: [2, 0.0005, 0] }],
  })
})
