import { toast } from '@/kit'
import type { UseAdapter, CaScanRequest } from './adapter'
import { REFUSED } from './plugin'
import type { Outcome, useScanRequest } from './request'

const WRONG_HOLDER = 'CA证书信息与当前用户不一致'

/** Carries out a request with a certificate, and sends the result to the PC. */
export async function answerWith<Cert>(
  vendor: UseAdapter<Cert>,
  cert: Cert,
  { scanned, request, pin }: { scanned: ReturnType<typeof useScanRequest>; request: CaScanRequest; pin: string },
): Promise<void> {
  const { type, message } = request
  if (type === '5' && !isSame(message, vendor.sealKey(cert))) throw new Error('请使用签章时的CA进行撤销操作')

  let result: Outcome
  const isAllowed = isOwn(vendor.holder(cert), request)
  if (isAllowed) {
    result = await scanned.run({ pin, ...vendor.key(cert, type) })
    if (result.code === REFUSED) return
  } else {
    toast('签名失败')
    result = { msg: WRONG_HOLDER }
  }

  const proof = type === '4' ? { dn: vendor.subject(cert) } : { caCert: vendor.certificate(cert, type) }
  const decrypted = type === '3' && { decryptCertInfo: { ...vendor.decryptInfo(cert), errorMsg: result.errorMsg } }
  const answer = {
    value: result.value || result.msg || '',
    status: result.value ? '2' : '4',
    extMessage: { ...proof, ...decrypted },
    ...vendor.answer(cert, type),
  } as const
  // After a wrong PIN the person can try again. The PC is told only when they give up.
  if (!isAllowed || result.value) return scanned.answer(answer)
  scanned.fail(answer)
  if (result.code === 0) throw new Error('证书未返回结果，请重试')
}

/** Serial numbers come in capitals or in small letters, depending on platform and vendor. */
const isSame = (one?: unknown, other?: unknown) => !!one && `${one}`.toLowerCase() === `${other}`.toLowerCase()

/**
 * Whether this certificate belongs to the person or company that has to sign. Suppliers can only sign as their company.
 */
function isOwn(holder: string | undefined, { type, initExtMessage: text }: CaScanRequest): boolean {
  const wanted = type === '1' && text?.startsWith('{') ? JSON.parse(text) : {}
  if (!('admin' in wanted)) return true
  const { systemCode, personIdentity, corporateIdentity } = wanted
  return isSame(holder, corporateIdentity) || (systemCode !== 'supplierSystem' && isSame(holder, personIdentity))
}
