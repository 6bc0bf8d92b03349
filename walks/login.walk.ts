import { afterAll, beforeAll, expect, it } from 'vitest'
import { startApp, type Phone } from './app'

let app: Awaited<ReturnType<typeof startApp>>
beforeAll(async () => void (app = await startApp()))
afterAll(() => app.close())

/** Fills in the login form. Only a person can read the captcha, so its text is taken from the platform's log. */
async function logIn(phone: Phone, password: string) {
  await phone.page.getByAltText('图形验证码').waitFor()
  const captcha = app.platform.log.flatMap(({ remarks }) => remarks).findLast((remark) => /^图形验证码/.test(remark))
  await phone.type('请输入您的手机号', '13900000001')
  await phone.type('请输入您的密码', password)
  await phone.type('请输入验证码', captcha!.split(' ')[1]!)
  await phone.tap('登录')
}

it('a purchaser gets from the first start to the home tab, and is there at once the next time', async () => {
  const phone = await app.openPhone()
  await logIn(phone, 'Tarvel@2026')
  await phone.tap('同意并继续')
  await phone.tap('岚川城建投资集团有限公司')
  await phone.tap('岚川城投电子采购平台')
  await phone.sees('采购人')
  await phone.isOn('packages_main/pages/tabbar/index')

  await phone.page.goto('about:blank')
  await phone.page.goto(app.platform.url)
  await phone.isOn('packages_main/pages/tabbar/index')
})

it('a wrong password is refused with a reason and a new captcha, and leaves nothing on the phone', async () => {
  const phone = await app.openPhone()
  await logIn(phone, 'Tarvel@2025')
  await phone.tap('同意并继续')
  await phone.sees('账号密码错误')
  expect(await phone.page.getByPlaceholder('请输入验证码').inputValue()).toBe('')
  expect(await phone.kept()).toEqual([])
})
