import { expect, test } from 'vitest'
import { readValue } from './reading'

const options = [
  {
    id: 1,
    name: '平台认证',
    childInfo: [
      { id: 11, name: '潜在' },
      { id: 12, name: '合格' },
    ],
  },
  { id: 2, name: '代理认证' },
]
const config = { options, propsValue: 'id', propsLabel: 'name', propsChlidren: 'childInfo' }

test.each([
  [12, '平台认证/合格'],
  ['1,12', '平台认证/合格'],
  [['1', '12'], '平台认证/合格'],
  [[[1, 11], [2]], '平台认证/潜在,代理认证'],
  [[{ scope: '1', childInfo: '11,12' }], '平台认证/潜在,平台认证/合格'],
  [[{ id: 1, name: '平台认证', childInfo: [{ id: 11, name: '潜在' }] }], '平台认证/潜在'],
  ['9', ''],
])('a cascade kept as %j reads "%s"', (kept, text) => {
  expect(readValue('cascader', config, kept)).toBe(text)
})

test('a choice that several branches have is read in its own', () => {
  const childInfo = [{ id: 11, name: '合格' }]
  const channels = options.map((channel) => ({ ...channel, childInfo }))
  const read = (kept: unknown) => readValue('cascader', { ...config, options: channels }, kept)
  expect(read([['2', '11']])).toBe('代理认证/合格')
  expect(read([{ scope: '2', childInfo: '11' }])).toBe('代理认证/合格')
  expect(read([['1'], ['2', '11']])).toBe('平台认证,代理认证/合格')
})

test('a choice goes by its code, also where it brings a value of its own', () => {
  expect(readValue('select', { options: [{ name: '综合评估法', code: '71', value: 1 }] }, '71')).toBe('综合评估法')
})

test.each([true, 1, '1', 'true', false, 0, '0', 'false', null])(
  'a switch kept as %j reads the same in every type',
  (kept) => {
    expect(readValue('switch', {}, kept)).toBe(/true|1/.test(String(kept)) ? '是' : '否')
  },
)
