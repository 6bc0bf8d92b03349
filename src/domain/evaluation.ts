import { codes } from './codes'
import { isPreQualification, type PurchaseFacts } from './purchaseMode'

// Bid opening
export const OPEN_STATUS = codes([1, '未开标'], [2, '开标中'], [3, '开标结束'], [4, '已流标'])

/** How far an opening or an evaluation has come. `word` is what it is called for this kind of purchase. */
export const openingStates = (word: string) =>
  codes([1, `未${word}`], [2, `${word}中`], [3, `${word}结束`], [4, '已流标'])
export const evaluationStates = (word: string) => codes([1, `未${word}`], [2, `${word}中`], [3, `${word}结束`])

/**
 * `evaluationMode`: suppliers quote online, and no committee evaluates. It is compared strictly, so that the ordinary
 * cards stay where a platform sends the text "2". Only a purchaser's opening and a supplier's bid file take that too.
 */
export const ONLINE_QUOTATION = 2
/** Not in a pre-qualification, which is opened and examined as always. */
export const quotesOnline = (purchase: PurchaseFacts, { evaluationMode }: { evaluationMode?: number }) =>
  evaluationMode === ONLINE_QUOTATION && !isPreQualification(purchase)

// Online bidding
export const COMPETE_FORM = codes([1, '竞低价'], [2, '竞高价'])
export const COMPETE_MODE = codes([1, '自由竞价'], [2, '单轮竞价'], [3, '多轮竞价'], [4, '限时竞价'])
/** `competeType`: suppliers bid for each material by itself, not for the section as a whole. */
export const BIDDING_BY_MATERIAL = 2
export const COMPETE_TYPE = codes([1, '按标段/包'], [BIDDING_BY_MATERIAL, '按明细'])
export const COMPETE_FORM_OPTIONS = COMPETE_FORM
/** On the evaluation cards, which know no 限时竞价. */
export const COMPETE_MODE_OPTIONS = codes([1, '自由竞价'], [2, '单轮竞价'], [3, '多轮竞价'])
export const COMPETE_TYPE_OPTIONS = COMPETE_TYPE
