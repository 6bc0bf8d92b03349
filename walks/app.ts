import { chromium, type Locator, type Page } from 'playwright-core'
import { startPlatform } from '../simulator/server'

/** The built client in front of a platform of its own, and as many phones as a walk needs. */
export async function startApp() {
  const platform = await startPlatform({ client: 'built' })
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM })
  return {
    platform,
    async openPhone(): Promise<Phone> {
      const context = await browser.newContext({
        viewport: { width: 390, height: 844 },
        locale: 'zh-CN',
        timezoneId: 'Asia/Shanghai',
        hasTouch: true,
      })
      const page = await context.newPage()
      await page.goto(platform.url)
      return phone(page)
    },
    async close() {
      await browser.close()
      await platform.close()
    },
  }
}

export type Phone = ReturnType<typeof phone>

/** A phone as its person uses it: by what stands on the screen. Screens below the top one are not seen. */
function phone(page: Page) {
  const seen = (what: Locator) => what.filter({ visible: true })
  const text = (words: string) => seen(page.getByText(words, { exact: true })).first()
  return {
    page,
    tap: (words: string) => text(words).tap(),
    type: (placeholder: string, words: string) => seen(page.getByPlaceholder(placeholder)).fill(words),
    /** Waits until the text is there. */
    sees: (words: string) => text(words).waitFor(),
    /** Waits until the screen with this address is on top. */
    isOn: (address: string) => seen(page.locator(`.screen[data-route="${address}"]`)).waitFor(),
    kept: () => page.evaluate(() => Object.keys(localStorage).sort()),
  }
}
