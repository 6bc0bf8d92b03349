import { pageAddress } from './device'
import { readAddress, writeAddress, type Address } from './address'
import {
  closeOverlay,
  goBack,
  installScreens,
  leaveApp,
  openScreens,
  relaunch,
  restoreScreens,
  stackChanged,
  stepBack,
  topScreen,
  type OpenScreen,
  type ScreenEntry,
  type ScreenTrace,
} from './screens'
import { phoneShell } from './shell'
import { forgetTap } from './taps'

/**
 * The browser as host of the screens. Each open screen has one entry in the browser's history, which holds the whole stack
 * below it, so reload, links and the browser's own keys work as they do on a phone. With a record open over a list:
 *
 *     { screens: [] }              the doorstep, which has no screen of its own
 *     { screens: [list] }          #/packages_project/list
 *     { screens: [list, record] }  #/packages_project/record?id=7      ← the browser is here: depth 2
 *
 * From the bottom screen the back key gets to the doorstep. There it may turn out that a drawer had to be closed first;
 * only then is the app left.
 */
const browser = {
  /** The number of screens in the present entry of the browser's history. */
  depth: 0,
  /** True while the browser carries out a jump in its history that we have asked for. */
  isJumping: false,
  /** The timer that goes on with the next step if the browser does not report that jump. */
  unheard: undefined as ReturnType<typeof setTimeout> | undefined,
  /** The address of another page, to open once the history is back at its first entry. */
  leavingFor: undefined as string | undefined,
}

/** Decides what a link from outside may open. Anybody can write such a link. */
let admit: (link: Address) => Address | undefined

export function startInBrowser(host: {
  find: (route: string) => ScreenEntry | undefined
  opened: (route: string) => void
  entry: string
  admit: typeof admit
}): void {
  // The page that has opened the app could put itself in its place later, as its login.
  window.opener = null
  admit = host.admit
  installScreens({ ...host, leaveApp: () => (phoneShell.leave ? phoneShell.leave() : history.go(-1 - browser.depth)) })
  pageAddress.leaveFor = leaveFor
  addEventListener('popstate', onPopState)
  addEventListener('keydown', ({ key, isComposing }) => key === 'Escape' && !isComposing && closeOverlay(), true)
  stackChanged.add(follow)

  const kept = readState()
  const address = kept.length ? undefined : launchAddress()
  browser.depth = kept.length
  if (!kept.length) history.replaceState({ screens: [] }, '', location.pathname + location.hash)
  restoreScreens(kept)
  if (!topScreen() && !relaunch(address ?? host.entry)) relaunch(host.entry)
}

/** The address that the app was started with, if it names a screen. An OAuth server puts its answer before the "#". */
function launchAddress(): string | undefined {
  const text = location.hash.slice(1)
  if (!text.startsWith('/') || text.length < 2) return undefined
  const { route, query } = readAddress(text)
  const address = admit({ route, query: { ...query, ...readAddress(location.search).query } })
  return address && writeAddress(address)
}

const readState = (): ScreenTrace[] => history.state?.screens ?? []

const trace = ({ id, route, query }: OpenScreen): ScreenTrace => ({ id, route, query })

/** Brings the browser's history in line with the stack. */
function follow(): void {
  if (browser.isJumping) return
  const screens = openScreens().map(trace)
  if (browser.depth > screens.length) return jump(screens.length - browser.depth)
  while (browser.depth < screens.length) {
    browser.depth += 1
    write('pushState', screens.slice(0, browser.depth))
  }
  write('replaceState', screens)
}

function write(how: 'pushState' | 'replaceState', screens: ScreenTrace[]): void {
  history[how]({ screens }, '', `${location.pathname}#${linkTo(screens.at(-1)!)}`)
}

/** Browsers list the addresses that were visited, also after a logout. So these hold ids and codes, no words or decisions. */
function linkTo({ route, query }: ScreenTrace): string {
  const told = Object.entries(query).filter(([key, value]) => /^[\w.:-]*$/.test(value) && key !== 'approvalType')
  return writeAddress({ route, query: Object.fromEntries(told) })
}

/** The part of the browser's newer history interface that TypeScript does not know yet. */
interface Navigation {
  currentEntry: { index: number }
  entries: () => { key: string }[]
  traverseTo: (key: string) => void
}

const SILENT_MS = 500

/**
 * Web pages shown inside a screen leave entries of their own in the history. The newer interface skips them. The older
 * one says nothing when it has come to one of them: then it goes on by a step.
 */
function jump(steps: number): void {
  browser.isJumping = true
  const { navigation } = window as { navigation?: Navigation }
  if (navigation) return navigation.traverseTo(navigation.entries()[navigation.currentEntry.index + steps]!.key)
  history.go(steps)
  browser.unheard = setTimeout(() => jump(Math.sign(steps)), SILENT_MS)
}

/** Gives way to another page. The screens leave the history with this one, or the back key would lead to them again. */
function leaveFor(url: string): void {
  browser.leavingFor = url
  leave(url)
}

/** Asked again, it tries again: a page can fail to load. */
function leave(url: string): void {
  const { length } = readState()
  if (length) jump(-length)
  else location.replace(url)
}

/** The browser has come to another entry: by our own jump, by its back or forward key, or by an address typed into it. */
function onPopState(): void {
  clearTimeout(browser.unheard)
  const kept = readState()
  const { depth: depthBefore, isJumping: wasOurJump, leavingFor } = browser
  if (leavingFor) return leave(leavingFor)

  browser.isJumping = false
  if (!history.state) return userTypedAddress()
  browser.depth = kept.length
  if (wasOurJump) return follow()

  forgetTap()
  if (kept.length < depthBefore) userWentBack(depthBefore - kept.length)
  else if (kept.length > depthBefore) userWentForward(kept)
  else follow()
}

/** Somebody has typed an address: the browser's new history entry has no screens of ours. */
function userTypedAddress(): void {
  browser.depth += 1
  if (!relaunch(launchAddress() ?? '')) follow()
}

function userWentBack(steps: number): void {
  if (steps > 1) goBack(steps)
  else if (!stepBack()) return leaveApp()
  // A drawer, or the screen itself, took the key: the entry that was left is still the right one.
  if (openScreens().length > browser.depth) jump(1)
  else follow()
}

/** Opens the screens again that were left with the back key, unless others are open now. */
function userWentForward(kept: ScreenTrace[]): void {
  if (kept[openScreens().length - 1]?.id === topScreen()?.id) restoreScreens(kept)
  follow()
}
