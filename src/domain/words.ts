import {
  isAccordingLaw,
  isCompete,
  isHouShenProject,
  isInvite,
  isPublic,
  isTender,
  isFramework,
  isXunJia,
  isYuShenProject,
  type PurchaseFacts,
} from './purchaseMode'

// A step has another name in each kind of purchase. Titles and labels take it from here.

/** Said where something can only be decided on at a computer. */
export const NEEDS_PC = '当前审批请到PC端查看。'

type Purchase = PurchaseFacts | null | undefined
type DealWord = '中标' | '成交'

/** What an award is called for projects, sections and contracts: tenders are won, all others are deals. */
export const dealWord = (purchase: Purchase): DealWord => (isTender(purchase) ? '中标' : '成交')

/** In published awards, and for suppliers, its name follows from whether the law demanded the tender. */
export const dealWordByLaw = (purchase: Purchase): DealWord => (isAccordingLaw(purchase) === true ? '中标' : '成交')

/** A shortlist is named as such, whatever word the others use. */
export const awardWord = (purchase: Purchase, others: DealWord = dealWordByLaw(purchase)) =>
  isFramework(purchase) ? '入围' : others

/** Suppliers read "开启" where purchasers read "竞价". */
export const openingWord = (purchase: Purchase, bidding: '竞价' | '开启' = '竞价') => {
  if (isPublic(purchase) || isInvite(purchase)) return '开标'
  return isCompete(purchase) ? bidding : '开启'
}

export const evaluationWord = (purchase: Purchase) => {
  if (isYuShenProject(purchase)) return '评审'
  return isCompete(purchase) ? '竞价' : '评标'
}

export const letterWord = (purchase: Purchase) => (isXunJia(purchase) ? '邀请书' : '邀请函')

export const noticeWord = (purchase: Purchase) => {
  if (isXunJia(purchase)) return '询价公告'
  if (isCompete(purchase)) return '竞价公告'
  if (isYuShenProject(purchase)) return '预审公告'
  return isHouShenProject(purchase) ? '采购公告' : '公告'
}
