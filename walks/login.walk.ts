import { expect, it } from 'vitest'
import { usePhone } from './app'

const phone = usePhone()

it('a purchaser gets from the first start to the home tab, and is there at once the next time', async () => {
  await phone.logIn()
  await phone.tap('岚川城建投资集团有限公司')
  await phone.tap('岚川城投电子采购平台')
  await phone.sees('采购人')
  await phone.isOn('packages_main/pages/tabbar/index')

  await phone.page.goto('about:blank')
  await phone.page.goto(phone.platform.url)
  await phone.isOn('packages_main/pages/tabbar/index')
})

it('a wrong password is refused with a reason and a new captcha, and leaves nothing on the phone', async () => {
  await phone.logIn('Tarvel@2025')
  await phone.sees('账号密码错误')
  await phone.page.keyboard.type('new')
  expect(await phone.page.getByPlaceholder('请输入验证码').inputValue()).toBe('new')
  expect(await phone.page.evaluate(() => Object.keys(localStorage))).toEqual([])
})

it('a colleague’s link to a record asks for the login first, and leads there afterwards, also from a reloaded page', async () => {
  const record = 'packages_subtree_business/pages/announcement-detail/tender-notice'
  await phone.page.goto('about:blank')
  await phone.page.goto(`${phone.platform.url}/#/${record}?businessId=9011-tenderNotice&busType=tenderNotice-view`)
  await phone.isOn('packages_info/pages/user-login/login')
  await phone.page.reload()
  await phone.logIn()
  await phone.tap('岚川城建投资集团有限公司')
  await phone.tap('岚川城投电子采购平台')
  await phone.isOn(record)
  await phone.page.goBack()
  await phone.isOn('packages_main/pages/tabbar/index')
})

it('a start for which a file has not come can be tried again, and leads where its link does', async () => {
  const picture = phone.page.locator('#launch')
  const terms = 'packages_info/pages/user-login/agreement'
  await phone.page.goto('about:blank')
  await phone.page.route(/\.css$/, (route) => route.abort(), { times: 1 })
  await phone.page.goto(`${phone.platform.url}/#/${terms}`)
  await phone.page.locator(`[data-route="${terms}"]`).waitFor({ state: 'attached' })
  expect(await picture.isVisible()).toBe(true)
  await picture.locator('a').dispatchEvent('click')
  await picture.waitFor({ state: 'hidden' })
  await phone.isOn(terms)
})
