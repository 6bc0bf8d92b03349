import { onBeforeUnmount } from 'vue'
import { GivenUp, goBack, reasonOf, Refused, toast, useQuery, useScreenTimer } from '@/kit'
import { sent } from '@/components/loading/submit'
import { accepted, answered } from '@/server/accepted'
import { caServerApi } from '@/server/api/caServerApi'
import type { ResponseEnvelope } from '@/server/request'
import { session } from '@/session'
import type { CaScanRequest } from './adapter'
import { isLoggedInToCa } from './adapters'
import { caPluginFunction, REFUSED } from './plugin'
import type { CertKey, CaPluginResult } from './protocol'
import { vendorOf } from './vendors'

const OPERATIONS = {
  1: { name: '签名', operation: 'certSign' },
  2: { name: '加密', operation: 'certEncrypt' },
  3: { name: '解密', operation: 'certDecrypt' },
  4: { name: '登录', operation: 'certSign' },
  5: { name: '撤销', operation: 'certSign' },
} as const

/** What a request has the certificate do, in words. */
export const operationOf = ({ type }: CaScanRequest): string | undefined => OPERATIONS[type!]?.name

export interface Outcome extends Partial<CaPluginResult> {
  /** The signature, or the text that was encrypted or decrypted. */
  value?: string
}

interface ScanAnswer {
  value: string
  status: '2' | '3' | '4'
  extMessage: object
  serial_num: string
  title?: string
  platform_id?: string
}

const BACK_AFTER_MS = 1000

/**
 * The request of the code that was scanned. The PC gets exactly one answer: the result, or, when the person leaves, why
 * there is none.
 */
export function useScanRequest(type: string) {
  const { guid = '', url = '' } = useQuery()
  const timer = useScreenTimer()
  let request: CaScanRequest = {}
  const isOpen = isLoggedInToCa()
  const { id: user_id, api_token } = session.caData.get() ?? {}
  /** True when the request needs no answer any more. */
  let isOver = false
  /**
   * An answer was sent, and may have arrived. From then on the request is never cancelled, because it may be signed.
   */
  let isOut = false
  /** The error of the latest try. */
  let failed: ScanAnswer | undefined

  async function ask(): Promise<ResponseEnvelope<CaScanRequest>> {
    const reply = await answered(caServerApi.caUserScan<CaScanRequest>({ guid, url }))
    isOver = !reply.success
    return reply
  }

  async function load(): Promise<CaScanRequest> {
    if (!isOpen) throw new Error('请先登录CA')
    request = (await accepted(ask())) ?? {}
    // The checks of who may sign go by the kind, which may come as a number.
    if (request.type) request.type = `${request.type}`
    return request
  }

  /** Calls the plugin. A refusal is a result too, which the PC is told. */
  async function run(params: CertKey & { pin?: string }): Promise<Outcome> {
    const wanted = OPERATIONS[request.type!]
    if (!wanted) throw new Error('无法识别的证书请求')
    const { name, operation } = wanted
    try {
      const result = await caPluginFunction(type, operation, { ...params, srcData: request.message })
      const { signature, encrypt, source, data } = result
      const value = { certSign: signature, certEncrypt: encrypt, certDecrypt: source || signature }[operation] || data
      if (result.code !== 0) toast(result.message || result.msg || `${name}失败`)
      return { ...result, value }
    } catch (error) {
      const msg = reasonOf(error)
      toast(msg)
      return { code: error instanceof GivenUp ? REFUSED : -1, msg }
    }
  }

  /** Sends the PC an answer. True if it was the result, not the reason why there is none. */
  async function send({ value, title, extMessage, ...answer }: ScanAnswer): Promise<boolean> {
    const { factory } = vendorOf(type)
    const message = { ...factory, ...extMessage, factory_type: factory.factory_type_name }
    const form = {
      url,
      guid,
      user_id,
      api_token,
      type: request.type,
      isEncode: '1',
      title: encodeURIComponent(title ?? ''),
      value: encodeURIComponent(value),
      extMessage: encodeURIComponent(JSON.stringify(message)),
      ...answer,
    }
    await accepted(caServerApi.caUserScanResponse(form))
    return answer.status === '2'
  }

  /** Whether the request is over, if a confirmation was lost. Only the PC shows whether it got its answer or ran out. */
  async function arrived(): Promise<boolean> {
    const { success } = await ask()
    if (!success) toast('请求已结束，请在电脑上核对结果')
    return !success
  }

  async function answer(outcome: ScanAnswer): Promise<void> {
    if (isOver) throw new Refused('此请求已处理')
    if (!isOut || !(await arrived())) {
      isOut = true
      try {
        const unsure = '未能确认是否已送达，请重试或在电脑上核对'
        if (await sent(send({ title: request.title, ...outcome }), { arrived, unsure })) end()
      } catch (failure) {
        isOut = !(failure instanceof Refused)
        throw failure
      }
    }
    isOver = true
    timer.start(() => goBack(), BACK_AFTER_MS)
  }

  /** Notes an error, but sends nothing yet, so that the person can try again. */
  const fail = (outcome: ScanAnswer) => void (failed = { title: request.title, ...outcome })

  /** Says that the PC has its result. From then on, nothing more is sent. */
  function end(): void {
    isOver = true
    toast(`${operationOf(request)}成功`)
  }

  onBeforeUnmount(() => {
    // If only the login has lapsed, the person comes back to this request.
    if (isOver || isOut || !isOpen || !isLoggedInToCa()) return
    const { platform_id } = vendorOf(type).factory
    const value = `取消${operationOf(request) ?? ''}`
    const cancelled = { value, status: '3', extMessage: { caCert: '' }, serial_num: '', platform_id } as const
    // The person has left, so an error could not be shown.
    send(failed ?? cancelled).catch(() => {})
  })

  return { load, run, answer, fail, end }
}
