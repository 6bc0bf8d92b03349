import deployment from '@deployment'
import { emitEvent, NoReply, phoneShell, ToldError } from '@/kit'
import { accepted, acceptedList } from '@/server/accepted'
import { fileServiceApi } from '@/server/api/fileServiceApi'
import { loginApi } from '@/server/api/loginApi'
import { gatewayApi } from '@/server/api/gatewayApi'
import { saasUserApi } from '@/server/api/saasUserApi'
import { session, type UserRecord } from '@/session'

/** Loads who is logged in. The avatar, the rights and the push binding follow by themselves. */
export const initUser = async (): Promise<void> => keepUser(await fetchUser())

/** Loads as which account the person works, where the phone does not know. */
export async function findAccount(): Promise<void> {
  if (!session.user.get()?.accId) await initUser()
}

/** Asks the server who is logged in, and as which account. `token` is that of a login that has not begun yet. */
export async function fetchUser(token?: string): Promise<UserRecord> {
  const { user } = await duringSession(loginApi.handleUserInfo({}, { token }))
  if (!user) throw new Error('未能读取用户信息')
  // It may come as a text.
  return { ...user, accType: Number(user.accType) }
}

export function keepUser(user: UserRecord): void {
  // Another account has rights of its own.
  if (user.accId !== session.user.get()?.accId) {
    session.userRoleData.remove()
    session.userRoleArray.remove()
  }
  session.user.set(user)
  session.lastUser.set(user.userId)
  session.awaited.set(['avatar', 'rights'])
  loadAwaited()
}

const FOLLOWS = { avatar: getUserDetailUser, rights: getUserRole }

/**
 * Loads the avatar and the rights as far as they are missing, and binds the phone. If there is no answer, the next chance
 * tries again.
 */
export function loadAwaited(): void {
  if (!session.token.get()) return
  const account = presentAccount()
  void bindDeviceId(account)
  for (const name of session.awaited.get() ?? []) {
    const settle = () => {
      if (presentAccount() !== account) return
      const left = session.awaited.get()?.filter((other) => other !== name) ?? []
      if (left.length) session.awaited.set(left)
      else session.awaited.remove()
    }
    FOLLOWS[name]().then(settle, (failure) => failure instanceof NoReply || settle())
  }
}

/** The kinds of accounts: `accType` of a user, `subjectType` of a company or person in the list of identities. */
export const ACCOUNT_OF = { person: 1, company: 2, regulator: 7 }

/** Regulators have no company, and work on one platform only. */
export const isRegulator = (): boolean => session.user.get()?.accType === ACCOUNT_OF.regulator

/** Asks which family of user-centre calls serves this host. `token` is that of a login that has not begun yet. */
export async function getHostType(token?: string): Promise<number> {
  const type = await accepted(duringSession(gatewayApi.getHostType<number | string>({}, { token })))
  if (!/^\d+$/.test(String(type))) throw new Error('未能识别服务平台，请稍后重试')
  return Number(type)
}

/** Loads and keeps the avatar. */
export async function getUserDetailUser(): Promise<void> {
  const detail = (await accepted(duringSession(saasUserApi.getUserDetailUserId<{ avatarId?: string }>()))) ?? {}
  session.avatarData.set(detail)
  const server = session.baseUrl.get() || deployment.centerServerUrl
  const files = fileServiceApi.generatorDownloadInfo({ pathId: detail.avatarId ?? '' }, { server })
  session.avatarSrc.set((await acceptedList(duringSession(files)))[0] ?? '')
}

/** Loads and keeps what the person may see of the data boards. */
export async function getUserRole(): Promise<void> {
  const roles = await acceptedList(duringSession(loginApi.getUserRole<{ trvAppAuth?: string }[]>()))
  // Each role's text begins with a comma, so what stands before the first one is no code.
  const codes = roles.map(({ trvAppAuth = '' }) => trvAppAuth).join('')
  session.userRoleData.set(roles)
  session.userRoleArray.set([...new Set(codes.split(',').slice(1))])
  emitEvent('rightsChange')
}

let boundFor: string | undefined

/** Tells the platform how to reach this phone, once for each account and each start, since the phone's id may change. */
async function bindDeviceId(account: string): Promise<void> {
  if (boundFor === account) return
  boundFor = account
  try {
    const deviceId = await phoneShell.pushId?.()
    if (deviceId) return void (await accepted(loginApi.bindDeviceId({ deviceId })))
  } catch {
    // The next chance tries again.
  }
  boundFor = undefined
}

/** The login, and the account with which the person works: one for each company. */
const presentAccount = () => `${session.token.get()} ${session.user.get()?.accId}`

/** Fails if the login or the account has changed before the answer came, so that it is not kept. */
export async function duringSession<Answer>(call: Promise<Answer>): Promise<Answer> {
  const account = presentAccount()
  const answer = await call
  if (presentAccount() !== account) throw new ToldError('登录已变更')
  return answer
}
