import { approvals, codes, editions } from './codes'

// Bid opening
export const OPEN_STATUS = codes([1, '未开标'], [2, '开标中'], [3, '开标结束'], [4, '已流标'])
export const OPEN_BID_STATUS = codes([1, '未开标'], [2, '开标中'], [3, '开标结束'], [4, '开标结束'])

/** How far an opening or an evaluation has come. `word` is what it is called for this kind of purchase. */
export const openingStates = (word: string) =>
  codes([1, `未${word}`], [2, `${word}中`], [3, `${word}结束`], [4, '已流标'])
export const evaluationStates = (word: string) => codes([1, `未${word}`], [2, `${word}中`], [3, `${word}结束`])

/**
 * `evaluationMode`: suppliers quote online, and no committee evaluates. Some platforms send it as a text. That counts for
 * a purchaser's opening and for a supplier's bid file, which read it with `Number`, and for nothing else.
 */
export const ONLINE_QUOTATION = 2

const BID_METHOD = codes([1, '总价'], [2, '入围供应商'], [3, '物料明细'])

// Online bidding
export const COMPETE_FORM = codes([1, '竞低价'], [2, '竞高价'])
export const COMPETE_MODE = codes([1, '自由竞价'], [2, '单轮竞价'], [3, '多轮竞价'], [4, '限时竞价'])
export const COMPETE_TYPE = codes([1, '按标段/包'], [2, '按明细'])
export const COMPETE_FORM_OPTIONS = COMPETE_FORM
/** On the evaluation cards, which know no 限时竞价. */
export const COMPETE_MODE_OPTIONS = codes([1, '自由竞价'], [2, '单轮竞价'], [3, '多轮竞价'])
export const COMPETE_TYPE_OPTIONS = COMPETE_TYPE

const qualification = codes(
  [0, '已保存'],
  [1, '内部审批中'],
  [2, '已撤回'],
  [3, '审批通过/已发布'],
  [4, '审核不通过'],
  ...approvals('采购人审批结束'),
)

export const evaluationSets = editions({
  both: {
    bidMethod: BID_METHOD,
    allowUnionEnterprise: [
      { value: false, label: '不允许' },
      { value: true, label: '允许' },
    ],
    preReviewMethod: codes([1, '合格制'], [2, '有限数量制']),
    reviewPreMethod: codes([6, '合格制'], [7, '有限数量制']),
    reviewPostMethod: codes([1, '综合评估法']),
    illegalityReviewMethod: codes([1, '综合评估法'], [2, '经评审最低投标价法']),
    competeFormOptions: COMPETE_FORM,
    competeTypeOptions: COMPETE_TYPE,
  },
  supervision: {
    verifyStatus: codes(
      [0, '未提交'],
      [1, '未受理'],
      [2, '未审核'],
      [3, '审核通过'],
      [4, '已分配'],
      [-1, '审核不通过'],
    ),
    competeModeOptions: COMPETE_MODE_OPTIONS,
    qualiResStatus: qualification,
    qualiBookStatus: qualification,
  },
  business: {
    competeModeOptions: COMPETE_MODE,
  },
})
