import { chromium, type Browser, type Locator, type Page } from 'playwright-core'
import { afterAll, afterEach, beforeAll, beforeEach } from 'vitest'
import { startPlatform } from '../simulator/server'
import { DEMO_PASSWORD } from '../simulator/facts/people'

declare global {
  interface Window {
    lastTaps?: [x: number, y: number][]
  }
}

function isWhereTapped(element: Element): boolean {
  const { left, right, top, bottom } = element.getBoundingClientRect()
  const NEAR_PX = 50
  return !!window.lastTaps?.some(
    ([x, y]) => x > left - NEAR_PX && x < right + NEAR_PX && y > top - NEAR_PX && y < bottom + NEAR_PX,
  )
}

/**
 * A phone as its person uses it: by what stands on its screen. Each test begins with a new one, on which the app has
 * just been started for the first time. The platform is the file's own and lasts as long.
 */
export function usePhone() {
  let platform: Awaited<ReturnType<typeof startPlatform>>
  let browser: Browser
  let page: Page

  beforeAll(async () => {
    platform = await startPlatform({ client: 'built' })
    browser = await chromium.launch({ executablePath: process.env.CHROMIUM })
  })
  beforeEach(async () => {
    const viewport = { width: 390, height: 844 }
    const place = { locale: 'zh-CN', timezoneId: 'Asia/Shanghai' }
    const context = await browser.newContext({ viewport, ...place, reducedMotion: 'reduce' })
    page = await context.newPage()
    await page.addInitScript(() =>
      addEventListener(
        'click',
        ({ clientX, clientY }) => (window.lastTaps = [[clientX, clientY], ...(window.lastTaps ?? []).slice(0, 1)]),
        true,
      ),
    )
    await page.goto(platform.url)
  })
  afterEach(() => page.context().close())
  afterAll(async () => {
    await browser.close()
    await platform.close()
  })

  const seen = (what: Locator) => what.filter({ visible: true }).first()
  const text = (words: string) => seen(page.getByText(words, { exact: true }))
  /** In the place of one of the last two taps a person looks first, from when the words stand there. */
  async function tap(words: string) {
    const target = text(words)
    await target.scrollIntoViewIfNeeded()
    if (await target.evaluate(isWhereTapped)) await looks()
    await target.click()
  }
  const type = (placeholder: string, words: string) => seen(page.getByPlaceholder(placeholder)).fill(words)
  const isOn = (route: string) => seen(page.locator(`.screen[data-route="${route}"] > :not(.screen-loading)`)).waitFor()

  /** Takes the time that a person needs to look at a new screen. What is tapped sooner was meant for the one before. */
  const looks = () => page.waitForTimeout(1000)

  /** Logs in, as a purchaser unless somebody else is named. Only a person can read the captcha, so its text is taken from the platform's log. */
  async function logIn(password = DEMO_PASSWORD, who = '13900000001') {
    await seen(page.getByAltText('图形验证码')).waitFor()
    const remarks = platform.log.flatMap((entry) => entry.remarks)
    const captcha = remarks.findLast((remark) => remark.startsWith('图形验证码 '))!.split(' ')[1]!
    await type('请输入您的手机号', who)
    await type('请输入您的密码', password)
    await type('请输入验证码', captcha)
    await tap('登录')
    await tap('同意并继续')
  }

  const remark = (what: string) =>
    platform.log.flatMap((entry) => entry.remarks).findLast((each) => each.startsWith(what))!

  /** Asks for a code by text message, and puts the piece where the platform's log says that the gap is. */
  async function getCode(who: string): Promise<string> {
    await type('请输入手机号', who)
    await tap('获取验证码')
    await page.locator('.qk-slider-picture > .piece').waitFor()
    const place = Number(remark('拼图位置 ').split(' ')[1])
    const picture = (await page.locator('.qk-slider-picture').boundingBox())!
    const slider = (await page.locator('.qk-slider-track input').boundingBox())!
    const [x, y] = [slider.x + 20, slider.y + slider.height / 2]
    await page.mouse.move(x, y)
    await page.mouse.down()
    await page.mouse.move(x + (place * picture.width) / 500, y, { steps: 5 })
    await page.mouse.up()
    await page.getByText(/^\d+秒$/).waitFor()
    return remark('短信验证码 ').match(/\d{6}/)![0]
  }

  /** Makes a new account, and comes back to the login. */
  async function register(who: string) {
    await tap('注册')
    await looks()
    await type('请输入短信验证码', await getCode(who))
    for (const field of await page.getByPlaceholder('请输入密码', { exact: true }).all())
      await field.fill(DEMO_PASSWORD)
    await tap('注 册')
    await tap('同意并继续')
    await text('注册成功').waitFor()
    await tap('去登录')
  }

  return {
    getCode,
    register,
    get platform() {
      return platform
    },
    get page() {
      return page
    },
    tap,
    type,
    logIn,
    /** Logs in, and chooses the company and the platform to act for. */
    async comeHome() {
      await logIn()
      await tap('岚川城建投资集团有限公司')
      await tap('岚川城投电子采购平台')
      await isOn('packages_main/pages/tabbar/index')
    },
    /** Waits until the text is there. */
    sees: (words: string) => text(words).waitFor(),
    looks,
    /** Waits until this screen is on top, and more than a sketch of it. */
    isOn,
  }
}
