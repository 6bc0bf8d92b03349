import {
  ask,
  clock,
  closeOthers,
  goBack,
  openScreens,
  reasonOf,
  Refused,
  toast,
  toastError,
  ToldError,
  vault,
} from '@/kit'
import { accepted } from '@/server/accepted'
import { loginApi } from '@/server/api/loginApi'
import {
  endLogin,
  forgetPerson,
  hasLapsed,
  HOME_TAB,
  LOGIN_SCREEN,
  session,
  startOver,
  switchTab,
  type LoginForm,
  type LoginResult,
  type UserRecord,
} from '@/session'
import { processStatusUtil } from './routing'
import { leaveSubject } from './subject'
import { duringSession, fetchUser, intoHostType, keepUser } from './user'

const WRONG_PASSWORD = '0000999'
/** Long enough to log in once more, with a code by text message. */
const AT_ONCE_MS = 3 * 60_000

/** Logs in. Tells whether a session has begun, and says why not. Which screen comes next is found out afterwards. */
export async function initLogin(form: LoginForm): Promise<boolean> {
  try {
    const result = await loginApi.handleLogin(form)
    if (result.access_token) return await begin(result, form)
    toast(result.errCode === WRONG_PASSWORD ? '账号密码错误' : result.errMessage || '登录失败，请稍后重试')
  } catch (error) {
    toastError(error)
  }
  return false
}

/** If a session does not begin, the person can try again with the same token. A captcha or a code serves only once. */
async function begin(result: LoginResult, form: LoginForm): Promise<boolean> {
  try {
    void leadOn(await initData(result, form, intoHostType))
    return true
  } catch (error) {
    return !(error instanceof ToldError) && (await asksAgain(error)) && begin(result, form)
  }
}

const asksAgain = (error: unknown) =>
  ask({ title: '登录未完成', text: reasonOf(error), confirm: '重试', cancel: '重新登录' })

/**
 * Begins a session with what `load` brings: all of it or nothing. True if it renews a login that has lapsed: then the
 * person keeps the platform and identity that they had chosen. What the same person has typed outlasts every login.
 */
export async function initData(result: LoginResult, form: LoginForm, load: () => Promise<void>): Promise<boolean> {
  const token = result.access_token!
  let user = await fetchUser(token)
  const isSamePerson = user.userId === session.lastUser.get()
  // Not who has logged out here: the next person on this phone may be another one.
  const isExpected = isSamePerson && (!!session.token.get() || hasLapsed())
  if (form.code && session.lastUser.get() && !isExpected && !(await isMeant(user))) throw new Error(NOT_MEANT)
  // If a renewed login lapses again at once, its platform refuses it. Then another one can be chosen.
  const hasJustRenewed = clock.now() - (session.loginParam.get()?.renewedAt ?? 0) < AT_ONCE_MS
  // A link from outside leads to the deployment's own platform, whichever was chosen before.
  const isBack = hasLapsed() && isSamePerson && !form.code && !hasJustRenewed
  // Until the server works for the company that the phone shows, the login does not begin.
  const isGranted = isBack && (await workForSame(token))
  if (isBack) user = await fetchUser(token)
  if (!isSamePerson) forgetPerson()
  if (!isBack) startOver()
  try {
    const renewedAt = isBack ? clock.now() : undefined
    session.loginParam.set({ username: form.username, telephone: form.telephone, renewedAt })
    // The code of a text message stands in the same field, and is no password.
    vault.set((form.grant_type === 'password' && form.password) || '')
    session.token.set(token)
    keepUser(user)
    if (!isBack) await load()
    return isGranted
  } catch (error) {
    giveUp(isBack)
    throw error
  }
}

/**
 * The platform's login page remembers people by itself, also after they have logged out here. On a shared phone it may
 * log in somebody else than the one who has followed the link, and who would then decide in that name.
 */
const isMeant = ({ userNickName }: UserRecord) =>
  ask({
    title: '确认账号',
    text: `此链接将以“${userNickName || '其他账号'}”登录。如非本人，请取消。`,
    confirm: '继续登录',
  })
const NOT_MEANT = '已取消登录，请返回后用本人账号登录'

const giveUp = (isBack: boolean) => (isBack ? endLogin() : startOver())

/** Opens the next screen after a login. If something fails, the person reads why, and can try again. */
async function leadOn(isBack: boolean): Promise<void> {
  try {
    if (isBack && closeLogin()) return
    if (isBack && session.identity.get()) switchTab(HOME_TAB)
    else await processStatusUtil()
  } catch (error) {
    // The person was logged out meanwhile, and has been told.
    if (!session.token.get()) return
    if (await asksAgain(error)) return leadOn(isBack)
    giveUp(isBack)
  }
}

/** Goes back to the screen below the login, unless the person is there already. False if there is none. */
function closeLogin(): boolean {
  const routes = openScreens().map(({ route }) => `/${route}`)
  const at = routes.lastIndexOf(LOGIN_SCREEN)
  if (at > 0) goBack(routes.length - at)
  return at !== 0
}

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
    leaveSubject()
    closeOthers()
    return false
  }
}
