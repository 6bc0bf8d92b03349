import { expect, test } from 'vitest'
import { readSection, type Family } from './bidSection'

const BY_SECTION = { chargeType: '1' }
const fixed = { documents: { feeRuleConfig: 2 } }

test.each<[string, Family, object, object, object, object]>([
  [
    'a document that can only be had offline is free',
    'pre',
    { preDocGetMethod: 2, sellPreDoc: true },
    BY_SECTION,
    {},
    { sellPreDoc: false, preDocPrice: 0 },
  ],
  [
    '… but not where the project charges',
    'pre',
    { preDocGetMethod: 2, sellPreDoc: true },
    {},
    {},
    { sellPreDoc: true },
  ],
  [
    "the platform's fee counts",
    'pre',
    { havePlatformFee: 1 },
    {},
    { platform: { havePlatformFee: 0 } },
    { havePlatformFee: 0 },
  ],
  [
    '… unless it leaves it to the section',
    'compete',
    { havePlatformFee: 0 },
    {},
    { platform: { havePlatformFee: 2 } },
    { havePlatformFee: 0 },
  ],
  [
    'a section tells its own fee after its bids',
    'post',
    { havePlatformFee: 1 },
    {},
    { platform: { havePlatformFee: 0 } },
    { havePlatformFee: 1 },
  ],
  ['a fixed price counts', 'post', { fixedAmount: 500, docPrice: 1 }, BY_SECTION, fixed, { docPrice: 500 }],
  ['… but not where there is none', 'post', { docPrice: 1 }, BY_SECTION, fixed, { docPrice: 1 }],
  [
    'the type of the project is the one that was opened',
    'post',
    { purchaseProjectTypeName: '货物' },
    { purchaseProjectTypeName: '工程' },
    {},
    { purchaseProjectTypeName: '工程' },
  ],
  [
    'a bond is paid in ways that lead to a leaf',
    'preToPost',
    { bidBondPayType: [{ id: '1', childInfo: [{ id: '11' }, { id: '12' }] }] },
    {},
    {},
    {
      bidBondPayType: [
        ['1', '11'],
        ['1', '12'],
      ],
    },
  ],
  [
    'the last round has its own length',
    'compete',
    { competeMode: 3, competeRoundList: [{ round: 1, duration: 30 }], roundNum: 2, competeDuration: 20 },
    {},
    {},
    {
      roundList: [
        { round: 1, duration: 30 },
        { round: 2, duration: 20 },
      ],
      competeDuration: undefined,
    },
  ],
  ['free bidding has no rounds', 'compete', { competeMode: 1, competeDuration: 20 }, {}, {}, { competeDuration: 20 }],
])('%s (%s)', (_, family, section, params, charges, model) => {
  expect(readSection(family, section, params, charges).model).toMatchObject(model)
})

test('invitations to a pre-qualification say nothing of those that follow it', () => {
  const { options } = readSection('pre', {}, { purchaseMethod: '2' }, {})
  expect([options.purchaseSubmitType, options.purchaseSubmitTypeByPost]).toEqual([2, undefined])
})

test('a price of nothing hides the sale, and those who passed are invited', () => {
  const { options } = readSection(
    'preToPost',
    { fixedAmount: 0, platformFeeFree: true },
    { ...BY_SECTION, purchaseMethod: '1' },
    fixed,
  )
  expect(options).toMatchObject({
    filePrice: 0,
    isChargeTypeByBid: false,
    purchaseSubmitType: 1,
    purchaseSubmitTypeByPost: 2,
    plateFormBase: { platformFeeFree: true },
  })
})
