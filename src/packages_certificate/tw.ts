import { startLoad, type Load } from '@/components/loading/useLoad'
import { openScreen } from '@/kit'
import { acceptedList } from '@/server/accepted'
import { caServerApi } from '@/server/api/caServerApi'
import { timeNow } from '@/server/api/serverTime'
import { timestampToDate } from '@/values'
import type { InstallAdapter, UseAdapter } from './adapter'
import { hasOwnPlugin, localCertificates } from './plugin'
import type { CaLocalCert } from './protocol'
import { caKeys, caUser } from './session'
import { vendorOf } from './vendors'

/** A certificate, as the CA server sends it. */
export interface ServerCert {
  id: string
  cert_name: string
  /** The owner's identity card number, or a company's credit code. */
  cert_code?: string
  serial_num: string
  enc_serial_number?: string
  /** "1" enabled. */
  use_status: string
  begin_time: number
  end_time: number
  title?: string
  grant_range?: string
  /** Picture of the holder's signature. */
  sign_url?: string
}

/** An order for a certificate that is not installed yet. */
export interface CertOrder {
  id: string | number
  user_name?: string
  user_code?: string
  install_name?: string
  install_card?: string
  install_phone?: string
  out_trade_no?: string
  shenqing_time?: number
  seal_image_url?: string
}

/** One page that is large enough for all certificates. */
export const ALL = { page: 1, page_size: 10_000 }

export const isEnabled = ({ use_status }: { use_status?: unknown }) => String(use_status) === '1'

/** A certificate without an end date never expires. */
export const hasExpired = ({ end_time }: { end_time?: number }, now: number) => !!end_time && end_time < now

/** Why a certificate can't be used on any phone; undefined if it can. */
function faultOf(cert: ServerCert, now: number): [state: string, note: string] | undefined {
  if (!isEnabled(cert)) return ['不可用', '证书已禁用']
  return hasExpired(cert, now) ? ['不可用', '证书已过期'] : undefined
}

export const validityOf = ({ begin_time, end_time }: ServerCert) =>
  [begin_time, end_time].filter(Boolean).map(timestampToDate).join(' - ')

const ownCertificates = (type: string, more?: object) => {
  const { platform_id } = vendorOf(type).factory
  return acceptedList(caServerApi.caCerts<ServerCert[]>({ owner: 1, ...caKeys(), platform_id, ...more, ...ALL }))
}

export function getOrders(type: string): Promise<CertOrder[]> {
  const { factory_type, platform_id } = vendorOf(type).factory
  const wanted = { phone_num: caUser().phone_num, factory_type, platform_id }
  return acceptedList(caServerApi.caCertsOrderList<CertOrder[]>(wanted))
}

/** For certificates that the CA server keeps. Each can be installed on one phone at a time. */
export function twInstall(type: string): InstallAdapter<{ id: string | number; isHere?: boolean }> {
  const DETAILS = '/packages_certificate/pages/QK-TW-CA/QKTW-details'

  let phone: Load<CaLocalCert[]> | undefined

  /** Shows the CA server's list at once. Which of them are on this phone follows when the plugin has answered. */
  async function listOwned() {
    if (phone) void phone.reload()
    const { data: local, fault } = (phone ??= startLoad(() => localCertificates(type)))
    const [certs, now] = await Promise.all([
      ownCertificates(type, { factory_type: vendorOf(type).factory.factory_type }),
      timeNow(),
    ])
    const rowOf = (cert: ServerCert) => {
      const isHere = local.value?.some(({ serialNum }) => serialNum === cert.serial_num)
      const here = isHere ? ['可用', '已安装'] : ['不可用', '已删除或已在其它设备安装']
      const [state = '', note] = faultOf(cert, now) ?? (isHere === undefined ? [] : here)
      return { cert: { ...cert, isHere }, name: cert.cert_name, period: validityOf(cert), state, note }
    }
    return {
      get rows() {
        return certs.map(rowOf)
      },
      get warning() {
        return fault.value?.message
      },
    }
  }

  const listOrders = async () => {
    const orders = await getOrders(type)
    return { rows: orders.map((cert) => ({ cert, name: cert.user_name, state: '未安装' })) }
  }

  return {
    heading: 'CA证书',
    hint: '请在下方选择您需要的CA证书，注意！已下载过的证书可以直接使用，未下载过的证书需要下载后使用。',
    empty: '暂无数据~',
    tabs: [
      { code: 'Have', name: '已下载' },
      { code: 'Not', name: '未下载' },
    ],
    list: (tab) => (tab === 'Not' ? listOrders() : listOwned()),
    open({ id, isHere }, tab) {
      /** 1: on this phone; 2: not on this phone; left out until the plugin has answered. */
      const disable = isHere === undefined ? undefined : isHere ? 1 : 2
      openScreen(DETAILS, { id, factory_type: type, type: tab === 'Not' ? 'not' : 're', disable })
    },
  }
}

type HeldCert = ServerCert & { local?: CaLocalCert }

/** A certificate of 天威 is a pair: one for signing, one for encrypting and decrypting. */
const isEncryption = (request?: string) => request === '2' || request === '3'

export function twUse(type: string): UseAdapter<HeldCert> {
  const { factory } = vendorOf(type)
  const isPair = type.includes('TIAN_WEI')
  const serial = (cert: ServerCert, request?: string) =>
    (isPair && isEncryption(request) ? cert.enc_serial_number : cert.serial_num) ?? ''

  return {
    async list(request) {
      const [certs, local, now] = await Promise.all([ownCertificates(type), localCertificates(type), timeNow()])
      const find = (wanted: string) => local.find(({ serialNum }) => serialNum === wanted)
      return certs
        .filter((cert) => isEnabled(cert) && find(cert.serial_num))
        .map((cert) => {
          const [state, note] = faultOf(cert, now) ?? ['有效', '已安装']
          const held = { ...cert, local: find(serial(cert, request.type)) }
          return { cert: held, name: cert.cert_name, period: validityOf(cert), state, note }
        })
    },
    asksPin: () => true,
    sealKey: (cert) => cert.serial_num,
    key(cert, request) {
      const factoryType = factory.factory_type
      if (type.includes('HUA_CHE')) return { factoryType, userName: cert.local?.userName }
      if (type.includes('CFCA')) return { factoryType, subjectDn: cert.local?.subjectDn }
      const serialNum = serial(cert, request)
      if (!hasOwnPlugin(type)) return { factoryType, serialNum }
      return { factoryType, keyInfo: isEncryption(request) ? { encCertSn: serialNum } : { signCertSn: serialNum } }
    },
    holder: (cert) => cert.cert_code,
    subject: (cert) => cert.local?.subjectDn,
    certificate: (cert) => cert.local?.base64,
    decryptInfo: (cert) => ({
      certTitle: cert.title,
      certNumber: cert.serial_num,
      certCode: cert.cert_code,
      certName: cert.cert_name,
      isEncryptCert: cert.grant_range?.includes('4') ? 1 : 0,
      certCom: factory.factory_type,
      isMobileCert: 1,
      certStarttime: cert.begin_time,
      certEndtime: cert.end_time,
    }),
    answer: (cert, request) => ({ serial_num: serial(cert, request).toLowerCase() }),
  }
}
