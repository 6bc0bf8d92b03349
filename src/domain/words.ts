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

// The names of steps differ by the kind of purchase. Titles and labels take them from here.

/** Shown for what can only be approved on a PC. */
export const NEEDS_PC = '当前审批请到PC端查看。'

type Purchase = PurchaseFacts | null | undefined
type DealWord = '中标' | '成交'

/** What an award is called in projects, sections and contracts: 中标 after a tender, 成交 after any other purchase. */
export const dealWord = (purchase: Purchase): DealWord => (isTender(purchase) ? '中标' : '成交')

/** The same in published awards and for suppliers. There it depends on whether the law demanded the tender. */
export const dealWordByLaw = (purchase: Purchase): DealWord => (isAccordingLaw(purchase) === true ? '中标' : '成交')

/** A framework agreement has a shortlist, 入围. All others have one of the two words above. */
export const awardWord = (purchase: Purchase, others: DealWord = dealWordByLaw(purchase)) =>
  isFramework(purchase) ? '入围' : others

/**
 * The opening of bids. With a `purchaseType` it is "开标", also for online bidding. Without one, that is "竞价" for purchasers
 * and "开启" for suppliers.
 */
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
