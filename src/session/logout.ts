import { emitEvent, openScreen, storage, toast, vault } from '@/kit'
import { session } from './keys'
import { backTo, intoSomePage, LOGIN_SCREEN, refreshPagesAll } from './navigation'

const SURVIVORS = [session.firstEnter.key, session.changePath.key, session.localPlatform.key]

/** Ends the session on the phone, and as a rule lets every open screen refresh. */
export function clearStorageSync({ refresh = true } = {}): void {
  for (const key of storage.keys()) if (!SURVIVORS.includes(key)) storage.remove(key)
  vault.clear()
  if (refresh) refreshPagesAll()
}

/** Logs out, as the person asked, and shows the login screen. */
export function utilGetCurrentPages(): void {
  clearStorageSync()
  emitEvent('platformChange')
  intoSomePage(LOGIN_SCREEN)
}

/** Says that a new login is needed and shows the login screen, once. */
export function askForLogin(): void {
  toast('登录失效，请重新登录')
  if (!backTo(LOGIN_SCREEN)) openScreen(LOGIN_SCREEN)
}

/** Ends a session that the server no longer knows. */
export function endLapsedSession(how?: { refresh: boolean }): void {
  clearStorageSync(how)
  emitEvent('platformChange')
  askForLogin()
}
