import { nativePlugin, Refused } from '@/kit'
import deployment from '@deployment'
import { stored } from '@/session'
import type { CaLocalCert, CaPluginResult, PluginCalls } from './protocol'
import { FAILURES, TIAN_WEI_CODE, vendorOf } from './vendors'

export const REFUSED = -1020

/**
 * Calls a vendor's plugin. Errors have a text that can be shown. If the phone has no certificates, the answer is an
 * empty list; without the plugin the call fails.
 */
export async function caPluginFunction<Name extends keyof PluginCalls>(
  type: string,
  operation: Name,
  params?: PluginCalls[Name],
): Promise<CaPluginResult> {
  const answer = await nativePlugin(vendorOf(type).plugin).call(operation, params && withPluginCode(params))
  const reply = read(answer)
  const code = Number(reply.code ?? Number.NaN)
  if (code === 0) return { ...reply, code }
  if (operation === 'getLocalList')
    return { code: 0, certList: [], data: reply.data ?? [], msg: '本地无证书', errorMsg: reply.message }
  if (operation === 'certDecrypt') return { code: 1, source: '', msg: FAILURES.certDecrypt }
  if (code === REFUSED) return { ...reply, code }
  throw new Refused(reply.message || FAILURES[operation] || '操作失败，请稍后重试')
}

/** The same, but fails whenever the operation was not done. */
export async function caPluginDone<Name extends keyof PluginCalls>(
  type: string,
  operation: Name,
  params?: PluginCalls[Name],
): Promise<CaPluginResult> {
  const result = await caPluginFunction(type, operation, params)
  if (result.code !== 0) throw new Refused(result.message || result.msg || FAILURES[operation])
  return result
}

function read(answer: unknown): Partial<CaPluginResult> {
  if (typeof answer === 'string') return answer.startsWith('{') ? JSON.parse(answer) : {}
  return answer instanceof Object ? answer : {}
}

/** Plugins have a code of their own for 天威. Only within `keyInfo` they want that of the CA server. */
function withPluginCode(params: Record<string, any>): object {
  const { factoryType, infoParam } = params
  if (factoryType === TIAN_WEI_CODE) return { ...params, factoryType: '1' }
  const inner = infoParam?.factoryType === TIAN_WEI_CODE ? { infoParam: { ...infoParam, factoryType: '1' } } : {}
  return { ...params, ...inner, ...(factoryType === undefined ? {} : { factoryType: String(factoryType) }) }
}

/** Whether a vendor has its own plugin. All others share one, which needs the vendor as a parameter. */
export const hasOwnPlugin = (type: string) => type.endsWith('_SINGLE')

/** A vendor's own plugin wants these parameters in a record of this name; the shared plugin wants them without it. */
export const enclose = <Name extends string, Params>(type: string, name: Name, params: Params) =>
  (hasOwnPlugin(type) ? { [name]: params } : params) as Record<Name, Params>

export function startPlugin(type: string, extra: object = {}): Promise<CaPluginResult> {
  const vendor = vendorOf(type)
  const vendorCode = hasOwnPlugin(type) ? {} : { factoryType: vendor.factory.factory_type }
  const settings = { ...vendorCode, ...vendor.start, ...deployment.certificates.plugins[vendor.type], ...extra }
  return caPluginFunction(type, 'init', enclose(type, 'InitParam', settings))
}

/**
 * Marks the first certificate of a pair while the second one is still to come. Until then it counts as missing, so that the
 * person can begin anew. The mark outlasts a logout, as the certificate does.
 */
export const halfMark = (serialNum = '') => stored<boolean>(`kit-half-certificate-${serialNum}`)

/** The certificates on this phone, for vendors that keep their records on the CA server. */
export async function localCertificates(type: string): Promise<CaLocalCert[]> {
  await startPlugin(type)
  const factoryType = vendorOf(type).factory.factory_type
  const { data, certList } = await caPluginFunction(type, 'getLocalList', enclose(type, 'keyInfo', { factoryType }))
  const certs: CaLocalCert[] = data?.length ? data : (certList ?? [])
  return certs.filter(({ serialNum }) => !halfMark(serialNum).get())
}
