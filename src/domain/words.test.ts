import { expect, test } from 'vitest'
import { awardWord, dealWord, evaluationWord, letterWord, noticeWord, openingWord } from './words'

test.each([
  // the purchase; its award by mode, by law, and where nothing is ever "won"; opening, evaluation, letter, notice
  [
    { purchaseMode: 1, purchaseType: 1, qualificationExaminationType: 2, accordingLawTender: true },
    '中标 中标 成交 开标 评标 邀请函 采购公告',
  ],
  [
    { purchaseMode: 2, purchaseType: 2, qualificationExaminationType: 1, accordingLawTender: false },
    '中标 成交 成交 开标 评审 邀请函 预审公告',
  ],
  [{ purchaseMode: 10, accordingLawTender: true }, '成交 中标 成交 竞价 竞价 邀请函 竞价公告'],
  [{ purchaseMode: 10, purchaseType: 1, accordingLawTender: 1 }, '成交 中标 成交 开标 竞价 邀请函 竞价公告'],
  [{ purchaseMode: 7, qualificationExaminationType: 2 }, '成交 成交 成交 开启 评标 邀请书 询价公告'],
  [{ purchaseMode: 1, purchasePatternCode: 3, accordingLawTender: true }, '入围 入围 入围 开启 评标 邀请函 公告'],
  [undefined, '成交 成交 成交 开启 评标 邀请函 公告'],
])('%j is called %s', (purchase, words) => {
  expect(
    [
      awardWord(purchase, dealWord(purchase)),
      awardWord(purchase),
      awardWord(purchase, '成交'),
      openingWord(purchase),
      evaluationWord(purchase),
      letterWord(purchase),
      noticeWord(purchase),
    ].join(' '),
  ).toBe(words)
})

test('suppliers are never told of a bidding where something is opened', () => {
  expect(openingWord({ purchaseMode: 10 }, '开启')).toBe('开启')
})
