import { pageAddress } from './device'
import { readAddress, writeAddress, type Address } from './address'
import {
  closeOverlay,
  goBack,
  installScreens,
  openScreens,
  relaunch,
  restoreScreens,
  stackChanged,
  topScreen,
  type OpenScreen,
  type ScreenEntry,
  type ScreenTrace,
} from './screens'
import { forgetTap } from './taps'

/**
 * The browser as host of the screens. Each open screen has one entry in the browser's history, which holds the whole
 * stack below it. So reload, links and the browser's own keys work as they do on a phone. The first entry is a doorstep
 * without a screen: the back key gets there from the bottom screen, which may have a drawer to close before the app is
 * left.
 */
export function startInBrowser(host: {
  find: (route: string) => ScreenEntry | undefined
  opened: (route: string) => void
  entry: string
  admit: typeof admit
}): void {
  admit = host.admit
  installScreens({ ...host, leaveApp: () => history.go(-1 - at) })
  pageAddress.leaveFor = leaveFor
  addEventListener('popstate', arrived)
  addEventListener('keydown', ({ key, isComposing }) => key === 'Escape' && !isComposing && closeOverlay(), true)
  stackChanged.add(follow)

  const kept = readState()
  const address = launchAddress()
  at = kept.length
  if (!at) history.replaceState({ screens: [] }, '', location.pathname + location.hash)
  restoreScreens(kept)
  if (!topScreen() && !relaunch(address ?? host.entry)) relaunch(host.entry)
}

/** What a link from outside opens, and with what. Anybody can write one. */
let admit: (link: Address) => Address | undefined

/** The address that the app was started with, if it names a screen. An OAuth server puts its answer before the "#". */
function launchAddress(): string | undefined {
  const text = location.hash.slice(1)
  if (!text.startsWith('/') || text.length < 2) return undefined
  const { route, query } = readAddress(text)
  const address = admit({ route, query: { ...query, ...readAddress(location.search).query } })
  return address && writeAddress(address)
}

/** How many screens the browser's present history entry holds. */
let at = 0
/** True while a jump that we asked for is on its way. */
let jumping = false

const readState = (): ScreenTrace[] => history.state?.screens ?? []

const trace = ({ id, route, query }: OpenScreen): ScreenTrace => ({ id, route, query })

/** Brings the browser's history in line with the stack. */
function follow(): void {
  if (jumping) return
  const screens = openScreens().map(trace)
  if (at > screens.length) return jump(screens.length - at)
  while (at < screens.length) {
    at += 1
    write('pushState', screens.slice(0, at))
  }
  write('replaceState', screens)
}

function write(how: 'pushState' | 'replaceState', screens: ScreenTrace[]): void {
  history[how]({ screens }, '', `${location.pathname}#${writeAddress(screens.at(-1)!)}`)
}

/** What our TypeScript does not know yet of the browser's newer interface to its history. */
interface Navigation {
  currentEntry: { index: number }
  entries: () => { key: string }[]
  traverseTo: (key: string) => void
}

const SILENT_MS = 500
let unheard: ReturnType<typeof setTimeout> | undefined

/**
 * Web pages shown inside a screen leave entries of their own in the history. The newer interface skips them. The older
 * one says nothing when it has come to one of them: then it goes on by a step.
 */
function jump(steps: number): void {
  jumping = true
  const { navigation } = window as { navigation?: Navigation }
  if (navigation) return navigation.traverseTo(navigation.entries()[navigation.currentEntry.index + steps]!.key)
  history.go(steps)
  unheard = setTimeout(() => jump(Math.sign(steps)), SILENT_MS)
}

/** Where the browser goes on to from the doorstep. */
let leavingFor: string | undefined

/** Gives way to another page. The screens leave the history with this one, or the back key would lead to them again. */
function leaveFor(url: string): void {
  leavingFor = url
  jump(-at)
}

/** The browser has moved: by our own jump, by its back or forward key, or because somebody edited the address. */
function arrived(): void {
  clearTimeout(unheard)
  const kept = readState()
  if (leavingFor) return kept.length ? jump(-kept.length) : location.replace(leavingFor)
  const steps = at - kept.length
  const isOurs = jumping
  jumping = false
  if (!history.state) {
    at += 1
    if (!relaunch(launchAddress() ?? '')) follow()
    return
  }
  at = kept.length
  if (!isOurs) {
    forgetTap()
    if (steps === 1 && !closeOverlay() && !goBack()) return history.back()
    if (steps > 1) goBack(steps)
    // Something else took the key, so the entry that was left is still the right one.
    if (steps > 0 && openScreens().length > at) return jump(1)
    if (steps < 0 && kept[openScreens().length - 1]?.id === topScreen()?.id) restoreScreens(kept)
  }
  follow()
}
