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
 *     { screens: [list, record] }  #/packages_project/record?id=7      ← the browser is here
 *
 * The stack leads, and the history follows: a key of the browser changes the stack first. From the bottom screen the back
 * key gets to the doorstep. There it may turn out that a drawer had to be closed first; only then is the app left.
 */
export function startInBrowser(host: {
  find: (route: string) => ScreenEntry | undefined
  opened: (route: string) => void
  entry: string
  admit: typeof admit
  worksFor: typeof worksFor
}): void {
  // The page that has opened the app could put itself in its place later, as its login.
  window.opener = null
  admit = host.admit
  worksFor = host.worksFor
  installScreens({ ...host, leaveApp: () => (phoneShell.leave ? phoneShell.leave() : history.go(-1 - depth())) })
  pageAddress.read = currentAddress
  pageAddress.leaveFor = leaveFor
  addEventListener('popstate', onPopState)
  addEventListener('keydown', ({ key, isComposing }) => key === 'Escape' && !isComposing && closeOverlay(), true)
  stackChanged.add(follow)

  const kept = readState()
  const address = kept.length ? undefined : launchAddress()
  if (!kept.length) history.replaceState({ screens: [] }, '', location.pathname + location.hash)
  restoreScreens(kept)
  if (!topScreen() && !relaunch(address ?? host.entry)) relaunch(host.entry)
}

/** Decides what a link from outside may open. Anybody can write such a link. */
let admit: (link: Address) => Address | undefined

/** For whom the screens are open. Each entry of the history keeps it beside them. */
let worksFor: () => unknown

/** The address that the app was started with, if it names a screen. An OAuth server puts its answer before the "#". */
function launchAddress(): string | undefined {
  const text = location.hash.slice(1)
  if (!text.startsWith('/') || text.length < 2) return undefined
  const { route, query } = readAddress(text)
  const address = admit({ route, query: { ...query, ...readAddress(location.search).query } })
  return address && writeAddress(address)
}

/** The screens in the present entry of the browser's history. */
const readState = (): ScreenTrace[] => history.state?.screens ?? []
const depth = () => readState().length

const trace = ({ id, route, query }: OpenScreen): ScreenTrace => ({ id, route, query })

/** Brings the browser's history in line with the stack. */
function follow(): void {
  if (isJumping || leavingFor) return
  const screens = openScreens().map(trace)
  if (depth() > screens.length) return jump(screens.length - depth())
  for (let next = depth() + 1; next <= screens.length; next++) write('pushState', screens.slice(0, next))
  write('replaceState', screens)
}

function write(how: 'pushState' | 'replaceState', screens: ScreenTrace[]): void {
  history[how]({ screens, worksFor: worksFor() }, '', `${location.pathname}#${linkTo(screens.at(-1)!)}`)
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
  traverseTo: (key: string) => { committed: Promise<unknown> }
}

/** True while the browser carries out a jump in its history that we have asked for. */
let isJumping = false
/** The timer that goes on with the next step if the browser does not report that jump. */
let unheard: ReturnType<typeof setTimeout> | undefined
const SILENT_MS = 500
/** How many steps it has not reported since. */
let silentSteps = 0

/**
 * Web pages shown inside a screen leave entries of their own in the history. The newer interface skips them. The older
 * one says nothing when it has come to one of them: then it goes on by a step.
 */
function jump(steps: number): void {
  isJumping = true
  const { navigation } = window as { navigation?: Navigation }
  const go = () => {
    if (silentSteps++ >= history.length) return stay()
    history.go(steps)
    unheard = setTimeout(() => jump(Math.sign(steps)), SILENT_MS)
  }
  if (!navigation) return go()
  const { index } = navigation.currentEntry
  // Somebody has cleared the browser's history, or a page inside a screen has filled it. Then the lowest entry left has to do.
  const entry = navigation.entries()[index ? Math.max(index + steps, 0) : steps]
  if (!entry) return stay()
  // In a tab that the browser has restored it finds none of the entries from before. The older interface does.
  void navigation.traverseTo(entry.key).committed.catch(go)
}

/** Where there is none to jump to, the present entry becomes the doorstep, and the screens get theirs above it again. */
function stay(): void {
  isJumping = false
  silentSteps = 0
  if (leavingFor) return location.replace(leavingFor)
  history.replaceState({ screens: [] }, '', location.pathname)
  follow()
}

/** The address of another page that is to take this one's place. Until it has, the history follows no screen any more. */
let leavingFor: string | undefined

/**
 * Gives way to another page. The screens leave the history with this one, or the back key would lead to them again. Asked
 * again, it tries again: a page can fail to load.
 */
function leaveFor(url: string): void {
  leavingFor = url
  if (isJumping) return
  if (depth()) jump(-depth())
  else location.replace(url)
}

/** The browser has come to another entry: by our own jump, by an address typed into it, or by its back or forward key. */
function onPopState(): void {
  clearTimeout(unheard)
  silentSteps = 0
  const wasOurJump = isJumping
  isJumping = false
  if (leavingFor) leaveFor(leavingFor)
  else if (wasOurJump) follow()
  else if (!history.state) userTypedAddress()
  else userPressedKey()
}

/** Until a jump has arrived, the browser still names the screen before. */
function currentAddress(): string {
  const screen = isJumping && topScreen()
  return screen ? new URL(`#${linkTo(screen)}`, location.href).href : location.href
}

/** The browser has put an entry of its own on top of ours. Below it, the address opens as a link does. */
function userTypedAddress(): void {
  jump(-1)
  relaunch(launchAddress() ?? '')
}

function userPressedKey(): void {
  forgetTap()
  const steps = openScreens().length - depth()
  if (steps > 0) userWentBack(steps)
  else userWentForward(readState())
}

function userWentBack(steps: number): void {
  if (steps > 1) goBack(steps)
  else if (!stepBack()) return leaveApp()
  // A drawer, or the screen itself, took the key: the entry that was left is still the right one.
  if (openScreens().length > depth()) jump(1)
}

/** Opens the screens again that were left with the back key, unless others are open now. */
function userWentForward(kept: ScreenTrace[]): void {
  if (kept[openScreens().length - 1]?.id === topScreen()?.id) restoreScreens(kept)
  else follow()
}
