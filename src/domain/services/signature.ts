import { ifAccepted } from '@/server/accepted'
import { signatureApi } from '@/server/api/signatureApi'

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

/** How the documents of a matter are signed. */
export const getByMatterCode = (query: SignatureQuery, identity?: string | null) =>
  ifAccepted(signatureApi.getByMatterCode<SignatureSceneConfig>(query, { identity }))

export const getSignatureConfigList = (query: object) => ifAccepted(signatureApi.getSignatureConfigList(query))
export const getSysInfoByCode = (query: object) => ifAccepted(signatureApi.getSysInfoByCode(query))
export const signtureCreatPDF = (query: object) => ifAccepted(signatureApi.signtureCreatPDF(query))
export const signtureSaveSign = (query: object) => ifAccepted(signatureApi.signtureSaveSign(query))
export const sysAndSceneList = () => ifAccepted(signatureApi.sysAndSceneList())
export const tenantInfo = () => ifAccepted(signatureApi.tenantInfo())
