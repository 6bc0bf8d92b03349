import { describe, expect, it, test } from 'vitest'
import {
  calcCent,
  convertCurrency,
  dateFormatter,
  emptyText,
  fixMaxNumber,
  fixNumber,
  industryName,
  numberToChinese,
  numToChinese,
  optionName,
  optionReflect,
  timeFormatter,
  timestampFormat,
  transformYuan,
  translateData,
  translateDatas,
  translateTreeData,
} from '.'
import * as numbers from './numbers'

const AFTERNOON = 1709280305000 // 2024-03-01 16:05:05 in Shanghai

test.each<[unknown, unknown]>([
  [dateFormatter(AFTERNOON), '2024-03-01 16:05:05'],
  [dateFormatter(String(AFTERNOON), 'YYYY-MM-DD HH:mm'), '2024-03-01 16:05'],
  [dateFormatter(AFTERNOON, 'YYYY/YY M dd'), '2024/24 M dd'],
  [dateFormatter(0), ''],
  [dateFormatter(null), ''],
  [dateFormatter('2024-03-01'), '2024-03-01'],
  [timestampFormat(AFTERNOON), '2024-03-01 16:05:05'],
  [timestampFormat(AFTERNOON, 'minute'), '2024-03-01 16:05'],
  [timestampFormat(AFTERNOON + 2 * 86400000, 'week'), '2024-03-03 (周日)'],
  [timestampFormat(undefined, 'week'), ''],
  [timeFormatter(-90061000), '01 01:01:01'],
  [timeFormatter(3723000, 'HH:mm:ss'), '01:02:03'],
  [timeFormatter(8640000000), '100 00:00:00'],
  [timeFormatter(999), '00 00:00:00'],
  [timeFormatter(0), ''],
])('times: %j is %j', (shown, expected) => expect(shown).toBe(expected))

test.each<[unknown, unknown]>([
  [transformYuan(12340), 123.4],
  [transformYuan('12345'), 123.45],
  [transformYuan(12300, 2, false), '123.00'],
  [transformYuan(2345678, 6), 2.345678],
  [transformYuan(100.5, 2), 1.01],
  [transformYuan(0), 0],
  [transformYuan(null), '--'],
  [transformYuan('***'), '***'],
  [fixNumber(5, 2), 0.05],
  [fixNumber(0, 2), 0],
  [fixNumber(null, 2), null],
  [emptyText(0, '/', '轮'), '0轮'],
  [emptyText('', '/', '轮'), '/'],
])('amounts: %j is %j', (shown, expected) => expect(shown).toBe(expected))

test.each<[unknown, unknown]>([
  [calcCent(1.1, 2), 110.00000000000001],
  [calcCent(480, 240, 'divisor', 'minus'), 2],
  [numbers.fixNumber('12.50', 2), 0.125],
  [numbers.fixNumber(0.07, 2, 'power', 'minus'), 7],
  [numbers.fixNumber(20, 3, 'divisor'), 6.66],
  [numbers.fixNumber(8.2, 1, 'divisor'), 8.2],
  [numbers.fixNumber('12.', 2), null],
  [numbers.fixNumber(-5), null],
])('units: %j is %j', (shown, expected) => expect(shown).toBe(expected))

test.each<[unknown, string]>([
  [1234.56, '壹仟贰佰叁拾肆元伍角陆分'],
  [1001, '壹仟零壹元整'],
  [100010000, '壹亿零壹万元整'],
  [101000000, '壹亿零壹佰万元整'],
  [1000000000, '壹拾亿元整'],
  [980070000605040, '玖佰捌拾兆零柒佰亿零陆拾万零伍仟零肆拾元整'],
  [100.05, '壹佰元伍分'],
  [0.5, '伍角'],
  ['12.3456789', '壹拾贰元叁角肆分伍厘陆毫'],
  [calcCent(1.1, 5), '壹拾壹万元整'],
  [calcCent(2.01, 4), '贰万零壹佰元整'],
  [0, '零元整'],
  ['', ''],
  [9007199254740991, '超出最大安全数字'],
])('%j is written %s', (amount, figures) => expect(convertCurrency(amount)).toBe(figures))

test.each<[unknown, unknown]>([
  [fixMaxNumber(234567, 2), '贰仟叁佰肆拾伍元陆角柒分'],
  [fixMaxNumber(undefined, 2), '零元整'],
  [fixMaxNumber(1e15), ''],
  [numToChinese('1,234.567'), '壹仟贰佰叁拾肆元伍角柒分'],
  [numToChinese('-0.5'), '负伍角'],
  [numToChinese(1.999), '贰元整'],
  [numToChinese('一百'), '错误：金额不是合法的数值！'],
  [numToChinese('1'.repeat(44)).toString().slice(0, 4), '壹仟壹佰'],
  [numToChinese('1'.repeat(45)).toString().slice(0, 18), '错误：金额值太大了！整数位长【45】'],
  [['7', 10, 15, 21, 101, 1010].map(numberToChinese).join(), '七,十,十五,二十一,一百零一,一千零一十'],
  [numberToChinese(0), '零'],
  [numberToChinese('7a'), '7a'],
])('figures: %j is %j', (shown, expected) => expect(shown).toBe(expected))

describe('the name of a code', () => {
  const options = [
    { code: '', name: '全部' },
    { code: 0, name: '未提交' },
    { code: 1, name: '审核中' },
  ]

  it('is found whether the code comes as number or text, and shows an unknown code as itself', () => {
    expect([1, '1', true, 0, false, '', undefined, 7, null].map((code) => translateData(code, options))).toEqual([
      ...['审核中', '审核中', '审核中', '未提交', '未提交', '', '', 7, ''],
    ])
    expect(translateData(3, undefined)).toBe(3)
    expect(translateData(5, [{ code: 5 }])).toBe(5)
  })

  it('is found in an option set for exactly this code only', () => {
    expect([1, '1', '', null].map((code) => optionReflect(code, options))).toEqual(['审核中', '', '全部', ''])
    expect(['1', '', null, undefined].map((code) => optionName(code, options))).toEqual([
      ...['审核中', '未提交', '未提交', ''],
    ])
  })

  it('is joined with others in the order of the options', () => {
    expect(translateDatas([1, 0], options)).toBe('未提交,审核中')
    expect(translateDatas(['1'], options)).toBe('')
    expect(translateDatas(1, options)).toBe('审核中')
  })
})

describe('names out of a tree', () => {
  const industries = [
    { dictCode: 'A', dictName: '农业', children: [{ dictCode: 'A1', dictName: '谷物' }] },
    { dictCode: 'B', dictName: '采矿业', children: [{ dictCode: 'A1', dictName: '谷物（重复）' }] },
  ]
  const keys = { children: 'children', label: 'label' }
  const categories = [{ value: 1, label: '钢材', children: [{ value: 12, label: '螺纹钢' }] }]

  it('come in the order of the tree', () => {
    expect(translateTreeData('B,A1,Z', industries)).toBe('谷物,采矿业,谷物（重复）')
    expect(industryName('B,A1,A1', industries)).toBe('谷物,采矿业')
    for (const read of [industryName, translateTreeData]) {
      expect([read('A', undefined), read('', undefined), read('A', [])]).toEqual(['…', '', ''])
    }
  })

  it('are found for a text of numbers only when it is said to be one', () => {
    expect(translateTreeData('12,1', categories, 'value', keys, true, '/')).toBe('钢材/螺纹钢')
    expect(translateTreeData('12,1', categories, 'value', keys)).toBe('')
  })
})
