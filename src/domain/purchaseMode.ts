import { isPresent } from '@/values'

/** The fields that say how something is purchased. Projects, bid sections and the queries of screens have them. */
export interface PurchaseFacts {
  purchaseMode?: unknown
  purchaseType?: unknown
  qualificationExaminationType?: unknown
  projectStage?: unknown
  accordingLawTender?: unknown
  purchasePatternCode?: unknown
  tenderOrganizeForm?: unknown
}

type Purchase = PurchaseFacts | null | undefined

/** A query brings its codes as texts. */
const codeIs =
  (field: keyof PurchaseFacts, ...codes: number[]) =>
  (purchase: Purchase) =>
    codes.includes(Number(purchase?.[field]))

/** Suppliers bid against each other online (竞价). */
export const isCompete = codeIs('purchaseMode', 10)
/** An enquiry for prices (询价). */
export const isXunJia = codeIs('purchaseMode', 7)
/** An award without competition. */
export const isDirectEntrust = codeIs('purchaseMode', 21)
/** Suppliers are collected, and nothing is bought yet. */
export const isSupplierSolicitation = codeIs('purchaseMode', 22)
/** Tendering in the wide sense (招采): every mode but bidding and enquiry. */
export const isZhaoCai = (purchase: Purchase) =>
  isPresent(purchase?.purchaseMode) && !isCompete(purchase) && !isXunJia(purchase)

export const isTender = codeIs('purchaseMode', 1, 2)
/** A framework agreement, which shortlists suppliers instead of awarding to one. */
export const isFramework = codeIs('purchasePatternCode', 3)

/** Who organises it: the purchaser itself, or an agency. */
export const isSelfOrganised = codeIs('tenderOrganizeForm', 1)
export const isByAgency = codeIs('tenderOrganizeForm', 2)

export const isPublic = codeIs('purchaseType', 1)
export const isInvite = codeIs('purchaseType', 2)

/** Suppliers are examined before they may bid (预审), or along with their bids (后审). */
export const isYuShenProject = codeIs('qualificationExaminationType', 1)
export const isHouShenProject = codeIs('qualificationExaminationType', 2)
/** The two parts of a project with pre-qualification, by their `projectStage`. Other projects have the second alone. */
export const PRE_QUALIFICATION = 1
export const POST_QUALIFICATION = 3
export const isYuShenStage = codeIs('projectStage', 1, 2)
export const isHouShenStage = codeIs('projectStage', 3)
/** The part in which suppliers apply and are examined, before they may bid. */
export const isPreQualification = (purchase: Purchase) => isYuShenProject(purchase) && isYuShenStage(purchase)

/** Which stage's forms are loaded: 1 and 2 belong to a project with pre-qualification. */
export function formStage(purchase: Purchase) {
  if (isPreQualification(purchase)) return '1'
  return isYuShenProject(purchase) && isHouShenStage(purchase) ? '2' : '3'
}

/** The stage for the forms of notices and letters. Here any stage after the pre-qualification is 2. */
export function noticeStage(purchase: Purchase) {
  if (!isYuShenProject(purchase)) return 3
  return isYuShenStage(purchase) ? 1 : 2
}

/**
 * Whether the law demands a tender. If the field says neither yes nor no, the result is an `Error`, which is returned
 * and not thrown. An `Error` is truthy, so compare with `=== true`.
 */
export function isAccordingLaw(purchase: Purchase) {
  const value = purchase?.accordingLawTender
  if (value === '1' || value === 1 || value === true) return true
  if (value === '0' || value === 0 || value === false) return false
  return new Error('value of accordingLawTender is invalid')
}
