import { openScreen, relaunch, topScreen } from '@/kit'
import { HOME_TAB, LOGIN_SCREEN, session } from '@/session'

/** Business is for those who are logged in. The data board logs in by itself. */
const BUSINESS = /^packages_(subtree_business|project\/pages(?!-database))/

let linked: ReturnType<typeof topScreen>

/** Whoever starts the app by a link to a record, and is not logged in, does so first. */
export function logInFirst(): void {
  const screen = topScreen()!
  if (session.token.get() || !BUSINESS.test(screen.route)) return
  linked = screen
  relaunch(LOGIN_SCREEN)
}

/** The way from the login ends on the home tab. From there the link leads on. */
export function followLink(opened: string): void {
  if (!linked || `/${opened}` !== HOME_TAB) return
  const { route, query } = linked
  linked = undefined
  if (session.token.get()) queueMicrotask(() => openScreen(`/${route}`, query))
}
