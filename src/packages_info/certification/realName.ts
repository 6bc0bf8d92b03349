import { codes } from '@/domain/codes'
import { CERT_TYPE } from '@/domain/subjects'
import { accepted, ifAccepted } from '@/server/accepted'
import { saasUserApi, type Person } from '@/server/api/saasUserApi'
import { session } from '@/session'

/** A person's name and certificate as they are handed in for review. */
export interface RealNameAuth extends Person {
  /** The group of certificates that the platform accepts. */
  authType?: number
}

/** The kinds of certificate in `CERT_TYPE`. */
export const ID_CARD = 0
export const OTHER = 1

/** The code in `CERT_TYPE` for a stored kind. Missing and unknown ones count as "other". */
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
    userId ? accepted(saasUserApi.getUserById({ userId })) : undefined,
    ifAccepted(saasUserApi.getRealNameAuthType<number>()),
  ])
  return { ...record, authType: Number(authType) || USUAL }
}
