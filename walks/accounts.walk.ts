import { expect, it } from 'vitest'
import { usePhone } from './app'

const phone = usePhone()
const PHONE = '13911112222'

it('a new user registers although the answer gets lost, forgets the password, and logs in with another one', async () => {
  phone.platform.tell('/register', { lost: true })
  await phone.register(PHONE)

  await phone.tap('忘记密码')
  await phone.looks()
  const code = await phone.getCode(PHONE)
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

  // The arrow leads to another login, and a new start to the home tab.
  await phone.looks()
  await phone.page.getByRole('button', { name: '返回' }).filter({ visible: true }).click()
  await phone.isOn('packages_info/pages/user-login/login')
  await phone.looks()
  await phone.sees('短信登录')
  await phone.register('13911112223')
  await phone.isOn('packages_info/pages/user-login/login')
  await phone.page.reload()
  await phone.isOn('packages_main/pages/tabbar/index')
})
