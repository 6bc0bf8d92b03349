import { codes } from './codes'

export const BOND_PAY_METHOD = codes(
  [104, '电子保函'],
  [105, '纸质保函'],
  [103, '现金缴纳(上传附件形式)'],
  [106, '现金缴纳(对接银行来款)'],
)
/** The last states of a bond that is not to be given back. */
export const BOND_KEPT_STATUS = codes([5, '申请不予退还'], [6, '已不予退还'], [7, '不予退还失败'])
/** How far a payment is. `approved` is what code 3 is called. */
const paymentStates = (approved: string) =>
  codes([0, '未缴纳'], [1, '审核中'], [2, '审核不通过'], [3, approved], [4, '已撤回'], ...BOND_KEPT_STATUS)
export const BOND_STATUS = paymentStates('审核通过')
/** In place of BOND_STATUS for the pay methods 104 and 106, which a bank reports on. */
export const BOND_BANK_ONLINE_STATUS = paymentStates('已缴纳')
export const BID_BOND_RESULT = codes([0, '提交审核'], [1, '确认通过'], [2, '确认不通过'], [3, '撤回'])
export const BOND_RETURN_STATUS = codes([0, '未退还'], [1, '不退还'], [2, '已退还'])
/**
 * `bidBondType`: the bond is an amount in cents, or a share of the price. That is told in percent as `bidBond`, in
 * hundredths of a percent as `bidBondAmount`, and in ten-thousandths of one as the `bidBond` of a section's form.
 */
export const BOND_AMOUNT = 1
export const BOND_SHARE = 2
export const BOND_METHOD = codes([BOND_AMOUNT, '固定金额'], [BOND_SHARE, '固定比例'])

/** How many bid bonds of a section have been given back. */
export const BONDS_RETURNED = codes([1, '全部已退还'], [2, '部分未退还'], [3, '全部未退还'])
