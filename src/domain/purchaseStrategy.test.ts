import { expect, test } from 'vitest'
import { allowsMode, budgetInCents } from './purchaseStrategy'

test.each([
  ['元', { bidSectionBudget: '12.34', currency: '1', unit: '1' }, undefined, 1234],
  ['万元, exactly on a limit', { bidSectionBudget: 2.01, currency: '1', unit: '3' }, undefined, 2_010_000],
  ['a unit without a size', { bidSectionBudget: 5, currency: '1', unit: '4' }, undefined, undefined],
  ['dollars', { bidSectionBudget: 100, currency: '2', unit: '1' }, 7.1, 71_000],
  ['dollars without a rate', { bidSectionBudget: 100, currency: '2', unit: '1' }, undefined, undefined],
  ['nothing', { bidSectionBudget: null, currency: '1', unit: '1' }, undefined, undefined],
])('a budget in %s', (_, budget, rate, cents) => {
  expect(budgetInCents(budget, rate)).toBe(cents)
})

const strategies = [
  { projectType: 'A', budgetMin: null, budgetMax: 1000, fitPurchaseMode: [7] },
  { projectType: 'A', budgetMin: 1000, budgetMax: null, fitPurchaseMode: [1, 2] },
  { projectType: 'C', fitPurchaseMode: 7 },
  { projectType: 'D', budgetMax: '' as never, fitPurchaseMode: '131,2' },
]

test.each([
  [7, 1000, 'A', true],
  [1, 1000, 'A', true],
  [1, 999, 'A', false],
  [7, 1001, 'A', false],
  [1, 5000, 'B', false],
  [1, undefined, 'A', false],
  [7, 1, 'C', true],
  [2, 1, 'D', true],
  ['31', 1, 'D', false],
])('mode %s for %s cents of type %s: %s', (mode, cents, projectType, fits) => {
  expect(allowsMode(strategies, mode, { cents, projectType })).toBe(fits)
})
test('without a strategy every mode fits', () => expect(allowsMode([], 1, {})).toBe(true))
