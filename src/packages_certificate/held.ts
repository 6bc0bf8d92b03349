import { clock, storage, toast } from '@/kit'
import type { ListItemField } from '@/components/rows/QkListItem.vue'
import { accepted } from '@/server/accepted'
import { caServerApi } from '@/server/api/caServerApi'
import { saasUserApi, type Person } from '@/server/api/saasUserApi'
import { timeNow } from '@/server/api/serverTime'
import { session, type CaUser } from '@/session'
import type { CertRow, Company, InstallAdapter, UseAdapter } from './adapter'
import { caPluginFunction, caPluginDone } from './plugin'
import type { CertKey, CaLocalCert, Owner } from './protocol'
import { scan } from './scan'
import { caUser } from './session'
import { vendorOf } from './vendors'

/** The differences between vendors whose plugin keeps the certificates on the phone. */
export interface Keeper {
  empty: string
  nameOf: (cert: CaLocalCert) => string | undefined
  details: (cert: CaLocalCert) => ListItemField[]
  start: (type: string) => Promise<unknown>
  /** Parameters that say whose certificates to list. */
  owner: (person: Person, user: CaUser) => Owner
  /** Parameters that say for whom a new certificate is. */
  order: (person: Person, user: CaUser, company?: Company) => Owner
  /** The storage key under which the list waits for the screen that answers a code. */
  storedAs: string
  /** What is reported to the CA server about a certificate: on the install screen, and when it is used. */
  reports: (cert: CaLocalCert) => { here: object; inUse: object[] }
  asksPin: UseAdapter['asksPin']
  sealKey: (cert: CaLocalCert) => unknown
  key: (cert: CaLocalCert, person: Person) => CertKey
}

async function getPerson(): Promise<Person> {
  const userId = session.user.get()?.userId
  return (userId && (await accepted(saasUserApi.getUserById({ userId })))) || {}
}

/** The person. Fails unless they were certified with an identity card: nobody else gets a certificate. */
export async function getProvenPerson(): Promise<Person> {
  const person = await getPerson()
  if (Number(person.certType ?? -1) !== 0) throw new Error('您实名认证时证件类型不是身份证，请联系客服')
  if (!person.nickName) throw new Error('您实名认证时，姓名未填写')
  if (!person.certNo) throw new Error('您实名认证时，身份证未填写')
  return person
}

/** Texts such as "2026-01-31 08:00:00", in the phone's own time. */
const timeOf = (text?: string | null) => new Date((text ?? '').replace(/-/g, '/')).getTime()

/** A certificate without an end date never expires. */
const hasExpired = (cert: CaLocalCert, now: number) => now >= timeOf(cert.endDate)

const rowOf = (keeper: Keeper, cert: CaLocalCert, now: number): CertRow<CaLocalCert> => ({
  cert,
  name: keeper.nameOf(cert),
  period: [cert.startDate, cert.endDate].filter(Boolean).join(' - '),
  ...(hasExpired(cert, now) ? { state: '不可用', note: '证书已过期' } : { state: '可用', note: '已安装' }),
})

async function listHeld(type: string, keeper: Keeper, person: Person): Promise<CaLocalCert[]> {
  await keeper.start(type)
  const { data, certList } = await caPluginFunction(type, 'getLocalList', { keyInfo: keeper.owner(person, caUser()) })
  return data ?? certList ?? []
}

/** Sends a report to the CA server. Errors are ignored. */
function report(type: string, person: Person, cert: CaLocalCert, own: object): void {
  const { phone_num, api_token } = caUser()
  const { factory_type, platform_id } = vendorOf(type).factory
  const form = {
    factory_type,
    phone_num,
    api_token,
    business_type: 1,
    platform_id,
    user_name: encodeURIComponent(person.nickName ?? ''),
    user_code: person.certNo,
    title: encodeURIComponent(cert.subjectDn ?? ''),
    serial_Num: cert.signCertSn,
    zhengshu_valid_begin_date: timeOf(cert.startDate),
    zhengshu_valid_end_date: timeOf(cert.endDate),
    ...own,
  }
  caServerApi.caCallBackWithoutOrder(form).catch(() => {})
}

/**
 * The install screen. The plugin is asked for its list until that has a certificate; afterwards only a new one changes
 * the list.
 */
export function heldInstall(type: string, keeper: Keeper) {
  let certs: CaLocalCert[] = []
  /** After an installation that failed the certificate may be there all the same: the plugin is asked for its list again. */
  let isUnsure = false
  const tell = (person: Person, seen: CaLocalCert[]) => {
    for (const cert of seen) report(type, person, cert, keeper.reports(cert).here)
  }

  async function install(company?: Company): Promise<void> {
    const person = await getProvenPerson()
    const order = { data: keeper.order(person, caUser(), company) }
    const installing = caPluginDone(type, 'installCert', order)
    installing.catch(() => (isUnsure = true))
    const data = (await installing).data ?? []
    // One plugin returns only the new certificate, the other one all of them. If no others are known, it is asked for them.
    certs = Array.isArray(data) ? data : certs.length ? [...certs, data] : []
    tell(person, [data].flat())
    toast('安装成功')
  }

  const adapter: InstallAdapter<CaLocalCert> = {
    hint: '请在下方选择您需要的CA证书，注意！已下载过的证书可以直接使用，未下载过的证书需要下载后使用。',
    empty: keeper.empty,
    async list() {
      if (!certs.length || isUnsure) {
        const person = await getPerson()
        const found = await listHeld(type, keeper, person)
        // A plugin that refuses seems to have none.
        if (found.length) [certs, isUnsure] = [found, false]
        tell(person, found)
      }
      return { rows: certs.map((cert) => rowOf(keeper, cert, clock.now())) }
    },
    details: keeper.details,
    scan: () => scan(() => storage.set(keeper.storedAs, certs)),
  }
  return { adapter, install }
}

export function heldUse(type: string, keeper: Keeper): UseAdapter<CaLocalCert> {
  const { factory_type, platform_id } = vendorOf(type).factory
  let person: Person = {}
  let now = 0

  return {
    async list() {
      const [proven, time] = await Promise.all([getProvenPerson(), timeNow()])
      person = proven
      now = time
      const kept = storage.get<CaLocalCert[]>(keeper.storedAs)
      storage.remove(keeper.storedAs)
      const certs = kept?.length ? kept : await listHeld(type, keeper, person)
      for (const cert of certs) {
        for (const own of keeper.reports(cert).inUse) report(type, person, cert, own)
      }
      return certs.map((cert) => rowOf(keeper, cert, now))
    },
    asksPin: keeper.asksPin,
    sealKey: keeper.sealKey,
    key: (cert) => keeper.key(cert, person),
    holder: (cert) => cert.cert_code,
    subject: (cert) => cert.subjectDn,
    certificate: (cert, request) => (request === '2' || request === '3' ? cert.encCert : cert.signCert),
    decryptInfo: (cert) => ({
      certTitle: cert.subjectDn,
      certNumber: cert.encCertSn?.toLowerCase(),
      certCode: '',
      certName: keeper.nameOf(cert),
      isEncryptCert: hasExpired(cert, now) ? 0 : 1,
      certCom: factory_type,
      isMobileCert: 1,
      certStarttime: cert.startDate,
      certEndtime: cert.endDate,
    }),
    answer: (cert) => ({ serial_num: cert.signCertSn?.toLowerCase() ?? '', platform_id }),
  }
}

const ORGANISATION = '2'
export const isOrganisation = ({ certType }: CaLocalCert) => String(certType) === ORGANISATION

/** The rows of a certificate's details: first the owner, then `facts`, and at the end the PIN and the seal. */
export const heldDetails = (cert: CaLocalCert, facts: [title: string, value?: string][]): ListItemField[] =>
  [
    ['证书类型', isOrganisation(cert) ? '机构证书' : '个人证书'],
    isOrganisation(cert) ? ['企业代码', cert.orgCode] : ['个人代码', cert.cardNum],
    ...facts,
    ['证书密码', '******'],
    ['电子签章', ''],
  ].map(([title, value]) => ({ title, ruleData: { value }, rule: 'value' }))
