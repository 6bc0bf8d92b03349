import { enableAutoUnmount, flushPromises, type VueWrapper } from '@vue/test-utils'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { defineComponent, h, ref } from 'vue'
import { submit } from '@/components/loading/submit'
import type { Params } from '@/kit'
import { question } from '@/kit/notices'
import { drawTopScreen, startApp, tap } from '@/kit/app.testing'
import { answerCalls } from '@/server/answerCalls.testing'
import { clearStorageSync, drafts, session, watchOtherTabs } from '@/session'
import FormCard from './FormCard.vue'
import { ownFields } from './ownFields'

enableAutoUnmount(afterEach)

const fields = ownFields([
  ['name', '名称', 'input-string', 'r'],
  ['phone', '电话', 'phone'],
  ['pin', '密码', 'password'],
  ['code', '验证码', 'sms-code'],
  ['fileId', '附件', 'file'],
])
let page: VueWrapper<any>
const work = vi.fn(async () => {})

/** Opens the form anew, as after a reload or a step back. */
async function open(record: object = { name: '甲公司' }, query: Params = { id: '1', type: '3' }) {
  const Screen = defineComponent(() => {
    const form = ref()
    const send = async () => (await form.value.validate()) && (await submit(work)) && form.value.draft.forget()
    return () => [
      h(FormCard, { ref: form, title: '资料', editable: true, fields, record, checks: [] }),
      h('button', { onClick: send }, '提交'),
    ]
  })
  startApp('/screen', Screen, query)
  page = await drawTopScreen()
  await vi.dynamicImportSettled()
  await flushPromises()
}
const typed = () => page.findAll('input').map(({ element }) => element.value)
const type = (at: number, text: string) => page.findAll('input')[at]!.setValue(text)

beforeEach(() => {
  localStorage.clear()
  sessionStorage.clear()
  session.token.set('t')
  session.user.set({ userId: '9', accId: '1', accType: 1 })
})

it('what was typed is there again, and says so; what nobody may remember is not', async () => {
  await open()
  for (const [at, text] of ['乙公司', '', 'Secret1', '123456'].entries()) await type(at, text)
  expect(JSON.stringify({ ...localStorage, ...sessionStorage })).toContain('乙公司')
  expect(JSON.stringify({ ...localStorage, ...sessionStorage })).not.toMatch(/Secret1|123456/)

  // The phone has ended the app meanwhile, and the platform has learnt of a phone number. A notification leads back.
  sessionStorage.clear()
  watchOtherTabs()
  const query = { type: '3', id: '1', detailTitle: '待办', decision: '不通过' }
  await open({ name: '甲公司', phone: '13900000000' }, query)
  expect([typed(), page.text()]).toEqual([['乙公司', '13900000000', '', ''], expect.stringContaining('已恢复')])

  await tap(page, '重新填写')
  question.value!.answer(true)
  await flushPromises()
  expect([typed()[0], page.text()]).toEqual(['甲公司', expect.not.stringContaining('已恢复')])
  await open()
  expect(typed()[0]).toBe('甲公司')
})

it.each<[string, () => unknown]>([
  ['it was sent', () => tap(page, '提交')],
  ['the logout', clearStorageSync],
  ['somebody else has logged in', () => session.user.set({ userId: '8', accId: '1', accType: 1 })],
  ['the company was changed', () => session.user.set({ userId: '9', accId: '5', accType: 2 })],
  ['the platform was changed', () => session.tenantId.set('2')],
])('a draft does not show after %s', async (_, happens) => {
  await open()
  await type(0, '乙公司')
  await happens()
  await flushPromises()
  await open()
  expect(typed()[0]).toBe('甲公司')
})

it('what a person applies for as themselves stays with them on every platform', () => {
  const placeNow = () => drafts.placeOf('/packages_info/pages/subject-info/authentication-info', '资料')
  const before = placeNow()
  session.tenantId.set('2')
  expect(placeNow()).toBe(before)
})

it('a draft outlasts what else is sent from its screen, also after it has been refused itself', async () => {
  await open()
  await type(0, '乙公司')
  await submit(async () => {})
  work.mockRejectedValueOnce(new Error('请求异常'))
  await tap(page, '提交')
  await submit(async () => {})
  await open()
  expect(typed()[0]).toBe('乙公司')
})

it('a form for another record begins anew', async () => {
  await open()
  await type(0, '乙公司')
  await open(undefined, { id: '2' })
  expect(typed()[0]).toBe('甲公司')
})

it('an attachment stays for as long as its group holds it', async () => {
  const generatorDownloadInfo = vi.fn((): object[] => [{ fileName: '新.pdf', downLoadUrl: '/x' }])
  answerCalls({ generatorDownloadInfo })
  drafts.set(drafts.placeOf('/screen?id=1&type=3', '资料')!, { fileId: 'g2' })
  await open({ fileId: 'g1' })
  const group = () => page.findComponent({ name: 'QkUpload' }).props('pathId')
  expect(group()).toBe('g2')
  generatorDownloadInfo.mockReturnValue([])
  await open({ fileId: 'g1' })
  expect(group()).toBe('g1')
})
