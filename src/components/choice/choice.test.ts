import dayjs from 'dayjs'
import { describe, expect, it } from 'vitest'
import { cascadeOf, deepestValue, optionsOf, pathTo } from './cascade'
import { entriesOf, idsOf, levelsOf, turnedPath } from './path'
import { calendarColumns, periodLabel, periodOf, turnedDay, type Bounds, type TimeType } from './period'
import { renderTreeList, toggled } from './tree'

const REGIONS = [
  { id: 32, name: '江苏省', children: [{ id: '3201', name: '南京市', children: [{ id: 320102, name: '玄武区' }] }] },
  {
    id: 33,
    name: '浙江省',
    children: [
      { id: '3301', name: '杭州市' },
      { id: '3302', name: '宁波市' },
    ],
  },
]

describe('path through a tree', () => {
  it.each([
    ['33,3302', ['浙江省', '宁波市'], 2],
    [['32', 3201], ['江苏省', '南京市'], 3],
    [32, ['江苏省'], 2],
    ['33,9999', ['浙江省'], 2],
    ['99', [], 1],
    [null, [], 1],
    ['', [], 1],
  ])('%j chooses %j in %i columns', (value, names, columns) => {
    const levels = levelsOf(REGIONS, idsOf(value), 'id')
    expect(entriesOf(levels).map((entry) => entry.name)).toEqual(names)
    expect(levels).toHaveLength(columns)
  })

  it('takes what comes first below an entry that was turned to, and nothing when a level is left open', () => {
    const levels = levelsOf(REGIONS, ['33', '3302'], 'id')
    expect(turnedPath(levels, 0, 0, 'id')).toEqual([32, '3201', 320102])
    expect(turnedPath(levels, 1, -1, 'id')).toEqual([33])
  })
})

describe('check and uncheck in a tree', () => {
  const nodes = renderTreeList(
    [
      {
        code: 'A',
        label: '工程',
        children: [
          { code: 'A1', label: '土建' },
          { code: 'A2', label: '安装' },
        ],
      },
      { code: 'B' },
      { code: 5 },
      { code: 6 },
    ],
    'code',
    'label',
  )
  it.each([
    [[], 'A1', ['A1', 'A']],
    [[], 'A', ['A', 'A1', 'A2']],
    [['A1'], 'A', ['A1', 'A', 'A2']],
    [['A', 'A1', 'A2'], 'A1', ['A', 'A2']],
    [['A', 'A2'], 'A2', ['A']],
    [['A', 'A1', 'A2'], 'A', []],
    [['A1'], 'A1', []],
    // Records keep as text what is a number here.
    [['5'], 6, ['5', 6]],
    [['5', '6'], 6, ['5']],
    // An id that the tree does not know neither counts nor survives.
    [['gone', 'gone too'], 'B', ['B']],
  ])('%j after a tap on %s is %j', (chosen, id, expected) => {
    expect(
      toggled(
        nodes,
        chosen,
        nodes.find((node) => node.id === id)!,
      ),
    ).toEqual(expected)
  })
})

describe('period', () => {
  const BOUNDS: Bounds = [dayjs('1900-01-01'), dayjs('2050-12-31').endOf('day')]
  const shown = (type: TimeType, day: string, bounds = BOUNDS) => calendarColumns(type, dayjs(day), bounds)
  const text = ([start, end]: [number, number]) =>
    [start, end].map((time) => dayjs(time).format('YYYY-MM-DD HH:mm:ss')).join(' ~ ')

  it.each<[TimeType, string, string, string]>([
    ['day', '2023-01-05', '2023-01-05 00:00:00 ~ 2023-01-05 23:59:59', '2023-1-5'],
    ['week', '2023-01-01', '2023-01-01 00:00:00 ~ 2023-01-01 23:59:59', '2023年1月第1周'],
    ['week', '2023-01-04', '2023-01-02 00:00:00 ~ 2023-01-08 23:59:59', '2023年1月第2周'],
    ['week', '2023-01-31', '2023-01-30 00:00:00 ~ 2023-01-31 23:59:59', '2023年1月第6周'],
    ['month', '2024-02-10', '2024-02-01 00:00:00 ~ 2024-02-29 23:59:59', '2024-2'],
    ['quarter', '2024-05-31', '2024-04-01 00:00:00 ~ 2024-06-30 23:59:59', '2024年第2季度'],
    ['halfYear', '2024-08-31', '2024-07-01 00:00:00 ~ 2024-12-31 23:59:59', '2024年下半年'],
    ['year', '2024-08-31', '2024-01-01 00:00:00 ~ 2024-12-31 23:59:59', '2024'],
  ])('a %s around %s', (type, day, expected, label) => {
    const period = periodOf(type, dayjs(day))
    expect(text(period)).toBe(expected)
    expect(periodLabel(type, period[0])).toBe(label)
  })

  it.each<[TimeType, string, number]>([
    ['week', '2023-01-01', 6],
    ['week', '2021-02-01', 4],
    ['day', '2023-02-01', 28],
    ['quarter', '2023-02-01', 4],
    ['year', '2023-02-01', 151],
  ])('the last column of a %s in %s has %i entries', (type, day, entries) => {
    expect(shown(type, day).at(-1)!.texts).toHaveLength(entries)
  })

  it('offers nothing outside its bounds', () => {
    const bounds: Bounds = [dayjs('2023-03-15'), dayjs('2024-06-20').endOf('day')]
    expect(shown('day', '2023-03-20', bounds).map(({ texts }) => texts[0])).toEqual(['2023年', '03月', '15日'])
    expect(shown('halfYear', '2024-02-01', bounds)[1]!.texts).toEqual(['上半年'])
    expect(shown('week', '2023-03-20', bounds)[2]!.texts[0]).toBe('第三周')
    expect(shown('day', '1999-01-01', bounds).map(({ at }) => at)).toEqual([0, 0, 0])
  })

  it.each<[TimeType, string, number, number, string]>([
    ['day', '2023-01-31', 1, 1, '2023-02-28'],
    ['day', '2024-02-29', 0, 123, '2023-02-28'],
    ['week', '2023-01-31', 1, 1, '2023-02-27'],
    ['halfYear', '2024-08-01', 0, 123, '2023-07-01'],
  ])('a %s at %s with column %i turned to %i stands at %s', (type, day, column, at, expected) => {
    expect(turnedDay(type, dayjs(day), BOUNDS, column, at).format('YYYY-MM-DD')).toBe(expected)
  })
})

describe('cascade', () => {
  const options = optionsOf([{ code: 1, name: '货物', children: [{ code: 11, name: '钢材', children: [] }] }], {
    text: 'name',
    value: 'code',
  })
  it.each([
    [[{ scope: 1, childInfo: '11' }], '货物/钢材'],
    [[{ scope: '1', childInfo: '' }], '货物'],
    [['1', 11], '货物/钢材'],
    ['1,11', '货物/钢材'],
    [11, '货物/钢材'],
    [[], ''],
    ['', ''],
  ])('%j reads %s', (value, expected) => {
    const path = pathTo(deepestValue(value), options)
    expect(path.map(({ text }) => text).join('/')).toBe(expected)
  })

  it('keeps the first value apart from the deeper ones', () => {
    expect(cascadeOf(pathTo('11', options))).toEqual([{ scope: '1', childInfo: '11' }])
    expect(cascadeOf(pathTo('1', options))).toEqual([{ scope: '1', childInfo: '' }])
  })
})
