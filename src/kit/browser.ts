import { readAddress, writeAddress } from './address'
import {
  goBack,
  installScreens,
  openScreens,
  pressBack,
  relaunch,
  restoreScreens,
  stackChanged,
  topScreen,
  type OpenScreen,
  type ScreenEntry,
  type ScreenTrace,
} from './screens'

/**
 * The browser as host of the screens. Each open screen has one entry in the browser's history, which holds the whole
 * stack below it. So reload, links and the browser's own back key work as they do on a phone.
 */
export function startInBrowser(host: {
  find: (route: string) => ScreenEntry | undefined
  opened: (route: string) => void
  entry: string
}): void {
  installScreens({ ...host, leaveApp: () => history.back() })
  addEventListener('popstate', arrived)
  stackChanged.add(follow)

  const kept = readState()
  if (kept) {
    at = kept.length - 1
    restoreScreens(kept)
  }
  if (!topScreen() && !relaunch(launchAddress() ?? host.entry)) relaunch(host.entry)
}

/** The address that the app was started with, if it names a screen. An OAuth server puts its answer before the "#". */
function launchAddress(): string | undefined {
  const text = location.hash.slice(1)
  if (!text.startsWith('/') || text.length < 2) return undefined
  const { route, query } = readAddress(text)
  return writeAddress({ route, query: { ...query, ...readAddress(location.search).query } })
}

/** Index of the browser's present history entry, counted from our first one. */
let at = 0
/** True while a jump that we asked for is on its way. */
let jumping = false

function readState(): ScreenTrace[] | undefined {
  const screens = (history.state as { screens?: ScreenTrace[] } | null)?.screens
  return screens?.length ? screens : undefined
}

function trace({ id, route, query }: OpenScreen): ScreenTrace {
  return { id, route, query }
}

/** Brings the browser's history in line with the stack. */
function follow(): void {
  if (jumping) return
  const screens = openScreens().map(trace)
  const target = screens.length - 1
  if (at > target) {
    jumping = true
    history.go(target - at)
    return
  }
  while (at < target) {
    at += 1
    write('pushState', screens.slice(0, at + 1))
  }
  write('replaceState', screens)
}

function write(how: 'pushState' | 'replaceState', screens: ScreenTrace[]): void {
  history[how]({ screens }, '', `${location.pathname}#${writeAddress(screens.at(-1)!)}`)
}

/** The browser has moved: by our own jump, by its back or forward key, or because somebody edited the address. */
function arrived(): void {
  const kept = readState()
  if (jumping) {
    jumping = false
    at = kept ? kept.length - 1 : 0
    return follow()
  }
  if (!kept) {
    at += 1
    if (!relaunch(launchAddress() ?? '')) follow()
    return
  }
  const steps = at - (kept.length - 1)
  at = kept.length - 1
  if (steps === 1) pressBack()
  else if (steps > 1) goBack(steps)
  else if (kept[at - 1]?.id === topScreen()?.id) restoreScreens(kept)
  follow()
}
