import { enableAutoUnmount, flushPromises, type VueWrapper } from '@vue/test-utils'
import { afterEach, expect, it, vi } from 'vitest'
import type { Component } from 'vue'
import { openScreens } from '@/kit'
import { notices } from '@/kit/notices'
import { tap } from '@/kit/app.testing'
import { answerCalls } from '@/server/answerCalls.testing'
import { openPage } from '@/server/openPage.testing'
import { session } from '@/session'
import ChangePassword from './pages/user-login/change-password.vue'
import Forgot from './pages/user-login/forgot.vue'
import Regist from './pages/user-login/regist.vue'

enableAutoUnmount(afterEach)
Element.prototype.scrollIntoView = () => {}

const PASSWORD = 'Secret@2026'
let app: VueWrapper
let sentTo: Awaited<ReturnType<typeof openPage>>['sentTo']
const fault = () => app.findAll('.qk-row [role=alert]').map((each) => each.text())
const settle = async () => {
  await vi.dynamicImportSettled()
  await flushPromises()
}

async function open(screen: Component, answers: Record<string, unknown> = {}) {
  const replies = { getAllAgreement: [{ id: 1, agreementName: '注册协议' }], ...answers }
  ;({ page: app, sentTo } = await openPage(screen, {}, replies))
  await settle()
}
/** Into the fields from top to bottom. */
async function type(...texts: string[]) {
  const inputs = app.findAll('.credential-form .qk-entry input')
  for (const [index, text] of texts.entries()) await inputs[index]!.setValue(text)
}
async function send() {
  await app.get('form').trigger('submit')
  await settle()
}

it('a new account needs a free phone, a solved puzzle, a good password and the agreements', async () => {
  await open(Regist, {
    checkPhoneHasRegistered: null,
    slidImage: { vkey: 'k', b: '', s: '', y: 40 },
    sendVerifyCode: { success: false, errMessage: '拼图位置不正确' },
    register: null,
  })
  expect(app.text()).toContain('《注册协议》')
  await type('12345678901')
  await tap(app, '获取验证码')
  expect([fault(), sentTo('slidImage')]).toEqual([['电话号码格式不正确'], []])

  await type('13911112222', '12345x6', 'secret', PASSWORD)
  await tap(app, '获取验证码')
  await settle()
  const slider = app.getComponent({ name: 'QkSliderVerify' })
  const judge = slider.props('sliderResult') as (place: number) => Promise<boolean>
  expect(await judge(200)).toBe(false)
  expect(sentTo('sendVerifyCode')).toEqual([{ phone: '13911112222', verifyCode: 'k:200,40' }])
  expect(app.text()).not.toContain('60秒')

  await send()
  expect(sentTo('register')).toEqual([])
  await tap(app, '同意并继续')
  await settle()
  expect(fault()).toEqual(['8-16位数字+大小写字母+特殊字符的组合'])
  await type('13911112222', '123456', PASSWORD)
  await send()
  expect(sentTo('register')).toEqual([
    {
      phone: '13911112222',
      authCode: '123456',
      password: PASSWORD,
      confirmPassword: PASSWORD,
      phoneAreaCode: '+86',
    },
  ])
  expect(openScreens().at(-1)?.route).toContain('regist-result')
})

it.each([
  ['is taken by now', { success: false, errMessage: '手机号已注册' }, 'regist-result'],
  ['is still free', null, undefined],
  ['can’t be asked about', new Response('<p>请登录无线网络</p>'), undefined],
])(
  'a registration whose answer is lost has arrived only if its phone is taken by now: it %s',
  async (_, now, screen) => {
    let checks = 0
    await open(Regist, {
      checkPhoneHasRegistered: () => (checks++ ? now : null),
      register: new Error('no connection'),
    })
    await type('13911112222', '123456', PASSWORD, PASSWORD)
    await send()
    await tap(app, '同意并继续')
    await settle()
    expect(checks).toBe(2)
    expect(
      openScreens()
        .at(-1)
        ?.route.match(/regist-result/)?.[0],
    ).toBe(screen)
  },
)

it('whoever registers while the platform’s own agreements can’t be loaded agrees to the others', async () => {
  await open(Regist, { getAllAgreement: new Error('no connection'), checkPhoneHasRegistered: null, register: null })
  expect(app.text()).toMatch(/已阅读并同意《Pellmar平台服务协议》《隐私政策》\s*其余协议加载失败/)
  await type('13911112222', '123456', PASSWORD, PASSWORD)
  await app.get('[type=checkbox]').setValue()
  await send()
  expect(sentTo('register')).toHaveLength(1)
})

it('whoever has agreed before further agreements came is asked again', async () => {
  let tries = 0
  const getAllAgreement = () => (tries++ ? [{ id: 1, agreementName: '注册协议' }] : new Error('no connection'))
  await open(Regist, { getAllAgreement })
  const box = app.get<HTMLInputElement>('[type=checkbox]')
  await box.setValue()
  await tap(app, '重新加载')
  await settle()
  expect(app.text()).toContain('《注册协议》')
  expect(box.element.checked).toBe(false)
})

it('a forgotten password is set anew by whoever has the phone, also without a login', async () => {
  await open(Forgot, {
    findPassword: { success: false, errMessage: '短信验证码错误' },
    slidImage: { vkey: 'k', y: 1 },
    sendFindPwdVerifyCode: null,
  })
  await type('13900000001')
  await tap(app, '获取验证码')
  await settle()
  await (app.getComponent({ name: 'QkSliderVerify' }).props('sliderResult') as (place: number) => Promise<boolean>)(1)
  await settle()
  expect(app.text()).toContain('60秒')

  await type('13900000001', '123456', PASSWORD, 'other')
  await send()
  expect(fault()).toEqual(['两次输入密码不一致'])
  await type('13900000001', '123456', PASSWORD, PASSWORD)
  await send()
  expect(notices.toast?.text).toBe('短信验证码错误')
})

it('a changed password ends the session, but not what was typed; a refused one or a lost answer ends nothing', async () => {
  session.token.set('mine')
  session.drafts.set({ opinion: { option: '缺少盖章页' } })
  await open(ChangePassword, { resetPassword: { success: false, errMessage: '原密码不正确' } })
  await type('old', ` ${PASSWORD}`, PASSWORD)
  await send()
  expect(fault()).toEqual(['不能以空白字符开头或结尾'])
  await type('old', PASSWORD)
  await send()
  expect([notices.toast?.text, session.token.get()]).toEqual(['原密码不正确', 'mine'])
  answerCalls({ resetPassword: new Error('no connection') })
  await send()
  expect([notices.toast?.text, session.token.get()]).toEqual(['未能确认是否已修改，新密码可能已生效', 'mine'])

  answerCalls({ resetPassword: null })
  await send()
  expect([session.token.get(), session.drafts.get()]).toEqual([undefined, { opinion: { option: '缺少盖章页' } }])
})
