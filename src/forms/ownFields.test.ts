import { flushPromises, mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import { nextTick, reactive } from 'vue'
import { sendFile } from '@/components/files/sendFile'
import { notices } from '@/kit/notices'
import { tap } from '@/kit/app.testing'
import { answerCalls } from '@/server/answerCalls.testing'
import { codes } from '@/domain/codes'
import { reg_name, reg_telphone } from '@/values'
import FormCard from './FormCard.vue'
import type { FormProps } from './form'
import { isGiven, ownFields, type Check } from './ownFields'
import { from } from './rules'

vi.mock('@/components/files/sendFile', () => ({ sendFile: vi.fn() }))
Element.prototype.scrollIntoView = () => {}

async function edit(props: FormProps) {
  const card = mount(FormCard, { props: { editable: true, ...props }, attachTo: document.body })
  await vi.dynamicImportSettled()
  await flushPromises()
  return card
}

test('an own form asks only what its checks ask, in their order, and each fault at its field', async () => {
  const fields = ownFields(
    [
      ['name', '姓名', 'input-string', 'r'],
      ['phone', '手机号', 'phone', 'r'],
      ['password', '密码', 'password'],
      ['again', '确认密码', 'password'],
      ['reason', '原因', 'input-string'],
    ],
    { reason: { hide: (model) => model.name !== '某某' } },
  )
  const checks: Check[] = [
    ['reason', isGiven, '请输入原因'],
    ['phone', reg_telphone, '手机号码格式不正确'],
    ['again', (again, { password }) => again === password, '两次输入密码不一致'],
  ]
  const card = await edit({ fields, checks })
  const faults = () => card.findAll('[role=alert]').map((fault) => fault.text())
  const [, phone, password, again] = card.findAll('input')
  expect(card.findAll('.qk-row-title i')).toHaveLength(2)

  await password!.setValue('a')
  expect([await card.vm.validate(), faults()]).toEqual([false, ['手机号码格式不正确']])
  expect(document.activeElement).toBe(phone!.element)
  expect(card.vm.isFilled).toBe(false)
  await phone!.setValue('13900000001')
  expect([await card.vm.validate(), faults()]).toEqual([false, ['两次输入密码不一致']])
  // A fault between two fields goes with either of them.
  await password!.setValue('')
  expect(faults()).toEqual([])
  await again!.setValue('b')
  await password!.setValue('b')
  // Nothing asks for the name.
  expect(card.vm.isFilled).toBe(true)
  expect(await card.vm.validate()).toBe(true)
  expect(card.vm.values()).toEqual({ name: null, phone: '13900000001', password: 'b', again: 'b', reason: null })
})

test('an own form sends neither an erased name nor drops what is no amount', async () => {
  const fields = ownFields([
    ['name', '姓名', 'input-string', 'r'],
    ['capital', '注册资金', 'input-number', '', { format: 'money' }],
  ])
  const card = await edit({ fields, checks: [['name', reg_name, '姓名请输入中文']], record: { name: '苏晚晴' } })
  const [name, capital] = card.findAll('input')
  await name!.setValue('')
  expect([await card.vm.validate(), card.get('[role=alert]').text()]).toEqual([false, '姓名请输入中文'])
  await name!.setValue('苏晚晴')
  await capital!.setValue('约一百')
  expect([await card.vm.validate(), card.get('[role=alert]').text()]).toEqual([false, '注册资金请输入正确的数值'])
  await capital!.setValue('')
  expect(await card.vm.validate()).toBe(true)
})

test('what is sent has the types of its choices, whole cents, and nothing that only shows', async () => {
  const fields = ownFields(
    [
      ['kind', '类型', 'radio', 'r', { options: codes([1, '企业'], [2, '其他']) }],
      ['capital', '注册资金(万元)', 'input-number', 'r', { format: 'money', unit: 6 }],
      ['region', '所在行政区', 'cascader', 'r'],
      ['copy', '通讯地址', 'slot'],
      ['code', '代码', 'input-string', 'd', { placeholder: '自动生成' }],
      ['size', '规模', 'input-string'],
    ],
    {
      copy: { value: ({ address }) => address },
      capital: { hint: ({ kind }) => (kind === 2 ? '选填' : null) },
      size: { value: ({ capital }) => (capital < 1000 ? '小型' : '大型') },
    },
  )
  const card = await edit({ fields, record: { address: '滨江路', region: ['42', '4201'], capital: 1_990_000 } })
  expect(card.text()).toContain('滨江路')
  expect(card.text()).toContain('自动生成')
  const [, other, capital] = card.findAll('input')
  expect(capital!.element.value).toBe('1.99')
  await other!.trigger('change')
  expect(card.text()).toContain('选填')
  await capital!.setValue('1.15')
  expect(card.vm.values()).toEqual({
    address: '滨江路',
    region: ['42', '4201'],
    kind: 2,
    capital: 1_150_000,
    code: null,
    size: '小型',
  })
  expect(mount(FormCard, { props: { fields, record: card.vm.values() } }).text()).toContain('规模小型')
  await capital!.setValue('约一百')
  expect(card.vm.values()).toMatchObject({ capital: null })
})

test('a form waits for its uploads, but not while somebody changes it, nor for one that failed', async () => {
  const fields = ownFields([
    ['name', '名称', 'input-string', 'r'],
    ['fileId', '营业执照', 'file', 'r', { count: 1, fileNameKey: 'fileName' }],
  ])
  const checks: Check[] = [
    ['fileId', isGiven, '请上传营业执照'],
    ['name', isGiven, '请填写名称'],
  ]
  const card = await edit({ fields, checks })
  const box = card.findComponent({ name: 'QkUpload' })
  const pick = async (outcome: Promise<string>) => {
    vi.mocked(sendFile).mockReturnValueOnce(outcome)
    vi.stubGlobal('URL', Object.assign(URL, { createObjectURL: () => 'blob:x', revokeObjectURL: () => {} }))
    const input = vi.spyOn(HTMLInputElement.prototype, 'click').mockImplementation(function (this: HTMLInputElement) {
      Object.defineProperty(this, 'files', { value: [new File(['x'], '执照.pdf')] })
      this.dispatchEvent(new Event('change'))
    })
    await box.find('button').trigger('click')
    await flushPromises()
    input.mockRestore()
  }
  let arrive = (_pathId: string) => {}
  await pick(new Promise((resolve) => (arrive = resolve)))
  expect([await card.vm.validate(), card.get('[role=alert]').text()]).toEqual([false, '请填写名称'])
  await card.get('input').setValue('乙')
  const overtaken = card.vm.validate()
  await card.get('input').setValue('甲')
  expect(await overtaken).toBe(false)
  const outcome = card.vm.validate()
  await flushPromises()
  expect([notices.busy.length, box.text(), await card.vm.validate()]).toEqual([
    0,
    expect.stringContaining('等待上传，完成后继续提交'),
    false,
  ])
  arrive('77')
  expect(await outcome).toBe(true)
  expect(card.vm.values()).toEqual({ name: '甲', fileId: '77', fileName: '执照.pdf' })

  answerCalls({ deleteFile: null })
  await box.get('[aria-label="删除执照.pdf"]').trigger('click')
  await flushPromises()
  expect(card.vm.values()).toEqual({ name: '甲', fileId: null, fileName: null })

  await pick(Promise.reject(new Error('网络不通')))
  expect(await card.vm.validate()).toBe(false)
})

test('a list is asked for when what it depends on is there, and a form says so while its choices are on their way', async () => {
  const load = vi.fn(async () => codes([1, '甲']))
  const fields = ownFields([['kind', '类型', 'select']], {
    kind: {
      load: { kinds: ({ mode }) => mode && load() },
      options: (_, { kinds }) => kinds,
    },
  })
  const options = reactive<Record<string, unknown>>({})
  const card = await edit({ fields, options, record: { kind: 1 } })
  expect(load).not.toHaveBeenCalled()
  options.mode = 3
  await nextTick()
  await flushPromises()
  expect(load).toHaveBeenCalledOnce()
  expect(card.text()).toContain('甲')
})

test('a list that did not come says so at its field until it is there, and one without a choice is no longer waited for', async () => {
  const load = vi.fn(async () => codes([1, '甲']))
  load
    .mockRejectedValueOnce(new Error('请求异常'))
    .mockRejectedValueOnce(new Error('请求异常'))
    .mockResolvedValueOnce([])
  const fields = ownFields([['kind', '类型', 'select']], { kind: { load: { kinds: load }, options: from('kinds') } })
  const card = await edit({ fields, record: { kind: 1 } })
  expect(card.text()).toContain('加载失败')
  await tap(card, '重新加载')
  expect(card.text()).toContain('加载失败')
  dispatchEvent(new Event('online'))
  await flushPromises()
  expect([card.text(), load.mock.calls.length]).toEqual(['类型1', 3])
})
