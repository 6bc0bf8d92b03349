import { expect, test } from 'vitest'
import { createField, getCompleteList, type FormListItem, type PresetField } from './fields'

const declare = (key: string, more: Partial<PresetField> = {}): PresetField => ({
  key,
  name: key,
  detailType: 'input-string',
  createType: 'preset',
  ...more,
})
const keys = (declared: PresetField[], list: FormListItem[]) =>
  getCompleteList('CG-001', declared, list).map(({ key }) => key)
const items = (...names: string[]) => names.map((key) => ({ key }))
const [A, B, C] = ['A', 'B', 'C'].map((key) => declare(key)) as [PresetField, PresetField, PresetField]

test.each([
  ['without a list in the order of declaration', [A, B, C], [], ['A', 'B', 'C']],
  ['a field that the list leaves out stands behind its predecessor', [A, B, C], items('C'), ['A', 'B', 'C']],
  ['the list decides', [A, B, C], items('C', 'A'), ['C', 'A', 'B']],
  ['a free field stays out', [A, declare('B', { isFree: true })], items('A', 'B'), ['A']],
  [
    'one free member frees its group',
    [declare('A', { group: 'g' }), declare('B', { group: 'g', isFree: true }), C],
    [],
    ['C'],
  ],
  ['a field that nobody declares is dropped', [A], items('X', 'A'), ['A']],
  ['an entry of the list can be a whole declaration', [A], [...items('A'), declare('X')], ['A', 'X']],
  ['the platform can take a field out', [A, B], [{ key: 'A', isFree: true }], ['B']],
  ['a field of the platform hides its namesake', [declare('A', { createType: 'custom' }), A, B], [], ['A', 'B']],
  ['a kind that does not exist is dropped', [declare('A', { detailType: 'datepicker' as never }), B], [], ['B']],
])('%s', (_, declared, list, shown) => {
  expect(keys(declared, list)).toEqual(shown)
})

test('the list has the last word on a setting, the declaration the next, the kind the first', () => {
  const budget = declare('budget', { name: '预算', detailType: 'input-number', format: 'money', numberMin: 1 })
  const field = createField('CG-001', budget, { key: 'budget', config: { numberMin: 5, label: '总预算' } })
  expect(field).toMatchObject({ formCode: 'CG-001', type: 'input', name: '预算' })
  expect(field!.config).toMatchObject({
    label: '总预算',
    placeholder: '请输入预算',
    requiredMessage: '请输入预算',
    required: true,
    unit: 2,
    numberMin: 5,
  })
})

test.each([
  ['a text loses its declared default', { defaultValue: 'x' }, {}, { defaultValue: null }],
  ['unless the list gives it', {}, { defaultValue: 'x' }, { defaultValue: 'x' }],
  ['a label that the platform left empty is the name', {}, { label: '' }, { label: 'x' }],
  ['a number keeps it', { detailType: 'input-number', defaultValue: 7 }, {}, { defaultValue: 7 }],
  ['dollars begin with cents', { detailType: 'input-number', format: 'money', currency: 'USD' }, {}, { unit: 0 }],
  [
    'an amount whose unit the platform left empty is in yuan',
    { detailType: 'input-number', format: 'money' },
    { unit: '' },
    { unit: 2 },
  ],
  ['a declared unit stays', { detailType: 'input-number', format: 'money', unit: 6 }, {}, { unit: 6 }],
  ['a range is a list', { detailType: 'datePicker', isRange: true }, {}, { dataType: 'array', defaultValue: [] }],
  ['so are several choices of a cascade', { detailType: 'cascader', multiple: true }, {}, { dataType: 'array' }],
] as [string, Partial<PresetField>, object, object][])('%s', (_, more, config, expected) => {
  expect(createField('CG-001', declare('x', more), { key: 'x', config })!.config).toMatchObject(expected)
})
