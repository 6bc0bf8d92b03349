import { accepted } from '@/server/accepted'
import { saasPurchaseRuleApi } from '@/server/api/saasPurchaseRuleApi'

/** Which matter, such as an announcement, in which kind of purchase. */
export interface SignatureQuery {
  matterCode: string | number | null
  tradeDomainId?: unknown
  organizeFormId?: unknown
  purchaseMethodId?: unknown
}

interface SignatureSceneConfig {
  /** 1 where the matter's documents are signed electronically. */
  signatureStatus?: number
}

/** Whether and how the documents of a matter are signed. Without an answer, signed ones would be missing unseen. */
export const getByMatterCode = async (query: SignatureQuery, identity?: string | null): Promise<SignatureSceneConfig> =>
  (await accepted(saasPurchaseRuleApi.getByMatterCode<SignatureSceneConfig | null>(query, { identity }))) ?? {}
