import { expect, test, vi } from 'vitest'
import type { FormListItem, PresetField } from './fields'
import { detectionField, layOver, replaceTargetExtend } from './overlay'
import { preset } from './preset'
import { getDefaultFormByCode } from './table'

vi.mock('@deployment', async (load) => {
  const { default: standard } = await load<{ default: object }>()
  const forms = async () => ({ purchaseFileBaseForm: { rule: { docPrice: { label: '文件费(元)' } } } })
  return { default: { ...standard, forms } }
})

test('a deployment words a field of a form, whose rule stays', async () => {
  const { rule } = await getDefaultFormByCode('CG-1003')
  expect(rule.docPrice).toEqual({ label: '文件费(元)', hide: expect.any(Function) })
})

const standard = preset([
  ['a', '甲', 'input-string', 'r'],
  ['b', '乙', 'input-string'],
])
const field = (key: string, more: object = {}): PresetField => ({
  key,
  detailType: 'radio',
  createType: 'preset',
  ...more,
})

test('a deployment puts its fields where it says, and replaces the whole of a namesake', () => {
  const overlay = {
    preset: [field('z', { beforeSortKey: 'a' }), field('b', { name: '丙' }), field('y', { beforeSortKey: 'nowhere' })],
    custom: [],
    form: { list: [{ key: 'z' }] },
  }
  const { preset: fields, form } = layOver(standard, overlay, 'someForm')
  expect(fields.map(({ key }) => key)).toEqual(['a', 'z', 'b', 'y'])
  expect(fields[2]).toEqual(overlay.preset[1])
  expect(form.list!.map(({ key }) => key)).toEqual(['a', 'z', 'b'])
  expect(standard.preset).toHaveLength(2)
})

test('an entry can stand behind one that came in before it', () => {
  const merged = replaceTargetExtend(
    [{ key: 'a' }],
    [
      { key: 'x', beforeSortKey: 'a' },
      { key: 'y', beforeSortKey: 'x' },
    ],
  )
  expect(merged.map(({ key }) => key)).toEqual(['a', 'x', 'y'])
})

test('the developers of a deployment are told what an entry may not say', () => {
  const check = (declared: PresetField[], list: FormListItem[] = []) =>
    detectionField({ preset: declared, custom: [], form: { list } }, 'second', 'someForm')

  expect(() => check([field('k', { createType: 'custom', group: '' })])).toThrow(
    '二开文件夹 second-business-rule-and-data 下,模块名称为 someForm 文件下的基础数据 formData 文件中，属性 custom 下 KEY 为 k ' +
      '元素类型为 radio 不应存在 group 基础属性，请认真检查！不应存在基础属性包含group , isRange，更多详情请仔细阅读文档',
  )
  expect(() => check([field('k', { detailType: 'component', required: false, requiredSettable: false })])).toThrow(
    '不应存在 requiredSettable 基础属性，请认真检查！不应存在基础属性包含isRange , required , requiredSettable , options，',
  )
  expect(() => check([], [{ key: 'x', config: { hide: false } }])).toThrow('属性 form.list 下 KEY 为 x  不应存在 hide ')
  expect(() => check([field('k', { group: '', options: [] })], [{ key: 'k', config: { label: '丁' } }])).not.toThrow()
})
