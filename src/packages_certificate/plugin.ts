import { nativePlugin, Refused } from '@/kit'
import deployment from '@deployment'
import { FAILURES, TIAN_WEI_CODE, vendorOf } from './vendors'

/** A certificate that a plugin has on this phone. Which fields it has depends on the vendor. */
export interface LocalCert {
  serialNum?: string
  subjectDn?: string
  base64?: string

  signCertSn?: string
  encCertSn?: string
  signCert?: string
  encCert?: string
  /** Texts such as "2026-01-31 08:00:00". */
  startDate?: string
  endDate?: string
  /** "2" an organisation's, else a person's. */
  certType?: string
  orgCode?: string
  cardNum?: string
  offlinePolicy?: unknown
  trustNumber?: string
  msspId?: string
  user?: string
  cert_code?: string
}

export interface PluginResult {
  /** 0 done, -1020 refused for a reason that the person reads as it stands. */
  code: number
  msg?: string
  message?: string
  data?: any
  certList?: LocalCert[]
  signature?: string
  encrypt?: string
  source?: string
  errorMsg?: string
  cert?: { serialNum?: string; m_serialNumber?: string }
}

export const REFUSED = -1020

/**
 * Runs an operation of a vendor's plugin. It fails with a text that can be shown. A phone without certificates answers an
 * empty list; one without the plugin fails.
 */
export async function caPlugin(type: string, operation: string, params?: object): Promise<PluginResult> {
  const answer = await nativePlugin(vendorOf(type).plugin).call(operation, params && withPluginCode(params))
  const reply = read(answer)
  const code = Number(reply.code ?? Number.NaN)
  if (code === 0) return { ...reply, code }
  if (operation === 'getLocalList') return { code: 0, certList: [], data: reply.data ?? [], msg: '本地无证书' }
  if (operation === 'certDecrypt') return { code: 1, source: '', msg: FAILURES.certDecrypt }
  if (code === REFUSED) return { ...reply, code }
  throw new Refused(reply.message || FAILURES[operation] || '操作失败，请稍后重试')
}

/** Runs an operation of a vendor's plugin whose refusal ends the work: it becomes an error. */
export async function caPluginDone(type: string, operation: string, params?: object): Promise<PluginResult> {
  const result = await caPlugin(type, operation, params)
  if (result.code !== 0) throw new Refused(result.message || result.msg || FAILURES[operation])
  return result
}

function read(answer: unknown): Partial<PluginResult> {
  if (typeof answer === 'string') return answer.startsWith('{') ? JSON.parse(answer) : {}
  return answer instanceof Object ? answer : {}
}

/** Where the vendor's code stands outermost, plugins want their own one. Further inside it is that of the CA server. */
function withPluginCode(params: { factoryType?: unknown; infoParam?: { factoryType?: unknown } }): object {
  const { factoryType, infoParam } = params
  if (factoryType === TIAN_WEI_CODE) return { ...params, factoryType: '1' }
  const inner = infoParam?.factoryType === TIAN_WEI_CODE ? { infoParam: { ...infoParam, factoryType: '1' } } : {}
  return { ...params, ...inner, ...(factoryType === undefined ? {} : { factoryType: String(factoryType) }) }
}

/** Whether a vendor has its own plugin. The others share one, which has to be told the vendor. */
export const hasOwnPlugin = (type: string) => type.endsWith('_SINGLE')

/** Plugins of one vendor want their parameters under a name, the one for several vendors wants them bare. */
export const enclose = (type: string, name: string, params: object): object =>
  hasOwnPlugin(type) ? { [name]: params } : params

export function startPlugin(type: string, extra: object = {}): Promise<PluginResult> {
  const { factory, start } = vendorOf(type)
  const vendorCode = hasOwnPlugin(type) ? {} : { factoryType: factory.factory_type }
  const settings = { ...vendorCode, ...start, ...deployment.certificates.plugins[type], ...extra }
  return caPlugin(type, 'init', enclose(type, 'InitParam', settings))
}

/** The certificates on this phone, of vendors that keep their records on the CA server. */
export async function localCertificates(type: string): Promise<LocalCert[]> {
  await startPlugin(type)
  const factoryType = vendorOf(type).factory.factory_type
  const { data, certList } = await caPlugin(type, 'getLocalList', enclose(type, 'keyInfo', { factoryType }))
  return data?.length ? data : (certList ?? [])
}
