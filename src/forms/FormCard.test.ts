import { flushPromises, mount, type VueWrapper } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import { h, nextTick, reactive } from 'vue'
import { textOf } from '@/kit/app.testing'
import { notices } from '@/kit/notices'
import QkPicker from '@/components/choice/QkPicker.vue'
import { answerCalls } from '@/server/answerCalls.testing'
import { session } from '@/session'
import { reg_name, reg_telphone } from '@/values'
import { complete } from './definition'
import { getCompleteList, type PresetField } from './fields'
import FormCard from './FormCard.vue'
import type { FormProps } from './form'
import { ownFields } from './ownFields'
import { getDefaultFormByCode } from './table'

const formOf = async (code: string) => complete(code, await getDefaultFormByCode(code))
const declare = (key: string, more: Partial<PresetField> = {}): PresetField => ({
  key,
  name: key,
  detailType: 'input-string',
  createType: 'preset',
  required: false,
  ...more,
})
const some = (...declared: PresetField[]) => getCompleteList('CG-1001', declared, [])

/** Label and value of each row, as a person reads them. */
const read = (card: VueWrapper<any>) =>
  Object.fromEntries(
    card.findAll('.qk-row').map((row) => [textOf(row.find('.qk-row-title')), row.find('.qk-row-value').text()]),
  )

function show(props: FormProps, slots = {}) {
  return mount(FormCard, { props, slots, attachTo: document.body })
}
async function edit(props: FormProps) {
  const card = show({ editable: true, ...props })
  await vi.dynamicImportSettled()
  await flushPromises()
  return card
}

test('a record that arrives late, and what the screen learns later, change the form', async () => {
  const wholeYuan = [{ key: 'bidBondAmount', config: { decimalPlace: 0 } }]
  const card = show({ fields: complete('CG-0074', await getDefaultFormByCode('CG-0074'), wholeYuan) })
  expect(read(card)).not.toHaveProperty('保证金金额')

  await card.setProps({ record: { bidBondAmount: 250, bidBondChargeType: '2' }, options: { bidBondStatus: '1' } })
  expect(read(card)).toMatchObject({ 保证金比例: '2.5%', 保证金收取方式: '固定比例' })
  await card.setProps({ record: { bidBondAmount: 2500, bidBondChargeType: 1 } })
  expect(read(card)).toMatchObject({ 保证金金额: '25元' })
})

test('a form that is read shows the record and invents nothing', () => {
  const fields = some(
    declare('days', { detailType: 'input-number', unit: '天', defaultValue: 7 }),
    declare('open', { detailType: 'radio', options: [{ code: 1, name: '公开' }] }),
    declare('mode', { detailType: 'select' }),
    declare('media', {
      detailType: 'select-multiple',
      options: [
        { code: 0, name: '本站' },
        { code: 1, name: '报纸' },
      ],
    }),
    declare('dept', { createType: 'custom' }),
    declare('rounds', { detailType: 'component' }),
    declare('copy', { detailType: 'button' }),
    declare('industry', { filterName: 'industryFilter' }),
  )
  const record = {
    open: '1',
    mode: '询比',
    media: '0,1',
    dept: '旧',
    extMap: { dept: '工程部' },
    industry: 'A',
  }
  const filters = { industryFilter: (codes: string) => `${codes} 农业` }
  expect(read(show({ fields, record, filters }, { rounds: '第1轮' }))).toEqual({
    days: '',
    open: '公开',
    mode: '询比',
    media: '本站,报纸',
    dept: '工程部',
    rounds: '第1轮',
    industry: 'A 农业',
  })
})

test('a record keeps its words when the platform offers other choices by now', async () => {
  session.token.set('mine')
  answerCalls({ getBiddingBusinessConfig: [{ biddingMode: 1, biddingTypes: [{ biddingType: 2 }] }] })
  const record = { competeMode: 4, roundNum: 2, competeType: 1, competeForm: 2, setStartPrice: false }
  const card = show({ fields: await formOf('CG-0063'), record })
  await flushPromises()
  expect(read(card)).toMatchObject({
    竞价方式: '限时竞价',
    竞价轮数: '2轮',
    竞价类型: '按标段/包',
    竞价形式: '竞高价',
    是否设置竞价起始价: '否',
  })
})

test.each([
  ['CG-0062', { processControl: 1 }, { 流程控制: '全流程电子化' }],
  ['CG-005', { platformFeePayType: 1 }, { 平台服务费收费方式: '标准累进制' }],
])('a section of form %s reads %o in words that its platform no longer offers', async (code, record, words) => {
  const options = { platChargeMethod: [] }
  expect(read(show({ fields: await formOf(code), record, options }))).toMatchObject(words)
})

test('a programme shows no bare codes while the ways to purchase are on their way', async () => {
  const card = show({ fields: await formOf('CGGL-512'), record: { purchaseModeId: '35', judgingMethod: 2 } })
  expect(read(card)).toMatchObject({ 采购方式: '…', 资审方式: '资格后审' })
  await card.setProps({ options: { purchasePatternIdList: [], allPurchaseMethds: [{ id: '35', name: '询比采购' }] } })
  expect(read(card)).toMatchObject({ 采购方式: '询比采购' })
})

test('typing in a field touches no other one, and comes out as the platform stores it', async () => {
  const fields = some(
    declare('name'),
    declare('capital', { detailType: 'input-number', format: 'money' }),
    declare('days', { detailType: 'input-number', format: 'date', unit: 7 }),
    declare('type', {
      detailType: 'checkbox',
      options: [
        { code: 1, name: '甲' },
        { code: 2, name: '乙' },
      ],
    }),
    declare('years', { detailType: 'input-number', defaultValue: 3 }),
    declare('note', { createType: 'custom' }),
  )
  const record = reactive({ id: 9, capital: 150, days: 10, type: '1', extMap: { note: '无' } } as Record<string, any>)
  const card = await edit({ fields, record })
  const [name, capital, days, , second, years, note] = card.findAll('input')
  expect([capital, days, years, note].map((input) => input!.element.value)).toEqual(['1.5', '1.42', '3', '无'])

  await name!.setValue('岚川')
  await capital!.setValue('19.99')
  await second!.setValue(true)
  await note!.setValue('有')
  record.name = undefined
  record.address = '滨江路'
  await nextTick()
  expect(card.vm.values()).toMatchObject({
    id: 9,
    name: '岚川',
    address: '滨江路',
    capital: 1999,
    days: 10,
    type: '1,2',
    years: 3,
    extMap: { note: '有' },
  })
})

test('what comes along with a pasted text is neither refused nor kept, but a password stays as it is', async () => {
  const rows = ownFields([
    ['name', '姓名', 'input-string', 'r'],
    ['phone', '手机号', 'phone', 'r'],
    ['password', '密码', 'password', 'r'],
  ])
  const card = await edit({
    fields: rows,
    checks: [
      ['name', reg_name, '姓名请输入中文'],
      ['phone', reg_telphone, '手机号码格式不正确'],
    ],
  })
  const [name, phone, password] = card.findAll('input')
  await name!.setValue('苏晚\u200b晴 ')
  await phone!.setValue('\u202d+86 139 0000 ０００３\u202c')
  await password!.setValue('Secret 1 ')
  expect(await card.vm.validate()).toBe(true)
  expect(card.vm.values()).toEqual({ name: '苏晚晴', phone: '13900000003', password: 'Secret 1 ' })
})

test('what is chosen counts for the rules as the choices have it, and goes out as text', async () => {
  const card = await edit({ fields: await formOf('CG-006'), record: { haveDoc: 0 } })
  expect(read(card)).not.toHaveProperty('招标文件获取')
  const has = card.findAll('.qk-row').find((row) => row.text().includes('是否有招标文件'))!
  await has.findAll('input')[1]!.trigger('change')
  expect(read(card)).toHaveProperty('招标文件获取')
  expect(card.vm.values()).toMatchObject({ haveDoc: '1' })
})

test('one keystroke renders its own field and those whose rules follow it', async () => {
  const renders: string[] = []
  const fields = await formOf('302')
  const slots = Object.fromEntries(
    fields.map(({ key }) => [
      key,
      ({ value, change }: any) => {
        renders.push(key)
        return h('input', { id: key, value, onInput: () => change(true) })
      },
    ]),
  )
  const card = show({ fields, editable: true, record: {} }, slots)

  renders.length = 0
  await card.find('#specialCaseDescription').trigger('input')
  expect(renders).toEqual(['specialCaseDescription'])
  renders.length = 0
  await card.find('#switch1').trigger('input')
  expect(renders.sort()).toEqual(['slider1', 'switch1'])
})

test('every fault stands under its field, and the first one gets the focus and is told', async () => {
  const fields = some(declare('a', { required: true }), declare('b', { required: true }), declare('c'))
  const card = await edit({ record: {} })
  expect(await card.vm.validate()).toBe(false)

  await card.setProps({ fields })
  await flushPromises()
  expect(await card.vm.validate()).toBe(false)
  const reasons = card.findAll('input').map((input) => card.find(`[id="${input.attributes('aria-describedby')}"]`))
  expect(reasons.map((reason) => reason.exists() && reason.text())).toEqual(['请输入a', '请输入b', false])
  expect(notices.toast?.text).toBe('请输入a')
  expect(document.activeElement).toBe(card.find('input').element)

  for (const input of card.findAll('input')) await input.setValue('x')
  expect(card.findAll('[role=alert]')).toHaveLength(0)
  expect(await card.vm.validate()).toBe(true)
})

test('a cascade whose picker was closed without a choice is still missing', async () => {
  const region = { options: [{ code: '1', name: '江北区' }] }
  const card = await edit({ fields: ownFields([['region', '所在行政区', 'cascader', 'r', region]]), record: {} })
  const pick = async (path: string[]) => {
    card.getComponent(QkPicker).vm.$emit('update:modelValue', path)
    return card.vm.validate()
  }
  expect([await pick([]), await pick(['1'])]).toEqual([false, true])
})
