import { ask, closeOthers, emitEvent, openScreen, storage, toast, topScreen, vault } from '@/kit'
import { forgetTab, session } from './keys'
import { intoSomePage, LOGIN_SCREEN, refreshPagesAll } from './navigation'

const SURVIVORS = [session.firstEnter.key, session.changePath.key, session.localPlatform.key]

/** Ends the session on the phone, and lets every open screen refresh. */
export function clearStorageSync(): void {
  for (const key of storage.keys()) if (!SURVIVORS.includes(key)) storage.remove(key)
  vault.clear()
  forgetTab()
  refreshPagesAll()
}

/** Logs out, as the person asked, and shows the login screen. */
export function utilGetCurrentPages(): void {
  clearStorageSync()
  emitEvent('platformChange')
  intoSomePage(LOGIN_SCREEN)
}

/** Makes room for somebody else: of the session before, neither data nor screens are left. */
export function startOver(): void {
  closeOthers()
  clearStorageSync()
}

/**
 * Ends a login that the server no longer knows. Only what proves it goes: whom the person works for, where, as what, and
 * their open screens wait until they have logged in again.
 */
export function endLogin(): void {
  session.token.remove()
  session.loginData.remove()
  vault.clear()
  refreshPagesAll()
}

/** Whether the session waits for its person to log in again. */
export const hasLapsed = (): boolean => !session.token.get() && !!session.loginParam.get()

const isAtLogin = () => `/${topScreen()?.route}` === LOGIN_SCREEN

/**
 * Says that a new login is needed and shows the login screen, over whatever the person has begun. From there they can go
 * back to it; from a tab they get to the home tab, which needs no login.
 */
export function askForLogin(): void {
  toast('登录失效，请重新登录')
  if (!isAtLogin()) openScreen(LOGIN_SCREEN, topScreen()?.entry.tab ? { back: true } : {})
}

/** Offers a new login to somebody who is reading or writing. It opens over what they see, and leads back there. */
export async function loginAgain(): Promise<void> {
  if (isAtLogin()) return
  const question = { title: '提示', text: '登录失效，请重新登录！', confirm: '重新登录' }
  // Another tab may have seen to it meanwhile.
  if ((await ask(question)) && hasLapsed()) openScreen(LOGIN_SCREEN)
}
