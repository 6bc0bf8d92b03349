import deployment from '@deployment'
import { ask, pageAddress, tabStorage, vault } from '@/kit'
import { loginApi } from '@/server/api/loginApi'
import { session, stored, type LoginForm, type UserRecord } from '@/session'
import { initData } from './login'
import { getTenantId } from './platform'
import { fetchUser, getHostType } from './user'

/**
 * Whoever follows a link from outside may not be logged in here. Then the platform's own login page logs them in and
 * sends the browser back with a code. Only a code that this tab has asked for counts.
 */
const loginState = stored<string>('qk_login_state', tabStorage)

/** Leaves the app for the platform's login page, which leads back to `returnAddress`. */
export function leaveForLogin(returnAddress: string): void {
  const state = Array.from(crypto.getRandomValues(new Uint32Array(4)), (part) => part.toString(36)).join('')
  loginState.set(state)
  const back = encodeURIComponent(returnAddress)
  pageAddress.leaveFor(
    `${deployment.requestUrl}/uaa/oauth/authorize1?client_id=purchaseSystem&redirect_uri=${back}&response_type=code&state=${state}`,
  )
}

/**
 * Begins a purchaser's session on the deployment's own platform, with the code that the browser has brought back. The
 * session is whole or does not begin. The code is handed in at the page's own server unless another one is named.
 */
export async function loginByCode(
  brought: { code?: string; state?: string },
  returnAddress: string,
  server = new URL(pageAddress.read()).origin,
): Promise<void> {
  const state = loginState.get()
  loginState.remove()
  if (!state || brought.state !== state) throw new Error(FAILED)

  const form: LoginForm = {
    client_id: deployment.clientId,
    client_secret: deployment.clientSecret,
    grant_type: 'authorization_code',
    code: brought.code,
    redirect_uri: returnAddress,
  }
  const { access_token: token, refresh_token: refreshToken, errMessage } = await loginApi.handleLogin(form, server)
  if (!token) throw new Error(errMessage || FAILED)
  const user = await fetchUser(token)
  const hostType = await getHostType(token)
  const tenantId = await getTenantId(deployment.requestUrl, token)
  // Asked last: if anything failed after a yes, the person would go on in the session of the one before.
  if (!(await isMeant(user))) throw new Error('已取消登录，请返回后用本人账号登录')

  initData(token, form, user, hostType)
  vault.refreshToken = refreshToken
  session.tenantId.set(tenantId)
  session.identity.set('purchaseSystem')
  session.baseUrl.set(deployment.requestUrl)
}

const FAILED = '登录失败，请稍后重试'

/**
 * The platform's login page remembers people by itself, also after they have logged out here. On a shared phone it may
 * log in somebody else than the one who has followed the link, and who would then decide in that name.
 */
async function isMeant({ userId, userNickName }: UserRecord): Promise<boolean> {
  const isNewPhone = !session.lastUser.get()
  const isPresent = userId === session.user.get()?.userId
  const text = `此链接将以“${userNickName || '其他账号'}”登录。如非本人，请取消。`
  return isNewPhone || isPresent || ask({ title: '确认账号', text, confirm: '继续登录' })
}
