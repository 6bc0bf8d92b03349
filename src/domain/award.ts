import { approvals, codes, frozen } from './codes'

/** `winBidForm`: what suppliers win by (授标形式). Screens word it differently. */
export const AWARD_BY = { price: 1, shortlist: 2, material: 3, rate: 4 }
/** Older records don't say it: their suppliers have won by price. */
export const wonBy = ({ winBidForm }: { winBidForm?: number }): number => Number(winBidForm) || AWARD_BY.price
/** On the cards of suppliers. */
export const CALI_TYPE = codes(
  [AWARD_BY.price, '总价'],
  [AWARD_BY.shortlist, '入围'],
  [AWARD_BY.material, '明细'],
  [AWARD_BY.rate, '费率'],
)

// Transaction certificates
export const TRADE_CERTIFICATE_STATUS = codes(
  [0, '已保存'],
  [1, '审核通过'],
  [2, '已撤回'],
  [3, '审核中'],
  [4, '审核不通过'],
  ...approvals('采购人审批结束'),
)

/** Contracts and framework agreements after the award. */
export const afterTenderOptions = frozen({
  purchaseModeList: codes([1, '集中采购'], [2, '分散采购'], [3, '框架协议采购'], [4, '其他']),
  allowUnionEnterprise: codes([false, '不接受'], [true, '接受']),
  agreementState: codes(
    [0, '已保存'],
    [1, '待审核'],
    [2, '已撤回'],
    [3, '审核通过'],
    [4, '审核不通过'],
    [5, '待签订'],
    [6, '待生效'],
    [7, '生效中'],
    [8, '已终止'],
    ...approvals('采购人审批结束'),
  ),
})

/** The steps until candidates and results are published. Their later states differ. */
export const PUBLICATION_STEPS = codes([0, '已保存'], [1, '内部审批中'], [2, '审核不通过'], [3, '审批通过/已发布'])
