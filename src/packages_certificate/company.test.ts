import { enableAutoUnmount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { Component } from 'vue'
import { notices } from '@/kit/notices'
import { drawTopScreen, startApp, tap } from '@/kit/app.testing'
import { answerCalls } from '@/server/answerCalls.testing'
import { session } from '@/session'
import Details from './pages/QK-TW-CA/user-manage/ca-certificate-details.vue'
import OrderDetails from './pages/QK-TW-CA/user-manage/ca-certificate-not-install-details.vue'
import Installed from './pages/QK-TW-CA/user-manage/ca-have-manage.vue'
import Orders from './pages/QK-TW-CA/user-manage/ca-not-manage.vue'
import Administrators from './pages/QK-TW-CA/user-manage/ca-user-administrators.vue'

enableAutoUnmount(afterEach)

beforeEach(() => {
  vi.useFakeTimers()
  localStorage.clear()
  session.token.set('token')
  session.factoryType.set('SAAS_TIAN_WEI_SINGLE')
  session.caData.set({ id: '201', api_token: 'token', phone_num: '13900000001' })
  session.companyData.set({ company_code: '91429099MA7334018P' })
})

async function open(screen: Component, query?: Record<string, unknown>) {
  startApp('/screen', screen, query)
  const page = await drawTopScreen()
  await vi.advanceTimersByTimeAsync(10)
  return page
}

const cert = { id: '7', cert_name: '城投', use_status: '1', grant_range: '1,2', end_time: Date.now() + 1e9 }

it.each([Orders, Installed, Administrators])(
  'whose company is not known reads so, not that it has nothing',
  async (screen) => {
    session.companyData.remove()
    const sent = answerCalls({})
    const page = await open(screen)
    expect([page.text().includes('请先在“证书管理”中切换到要管理的公司'), sent]).toEqual([true, []])
  },
)

it.each([
  ['the server’s reason', { success: false, errMessage: '无权限' }, '无权限'],
  ['that nothing came of it', new Error('lost'), '未完成修改'],
])('a certificate that could not be switched off shows as on again, and %s', async (_, updateCerts, text) => {
  answerCalls({ certList: [cert], cert: { cert }, updateCerts })
  const page = await open(Installed)
  const button = page.find<HTMLInputElement>('[role=switch]')
  const isOn = () => button.element.checked
  await button.setValue(false)
  expect(isOn()).toBe(false)
  await vi.advanceTimersByTimeAsync(10)
  expect([isOn(), notices.toast?.text]).toEqual([true, text])
})

it('a certificate is switched once at a time, so that the last word is the same here and on the server', async () => {
  const updateCerts = () => new Promise((answer) => setTimeout(answer, 100, {}))
  // A colleague has taken a use away since the list was loaded.
  const sent = answerCalls({ certList: [cert], cert: { cert: { ...cert, grant_range: '1' } }, updateCerts })
  const page = await open(Installed)
  const button = page.find<HTMLInputElement>('[role=switch]')
  await button.setValue(false)
  await button.setValue(true)
  await vi.advanceTimersByTimeAsync(200)
  const changes = sent.flatMap(({ path, data }) => (path.endsWith('updateCerts') ? [data] : []))
  expect([button.element.checked, changes]).toMatchObject([false, [{ use_status: '0', grant_range: '1' }]])
})

it('what a certificate may be used for changes only with the server’s word', async () => {
  let isOpen = false
  const updateCerts = () => (isOpen ? {} : { success: false, errMessage: '无权限' })
  const sent = answerCalls({ cert: { cert, certOrder: {} }, updateCerts })
  const page = await open(Details, { id: '7' })
  const boxes = () => page.findAll<HTMLInputElement>('input[type=checkbox]').map(({ element }) => element.checked)
  await page.findAll('input[type=checkbox]')[2]!.setValue(true)
  await vi.advanceTimersByTimeAsync(10)
  expect(boxes()).toEqual([true, true, false, false])

  isOpen = true
  await page.findAll('input[type=checkbox]')[2]!.setValue(true)
  await vi.advanceTimersByTimeAsync(10)
  expect([boxes(), sent.at(-1)!.data.grant_range]).toEqual([[true, true, true, false], '1,2,3'])
})

it.each([
  ['', '13900000003', '429099198805120347', '请输入管理员姓名'],
  ['Li', '13900000003', '429099198805120347', '管理员姓名请输入中文'],
  ['陈牧野', '139', '429099198805120347', '手机号码格式不正确'],
  ['陈牧野', '13900000003', '4290991988051203', '身份证号格式不正确'],
])('an order is not given to "%s", %s, %s', async (install_name, install_phone, install_card, text) => {
  const sent = answerCalls({ orderList: [{ id: 7, install_name, install_phone, install_card }] })
  const page = await open(OrderDetails, { id: '7' })
  await tap(page, '修改')
  await vi.dynamicImportSettled()
  await tap(page, '保存')
  await vi.advanceTimersByTimeAsync(10)
  expect([sent.length, page.findAll('[role=alert]').map((fault) => fault.text())]).toEqual([1, [text]])
})
