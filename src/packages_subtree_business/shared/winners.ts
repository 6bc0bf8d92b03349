import Big from 'big.js'
import { AWARD_BY, wonBy } from '@/domain/award'
import { codes } from '@/domain/codes'
import { isCompete, isFramework } from '@/domain/purchaseMode'
import { furtherQuotes, quotedYuan, type FurtherQuotes, type Quoted } from '@/domain/quotes'
import { code, figure, files, rows, time, unit, yesNo, type ProjectFacts, type Row } from '@/records'
import { transformYuan } from '@/values'
import * as numbers from '@/values/numbers'

/** The purchaser's confirmation of the winners of a bid section. */
export interface WinBidderConfirmation extends ProjectFacts {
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

/** Which material a supplier has quoted for, where each is awarded by itself. */
export const material = ({ winners }: WinBidderConfirmation): Row<Winner> =>
  !!winners?.[0]?.materialName && ['物料名称', 'materialName']

/** A supplier, what else is known about it, and what was decided. */
export function decision(confirmation: WinBidderConfirmation, known?: Row<Winner>): Row<Winner>[] {
  const isShortlist = isFramework(confirmation)
  return [
    material(confirmation),
    [isShortlist ? '入围供应商' : '成交候选人', 'bidderName'],
    known,
    [isShortlist ? '是否入围' : '是否成交', 'winBid', yesNo],
  ]
}

/** Whether suppliers have quoted a share in place of a price. */
export const isShare = ({ showResultText }: WinBidderConfirmation) => Number(showResultText) === 2

export const shareRow = (confirmation: WinBidderConfirmation): Row<Winner> => [
  '报价（%）',
  ({ winBidPrice, winBidProportion }) => {
    const quote = transformYuan(winBidPrice, confirmation.precisionNumber || 2)
    // The proportion can be a quote too. Where materials are awarded, it is that of the quantity.
    const form = wonBy(confirmation)
    if (form !== AWARD_BY.rate && (!isCompete(confirmation) || form === AWARD_BY.material)) return quote
    return [winBidPrice && quote, winBidProportion && `${winBidProportion}%`].filter(Boolean).join(' ')
  },
]

/** A price, which `label` calls yuan. */
export const price = (label: string, currencies?: object[]): Row<Winner> => [
  label,
  (winner) => quotedYuan(winner.winBidPrice, winner, currencies),
]

/** What a whole section is awarded by: a rate, a share or a price. */
function priceRow(label: string, confirmation: WinBidderConfirmation, currencies?: object[]): Row<Winner> {
  if (wonBy(confirmation) === AWARD_BY.rate) return ['费率(%)', 'winBidProportion', unit('%')]
  if (isShare(confirmation)) return shareRow(confirmation)
  return price(label, currencies)
}

/** There is none where the platform hides the price behind asterisks. */
function total({ winBidPrice, supplyQuantity }: Winner) {
  const [price, quantity] = [numbers.fixNumber(winBidPrice), numbers.fixNumber(supplyQuantity)]
  return price !== null && quantity !== null && new Big(price).times(quantity).toNumber()
}

/** The terms of an award by material. */
export const ofMaterial = (confirmation: WinBidderConfirmation, currencies?: object[]): Row<Winner>[] => [
  isShare(confirmation) ? shareRow(confirmation) : price('含税单价(元)', currencies),
  !isShare(confirmation) && ['含税总价(元)', (winner) => quotedYuan(total(winner), winner, currencies)],
  ['成交数量', 'supplyQuantity', figure],
  ['成交金额合价(元)', (winner) => quotedYuan(winner.totalPrice, winner, currencies)],
]

/** What suppliers have quoted beside a price, or in place of one. Materials have their own prices. */
export const severalQuotes = (confirmation: WinBidderConfirmation): Row<Winner>[] =>
  confirmation.multipleQuote && wonBy(confirmation) !== AWARD_BY.material
    ? furtherQuotes(confirmation.winners?.[0])
    : []

/** What a supplier has offered, by the form of the award. `label` calls a price yuan. */
export const terms = (label: string, confirmation: WinBidderConfirmation, currencies?: object[]): Row<Winner>[] => [
  ...(wonBy(confirmation) === AWARD_BY.material
    ? ofMaterial(confirmation, currencies)
    : [priceRow(label, confirmation, currencies)]),
  ...severalQuotes(confirmation),
]

export const AWARD_FORMS = codes(
  [AWARD_BY.price, '总价'],
  [AWARD_BY.shortlist, '入围供应商'],
  [AWARD_BY.material, '明细'],
  [AWARD_BY.rate, '费率'],
)

/** The rows of a confirmation after those about its section. */
export const confirmationRows: Row<WinBidderConfirmation>[] = [
  ['项目类型', 'purchaseProjectTypeName'],
  ['采购方式', 'purchaseModeName'],
  ['供应商总数', 'supplierNumber', figure],
  ['变更次数', 'changeTimes', figure],
  ['授标形式', 'winBidForm', code(AWARD_FORMS)],
  ['评审时间', 'bidEvaluationTime', time],
]

export const remarks = (confirmation: WinBidderConfirmation) =>
  rows('', confirmation, [
    ['备注', 'remarks'],
    ['附件', 'remarksFileId', files],
  ])
