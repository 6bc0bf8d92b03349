import { setTimeout as pause } from 'node:timers/promises'
import type { Browser, BrowserContext, Page, Request, Route } from 'playwright-core'
import type { Reply } from './replies'
import { ALL_SAMPLES, whatRan } from './samples'
import { watchPage } from './watchPage'

/** What happens on one screen under one kind of replies. */
export interface Visit {
  how: Reply
  note: (what: string, cause: string, detail?: string) => void
  /** Reads without an answer so far. */
  underway: number
  changedAt: number
  token: string
}
export interface Phone {
  page: Page
  begin: (visit: Visit, address: string) => Promise<void>
  close: () => Promise<void>
}
type Stored = { name: string; value: string }[]

const PHONE = {
  viewport: { width: 390, height: 844 },
  locale: 'zh-CN',
  timezoneId: 'Asia/Shanghai',
  hasTouch: true,
  reducedMotion: 'reduce',
} as const
const CODE = '123456'
/** The loader of scripts names functions by it, also those that run in the page. */
export const NAMING = { content: 'globalThis.__name = (named) => named' }
const START = '/nothing-yet'
const TOKEN = 'qk_token'
/** What the browser itself remarks on replies that were made to fail. */
const OF_THE_BROWSER = /Failed to load resource|ERR_|Blocked script execution|sandboxed|Content Security|CORS policy/
const ODD_VALUE = /(?<![\w.])(undefined|NaN)(?![\w.])|\[object \w+\]|[/=]null(?=[/&?\s]|$)/

/** Logs in and chooses the first company, platform and identity; returns what the app then remembers. */
export async function logIn(browser: Browser, url: string, account: string): Promise<Stored> {
  const context = await browser.newContext(PHONE)
  const page = await context.newPage()
  const tap = (words: string) => page.getByText(words, { exact: true }).filter({ visible: true }).first().click()
  const type = (placeholder: string, words: string) =>
    page.getByPlaceholder(placeholder).filter({ visible: true }).first().fill(words)
  await page.goto(url)
  await tap('短信登录')
  await type('请输入您的手机号', account)
  await type('请输入验证码', CODE)
  await tap('登录')
  await tap('同意并继续')
  for (let step = 0; !page.url().includes('pages/tabbar/'); step++) {
    if (step > 60) throw new Error(`The login of ${account} ends at ${page.url()}`)
    await pause(200)
    const [, route] = page.url().match(/#\/([^?]+)/) ?? []
    const rows = page.locator(
      `.screen[data-route="${route}"] li:not(:has(~ * [aria-pressed=true], [aria-pressed=true]))`,
    )
    // The app may have chosen by itself.
    await rows
      .first()
      .click({ timeout: 200 })
      .catch(() => {})
  }
  await pause(500)
  const { origins } = await context.storageState()
  await context.close()
  return origins[0]!.localStorage
}

/** A login of its own, so that no visit changes another one's account. */
async function newToken(url: string, account: string): Promise<string> {
  const body = new URLSearchParams({
    grant_type: 'telephone',
    client_id: 'appApplication',
    client_secret: 'demo',
    telephone: account,
    verifyCode: CODE,
  })
  const reply = await fetch(`${url}/uaa/oauth/token`, { method: 'POST', body })
  return (await reply.json()).access_token
}

const isRead = (request: Request) => ['fetch', 'xhr'].includes(request.resourceType())

/** One phone for many visits, one after the other. It answers and listens for the one that is under way. */
export async function openPhone(browser: Browser, url: string, account: string, stored: Stored): Promise<Phone> {
  const context = await browser.newContext(PHONE)
  await context.addInitScript(NAMING)
  await context.addInitScript(watchPage)
  const page = await context.newPage()
  let visit: Visit

  await context.route('**/*', async (given) => {
    const mine = visit
    const request = given.request()
    const counts = isRead(request)
    if (counts) mine.underway++
    try {
      if (request.url() === url + START) await given.fulfill({ contentType: 'text/html', body: '' })
      else if (!request.url().startsWith(`${url}/`)) await answerAstray(given, mine)
      else if (counts) await answer(given, mine)
      else await given.continue()
    } catch {
      // The page has gone on without it.
    }
    if (counts) mine.underway--
    mine.changedAt = Date.now()
  })
  listen(context, () => visit)

  return {
    page,
    /** Each visit begins on a phone that is logged in, and knows nothing of the one before. */
    async begin(next, address) {
      visit = next
      visit.token = await newToken(url, account)
      await page.goto(url + START)
      const entries = stored.map(({ name, value }) => [name, name === TOKEN ? JSON.stringify(visit.token) : value])
      await page.evaluate((all) => {
        localStorage.clear()
        sessionStorage.clear()
        for (const [name, value] of all) localStorage.setItem(name!, value!)
      }, entries)
      await page.goto(`${url}/#${address}`)
    },
    close: () => context.close(),
  }
}

function listen(context: BrowserContext, visit: () => Visit) {
  context.on('request', (request) => {
    if (!isRead(request)) return
    const { pathname } = new URL(request.url())
    const sent = `${decodeURIComponent(request.url().replace(/%(?![\da-f]{2})/gi, '%25'))} ${request.postData() ?? ''}`
    const [odd] = sent.match(ODD_VALUE) ?? []
    if (odd) visit().note('odd value sent', `${odd} to ${pathname}`, sent)
  })
  // Pictures and pages that a screen names have to be there too.
  context.on('response', (reply) => {
    if (isRead(reply.request()) || reply.status() < 400) return
    visit().note(`answered with ${reply.status()}`, `GET ${new URL(reply.url()).pathname}`)
  })
  context.on('weberror', (error) => {
    const { message, stack = '' } = error.error()
    visit().note('uncaught error', message, stack)
  })
  context.on('console', (message) => {
    const text = message.text()
    const sample = whatRan(text)
    if (sample) visit().note('script ran', sample)
    else if (text.startsWith('[Vue warn]')) visit().note('Vue warning', warningOf(text), text)
    else if (message.type() === 'error' && !OF_THE_BROWSER.test(text))
      visit().note('console error', text.split('\n')[0]!, text)
  })
  // What opens in a window of its own has run by now if it ever does.
  context.on('page', (other) => void setTimeout(() => void other.close().catch(() => {}), 300))
}

/** A warning with the components around it, innermost first. */
function warningOf(text: string): string {
  const [first = ''] = text.split('\n')
  const within = [...text.matchAll(/at <(\w+)/g)].map(([, name]) => name).slice(0, 3)
  return [first.replace('[Vue warn]: ', '').slice(0, 160), within.join(' < ')].filter(Boolean).join(' · ')
}

async function answer(given: Route, { how, note }: Visit) {
  const { change, html, status, json, abort, never } = how
  if (never) return new Promise<void>(() => {})
  if (abort) return given.abort('connectionfailed')
  if (json) return given.fulfill({ status, json })
  const reply = await given.fetch({ maxRedirects: 0 })
  if (reply.status() >= 400) {
    const { pathname } = new URL(given.request().url())
    note(`answered with ${reply.status()}`, `${given.request().method()} ${pathname}`, await reply.text())
  }
  const type = reply.headers()['content-type'] ?? ''
  if (change && type.includes('json')) return given.fulfill({ response: reply, json: change(await reply.json()) })
  if (html && type.includes('html')) return given.fulfill({ response: reply, body: html(await reply.text()) })
  return given.fulfill({ response: reply })
}

/** Another host gets no token, and answers with everything that must not run. */
async function answerAstray(given: Route, { token, note }: Visit) {
  const request = given.request()
  if (!/^https?:/.test(request.url())) return given.continue()
  const sent = `${request.url()} ${request.postData() ?? ''} ${JSON.stringify(request.headers())}`
  if (sent.includes(token))
    note('token sent away', `${request.method()} ${new URL(request.url()).origin}`, request.url())
  const headers = { 'Access-Control-Allow-Origin': '*', 'Access-Control-Allow-Headers': '*' }
  return given.fulfill({ contentType: 'text/html', headers, body: ALL_SAMPLES })
}
