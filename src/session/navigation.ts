import * as kit from '@/kit'
import { session } from './keys'

export const HOME_TAB = '/packages_main/pages/tabbar/index'
export const LOGIN_SCREEN = '/packages_info/pages/user-login/login'

/** Shows a tab page, or starts over with any other screen. */
export function switchTab(url: string): void {
  if (!kit.showTab(url)) kit.relaunch(url)
}

/** Leads to a screen: back to it where it is open already; else as `switchTab` does, which closes the open ones. */
export function intoSomePage(url: string): void {
  if (!backTo(url)) switchTab(url)
}

/** Shows a web page, or several behind tabs, on a screen of its own, over the one that is open or in its place. */
export function openViewer(
  pages: Parameters<typeof session.viewerUrl.set>[0],
  params?: kit.Params,
  show: typeof kit.openScreen = kit.openScreen,
): void {
  session.viewerUrl.set(pages)
  show('/packages_main/pages/worker/worker-detail', params)
}

/** Goes back to a screen that is open, the lowest of several. False when there is none. */
export function backTo(url: string): boolean {
  const routes = kit.openScreens().map(({ route }) => `/${route}`)
  if (routes.at(-1) === url) return true
  return routes.includes(url) && kit.goBack(routes.length - 1 - routes.indexOf(url))
}

/** Goes back and lets the screen that is then on top refresh. */
export function backPageRefresh(delta = 1, argument?: unknown): void {
  const next = kit.openScreens().at(-1 - delta)
  if (kit.goBack(delta) && next) void refresh(next, argument)
}

/** Lets every open screen refresh, bottom to top. */
export function refreshPagesAll(): void {
  for (const screen of kit.openScreens()) void refresh(screen)
}

type Screen = NonNullable<ReturnType<typeof kit.topScreen>>

/** A screen that fails to refresh says so, and holds up none of the others. */
async function refresh(screen: Screen, argument?: unknown): Promise<void> {
  try {
    await screen.refreshRequest?.(argument)
  } catch (error) {
    kit.toastError(error)
  }
}
