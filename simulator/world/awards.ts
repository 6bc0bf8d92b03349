import type { World } from '.'
import { biddersOf, winnersOf } from './bidders'
import { deliveryOf, materialsOf } from './materials'
import { paper } from './papers'
import type { Section } from './projects'

const [PRICE, SHORTLIST, MATERIALS, RATE] = [1, 2, 3, 4]
const YUAN = 1
/** Ways of purchase in which the lowest price wins. */
const BY_PRICE = [7, 10]

/** In hundredths, by the field of trade. */
export const TAX_RATES: Record<string, number> = { 11: 9, 12: 13, 13: 6 }

/** How a section is awarded. Each kind occurs; one is quoted with several values. */
export function awardFormOf({ bidSectionId, purchaseMode, purchasePatternCode }: Section) {
  const winBidForm =
    purchaseMode === 10 ? MATERIALS : purchasePatternCode === 3 ? SHORTLIST : bidSectionId === '9631' ? RATE : PRICE
  return {
    winBidForm,
    currency: YUAN,
    multipleCurrency: false,
    multipleQuote: bidSectionId === '9071',
    showResultText: 1,
    precisionNumber: 2,
  }
}

/** What winning is called: on a shortlist, where the law demanded a tender, and elsewhere. */
export const awardWordOf = ({ purchaseMode, purchasePatternCode, accordingLawTender }: Section) =>
  purchasePatternCode === 3 || purchaseMode === 22 ? '入围' : accordingLawTender ? '中标' : '成交'

/** The letter that a bidder gets in the end. */
export const letterOf = (section: Section, hasWon: boolean) =>
  paper(section, hasWon ? `${awardWordOf(section)}通知书` : '落标通知书')

/** Whatever was published of an award and had to be changed was so some working days later. */
export const CHANGED_AFTER = 2

/** Everybody who took part, with the offer under all the names by which the award's records call it. */
export function offersOf(section: Section, world: World) {
  const { currency, multipleQuote } = awardFormOf(section)
  const winners = winnersOf(section, world).map(({ id }) => id)
  const isByPrice = BY_PRICE.includes(section.purchaseMode)
  const taxRate = TAX_RATES[section.tradeModeId]!
  return biddersOf(section, world).map(({ id, name, code, price, score, rank }) => ({
    id,
    bidderId: id,
    bidderName: name,
    bidderCode: code,
    winBid: winners.includes(id),
    quotedPrice: price,
    winBidPrice: price,
    winBidPriceTotal: price,
    winBidUnitPrice: price,
    winBidTotalPrice: price,
    totalPrice: price,
    preTaxPrice: Math.round(price / (1 + taxRate / 100)),
    taxRate,
    supplyQuantity: 1,
    quotedProportion: 92.5 + rank,
    winBidProportion: 92.5 + rank,
    currency,
    unit: 1,
    invoiceType: 1,
    bidderRiskCount: rank === 2 ? 3 : 0,
    announceEvaluationScore: !isByPrice,
    evaluationScore: isByPrice ? null : Math.round(score * 100),
    description: rank === 1 ? (isByPrice ? '报价最低' : '综合评分最高') : '',
    ...(multipleQuote && {
      multipleQuoteInfo: [
        { var: '年度服务费(元)', key: 'yearlyQuote' },
        { var: '单次应急响应(元)', key: 'callQuote' },
      ],
      yearlyQuote: '794,382.00',
      callQuote: `${1200 + rank * 150}.00`,
    }),
  }))
}

/** The award of each material: who gets how much of it, and at which price. */
export const materialAwards = (section: Section, world: World) =>
  materialsOf(section).map(({ unitPrice, ...material }) => {
    const { materialName: name, materialAttribute: model, purchaseQuantity: amount } = material
    const bidInfoList = offersOf(section, world).map((offer) => {
      const price = unitPrice(offer.winBidPrice)
      return {
        ...offer,
        winBidProportion: offer.winBid ? 100 : 0,
        supplyQuantity: offer.winBid ? amount : 0,
        winBidPrice: price,
        winBidUnitPrice: price,
        winBidTotalPrice: price * amount,
        winBidPriceTotal: price * amount,
        preTaxPrice: Math.round((price * amount) / (1 + offer.taxRate / 100)),
      }
    })
    const delivery = deliveryOf(section)
    return { materialName: name, matterVOList: [{ ...material, name, model, amount, delivery, bidInfoList }] }
  })
