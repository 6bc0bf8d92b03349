import deployment from '@deployment'
import { emitEvent } from '@/kit'
import { accepted } from '@/server/accepted'
import { gatewayApi } from '@/server/api/gatewayApi'
import { HOME_TAB, session, switchTab, type PlatformRecord } from '@/session'
import { duringSession, findAccount, getHostType } from './user'

/**
 * Switches to a platform: from now on all business calls go there. If it refuses or does not answer, nothing changes.
 * The identity has to be chosen anew, unless `onTenant` sets one before the rest of the app hears of the change.
 */
export async function changePlatform(record: PlatformRecord, onTenant?: () => void): Promise<void> {
  const tenantId = await getTenantId(addressOf(record))
  // The host type is that of the platform that was asked for its tenant last.
  const hostType = await getHostType()
  for (const place of [session.flashscreenData, session.indexService, session.indexUrl]) place.remove()
  keep(record, session.service, session.baseUrl)
  session.tenantId.set(tenantId)
  session.hostType.set(hostType)
  session.identity.remove()
  onTenant?.()
  saveChangePath()
  emitEvent('platformChange')
}

/** Shows a platform's public information without leaving the present one. */
export const changeIndexPlatform = (record: PlatformRecord): void =>
  keep(record, session.indexService, session.indexUrl)

export function changeIdentity(code: string): void {
  session.identity.set(code)
  saveChangePath()
}

/**
 * Regulators, and people without a company, can't choose a platform: they work on the deployment's own one. Whoever has
 * gone elsewhere meanwhile (`isAwaited`) stays there.
 */
export async function workOnDefaultPlatform(isAwaited = () => true): Promise<void> {
  await findAccount()
  await changePlatform(deployment.defaultPlatformRecord, () => {
    changeIdentity('purchaseSystem')
    if (isAwaited()) switchTab(HOME_TAB)
  })
}

function keep(record: PlatformRecord, place: typeof session.service, address: typeof session.baseUrl): void {
  if (record.platformId) place.set(record)
  else place.remove()
  address.set(addressOf(record))
}

/** A platform that names no host lies on the deployment's own server. */
function addressOf({ platformDomainName, domainName }: PlatformRecord): string {
  const domain = platformDomainName || domainName
  return domain ? deployment.PORT_SCHEME + domain + deployment.PORT_ENV : deployment.requestUrl
}

/** Asks a platform for its tenant id. `token` is that of a login that has not begun yet. */
export async function getTenantId(server: string, token?: string): Promise<string> {
  const id = await accepted(duringSession(gatewayApi.getTenantId<string | number>({}, { server, token })))
  if (!['string', 'number'].includes(typeof id)) throw new Error('未能识别交易平台，请稍后重试')
  return String(id)
}

/** Remembers what this person has chosen, for their next login. */
function saveChangePath(): void {
  const name = session.loginParam.get()?.username
  if (!name) return
  const choice = {
    accountId: session.identityData.get()?.accountId,
    identity: session.identity.get() ?? '',
    platformId: session.service.get()?.platformId,
  }
  session.changePath.set({ ...session.changePath.get(), [name]: choice })
}
