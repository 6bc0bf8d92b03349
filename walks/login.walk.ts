import { expect, it } from 'vitest'
import { usePhone } from './app'

const phone = usePhone()

/** Only a person can read the captcha, so its text is taken from the platform's log. */
async function logIn(password: string) {
  await phone.page.getByAltText('图形验证码').waitFor()
  const remarks = phone.platform.log.flatMap((entry) => entry.remarks)
  const captcha = remarks.findLast((remark) => remark.startsWith('图形验证码 '))!.split(' ')[1]!
  await phone.type('请输入您的手机号', '13900000001')
  await phone.type('请输入您的密码', password)
  await phone.type('请输入验证码', captcha)
  await phone.tap('登录')
  await phone.tap('同意并继续')
}

it('a purchaser gets from the first start to the home tab, and is there at once the next time', async () => {
  await logIn('Tarvel@2026')
  await phone.tap('岚川城建投资集团有限公司')
  await phone.tap('岚川城投电子采购平台')
  await phone.sees('采购人')
  await phone.isOn('packages_main/pages/tabbar/index')

  await phone.page.goto('about:blank')
  await phone.page.goto(phone.platform.url)
  await phone.isOn('packages_main/pages/tabbar/index')
})

it('a wrong password is refused with a reason and a new captcha, and leaves nothing on the phone', async () => {
  await logIn('Tarvel@2025')
  await phone.sees('账号密码错误')
  expect(await phone.page.getByPlaceholder('请输入验证码').inputValue()).toBe('')
  expect(await phone.page.evaluate(() => Object.keys(localStorage))).toEqual([])
})
