import deployment from '@deployment'
import { push, ToldError } from '@/kit'
import { accepted, acceptedList } from '@/server/accepted'
import { fileServiceApi } from '@/server/api/fileServiceApi'
import { loginApi } from '@/server/api/loginApi'
import { gatewayApi } from '@/server/api/gatewayApi'
import { saasUserApi } from '@/server/api/saasUserApi'
import { session } from '@/session'

/** Loads who is logged in. The avatar, the rights and the push binding follow by themselves. */
export async function initUser(): Promise<void> {
  const { user } = await duringSession(loginApi.handleUserInfo())
  if (!user) throw new Error('未能读取用户信息')
  session.user.set(user)
  for (const load of [getUserDetailUser, getUserRole, bindDeviceId]) load().catch(() => {})
}

const REGULATOR = 7

/** Regulators work on one platform, and have no company to choose. */
export const isRegulator = (): boolean => session.user.get()?.accType === REGULATOR

/** Asks which family of user-centre calls serves this host. */
export async function intoHostType(): Promise<void> {
  const type = await accepted(duringSession(gatewayApi.getHostType<number>()))
  if (typeof type !== 'number') throw new Error('未能识别服务平台，请稍后重试')
  session.hostType.set(type)
}

/** Loads the avatar. */
export async function getUserDetailUser(): Promise<void> {
  const detail = await accepted(duringSession(saasUserApi.getUserDetailUserId<{ avatarId?: string }>()))
  session.avatarData.set(detail)
  const server = session.baseUrl.get() || deployment.centerServerUrl
  const files = fileServiceApi.generatorDownloadInfo({ pathId: detail.avatarId ?? '' }, { server })
  session.avatarSrc.set((await acceptedList(duringSession(files)))[0] ?? '')
}

/** Loads what the person may see of the data boards. */
export async function getUserRole(): Promise<void> {
  const roles = await acceptedList(duringSession(loginApi.getUserRole<{ trvAppAuth?: string }[]>()))
  session.userRoleData.set(roles)
  // Each role's text begins with a comma, so what stands before the first one is no code.
  const codes = roles.map(({ trvAppAuth = '' }) => trvAppAuth).join('')
  session.userRoleArray.set([...new Set(codes.split(',').slice(1))])
}

async function bindDeviceId(): Promise<void> {
  await loginApi.bindDeviceId({ deviceId: await push.clientId() })
}

/** An answer that comes after a logout, or in somebody else's session, is not kept. */
export async function duringSession<Answer>(asked: Promise<Answer>): Promise<Answer> {
  const token = session.token.get()
  const answer = await asked
  if (session.token.get() !== token) throw new ToldError('登录已变更')
  return answer
}
