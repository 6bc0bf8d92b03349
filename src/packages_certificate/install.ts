import { reasonOf, toast } from '@/kit'
import { accepted } from '@/server/accepted'
import { caServerApi } from '@/server/api/caServerApi'
import { caPluginDone, enclose, halfMark, hasOwnPlugin, startPlugin } from './plugin'
import type { Download } from './protocol'
import { getCertificate, type CaCertRecord } from './records'
import { caUser } from './session'
import { TIAN_WEI_BUSINESS, vendorOf } from './vendors'

interface Wanted extends Partial<Pick<CaCertRecord, 'cert'>>, Pick<CaCertRecord, 'certOrder'> {
  type: string
  pin: string
}

/** The plugin needs this pause between the signing certificate and the second one. */
const BETWEEN_MS = 3000

/**
 * Certificates that are installed but could not be reported to the CA server yet, by the id of the order or
 * certificate.
 */
const unreported = new Map<string, () => Promise<void>>()
export const isUnreported = (id: string) => unreported.has(id)

/**
 * Installs a certificate on this phone, and reports it to the CA server. If only the report failed, the next try only
 * sends that.
 */
export async function installCertificate(id: string, wanted: () => Wanted): Promise<void> {
  const report = unreported.get(id) ?? (await install(wanted()))
  unreported.set(id, report)
  try {
    await report()
  } catch (error) {
    throw new Error(`证书已安装，但未能通知CA服务器，请重试：${reasonOf(error)}`)
  }
  unreported.delete(id)
}

/**
 * Installs a certificate, and returns the function that reports it. `cert`: the certificate has been on a phone before.
 */
async function install({ type, pin, cert, certOrder }: Wanted): Promise<() => Promise<void>> {
  const { factory_type, platform_id } = vendorOf(type).factory
  const { phone_num, api_token } = caUser()
  const isTianWei = type.includes('TIAN_WEI')
  const isHuaChe = type.includes('HUA_CHE')
  const owner = isHuaChe && { userName: certOrder.user_name }
  await startPlugin(type)
  const params = enclose(type, 'infoParam', { factoryType: factory_type, pin, ...owner })
  const { data = '' } = await caPluginDone(type, 'getP10', params)
  const p10 = encodeURIComponent(data)

  const order = {
    out_trade_no: certOrder.out_trade_no,
    apply_time: certOrder.shenqing_time,
    user_code: certOrder.user_code,
  }
  const business = isTianWei && { business_type: TIAN_WEI_BUSINESS }
  const issue = (tag: 0 | 1) =>
    accepted(
      caServerApi.caNotdownload<Download>({
        factory_type,
        platform_id,
        phone_num,
        api_token,
        ...order,
        pin,
        certDays: 365,
        tag,
        ...(isHuaChe ? { p10, doubleP10: p10, device_id: p10 } : { cert_req_buf: p10 }),
        ...(isTianWei && { isDouble: 1 }),
        ...business,
      }),
    )
  const issueAgain = (serials: { serial_num?: string; encserial_Num?: string }) =>
    accepted(
      caServerApi.caReDownload<Download>({
        factory_type: String(factory_type),
        phone_num,
        api_token,
        P10: p10,
        ...serials,
      }),
    )
  const put = async (download: Download) => {
    const vendorCode = !hasOwnPlugin(type) && { factoryType: factory_type }
    const params = { ...download, ...vendorCode, ...owner, ...(isTianWei && { pin }) }
    const { cert: installed, data: other } = await caPluginDone(type, 'installCert', enclose(type, 'data', params))
    return installed ?? other ?? {}
  }

  async function installWhole(issued: Promise<Download>) {
    const download = await issued
    await put(download)
    toast('安装成功')
    return download
  }

  /** If a pair of 天威 was on a phone before, its two certificates are downloaded one by one. */
  async function installPair({ enc_serial_number }: CaCertRecord['cert']) {
    const { cert_sign } = await issue(1)
    const { m_serialNumber, serialNum } = await put({ cert_sign, cert_enc: '', cert_enc_key: '' })
    const half = halfMark(m_serialNumber || serialNum)
    half.set(true)
    toast('签名证书安装成功')
    await new Promise((resolve) => setTimeout(resolve, BETWEEN_MS))
    const download = await issueAgain({ serial_num: m_serialNumber || serialNum, encserial_Num: enc_serial_number })
    await put(download)
    half.remove()
    toast('加密证书安装成功')
    return download
  }

  const installAgain = (held: CaCertRecord['cert']) =>
    isTianWei ? installPair(held) : installWhole(issueAgain({ serial_num: held.serial_num }))

  const download = await (cert ? installAgain(cert) : installWhole(issue(0)))
  return async () => {
    // The CA login may be a newer one by now.
    const { phone_num, api_token } = caUser()
    const cert_id = download.cert_id ?? cert?.id ?? ''
    const present = await getCertificate(cert_id)
    await accepted(
      caServerApi.caDownloadCallback({
        factory_type,
        phone_num,
        api_token,
        ...order,
        cert_id,
        pin,
        ...business,
        ...(cert && { oldSerial_Num: String(cert.serial_num), serial_Num: present.cert.serial_num }),
      }),
    )
  }
}
