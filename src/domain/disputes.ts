import { codes } from './codes'

// Objections
/** What an objection is about. */
export const DISSENT_STEP = codes(
  [1, '资格预审文件'],
  [2, '招标文件'],
  [3, '中标候选人'],
  [4, '开标'],
  [5, '入围结果公示'],
  [6, '框架协议文件'],
)
/** The state of a project to which somebody objects (异议). */
export const YIYI_FLOW_STATUS = codes([1, '进行中'], [2, '暂停'], [3, '流标'], [4, '终止'])
