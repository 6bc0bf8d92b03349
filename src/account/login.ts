import { ask, clock, goBack, openScreens, reasonOf, Refused, toast, toastError, ToldError, vault } from '@/kit'
import { accepted } from '@/server/accepted'
import { loginApi } from '@/server/api/loginApi'
import {
  forgetPerson,
  hasLapsed,
  HOME_TAB,
  LOGIN_SCREEN,
  session,
  startOver,
  switchTab,
  type LoginForm,
  type UserRecord,
} from '@/session'
import { processStatusUtil } from './routing'
import { duringSession, fetchUser, getHostType, keepUser, loadAwaited } from './user'

const WRONG_PASSWORD = '0000999'
/** Long enough to log in once more, with a code by text message. */
const AT_ONCE_MS = 3 * 60_000

/** Logs in. Tells whether a session has begun, and says why not. Which screen comes next is found out afterwards. */
export async function initLogin(form: LoginForm): Promise<boolean> {
  try {
    const result = await loginApi.handleLogin(form)
    if (result.access_token) {
      const hasBegun = await begin(result.access_token, form)
      if (hasBegun) vault.refreshToken = result.refresh_token
      return hasBegun
    }
    toast(result.errCode === WRONG_PASSWORD ? '账号密码错误' : result.errMessage || '登录失败，请稍后重试')
  } catch (error) {
    toastError(error)
  }
  return false
}

/** If a session does not begin, the person can try again with the same token. A captcha or a code serves only once. */
async function begin(token: string, form: LoginForm): Promise<boolean> {
  try {
    const user = await fetchUser(token)
    if (mayGoOn(user) && (await workForSame(token))) {
      // Asked again, because the account has changed with the company.
      keepLogin(token, form, await fetchUser(token), clock.now())
    } else initData(token, form, user, await getHostType(token))
    void leadOn()
    return true
  } catch (error) {
    return !(error instanceof ToldError) && (await asksAgain(error)) && begin(token, form)
  }
}

const asksAgain = (error: unknown) =>
  ask({ title: '登录未完成', text: reasonOf(error), confirm: '重试', cancel: '重新登录' })

/**
 * Whether only the login of the same person has lapsed. If it had been renewed just before, the platform refuses it, and
 * the person has to be able to choose another one.
 */
const mayGoOn = ({ userId }: UserRecord) =>
  hasLapsed() &&
  userId === session.lastUser.get() &&
  clock.now() - (session.loginParam.get()?.renewedAt ?? 0) >= AT_ONCE_MS

/** Tells the server again for which company the person works. It may refuse that by now. */
async function workForSame(token: string): Promise<boolean> {
  const company = session.identityData.get()
  if (!company) return true
  try {
    await accepted(duringSession(loginApi.changeAcc({ accId: company.accountId }, { token })))
    session.isChangingSubject.remove()
    return true
  } catch (failure) {
    if (!(failure instanceof Refused)) throw failure
    toastError(failure)
    return false
  }
}

/** Begins a session in place of the one before. What the same person has typed outlasts every login. */
export function initData(token: string, form: LoginForm, user: UserRecord, hostType: number): void {
  if (user.userId !== session.lastUser.get()) forgetPerson()
  startOver()
  session.hostType.set(hostType)
  keepLogin(token, form, user)
}

function keepLogin(token: string, form: LoginForm, user: UserRecord, renewedAt?: number): void {
  session.loginParam.set({ username: form.username, telephone: form.telephone, renewedAt })
  // The code of a text message stands in the same field, and is no password.
  vault.set((form.grant_type === 'password' && form.password) || '')
  keepUser(user)
  // Comes last, so that nobody is half logged in where the storage is full.
  session.token.set(token)
  loadAwaited()
}

/** Opens the next screen after a login. If something fails, the person reads why, and can try again. */
async function leadOn(): Promise<void> {
  const routes = openScreens().map(({ route }) => `/${route}`)
  const at = routes.lastIndexOf(LOGIN_SCREEN)
  try {
    // A renewed login has left the other screens open.
    if (at > 0) goBack(routes.length - at)
    else if (!session.identity.get()) await processStatusUtil()
    else if (at === 0) switchTab(HOME_TAB)
  } catch (error) {
    // The person was logged out meanwhile, and has been told.
    if (!session.token.get()) return
    if (await asksAgain(error)) return leadOn()
    startOver()
  }
}
