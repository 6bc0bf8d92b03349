import { ask, closeOthers, emitEvent, openScreen, storage, toast, topScreen, vault } from '@/kit'
import { forgetPerson, session } from './keys'
import { intoSomePage, LOGIN_SCREEN, refreshPagesAll } from './navigation'

const SURVIVORS = [session.firstEnter, session.changePath, session.localPlatform, session.drafts].map(({ key }) => key)

/** Ends the session on the phone, and lets every open screen refresh. */
export function clearStorageSync(): void {
  forgetPerson()
  endSession()
}

function endSession(): void {
  for (const key of storage.keys()) if (!SURVIVORS.includes(key)) storage.remove(key)
  vault.clear()
  refreshPagesAll()
}

/**
 * Logs out, and shows the login screen. Who `mustReturn`, as after a new password, has not asked for it, and finds what
 * they have typed again.
 */
export function utilGetCurrentPages({ mustReturn = false } = {}): void {
  if (mustReturn) endSession()
  else clearStorageSync()
  emitEvent('platformChange')
  intoSomePage(LOGIN_SCREEN)
}

/** Ends the session and closes all screens but the login, before another one begins. Drafts and the tab's values stay. */
export function startOver(): void {
  closeOthers()
  endSession()
}

/**
 * Ends a login that the server no longer accepts. Company, platform, identity and open screens stay, for when the same
 * person logs in again.
 */
export function endLogin(): void {
  session.token.remove()
  vault.clear()
  refreshPagesAll()
}

/** Whether the login has lapsed, and the person has to log in again. */
export const hasLapsed = (): boolean => !session.token.get() && !!session.loginParam.get()

/**
 * Opens the login screen on top of the present one, and says why. Going back leads to the present screen, or from a tab
 * page to the home tab, which needs no login.
 */
export function askForLogin(reason = '登录失效，请重新登录'): void {
  toast(reason)
  const top = topScreen()
  if (`/${top?.route}` !== LOGIN_SCREEN) openScreen(LOGIN_SCREEN, top?.entry.tab ? { back: true } : {})
}

let isAsking = false

/**
 * Asks whether to log in again, once for all calls that need it. The login screen opens on top, and afterwards leads
 * back.
 */
export async function loginAgain(reason = '登录失效，请重新登录！'): Promise<void> {
  if (isAsking) return
  isAsking = true
  const isWanted = await ask({ title: '提示', text: reason, confirm: '确认' })
  isAsking = false
  // The person may have logged in again in another tab.
  if (isWanted && hasLapsed()) openScreen(LOGIN_SCREEN)
}
