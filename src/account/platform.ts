import deployment from '@deployment'
import { emitEvent } from '@/kit'
import { accepted } from '@/server/accepted'
import { gatewayApi } from '@/server/api/gatewayApi'
import { HOME_TAB, session, switchTab, type PlatformRecord } from '@/session'
import { duringSession, intoHostType } from './user'

/**
 * Lets all business calls go to a platform. `onTenant` runs as soon as that platform has told its tenant id, before the
 * rest of the app hears of the change. Without the id it fails, and says why.
 */
export async function changePlatform(record: PlatformRecord, onTenant?: () => void): Promise<void> {
  for (const place of [session.flashscreenData, session.indexService, session.indexUrl]) place.remove()
  keep(record, session.service, session.baseUrl)
  try {
    await getTenantId()
    onTenant?.()
  } finally {
    saveChangePath()
    intoHostType().catch(() => {})
    emitEvent('platformChange')
  }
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
  const domain = record.platformDomainName || record.domainName
  if (record.platformId) place.set(record)
  if (domain) address.set(deployment.PORT_SCHEME + domain + deployment.PORT_ENV)
}

/** A platform that can't be reached leaves the old id in place, one that refuses leaves none. */
export async function getTenantId(): Promise<void> {
  const reply = await duringSession(gatewayApi.getTenantId<string>())
  session.tenantId.remove()
  const id = await accepted(reply)
  if (!['string', 'number'].includes(typeof id)) throw new Error('未能识别交易平台，请稍后重试')
  session.tenantId.set(id)
}

/** Remembers by login name what was chosen last. The next identity is chosen only afterwards. */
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
