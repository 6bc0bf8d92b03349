import * as kit from '@/kit'
import { session, type ViewerPages } from './keys'

export const HOME_TAB = '/packages_main/pages/tabbar/index'
export const LOGIN_SCREEN = '/packages_info/pages/user-login/login'

/** Opens a tab page. For any other screen, closes all and opens only this one. */
export function switchTab(url: string): void {
  if (!kit.showTab(url)) kit.relaunch(url)
}

/** Goes back to a screen if it is open, otherwise opens it and closes all others. */
export function intoSomePage(url: string): void {
  if (!backTo(url)) switchTab(url)
}

let mayChangeLogin = false

/**
 * The arrow of a screen that comes right after a login: it leads to the login screen again, for whoever wants to go on as
 * somebody else. From elsewhere it leads back there.
 */
export function backToLogin(): void {
  if (kit.openScreens().some(({ route }) => `/${route}` === LOGIN_SCREEN)) changeLogin({ back: true })
  else kit.pressBack()
}

/** Opens the login screen for another login, although the present one may still go on. */
export function changeLogin(params?: kit.Params): void {
  mayChangeLogin = kit.relaunch(LOGIN_SCREEN, params)
}

/** Whether the login screen has just been opened like that. */
export function wantsOtherLogin(): boolean {
  const wants = mayChangeLogin
  mayChangeLogin = false
  return wants
}

/** Opens the web viewer with a page or several tabs. `show`: on top of the present screen, or in place of it. */
export function openViewer(
  pages: ViewerPages,
  params?: kit.Params,
  show: typeof kit.openScreen = kit.openScreen,
): void {
  show('/packages_main/pages/worker/worker-detail', params)
  session.viewers.set({ ...session.viewers.get(), [kit.openScreens().length]: pages })
}

/** Goes back to an open screen; if it is open several times, to the lowest. False if it is not open. */
export function backTo(url: string): boolean {
  const routes = kit.openScreens().map(({ route }) => `/${route}`)
  if (routes.at(-1) === url) return true
  return routes.includes(url) && kit.goBack(routes.length - 1 - routes.indexOf(url))
}

/** Goes back and lets the screen that is then on top refresh. */
export function backPageRefresh(delta = 1, returned: kit.Returned = { type: 'refresh' }): void {
  const next = kit.openScreens().at(-1 - delta)
  if (kit.goBack(delta) && next) void refresh(next, returned)
}

/** Tells every open screen, bottom to top, that a login has ended. Records stay as they are. */
export function refreshPagesAll(): void {
  for (const screen of kit.openScreens()) void refresh(screen)
}

type Screen = NonNullable<ReturnType<typeof kit.topScreen>>

/** Refreshes a screen. An error shows as a toast, and does not stop the others. */
async function refresh(screen: Screen, returned?: kit.Returned): Promise<void> {
  try {
    await screen.refreshRequest?.(returned)
  } catch (error) {
    kit.toastError(error)
  }
}
