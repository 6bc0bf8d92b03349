import { expect, it } from 'vitest'
import { createWorld } from '../simulator/world'
import { usePhone } from './app'
import { openScreen } from './openScreen'

const phone = usePhone()
const { tasks } = createWorld(Date.now).workflow
const taskOf = (busType: string) => tasks.find((task) => task.busType === busType)!

const NOTICE = 'packages_subtree_business/pages/announcement-detail/tender-notice'

async function openLink(address: string) {
  await phone.page.goto('about:blank')
  await phone.page.goto(`${phone.platform.url}/#${address}`)
}

it('a link decides on nothing but the todo whose record it shows', async () => {
  const notice = taskOf('premeetNoticeApply-approve')
  const award = taskOf('confirmWinBidder-approve')
  const RECORD = 'packages_subtree_business/pages/premeet-components/premeet-notice-detail'
  const openNotice = async (taskId: string) => {
    await openLink(`/${RECORD}?businessId=${notice.businessId}&busType=${notice.busType}&taskId=${taskId}`)
    await phone.sees('投标预备会通知信息')
  }
  await phone.comeHome()
  await openNotice(notice.taskId)
  await phone.sees('通过')
  await openNotice(award.taskId)
  await phone.looks()
  expect(await phone.page.getByText('通过', { exact: true }).count()).toBe(0)

  await openLink(`/packages_project/pages-dealt/pass-page/pass-page?approvalType=agree&taskId=${award.taskId}`)
  await phone.isOn('packages_main/pages/tabbar/index')
  await phone.sees('此内容不能通过链接打开，请在应用内查看')
})

it('no link in a document takes the place of the app, but one can open it in another window', async () => {
  const { page } = phone
  await phone.comeHome()
  await page.evaluate(() => sessionStorage.setItem('viewer_url', '{"2":"/web-public/legal.html"}'))
  await openScreen(page, '/packages_main/pages/worker/worker-detail')
  const document = page.frameLocator('iframe').locator('body')
  await document.evaluate((body) => (body.innerHTML = '<a href="/__platform/" target="_top">领取补贴</a>'))
  await document.getByText('领取补贴').click()
  await phone.looks()
  await phone.isOn('packages_main/pages/worker/worker-detail')

  await document.evaluate((body) => (body.innerHTML = '<a href="/" target="_blank">打开应用</a>'))
  const [app] = await Promise.all([page.waitForEvent('popup'), document.getByText('打开应用').click()])
  await app.locator('.screen').first().waitFor()
})

it('no page that a file leads to, that has opened the app or stands beside it can take its place', async () => {
  const { page } = phone
  await phone.comeHome()
  await openLink(`/${NOTICE}?businessId=9013-tenderNotice&busType=tenderNotice-approve`)
  await phone.tap('公告信息')
  await phone.tap('公告附件.pdf')
  const [file] = await Promise.all([page.waitForEvent('popup'), phone.tap('开 始 下 载')])
  expect(await file.evaluate(() => !!window.opener)).toBe(false)

  const [app] = await Promise.all([page.waitForEvent('popup'), page.evaluate(() => void window.open('/'))])
  await app.locator('.screen').first().waitFor()
  expect(await app.evaluate(() => !!window.opener)).toBe(false)

  // A page from elsewhere has opened a second one before it leads to the app.
  await page.goto(`${phone.platform.url.replace('localhost', '127.0.0.1')}/__platform/codes`)
  const [beside] = await Promise.all([page.waitForEvent('popup'), page.evaluate(() => void window.open('codes'))])
  await page.goto(phone.platform.url)
  await phone.isOn('packages_main/pages/tabbar/index')
  expect(await beside.evaluate(() => !!window.opener)).toBe(false)
})

it('a tab sends nothing for the person who has logged in in another one', async () => {
  const { page, platform } = phone
  await phone.logIn(undefined, '13900000006')
  await phone.isOn('packages_main/pages/tabbar/index')

  const first = await page.context().newPage()
  await first.goto(platform.url)
  await first.getByText('我的', { exact: true }).click()
  await openScreen(first, '/packages_info/pages/user-setting/logout')
  await first.getByText('下一步').click()
  await first.getByText('确认注销').last().click()

  await phone.tap('我的')
  await phone.tap('退出登录')
  await phone.tap('确定')
  await phone.looks()
  await phone.logIn(undefined, '13900000003')
  await phone.isOn('packages_info/pages/subject-manage/subject-manage')

  await first.getByText('知道了').click()
  await first.getByRole('paragraph').getByText('请先选择平台~').waitFor()
  expect(platform.log.filter(({ path }) => path.endsWith('/user/cancel'))).toEqual([])
})
