import { codes } from './codes'

// What suppliers are charged
export const PLAT_CHARGE_METHOD = codes([1, '标准累进制'], [2, '梯度收费'], [3, '固定金额'])
/** Whether they pay again for the documents of a repeated tender. */
export const REPURCHASE_DOC_FEE_RULE = codes(
  [1, '需重新缴纳文件费'],
  [2, '已缴费的标段流标后，重新招标时，无需重新缴纳'],
)

// Payments
export const PAY_WAY = codes(
  [1, '支付宝'],
  [2, '微信'],
  [6, '中信银行支付宝'],
  [7, '中信银行微信'],
  [8, '支付宝'],
  [10, '通联支付支付宝'],
  [11, '通联支付微信'],
  [12, '通联支付B2B'],
  [13, '通联支付B2C'],
  [14, '商盟支付支付宝'],
  [15, '商盟支付微信'],
  [16, '商盟支付收银台'],
  [17, '招商银行'],
  [99, '线下缴纳'],
  [100, '线上支付'],
)
export const PAY_STATUS = codes(
  [0, '未支付'],
  [1, '确认中'],
  [2, '确认不通过'],
  [3, '支付成功'],
  [4, '支付失败'],
  [5, '退还中'],
  [6, '退还成功'],
  [7, '退还失败'],
  [8, '已撤销'],
  [9, '确认通过-支付中'],
)

// Invoices
export const INVOICE_STATES = codes([0, '未开票'], [1, '开票中'], [2, '已开票'], [3, '开票失败'], [4, '已冲红'])
/** How far the invoice for documents or services is (开票). */
export const KP_STATUS = codes(
  [0, '未确认'],
  [1, '已确认'],
  [2, '开票中'],
  [3, '已开票'],
  [4, '开票失败'],
  [5, '红冲中'],
  [6, '已红冲'],
  [7, '红冲失败'],
  [8, '已拒开'],
  [9, '已开票待邮寄'],
  [10, '已开票已邮寄'],
  [11, '已开票待领取'],
  [12, '已开票已领取'],
)
