import { signatureApi } from '@/server/api/signatureApi'
import type { Reply } from '@/server/request'

/** Which matter of which kind of purchase. */
export interface SignatureQuery {
  matterCode: string | number | null
  tradeDomainId?: unknown
  organizeFormId?: unknown
  purchaseMethodId?: unknown
}

export interface SignatureSceneConfig {
  /** 1 where the matter's documents are signed electronically. */
  signatureStatus?: number
}

const dataOf = async <Data>(call: Promise<Reply<Data>>) => (await call).data

/** How the documents of a matter are signed. */
export const getByMatterCode = (query: SignatureQuery, identity?: string | null) =>
  dataOf(signatureApi.getByMatterCode<SignatureSceneConfig>(query, '', identity))

export const getSignatureConfigList = (query: object) => dataOf(signatureApi.getSignatureConfigList(query))
export const getSysInfoByCode = (query: object) => dataOf(signatureApi.getSysInfoByCode(query))
export const signtureCreatPDF = (query: object) => dataOf(signatureApi.signtureCreatPDF(query))
export const signtureSaveSign = (query: object) => dataOf(signatureApi.signtureSaveSign(query))
export const sysAndSceneList = () => dataOf(signatureApi.sysAndSceneList())
export const tenantInfo = () => dataOf(signatureApi.tenantInfo())
