import deployment from '@deployment'
import { emitEvent } from '@/kit'
import { accepted } from '@/server/accepted'
import { gatewayApi } from '@/server/api/gatewayApi'
import { HOME_TAB, session, switchTab, type PlatformRecord } from '@/session'
import { duringSession, getHostType } from './user'

/**
 * Lets all business calls go to a platform, once its tenant id and host type are known. As what the person works there has
 * to be chosen next. `onTenant` runs before the rest of the app hears of the change. A platform that refuses or does not
 * answer leaves everything as it was.
 */
export async function changePlatform(record: PlatformRecord, onTenant?: () => void): Promise<void> {
  const tenantId = await askTenantId(addressOf(record))
  const hostType = await getHostType()
  for (const place of [session.flashscreenData, session.indexService, session.indexUrl]) place.remove()
  keep(record, session.service, session.baseUrl)
  session.tenantId.set(tenantId)
  session.hostType.set(hostType)
  const before = session.identity.get()
  session.identity.remove()
  onTenant?.()
  saveChangePath(session.identity.get() ?? before)
  emitEvent('platformChange')
}

/** Shows a platform's public information without leaving the present one. */
export const changeIndexPlatform = (record: PlatformRecord): void =>
  keep(record, session.indexService, session.indexUrl)

export const changeIdentity = (code: string): void => session.identity.set(code)

/** Where people work who have no platform to choose: regulators, and those without a company. */
export const workOnDefaultPlatform = (): Promise<void> =>
  changePlatform(deployment.defaultPlatformRecord, () => {
    changeIdentity('purchaseSystem')
    switchTab(HOME_TAB)
  })

function keep(record: PlatformRecord, place: typeof session.service, address: typeof session.baseUrl): void {
  if (record.platformId) place.set(record)
  else place.remove()
  address.set(addressOf(record))
}

/** A platform without a host of its own is served by the deployment's. */
function addressOf({ platformDomainName, domainName }: PlatformRecord): string {
  const domain = platformDomainName || domainName
  return domain ? deployment.PORT_SCHEME + domain + deployment.PORT_ENV : deployment.requestUrl
}

/** Asks a platform for its tenant id, by its address; without one the present platform. */
async function askTenantId(platform?: string): Promise<string> {
  const id = await accepted(duringSession(gatewayApi.getTenantId<string>({}, { server: platform })))
  if (!['string', 'number'].includes(typeof id)) throw new Error('未能识别交易平台，请稍后重试')
  return id
}

/** Keeps the tenant id of the present platform. */
export const getTenantId = async (): Promise<void> => session.tenantId.set(await askTenantId())

/** As what the person worked before they chose this platform. */
export const identityBefore = () => session.changePath.get()?.[session.loginParam.get()?.username ?? '']?.identity

/** Remembers by login name what was chosen last. The next identity is chosen only afterwards. */
function saveChangePath(identity = ''): void {
  const name = session.loginParam.get()?.username
  if (!name) return
  const choice = {
    accountId: session.identityData.get()?.accountId,
    identity,
    platformId: session.service.get()?.platformId,
  }
  session.changePath.set({ ...session.changePath.get(), [name]: choice })
}
