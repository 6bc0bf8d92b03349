import { flushPromises } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { agreement, device, openScreens } from '@/kit'
import { question } from '@/kit/notices'
import { tap } from '@/kit/app.testing'
import { openPage } from '@/server/openPage.testing'
import { session } from '@/session'
import loginInfo from './pages/login-info.vue'
import thirdScan from './pages/third-scan/index.vue'
import userAgreement from './pages/user-login/userAgreement.vue'
import logout from './pages/user-setting/logout.vue'
import setting from './pages/user-setting/setting.vue'
import shared from './pages/user-setting/third-qing-dan.vue'

const REFUSED = { success: false, errMessage: '仍有未完结的项目' }

beforeEach(() => {
  session.token.set('mine')
  session.user.set({
    userId: '9',
    accId: '1',
    accType: 2,
    userNickName: '陈牧野',
    subjectInfo: { id: '1', code: 'A', name: '远岫机电' },
  } as never)
  session.loginParam.set({ username: '13900000004' })
})

it.each([
  [
    { hasDoPersonRealAuth: true, personRealPass: true, corpAuthPass: true },
    /已实名陈牧野当前主体远岫机电手机号13900000004/,
  ],
  [{ hasDoPersonRealAuth: true }, /实名中未实名当前主体未认证手机号13900000004/],
  [{ hasDoPersonRealAuth: true }, /未实名未实名当前主体未认证手机号13900000004/, { authStatus: -1 }],
  [undefined, /未实名未实名当前主体未认证手机号13900000004/],
])('shows what is known of the account: %j', async (getSubjectAuthStatus, text, getUserById?: object) => {
  session.subjectAuthStatus.remove()
  const { page } = await openPage(loginInfo, {}, { getSubjectAuthStatus, getUserById })
  expect(page.text()).toMatch(text)
})

it.each([
  [null, false],
  [REFUSED, true],
])('ends the session only when the account is really cancelled: %j', async (cancel, isStillThere) => {
  const { page, sent } = await openPage(logout, {}, { cancel })
  await tap(page, '下一步')
  await tap(page, '确认注销')
  question.value!.answer(true)
  await flushPromises()
  expect(sent[0]!.data).toEqual({ userId: '9' })
  expect(!!session.token.get()).toBe(isStillThere)
  expect(openScreens().at(-1)!.route === 'page').toBe(isStillThere)
})

it('asks for the consent again after it was withdrawn, and leaves the person logged in', async () => {
  agreement.accept('1')
  const { page } = await openPage(setting)
  await page
    .findAll('button')
    .find((row) => row.text() === '撤回隐私政策同意')!
    .trigger('click')
  question.value!.answer(true)
  await flushPromises()
  expect([agreement.accepted('1'), session.token.get()]).toEqual([false, 'mine'])
})

it.each([
  ['2', '外部用户协议', '新'],
  ['7', 'Pellmar平台服务协议', '没有数据'],
])('shows the agreement %s of the platform', async (id, title, text) => {
  const getAllAgreement = [
    { id: 2, agreementName: '外部用户协议', agreementContent: '<p>旧</p>' },
    { id: 2, agreementName: '外部用户协议', agreementContent: '<p>新</p>' },
  ]
  const { page } = await openPage(userAgreement, { id }, { getAllAgreement })
  expect([page.text().includes(title), page.text().includes(text)]).toEqual([true, true])
})

it('fills the names of the deployment into its texts', async () => {
  const { page } = await openPage(shared)
  await vi.waitFor(() => expect(page.text()).toMatch(/1\) 云服务SDK\s*第三方主体: 岚川云服务有限公司.*设备id/))
  expect(page.text()).not.toContain('[链接]')
})

it('asks for the camera again once its person was sent to the phone’s settings', async () => {
  const getUserMedia = vi
    .fn()
    .mockRejectedValueOnce(new Error('refused'))
    .mockResolvedValue({ getTracks: () => [] })
  vi.stubGlobal('isSecureContext', true)
  vi.stubGlobal('navigator', { onLine: true, mediaDevices: { getUserMedia } })
  device.openSettings = vi.fn()
  const { page } = await openPage(thirdScan)
  await tap(page, '允许使用相机')
  question.value!.answer(true)
  await flushPromises()
  expect(device.openSettings).toHaveBeenCalledOnce()
  await tap(page, '允许使用相机')
  expect(page.find('iframe').exists()).toBe(true)
})
