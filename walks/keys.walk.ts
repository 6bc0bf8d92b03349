import { expect, it } from 'vitest'
import { usePhone } from './app'

const TODO = '滨江新城综合管廊工程机电安装标段招标文件'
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
  await press('切换主体')
  await phone.page.getByRole('button', { name: '关闭' }).press('Enter')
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

const focused = () => phone.page.evaluate(() => document.activeElement!.textContent!.trim())
/** Goes on with the Tab key until this has the focus, and presses the other keys there. */
async function keyTo(words: string, ...keys: string[]) {
  const MANY = 40
  for (let stop = 0; stop < MANY && (await focused()) !== words; stop++) await phone.page.keyboard.press('Tab')
  expect(await focused()).toBe(words)
  for (const key of keys) await phone.page.keyboard.press(key)
}

it('keys reach the bar at the foot without passing the notices', async () => {
  await openLink(HOME)
  await expect.poll(focused).toBe('交易数据')
  await keyTo('跳到底部导航', 'Enter', 'Tab', 'Enter')
  await phone.isOn('packages_main/pages/tabbar/nformation')
})

it('keys scroll a screen that has just opened, and bring the names on a strip into view', async () => {
  await phone.comeHome()
  await expect.poll(focused).toBe('交易数据')
  const body = phone.page.locator('.screen-body').filter({ visible: true })
  async function pageDown() {
    await phone.page.keyboard.press('PageDown')
    return body.evaluate(({ scrollTop }) => scrollTop)
  }
  await expect.poll(pageDown).toBeGreaterThan(100)
  // By itself a browser leaves most of this one outside.
  await keyTo('邀请函变更公告')
  const hidden = () =>
    phone.page.evaluate(() => {
      const [name, strip] = [document.activeElement!, document.activeElement!.parentElement!]
      return name.getBoundingClientRect().right - strip.getBoundingClientRect().right
    })
  await expect.poll(hidden).toBeLessThanOrEqual(0)
})

it('keys going up a list see the title of each card, and come back from a document to its button', async () => {
  await phone.comeHome()
  await phone.tap('消息')
  await phone.sees('审批')
  const title = '城投大厦物业服务采购公告'
  const card = (words: string) => phone.page.locator('article').filter({ hasText: words }).getByRole('button')
  const isInView = (heading: Element) => {
    const { left, top } = heading.getBoundingClientRect()
    return heading.contains(document.elementFromPoint(left + 30, top + 2))
  }
  await card(title).focus()
  for (let steps = 0; steps < 5; steps++) {
    await phone.page.keyboard.press('Shift+Tab')
    await expect.poll(() => phone.page.locator('article:focus-within h2').evaluate(isInView)).toBe(true)
  }

  await card('江滨公园驿站及配套用房工程中标通知书').press('Enter')
  const letter = phone.page.getByRole('button', { name: '查看' }).nth(2)
  await letter.press('Enter')
  await phone.page.locator('iframe').waitFor()
  await phone.page.goBack()
  await expect.poll(() => letter.evaluate((button) => button === document.activeElement)).toBe(true)
})

it('the button below a list waits for the keys that have come to it', async () => {
  await phone.comeHome()
  await phone.sees('加载更多')
  await keyTo('跳到底部导航', 'Enter', 'Shift+Tab')
  await phone.looks()
  expect(await focused()).toBe('加载更多')
  const body = phone.page.locator('.screen-body').filter({ visible: true })
  const height = () => body.evaluate(({ scrollHeight }) => scrollHeight)
  const before = await height()
  await phone.page.keyboard.press('Enter')
  await expect.poll(height).toBeGreaterThan(before + 500)
})

it('keys turn a wheel and a switch', async () => {
  await phone.comeHome()
  await phone.tap('消息')
  await phone.tap('滨江新城综合管廊工程机电安装标段招标文件')
  await phone.tap('更多')
  await phone.tap('前加签')
  const mode = phone.page.getByRole('button', { name: '通过方式' })
  await mode.press('Enter')
  await keyTo('请选择', 'ArrowDown', 'ArrowDown', 'ArrowUp')
  const chosen = await focused()
  await phone.page.keyboard.press('Enter')
  await expect.poll(focused).toBe(chosen)
  await expect.poll(() => mode.textContent()).toBe(chosen)

  await phone.page.goBack()
  await phone.tap('更多')
  await phone.tap('转审')
  await expect.poll(focused).toBe('人员选择')
  await phone.page.goBack()
  await phone.tap('同意')
  await phone.page.getByRole('switch', { name: '是否后加签' }).press('Space')
  await phone.sees('加签人选择')
})

it('the platform’s refusal of a decision comes into view, however large the type', async () => {
  await phone.comeHome()
  await phone.page.setViewportSize({ width: 320, height: 640 })
  await phone.page.addStyleTag({ content: 'html { font-size: 200% }' })
  await phone.tap('消息')
  await phone.tap('滨江新城综合管廊工程机电安装标段招标文件')
  await phone.tap('同意')
  phone.platform.tell('/finishTask', { refuse: '系统维护中' })
  await phone.tap('提交')
  const isInView = (line: Element) => {
    const { left, bottom } = line.getBoundingClientRect()
    return line.contains(document.elementFromPoint(left + 1, bottom - 1))
  }
  await expect.poll(() => phone.page.getByRole('alert').evaluate(isInView)).toBe(true)
})

it('the address follows the screens in a tab that the browser has restored', async () => {
  // There the newer interface finds none of the entries from before.
  await phone.page.addInitScript(() => {
    const fail = () => ({ committed: Promise.reject(new DOMException('Invalid key', 'InvalidStateError')) })
    Object.assign((window as unknown as { navigation: object }).navigation, { traverseTo: fail })
  })
  await openLink(HOME)
  await press('消息中心')
  await phone.isOn(MESSAGES)
  // A web page inside the screen has left entries too.
  await phone.page.evaluate(() =>
    document.querySelector('.screen:last-child')!.append(document.createElement('iframe')),
  )
  for (const page of [1, 2]) await phone.page.frames()[1]!.goto(`${phone.platform.url}/icon.svg?${page}`)
  await press('返回')
  await expect.poll(() => phone.page.url()).toContain(HOME)
})

it('the address follows the screens after somebody has cleared the browser’s history', async () => {
  await phone.comeHome()
  await phone.tap('消息')
  await phone.tap(TODO)
  await phone.tap('同意')
  await phone.isOn('packages_project/pages-dealt/pass-page/pass-page')
  const browser = await phone.page.context().newCDPSession(phone.page)
  await browser.send('Page.resetNavigationHistory')
  await phone.looks()
  await phone.page.getByRole('button', { name: '返回' }).filter({ visible: true }).click()
  await expect.poll(() => phone.page.url()).toContain('purchase-file')
  await phone.page.goBack()
  await expect.poll(() => phone.page.url()).toMatch(/tabbar\/dealt$/)
  // The tab has nowhere else to go back to, and does not come back to what was open then.
  await phone.tap(TODO)
  await phone.sees('同意')
  await browser.send('Page.resetNavigationHistory')
  phone.platform.tell('/finishTask', {})
  await phone.tap('同意')
  await phone.tap('提交')
  await phone.isOn('packages_main/pages/tabbar/dealt')
  await phone.page.goBack()
  await phone.looks()
  await phone.isOn('packages_main/pages/tabbar/dealt')
  expect(phone.page.url()).not.toContain('purchase-file')
})
