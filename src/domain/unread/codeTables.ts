import { TRADE_CERTIFICATE_STATUS } from '../award'
import { codes } from '../codes'

// No screen reads this folder. It makes the vocabulary whole, so that a new screen finds the platform's own words.

export const PURCHASE_METHOD = codes(
  ['', '全部'],
  [1, '公开招标'],
  [2, '邀请招标'],
  [5, '询比采购'],
  [4, '竞争性谈判'],
  [6, '单一来源'],
  [10, '竞价'],
)
export const BID_METHOD = codes([1, '总价'], [2, '入围供应商'], [3, '物料明细'])
export const OPEN_BID_STATUS = codes([1, '未开标'], [2, '开标中'], [3, '开标结束'], [4, '开标结束'])
export const TRADECERTFICATE_STATUS = TRADE_CERTIFICATE_STATUS
export const MARGIN_STATUS = codes([0, '未缴纳'], [1, '审批中'], [2, '审批不通过'], [3, '已缴纳'], [4, '缴纳不足'])
export const NOTICE_TYPE = codes(['', '全部'], [1, '采购公告'], [2, '预审公告'], [3, '变更公告'])
export const APPROVAL_STATUS = codes(
  [301, '提交审核'],
  [302, '撤回认证'],
  [303, '受理'],
  [304, '取消受理'],
  [305, '审核通过'],
  [306, '审核不通过'],
)
export const CA_USE_TYPE = codes([9, '签名'], [1, '加密'], [2, '解密'], [0, '登录'], [10, '撤销签章'])
