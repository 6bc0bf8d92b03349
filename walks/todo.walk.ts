import { expect, it } from 'vitest'
import { usePhone } from './app'

const phone = usePhone()
const LOGIN = 'packages_info/pages/user-login/login'

it('a purchaser refuses a todo with a reason, and finds the list where it was, but shorter', async () => {
  await phone.comeHome()
  await phone.tap('消息')

  const list = phone.page.locator('.screen[data-route="packages_main/pages/tabbar/dealt"]')
  const todos = list.getByText('滨江新城综合管廊工程机电安装标段招标文件', { exact: true })
  const place = () => list.locator('.screen-body').evaluate((body) => body.scrollTop)
  await todos.first().click({ trial: true })
  const count = await todos.count()
  const where = await place()
  expect(where).toBeGreaterThan(0)

  await todos.first().click()
  await phone.tap('不同意')
  await phone.tap('提交')
  await phone.sees('请输入审核意见!')
  await phone.page.getByRole('textbox').filter({ visible: true }).fill('附件缺少盖章页')
  await phone.tap('提交')

  await expect.poll(() => todos.count()).toBe(count - 1)
  const end = await list.locator('.screen-body').evaluate((body) => body.scrollHeight - body.clientHeight)
  expect(await place()).toBe(Math.min(where, end))
  // Whoever can't see it hears where they are.
  await list.locator('h1:focus').waitFor()
})

it('a decision goes out without its copy list only when its person says so', async () => {
  phone.platform.tell('/listTaskCc', { status: 500 })
  await phone.comeHome()
  await phone.tap('消息')
  await phone.tap('滨江新城综合管廊工程机电安装标段招标公告')
  await phone.tap('通过')
  await phone.tap('提交')
  await phone.tap('仍然提交')
  await phone.isOn('packages_main/pages/tabbar/dealt')
  phone.platform.tell('/listTaskCc', {})
})

it('a link from outside leads through the login page to its record, and back out', async () => {
  const { page, platform } = phone
  const link =
    '/web-pellmar-h5/#/packages_main/pages/worker/todo?id=9011-tenderNotice&taskId=&busType=tenderNotice-view'
  await phone.isOn(LOGIN)
  await page.goto(platform.url + link)
  await phone.sees('滨江新城综合管廊工程')
  await page.goBack()
  // Where the login stood, whoever is logged in by now has nothing to do.
  await phone.isOn('packages_main/pages/tabbar/index')
})

it('the platform’s operator accepts the application of a company, reads it and decides on it', async () => {
  const TITLE = '岚川晨曦照明工程有限公司申请成为供应商'
  await phone.logIn(undefined, '13900000009')
  await phone.tap('岚川易采信息技术有限公司')
  await phone.tap('岚川城投电子采购平台')
  await phone.isOn('packages_main/pages/tabbar/index')
  await phone.tap('消息')
  await phone.tap(TITLE)
  await phone.tap('马上审核')
  await phone.sees('晨若曦')
  await phone.tap('通过')
  await phone.looks()
  await phone.sees(`${TITLE} 供应商业务申请`)
  await phone.tap('提交')
  await phone.isOn('packages_main/pages/tabbar/dealt')
  await phone.tap('已办')
  await phone.sees(TITLE)
})
