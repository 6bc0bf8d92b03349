import { expect, it } from 'vitest'
import { usePhone } from './app'

const phone = usePhone()
const HOME = 'packages_main/pages/tabbar/index'
const MESSAGES = 'packages_info/pages/info-list/info-list'

/** Starts the app with a screen, as a link does. */
async function openLink(route: string) {
  await phone.page.goto('about:blank')
  await phone.page.goto(`${phone.platform.url}/#/${route}`)
  await phone.isOn(route)
}
const press = (label: string) => phone.page.getByRole('button', { name: label }).click()

it('the browser’s keys lead from screen to screen, also after a reload', async () => {
  await openLink(HOME)
  await press('消息中心')
  await phone.isOn(MESSAGES)
  await phone.page.reload()
  await phone.isOn(MESSAGES)
  await phone.page.goBack()
  await phone.isOn(HOME)
  await phone.page.goForward()
  await phone.isOn(MESSAGES)
})

it('the back key closes what lies over the bottom screen before it leaves the app', async () => {
  await openLink(HOME)
  await press('切换主体')
  await phone.page.goBack()
  await press('消息中心')
  await phone.isOn(MESSAGES)
  await phone.page.goBack()
  await phone.isOn(HOME)
  await phone.page.goBack()
  await phone.page.waitForURL('about:blank')
})

it.each(['newer', 'older'])('a web page inside a screen does not confuse the way back in %s browsers', async (age) => {
  if (age === 'older')
    await phone.page.addInitScript(() => Object.defineProperty(window, 'navigation', { value: undefined }))
  await openLink(HOME)
  await press('消息中心')
  await phone.isOn(MESSAGES)
  await phone.page.evaluate(() =>
    document.querySelector('.screen:last-child')!.append(document.createElement('iframe')),
  )
  for (const page of [1, 2, 3]) await phone.page.frames()[1]!.goto(`${phone.platform.url}/icon.svg?${page}`)
  await press('返回')
  await phone.isOn(HOME)
  await expect.poll(() => phone.page.url()).toContain(HOME)
  await press('消息中心')
  await phone.isOn(MESSAGES)
  await phone.page.goBack()
  await phone.isOn(HOME)
})

it('keys reach the bar at the foot without passing the notices', async () => {
  await openLink(HOME)
  const { keyboard } = phone.page
  const focused = () => phone.page.evaluate(() => document.activeElement!.textContent)
  await expect.poll(focused).toBe('交易数据')
  while ((await focused()) !== '跳到底部导航') await keyboard.press('Tab')
  await keyboard.press('Enter')
  await keyboard.press('Tab')
  await keyboard.press('Enter')
  await phone.isOn('packages_main/pages/tabbar/nformation')
})
