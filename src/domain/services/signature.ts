import { ifAccepted } from '@/server/accepted'
import { driverManagerApi } from '@/server/api/driverManagerApi'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { saasPurchaseRuleApi } from '@/server/api/saasPurchaseRuleApi'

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
  ifAccepted(saasPurchaseRuleApi.getByMatterCode<SignatureSceneConfig>(query, { identity }))

export const getSignatureConfigList = (query: object) => ifAccepted(saasPurchaseRuleApi.getSignatureConfigList(query))
export const getSysInfoByCode = (query: object) => ifAccepted(driverManagerApi.getSysInfoByCode(query))
export const signtureCreatPDF = (query: object) => ifAccepted(purchaseExecuteApi.signtureCreatPDF(query))
export const signtureSaveSign = (query: object) => ifAccepted(purchaseExecuteApi.signtureSaveSign(query))
export const sysAndSceneList = () => ifAccepted(driverManagerApi.sysAndSceneList())
export const tenantInfo = () => ifAccepted(driverManagerApi.tenantInfo())
