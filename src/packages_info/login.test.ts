import { enableAutoUnmount, flushPromises, mount, type VueWrapper } from '@vue/test-utils'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { relaunch } from '@/kit'
import { notices } from '@/kit/notices'
import { installScreens } from '@/kit/screens'
import ScreenStack from '@/kit/ScreenStack.vue'
import Login from './pages/user-login/login.vue'

enableAutoUnmount(afterEach)

let app: VueWrapper
/** The bodies of all requests, by the end of their address. */
let asked: [address: string, form: string][]
const count = (address: string) => asked.filter(([sent]) => sent === address).length

beforeEach(async () => {
  vi.useFakeTimers()
  asked = []
  vi.stubGlobal('fetch', async (url: string, { body }: RequestInit) => {
    const address = url.split('?')[0]!.split('/').at(-1)!
    asked.push([address, String(body)])
    if (address === 'captchaImage') return new Response(new Uint8Array([1]))
    if (address === 'token') return Response.json({ errCode: '1', errMessage: '账号已锁定' })
    return Response.json({ success: true, data: 'key' })
  })
  installScreens({ find: () => ({ load: async () => Login }) })
  relaunch('/login')
  app = mount(ScreenStack)
  await flushPromises()
})

const button = (text: string) => app.findAll('button').find((one) => one.text() === text)!
const tick = () => app.findAll('input[type=checkbox]').at(-1)!.setValue(true)
const submit = () => app.get('form').trigger('submit')
const type = async (placeholder: string, text: string) => app.get(`[placeholder=${placeholder}]`).setValue(text)

async function fillIn(captcha = 'abcd') {
  await type('请输入您的手机号', '13900000001')
  await type('请输入您的密码', 'Secret@2026')
  await type('请输入验证码', captcha)
}

it('a login is sent once, however often the button is tapped, and again after a while', async () => {
  await fillIn()
  await tick()
  await Promise.all([submit(), submit()])
  await flushPromises()
  expect(count('token')).toBe(1)
  expect(notices.toast?.text).toBe('账号已锁定')

  await fillIn('efgh')
  await submit()
  expect(count('token')).toBe(1)
  vi.advanceTimersByTime(10_000)
  await submit()
  expect(count('token')).toBe(2)
})

it('whoever has not agreed is asked, and logs in by agreeing', async () => {
  await fillIn()
  await submit()
  await flushPromises()
  expect(count('token')).toBe(0)
  await button('同意并继续').trigger('click')
  expect(asked.find(([address]) => address === 'token')?.[1]).toBe(
    'grant_type=password&username=13900000001&password=Secret%402026&verifyCode=abcd&uuid=key' +
      '&client_id=appApplication&client_secret=demo',
  )
})

it('a text message can be asked for again a minute later', async () => {
  await button('短信登录').trigger('click')
  await type('请输入您的手机号', '12345678901')
  await button('获取验证码').trigger('click')
  expect([count('telephone'), notices.toast?.text]).toEqual([0, '电话号码格式不正确'])

  await type('请输入您的手机号', '13900000001')
  await Promise.all([button('获取验证码').trigger('click'), button('获取验证码').trigger('click')])
  await flushPromises()
  expect([count('telephone'), app.text()]).toEqual([1, expect.stringContaining('60秒')])
  await vi.advanceTimersByTimeAsync(60_000)
  expect(app.text()).toContain('0秒')
  await vi.advanceTimersByTimeAsync(1000)
  expect(button('获取验证码')).toBeDefined()
})
