import { setTimeout as pause } from 'node:timers/promises'
import { chromium, type Page } from 'playwright-core'
import { findChromium } from '../../scripts/chromium'
import { startPlatform } from '../../simulator/server'
import type { Target } from './addresses'
import { judgeLayout, SHAPES, type Shape } from './layout'
import { ALONE, answerVisit, logIn, openPhone, type Phone, type Visit } from './phone'
import { withoutList, type Reply, type Ways } from './replies'
import type { Look, Watch } from './watchPage'

declare const watch: Watch | undefined

export interface Finding {
  /** The sort of fault, such as "blank screen". */
  what: string
  cause: string
  detail: string
  route: string
  kind: string
  way: string
  /** What had been tapped. */
  tap?: string
}
interface Options {
  /** Where the built client lies. */
  dist?: string
  screens: Target[]
  kinds: Record<string, Ways>
  /** How many phones go round at the same time. */
  phones: number
  account?: string
  shape?: Shape
  /** Taps whatever can be tapped on each screen. */
  taps?: boolean
  /** Is told of each screen with findings, while it still stands there. */
  onFindings?: (page: Page, finding: Finding) => Promise<void>
}

const QUIET_MS = 150
const TAP_MS = 120
/** Only faults take that long, however busy the machine is. */
const PATIENCE_MS = 30_000
const MOST_TAPS = 60
/** On as many screens the same list is taken away. */
const MOST_SCREENS = 3

/** Opens each screen under each kind of replies. */
export async function visitAll(options: Options) {
  const { dist, screens, kinds, phones, account = '13900000001', shape = SHAPES.usual! } = options
  const platform = await startPlatform({ client: 'built', dist, between: answerVisit })
  const browser = await chromium.launch({ executablePath: findChromium(), args: ALONE })
  const stored = await logIn(browser, platform.url, account)
  const ways = Object.entries(kinds).flatMap(([kind, all]) =>
    Object.entries(all).map(([way, how]) => ({ kind, way, how })),
  )
  const isWatched = ways.some(({ how }) => how.html)
  const open = () => openPhone(browser, platform.url, { account, stored, shape, isWatched })
  const waiting = [...screens]
  const findings: Finding[] = []

  /** What stands behind many screens was read for all of them by the same code. */
  const tried = new Map<string, number>()
  function isNews(place: string): boolean {
    const times = (tried.get(place) ?? 0) + 1
    tried.set(place, times)
    return times <= MOST_SCREENS
  }

  async function goRound() {
    let phone = await open()
    for (let screen = waiting.shift(); screen; screen = waiting.shift()) {
      const lists = new Set<string>()
      for (const way of ways) await visit(screen, way, lists)
      for (const place of [...lists].filter(isNews))
        await visit(screen, { kind: 'lists', way: place, how: withoutList(place) }, lists)
    }
    await phone.close()

    async function visit(screen: Target, way: Way, lists: Set<string>) {
      let found = await visitScreen(phone, screen, way, options, lists)
      // A browser or a machine that stumbled is no fault of the app.
      if (found.some(({ what }) => what === 'visit failed')) {
        await phone.close().catch(() => {})
        phone = await open()
        found = await visitScreen(phone, screen, way, options, lists)
      }
      findings.push(...found)
    }
  }
  await Promise.all(Array.from({ length: phones }, goRound))
  await browser.close()
  await platform.close()
  return findings
}

interface Way {
  kind: string
  way: string
  how: Reply
}
async function visitScreen(
  phone: Phone,
  { route, address }: Target,
  { kind, way, how }: Way,
  options: Options,
  lists: Set<string>,
) {
  const { page } = phone
  const findings: Finding[] = []
  let tap: string | undefined
  const note = (what: string, cause: string, detail = '') =>
    void findings.push({ what, cause, detail, route, kind, way, tap })
  const visit: Visit = { how, note, lists, underway: 0, changedAt: Date.now() }

  /** Until all reads have been answered and nothing more is asked. */
  async function settle(quiet = QUIET_MS) {
    for (const until = Date.now() + PATIENCE_MS; Date.now() < until; await pause(30)) {
      if ((how.never || !visit.underway) && Date.now() - visit.changedAt > quiet) return
    }
  }
  const look = () => page.evaluate(() => watch!.look())
  const drawn = () =>
    page.locator('.screen > :not(.screen-loading)').filter({ visible: true }).first().waitFor({ timeout: PATIENCE_MS })

  /** Taps one thing after the other. What a tap has opened is tapped too; after one that leads away it begins anew. */
  async function tapAround() {
    const start = page.url()
    const seen = [await look()]
    const tapped: string[] = []
    for (let closed = 0; tapped.length < MOST_TAPS && closed < 3;) {
      tap = await page.evaluate((before) => watch!.tapNext(before), tapped)
      if (tap) {
        closed = 0
        tapped.push(tap)
      } else {
        closed++
        await page.keyboard.press('Escape')
      }
      visit.changedAt = Date.now()
      await settle(TAP_MS)
      const isInApp = page.url().split('#')[0] === start.split('#')[0]
      const now = isInApp && (await look().catch(() => undefined))
      if (now) seen.push(now)
      if (!isInApp && tap) note('leaves the app', page.url())
      tap = undefined
      if (page.url() === start) continue
      await phone.begin(visit, address)
      await settle()
    }
    return seen
  }

  try {
    await phone.begin(visit, address)
    await drawn().catch(() => note('blank screen', 'never drawn'))
    await settle()
    let seen = await look()
    for (const until = Date.now() + PATIENCE_MS; seen.waits.length && !how.never && Date.now() < until;) {
      await pause(500)
      await settle()
      seen = await look()
    }
    if (seen.waits.length && !how.never) note('still loading', `.${seen.waits.join(', .')}`)
    if (!seen.text && !seen.hasMore && !seen.waits.length) note('blank screen', 'nothing below its title')

    if (kind === 'good')
      for (const { what, cause, detail } of await page.evaluate(judgeLayout)) note(what, cause, detail)

    const looks: Look[] = options.taps || how.taps ? await tapAround() : [seen]
    for (const text of new Set(looks.flatMap(({ odd }) => odd))) note('odd text', text)
    for (const text of new Set(looks.flatMap(({ addresses }) => addresses))) note('script address', text)
    if (findings[0]) await options.onFindings?.(page, findings[0])

    if (looks.length === 1) {
      if (kind === 'good') {
        await page.reload()
        await drawn().catch(() => note('blank screen', 'not drawn after a reload'))
      }
      await goBack(page, seen.route, note)
    }
  } catch (error) {
    note('visit failed', (error as Error).message.split('\n')[0]!)
  }
  return findings
}

/** The title bar's arrow, else the browser's key, leads away from here. Some screens also leave by themselves. */
async function goBack(page: Page, route: string | undefined, note: Visit['note']) {
  // What lies over the screen is closed first.
  if (await page.locator('[inert] > .screen').count()) await page.keyboard.press('Escape')
  const arrow = page.getByRole('button', { name: '返回', exact: true }).filter({ visible: true }).first()
  const hasArrow = await arrow.isVisible()
  const missed = (hasArrow ? arrow.click({ timeout: PATIENCE_MS }) : page.goBack({ waitUntil: 'commit' })).then(
    () => '',
    ({ message }: Error) => message,
  )
  const isAway = (left: string | undefined) => typeof watch === 'undefined' || watch.route() !== left
  const waiting = { timeout: PATIENCE_MS, polling: 50 }
  if (await page.waitForFunction(isAway, route, waiting).then(Boolean, () => false)) return
  if (!hasArrow) return note('no way back', 'no arrow, and the browser’s key leads nowhere')
  const reason = (await missed).match(/<[^\n]*intercepts pointer events|element is (inert|not \w+)|^.+/)?.[0]
  note('no way back', reason ? `the arrow can't be tapped: ${reason}` : 'the arrow leads nowhere')
}
