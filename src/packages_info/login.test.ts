import { enableAutoUnmount, flushPromises, type VueWrapper } from '@vue/test-utils'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { notices } from '@/kit/notices'
import { tap } from '@/kit/app.testing'
import { openPage } from '@/server/openPage.testing'
import Login from './pages/user-login/login.vue'

enableAutoUnmount(afterEach)

let app: VueWrapper
let sentTo: Awaited<ReturnType<typeof openPage>>['sentTo']

beforeEach(async () => {
  vi.useFakeTimers()
  const answers = {
    captchaKey: 'key',
    captchaImage: new Response(new Uint8Array([1])),
    token: Response.json({ errCode: '1', errMessage: '账号已锁定' }),
  }
  ;({ page: app, sentTo } = await openPage(Login, {}, answers))
})

const button = (text: string) => app.findAll('button').find((one) => one.text() === text)!
const tick = () => app.findAll('input[type=checkbox]').at(-1)!.setValue(true)
const submit = () => app.get('form').trigger('submit')
const type = async (placeholder: string, text: string) => app.get(`[placeholder=${placeholder}]`).setValue(text)

async function fillIn(captcha = 'abcd') {
  await type('请输入您的手机号', '139 0000 0001 ')
  await type('请输入您的密码', 'Secret@2026')
  await type('请输入验证码', captcha)
}

it('a login is sent once, however often the button is tapped, and again after a while', async () => {
  await fillIn()
  await tick()
  await Promise.all([submit(), submit()])
  await flushPromises()
  expect(sentTo('token')).toHaveLength(1)
  expect(notices.toast?.text).toBe('账号已锁定')

  await fillIn('efgh')
  await submit()
  expect(sentTo('token')).toHaveLength(1)
  vi.advanceTimersByTime(10_000)
  await submit()
  expect(sentTo('token')).toHaveLength(2)
})

it('whoever corrects the password before the refusal comes goes on there', async () => {
  await fillIn()
  await tick()
  document.body.append(app.element)
  const password = app.get<HTMLElement>('[placeholder=请输入您的密码]').element
  password.focus()
  await submit()
  await flushPromises()
  expect(notices.toast?.text).toBe('账号已锁定')
  expect(document.activeElement).toBe(password)
})

it('whoever has not agreed is asked, and logs in by agreeing', async () => {
  await fillIn()
  await submit()
  await flushPromises()
  expect(sentTo('token')).toHaveLength(0)
  await tap(app, '同意并继续')
  expect(sentTo('token')).toEqual([
    {
      grant_type: 'password',
      username: '13900000001',
      password: 'Secret@2026',
      verifyCode: 'abcd',
      uuid: 'key',
      client_id: 'appApplication',
      client_secret: 'demo',
    },
  ])
})

it('a captcha that did not come follows by itself once there is a network', async () => {
  const captchaKey = vi.fn().mockReturnValueOnce({ success: false }).mockReturnValue('key')
  const captchaImage = new Response(new Uint8Array([1]))
  ;({ page: app } = await openPage(Login, {}, { captchaKey, captchaImage }))
  expect(app.find('[alt=图形验证码]').exists()).toBe(false)
  dispatchEvent(new Event('online'))
  await vi.waitFor(() => expect(app.find('[alt=图形验证码]').exists()).toBe(true))
})

it('a text message can be asked for again a minute later', async () => {
  await tap(app, '短信登录')
  await type('请输入您的手机号', '12345678901')
  await tap(app, '获取验证码')
  expect([sentTo('telephone').length, app.get('[role=alert]').text()]).toEqual([0, '电话号码格式不正确'])

  await type('请输入您的手机号', '13900000001')
  await Promise.all([tap(app, '获取验证码'), tap(app, '获取验证码')])
  expect([sentTo('telephone').length, app.text()]).toEqual([1, expect.stringContaining('60秒')])
  await vi.advanceTimersByTimeAsync(60_000)
  expect(app.text()).toContain('0秒')
  await vi.advanceTimersByTimeAsync(1000)
  expect(button('获取验证码')).toBeDefined()
})
