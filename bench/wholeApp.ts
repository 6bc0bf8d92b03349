import type { Browser, CDPSession } from 'playwright-core'
import { allScreens } from '../walks/all/addresses'
import { logIn, NAMING } from '../walks/all/phone'
import { openScreen } from '../walks/openScreen'

const SUPERVISOR = '13900000005'
const HOME = '/packages_main/pages/tabbar/index'
const BOARD = '/packages_project/pages-database/data-statistics'
/** Entries for links from outside. They make sure of the login, and load the page anew for that. */
const FOR_LINKS = ['packages_main/pages/worker/todo', 'packages_main/pages/worker/worker-dealt']

async function openApp(browser: Browser, url: string) {
  const localStorage = await logIn(browser, url, SUPERVISOR)
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    storageState: { cookies: [], origins: [{ origin: url, localStorage }] },
    // Who has refused it once is asked the next time, in a dialog that then stays at hand.
    permissions: ['camera'],
  })
  const page = await context.newPage()
  await page.addInitScript(NAMING)
  await page.goto(url)
  await page.locator('.bottom-bar').waitFor()
  return page
}

/** How long the data board takes to show its first chart when it is opened again, against the first time. */
export async function waitForBoard(browser: Browser, url: string): Promise<number> {
  const page = await openApp(browser, url)
  const chart = page.locator('[role=img] svg').filter({ visible: true }).first()
  const times: number[] = []
  for (let round = 0; round < 2; round++) {
    const start = Date.now()
    await page.evaluate((route) => (location.hash = route), BOARD)
    await chart.waitFor()
    times.push(Date.now() - start)
    await page.evaluate((route) => (location.hash = route), HOME)
    await chart.waitFor({ state: 'hidden' })
  }
  await page.context().close()
  return times[1]! / times[0]!
}

/** How much the page has grown once every address has been opened and left a second time. */
export async function openAll(browser: Browser, url: string): Promise<number> {
  const page = await openApp(browser, url)
  const devtools = await page.context().newCDPSession(page)
  const screens = allScreens().filter(({ route }) => !FOR_LINKS.includes(route))
  const counts: number[] = []
  for (let round = 0; round < 2; round++) {
    for (const { address } of screens) {
      await openScreen(page, address)
      await page.waitForTimeout(200)
      await page.evaluate((home) => (location.hash = home), HOME)
    }
    await page.waitForTimeout(1000)
    counts.push(await nodesOf(devtools))
  }
  await page.context().close()
  return counts[1]! / counts[0]!
}

async function nodesOf(devtools: CDPSession): Promise<number> {
  await devtools.send('Performance.enable')
  for (let round = 0; round < 3; round++) await devtools.send('HeapProfiler.collectGarbage')
  const { metrics } = await devtools.send('Performance.getMetrics')
  return metrics.find(({ name }) => name === 'Nodes')!.value
}
