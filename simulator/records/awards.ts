import { workday } from '../facts/calendar'
import { keyOfRecord, paper } from '../facts/ids'
import type { World } from '../world'
import { listedMaterials, materialsOf } from '../world/materials'
import { awardWordOf, type Section } from '../world/projects'
import { datesOf, isByPrice, isCompetition } from '../world/timeline'
import { knownBidders, MOST_CANDIDATES, winnersOf } from './bidders'
import { warningsOf } from './risks'

const [PRICE, SHORTLIST, MATERIALS, RATE] = [1, 2, 3, 4]
const YUAN = 1

/** In hundredths, by the field of trade. */
export const TAX_RATES: Record<string, number> = { 11: 9, 12: 13, 13: 6 }

/** How a section is awarded. Each kind occurs; one is quoted with several values. */
export function awardFormOf({ bidSectionId, purchaseMode, purchasePatternCode }: Section) {
  const winBidForm = isCompetition({ purchaseMode })
    ? MATERIALS
    : purchasePatternCode === 3
      ? SHORTLIST
      : bidSectionId === '9631'
        ? RATE
        : PRICE
  return {
    winBidForm,
    currency: YUAN,
    multipleCurrency: false,
    multipleQuote: bidSectionId === '9071',
    showResultText: 1,
    precisionNumber: 2,
  }
}

/** The letter that a bidder gets in the end. */
export const letterOf = (section: Section, hasWon: boolean) =>
  paper(section, hasWon ? `${awardWordOf(section)}通知书` : '落标通知书')

/** What was published of an award and had to be changed was so a working day later, and still holds for three days. */
export const CHANGED_AFTER = 1

/** Everybody who took part, with the offer under all the names by which the award's records call it. */
export function offersOf(section: Section, world: World) {
  const { currency, multipleQuote } = awardFormOf(section)
  const winners = winnersOf(section, world).map(({ id }) => id)
  const taxRate = TAX_RATES[section.tradeModeId]!
  const warnings = warningsOf(section, world)
  const rateOf = (price: number) => Math.round((price / section.estimatePrice) * 10_000) / 100
  return knownBidders(section, world).map(({ id, name, code, price, score, rank }) => ({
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
    quotedProportion: rateOf(price),
    winBidProportion: rateOf(price),
    currency,
    unit: 1,
    invoiceType: 1,
    bidderRiskCount: warnings.filter(({ concerned }) => concerned.some((bidder) => bidder.id === id)).length,
    announceEvaluationScore: Number(!isByPrice(section)),
    evaluationScore: isByPrice(section) ? null : Math.round(score * 100),
    description: rank === 1 ? (isByPrice(section) ? '报价最低' : '综合评分最高') : '',
    ...(multipleQuote && {
      multipleQuoteInfo: [
        { var: '年度服务费(元)', key: 'yearlyQuote' },
        { var: '单次应急响应(元)', key: 'callQuote' },
      ],
      yearlyQuote: (price / 100).toLocaleString('zh-CN', { minimumFractionDigits: 2 }),
      callQuote: `${1200 + rank * 150}.00`,
    }),
  }))
}

/** What changed, by the key of the publication that had told it. */
const CHANGED: Record<string, string> = { winBidCandidate: 'candidateChanged', winBidResultAnnounce: 'resultChanged' }
export const isChanged = ({ twist }: Section, key: string) => twist !== undefined && twist === CHANGED[key]

/** By so many cents the first version was wrong. */
const MISTAKE = 1_000_000

/** The candidates as one version of a publication tells them. Before a change the price of the best was mistaken. */
export function offersTold(id: string, section: Section, world: World): ReturnType<typeof offersOf> {
  const offers = offersOf(section, world).slice(0, MOST_CANDIDATES)
  const [first, ...others] = offers
  const isMistaken = id.endsWith('-1') && isChanged(section, keyOfRecord(id))
  if (!first || !isMistaken) return offers
  const told = Object.entries(first).map(([key, value]) => [key, value === first.totalPrice ? value + MISTAKE : value])
  return [Object.fromEntries(told), ...others]
}

/** From when on a publication holds, in its first version or as it was changed. */
export const publishedFrom = (section: Section, key: keyof typeof CHANGED, isFirst = false) => {
  const time = datesOf(section)[key === 'winBidCandidate' ? 'candidates' : 'result']
  return isChanged(section, key) && !isFirst ? workday(time, CHANGED_AFTER, '15:10') : time
}

/** The award of each material: who gets how much of it, at which price; what is published tells the amount. */
export const materialAwards = (section: Section, world: World, id = '') =>
  materialsOf(section).map(({ unitPrice, ...material }, index) => {
    const listed = listedMaterials(section)[index]!
    const { amount } = listed
    const bidInfoList = offersTold(id, section, world).map((offer) => {
      const [price, awarded] = [unitPrice(offer.winBidPrice), offer.winBid ? amount : 0]
      return {
        ...offer,
        materialName: listed.name,
        winBidProportion: offer.winBid ? 100 : 0,
        supplyQuantity: awarded,
        winBidPrice: id ? price * awarded : price,
        winBidUnitPrice: price,
        winBidTotalPrice: price * amount,
        winBidPriceTotal: price * awarded,
        totalPrice: price * awarded,
        preTaxPrice: Math.round((price * amount) / (1 + offer.taxRate / 100)),
      }
    })
    const estimatedUnitPrice = unitPrice(section.estimatePrice)
    return { materialName: listed.name, matterVOList: [{ ...material, ...listed, estimatedUnitPrice, bidInfoList }] }
  })
