import * as kit from '@/kit'

export const HOME_TAB = '/packages_main/pages/tabbar/index'

/** Shows a tab page, or starts over with any other screen. */
export function switchTab(url: string): void {
  if (!kit.switchTab(url)) kit.relaunch(url)
}

/** Leads to a screen: back to it where it is open already. */
export function intoSomePage(url: string): void {
  const screens = kit.openScreens()
  if (isScreen(kit.topScreen(), url)) return
  const place = screens.findIndex((screen) => isScreen(screen, url))
  if (place < 0) switchTab(url)
  else kit.goBack(screens.length - 1 - place)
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

const isScreen = (screen: Screen | undefined, url: string) => `/${screen?.route}` === url

/** A screen that fails to refresh says so, and holds up none of the others. */
async function refresh(screen: Screen, argument?: unknown): Promise<void> {
  try {
    await screen.refreshRequest?.(argument)
  } catch (error) {
    kit.toastError(error)
  }
}
