import { codes } from '@/domain/codes'
import { CERT_TYPE } from '@/domain/subjects'
import { accepted, ifAccepted } from '@/server/accepted'
import { saasUserApi } from '@/server/api/saasUserApi'
import { session } from '@/session'

/** Who a person is by their certificate, and how far the review of it has come. */
export interface RealNameAuth {
  nickName?: string
  certType?: number
  certNo?: string
  /** Which certificates the platform takes. */
  authType?: number
  attachmentDto?: { attachmentId?: string; attachmentName?: string }
  /** None or 0 never handed in, 1 and 2 waiting, 3 passed, -1 refused. */
  authStatus?: number
  failReason?: string
}

/** The kinds of certificate in `CERT_TYPE`. */
export const ID_CARD = 0
export const OTHER = 1

/** A stored kind as `CERT_TYPE` has it. Records may lack it, and know further ones. */
export const certTypeOf = (kept: unknown) => (Number(kept ?? OTHER) === ID_CARD ? ID_CARD : OTHER)

const USUAL = 1

export const CERTIFICATES: Record<number, typeof CERT_TYPE> = {
  [USUAL]: CERT_TYPE,
  2: codes(
    [0, '大陆居民二代身份证'],
    [1, '港澳台居民来往内地通行证'],
    [2, '外国人永久居留证'],
    [3, '定居国外的中国公民护照'],
  ),
}

export async function fetchRealName(): Promise<RealNameAuth> {
  const userId = session.user.get()?.userId
  const [record, authType] = await Promise.all([
    userId ? accepted(saasUserApi.getUserById<RealNameAuth>({ userId })) : undefined,
    ifAccepted(saasUserApi.getRealNameAuthType<number>()),
  ])
  return { ...record, authType: Number(authType) || USUAL }
}
