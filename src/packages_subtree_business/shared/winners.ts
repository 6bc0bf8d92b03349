import Big from 'big.js'
import { AWARD_BY } from '@/domain/award'
import { codes } from '@/domain/codes'
import { isFramework } from '@/domain/purchaseMode'
import type { FurtherQuotes, Quoted } from '@/domain/quotes'
import { code, figure, files, rows, time, yesNo, yuan, type ProjectFacts, type Row } from '@/records'
import * as numbers from '@/values/numbers'

/** The purchaser's confirmation of the winners of a bid section. */
export interface Confirmation extends ProjectFacts {
  supplierNumber?: number
  changeTimes?: number
  winBidForm?: number
  bidEvaluationTime?: number
  /** All suppliers who took part, not only the winners. */
  winners?: Winner[]
  remarks?: string
  remarksFileId?: string
  purchasePatternCode?: number
  multipleQuote?: boolean
  materialDetails?: object[]
  purchaseMode?: number
  /** 1: the bidding was online. */
  online?: number
  /** 2 where the result is published as a share, with this many decimals. */
  showResultText?: number
  precisionNumber?: number
  /** When suppliers enter the price before tax in an online bidding. 0: before it; 1: never; 2: after it. */
  bidderQuoteInfo?: number
  haveSupplierSelectInvoiceType?: boolean
}

/** Amounts are cents, but the price before tax is yuan. */
export interface Winner extends Quoted, FurtherQuotes {
  bidderName?: string
  /** Where each material is awarded by itself. */
  materialName?: string
  winBid?: boolean
  winBidPrice?: number
  supplyQuantity?: number
  totalPrice?: number
  winBidProportion?: number
  preTaxPrice?: number
  taxRate?: number
  invoiceType?: number
  bidderRiskCount?: number
}

/** A supplier, what else is known about it, and what was decided. */
export function decision(confirmation: Confirmation, known?: Row<Winner>): Row<Winner>[] {
  const isShortlist = isFramework(confirmation)
  return [
    !!confirmation.winners?.[0]?.materialName && ['物料名称', 'materialName'],
    [isShortlist ? '入围供应商' : '成交候选人', 'bidderName'],
    known,
    [isShortlist ? '是否入围' : '是否成交', 'winBid', yesNo],
  ]
}

/** There is none where the platform hides the price behind asterisks. */
function total({ winBidPrice, supplyQuantity }: Winner) {
  const [price, quantity] = [numbers.fixNumber(winBidPrice), numbers.fixNumber(supplyQuantity)]
  return price !== null && quantity !== null && yuan(new Big(price).times(quantity).toNumber())
}

/** The terms of an award by material. */
export const ofMaterial: Row<Winner>[] = [
  ['含税单价(元)', 'winBidPrice', yuan],
  ['含税总价(元)', total],
  ['成交数量', 'supplyQuantity', figure],
  ['成交金额合价(元)', 'totalPrice', yuan],
]

export const AWARD_FORMS = codes(
  [AWARD_BY.price, '总价'],
  [AWARD_BY.shortlist, '入围供应商'],
  [AWARD_BY.material, '明细'],
  [AWARD_BY.rate, '费率'],
)

/** The rows of a confirmation after those about its section. */
export const confirmationRows: Row<Confirmation>[] = [
  ['项目类型', 'purchaseProjectTypeName'],
  ['采购方式', 'purchaseModeName'],
  ['供应商总数', 'supplierNumber', figure],
  ['变更次数', 'changeTimes', figure],
  ['授标形式', 'winBidForm', code(AWARD_FORMS)],
  ['评审时间', 'bidEvaluationTime', time],
]

export const remarks = (confirmation: Confirmation) =>
  rows('', confirmation, [
    ['备注', 'remarks'],
    ['附件', 'remarksFileId', files],
  ])
