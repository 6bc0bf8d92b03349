import { answered } from '@/server/accepted'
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

/**
 * Whether and how the documents of a matter are signed. Null if the platform refuses to tell, as it does where nobody has
 * set it.
 */
export async function getByMatterCode(query: SignatureQuery, identity?: string | null) {
  const call = saasPurchaseRuleApi.getByMatterCode<SignatureSceneConfig | null>(query, { identity })
  const { success, data } = await answered(call)
  return data ?? (success ? {} : null)
}
