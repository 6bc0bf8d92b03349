import type { Browser, Page } from 'playwright-core'
import { logIn, NAMING } from '../walks/all/phone'

/** A phone on 4G: its round trip, and 9 Mbit/s. */
const ROUND_TRIP_MS = 170
const NETWORK = {
  offline: false,
  latency: ROUND_TRIP_MS,
  downloadThroughput: 9000 * 128,
  uploadThroughput: 9000 * 64,
}
const PERSON = '13900000001'

declare global {
  interface Window {
    notedAt?: number
  }
}

async function slowDown(page: Page) {
  const devtools = await page.context().newCDPSession(page)
  await devtools.send('Network.enable')
  await devtools.send('Network.emulateNetworkConditions', NETWORK)
}

/** The page itself notes the frame: a driver that waits from outside looks only now and then. */
const whatIsNoted = async (page: Page) =>
  (await (await page.waitForFunction(() => window.notedAt)).jsonValue()) as number

/** In round trips, which no server can go below. Whatever else the machine does makes a run slower, never faster. */
const best = (times: number[]) => Math.min(...times) / ROUND_TRIP_MS

/** How long a person who opens the app for the first time waits for the login's fields. */
export async function waitForLogin(browser: Browser, url: string): Promise<number> {
  const waits = []
  for (let round = 0; round < 12; round++) {
    const page = await browser.newPage({ viewport: { width: 390, height: 844 } })
    await page.addInitScript(NAMING)
    await page.addInitScript(() => {
      const look = () => {
        const field = document.querySelector('input')
        const { x = 0, y = 0, width = 0, height = 0 } = field?.getBoundingClientRect() ?? {}
        const top = width && document.elementFromPoint(x + width / 2, y + height / 2)
        if (top && (top === field || field!.closest('label')?.contains(top))) window.notedAt = performance.now()
        else requestAnimationFrame(look)
      }
      window.notedAt = undefined
      look()
    })
    await slowDown(page)
    await page.goto(url, { waitUntil: 'commit' })
    waits.push(await whatIsNoted(page))
    await page.close()
  }
  return best(waits)
}

/**
 * How long an approver who has looked at the list of todos for three seconds waits, after a tap on one, for the first facts
 * of its record.
 */
export async function waitForRecord(browser: Browser, url: string): Promise<number> {
  const localStorage = await logIn(browser, url, PERSON)
  const waits = []
  for (let round = 0; round < 3; round++) {
    const context = await browser.newContext({
      viewport: { width: 390, height: 844 },
      storageState: { cookies: [], origins: [{ origin: url, localStorage }] },
    })
    const page = await context.newPage()
    await page.addInitScript(NAMING)
    await slowDown(page)
    await page.goto(`${url}/#/packages_main/pages/tabbar/dealt`)
    await page.locator('.todo-card').first().waitFor()
    await page.waitForTimeout(3000)
    await page.evaluate(() => {
      window.notedAt = undefined
      const heard = (tap: Event) => {
        const look = () => {
          const facts = [...document.querySelectorAll('.record .qk-row, .record .record-block')]
          if (facts.some((fact) => fact.getBoundingClientRect().height))
            window.notedAt = performance.now() - tap.timeStamp
          else requestAnimationFrame(look)
        }
        look()
      }
      addEventListener('click', heard, { capture: true, once: true })
    })
    await page.locator('.todo-card').first().click()
    waits.push(await whatIsNoted(page))
    await context.close()
  }
  return best(waits)
}
