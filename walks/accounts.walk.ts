import { expect, it } from 'vitest'
import { DEMO_PASSWORD } from '../simulator/world/people'
import { usePhone } from './app'

const phone = usePhone()
const PHONE = '13911112222'

const remark = (what: string) =>
  phone.platform.log.flatMap((entry) => entry.remarks).findLast((each) => each.startsWith(what))!

/** Asks for a code, and puts the piece where the platform's log says that the gap is. */
async function getCode(): Promise<string> {
  await phone.type('请输入手机号', PHONE)
  await phone.tap('获取验证码')
  await phone.page.locator('.qk-slider-picture > .piece').waitFor()
  const place = Number(remark('拼图位置 ').split(' ')[1])
  const picture = (await phone.page.locator('.qk-slider-picture').boundingBox())!
  const slider = (await phone.page.locator('.qk-slider-track input').boundingBox())!
  const [x, y] = [slider.x + 20, slider.y + slider.height / 2]
  await phone.page.mouse.move(x, y)
  await phone.page.mouse.down()
  await phone.page.mouse.move(x + (place * picture.width) / 500, y, { steps: 5 })
  await phone.page.mouse.up()
  await phone.page.getByText(/^\d+秒$/).waitFor()
  return remark('短信验证码 ').match(/\d{6}/)![0]
}

it('a new user registers, forgets the password, and logs in with another one', async () => {
  await phone.tap('注册')
  await phone.looks()
  await phone.type('请输入短信验证码', await getCode())
  for (const field of await phone.page.getByPlaceholder('请输入密码', { exact: true }).all()) {
    await field.fill(DEMO_PASSWORD)
  }
  await phone.tap('注 册')
  await phone.looks()
  await phone.tap('同意并继续')
  await phone.sees('注册成功')
  await phone.looks()
  await phone.tap('去登录')

  await phone.tap('忘记密码')
  await phone.looks()
  const code = await getCode()
  const form = phone.page.locator('.credential-form').filter({ visible: true })
  await form.getByPlaceholder('请输入验证码').fill(code)
  await phone.type('输入登录密码', 'Secret@2027')
  await phone.type('确认登录密码', 'Secret@2027')
  await phone.tap('重置')
  await phone.sees('重置密码成功')
  await phone.looks()
  await phone.logIn('Secret@2027', PHONE)
  await phone.isOn('packages_info/pages/certification/certification-choise')
  const kept = await phone.page.evaluate(() => JSON.stringify({ ...localStorage, ...sessionStorage }) + location.href)
  expect(kept).not.toMatch(/Secret@|Tarvel@/)
})
