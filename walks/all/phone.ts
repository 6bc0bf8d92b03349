import { setTimeout as pause } from 'node:timers/promises'
import type { Browser, BrowserContext, Page, Request as Sent, Route } from 'playwright-core'
import { enlargeType, type Shape } from './layout'
import { listsWithin, type Reply } from './replies'
import { ALL_SAMPLES, whatRan } from './samples'
import { watchPage } from './watchPage'

/** What happens on one screen under one kind of replies. */
export interface Visit {
  how: Reply
  note: (what: string, cause: string, detail?: string) => void
  /** Where lists lie within the replies so far. */
  lists: Set<string>
  /** Reads without an answer so far. */
  underway: number
  changedAt: number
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
/**
 * No request leaves the machine. Where many phones share it, processes and graphics that none of them needs are saved.
 */
export const ALONE = [
  '--host-resolver-rules=MAP * ~NOTFOUND , EXCLUDE localhost',
  '--renderer-process-limit=6',
  '--disable-gpu',
  '--disable-gpu-rasterization',
]
const CODE = '123456'
/** The loader of scripts names functions by it, also those that run in the page. */
export const NAMING = { content: 'globalThis.__name = (named) => named' }
/** What the browser itself remarks on replies that were made to fail. */
const OF_THE_BROWSER =
  /Failed to load resource|ERR_|Blocked script execution|sandboxed|Not allowed to launch|Content Security|CORS policy/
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
    if (step > 20) throw new Error(`The login of ${account} ends at ${page.url()}`)
    // The app ignores whoever taps on without a look.
    await pause(700)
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

/** The visits under way, by their token. Each request brings it along in this cookie. */
const visits = new Map<string, Visit>()
const COOKIE = 'visit'

/** Runs in the page: each visit begins on a phone that is logged in, and knows nothing of the one before. */
function begin([stored, cookie]: [Stored, string]) {
  if (origin === 'null' || top !== window) return
  const [, token] = document.cookie.split(`${cookie}=`)
  if (!token || sessionStorage.getItem(cookie) === token) return
  localStorage.clear()
  sessionStorage.clear()
  for (const { name, value } of stored) localStorage.setItem(name, name === 'qk_token' ? JSON.stringify(token) : value)
  sessionStorage.setItem(cookie, token)
  // The screen stands in the history, as after a reload: few open by a mere link.
  const [route, query] = location.hash.slice(2).split('?')
  const screen = { id: token, route, query: Object.fromEntries(new URLSearchParams(query)) }
  history.replaceState({ screens: [] }, '')
  history.pushState({ screens: [screen] }, '')
}

/** One phone for many visits, one after the other. */
export async function openPhone(
  browser: Browser,
  url: string,
  { account, stored, shape, isWatched }: { account: string; stored: Stored; shape: Shape; isWatched: boolean },
): Promise<Phone> {
  const { type, ...viewport } = shape
  const context = await browser.newContext({ ...PHONE, viewport })
  await context.addInitScript(NAMING)
  if (type) await context.addInitScript(enlargeType, type)
  await context.addInitScript(begin, [stored, COOKIE] as [Stored, string])
  await context.addInitScript(watchPage)
  const page = await context.newPage()
  let visit: Visit
  let token = ''
  listen(context, () => visit)
  if (isWatched)
    await context.route(
      ({ origin }) => origin !== url,
      (given) => answerAstray(given, visit, token),
    )

  return {
    page,
    async begin(next, address) {
      await page.goto('about:blank')
      visits.delete(token)
      visit = next
      token = await newToken(url, account)
      visits.set(token, visit)
      await context.addCookies([{ name: COOKIE, value: token, url }])
      await page.goto(`${url}/#${address}`, { waitUntil: 'commit' })
    },
    close: () => context.close(),
  }
}

const isRead = (request: Sent) => ['fetch', 'xhr'].includes(request.resourceType())

function listen(context: BrowserContext, visit: () => Visit) {
  const underway = new Map<Sent, Visit>()
  function ended(request: Sent) {
    const its = underway.get(request)
    if (!its || !underway.delete(request)) return
    its.underway--
    its.changedAt = Date.now()
  }
  context.on('requestfinished', ended)
  context.on('requestfailed', ended)
  context.on('request', (request) => {
    const its = visit()
    its.changedAt = Date.now()
    if (!isRead(request)) return
    underway.set(request, its)
    its.underway++
    const { pathname } = new URL(request.url())
    const sent = `${decodeURIComponent(request.url().replace(/%(?![\da-f]{2})/gi, '%25'))} ${request.postData() ?? ''}`
    const [odd] = sent.match(ODD_VALUE) ?? []
    if (odd) its.note('odd value sent', `${odd} to ${pathname}`, sent)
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

/** Stands between the phones and the platform: each visit gets its kind of replies to all that it reads. */
export async function answerVisit(request: Request, answer: () => Promise<Response>): Promise<Response | undefined> {
  const [, token = ''] = request.headers.get('Cookie')?.split(`${COOKIE}=`) ?? []
  const visit = visits.get(token)
  if (!visit || request.headers.get('Sec-Fetch-Dest') !== 'empty') return answer()
  const { change, eachList, html, status, json, abort, never } = visit.how
  const { pathname } = new URL(request.url)
  if (never) return new Promise(() => {})
  if (abort) return undefined
  if (json) return Response.json(json, { status })
  const reply = await answer()
  if (reply.status >= 400) {
    visit.note(`answered with ${reply.status}`, `${request.method} ${pathname}`, await reply.clone().text())
  }
  const type = reply.headers.get('Content-Type') ?? ''
  if (eachList && type.includes('json'))
    for (const place of listsWithin(await reply.clone().json(), pathname)) visit.lists.add(place)
  if (change && type.includes('json'))
    return Response.json(change(await reply.json(), pathname), { status: reply.status })
  if (html && type.includes('html'))
    return new Response(html(await reply.text()), { headers: { 'Content-Type': type } })
  return reply
}

/** Another host gets no token, and answers with everything that must not run. */
async function answerAstray(given: Route, { note }: Visit, token: string) {
  const request = given.request()
  if (!/^https?:/.test(request.url())) return given.continue()
  const sent = `${request.url()} ${request.postData() ?? ''} ${JSON.stringify(request.headers())}`
  if (sent.includes(token))
    note('token sent away', `${request.method()} ${new URL(request.url()).origin}`, request.url())
  const headers = { 'Access-Control-Allow-Origin': '*', 'Access-Control-Allow-Headers': '*' }
  return given.fulfill({ contentType: 'text/html', headers, body: ALL_SAMPLES })
}
