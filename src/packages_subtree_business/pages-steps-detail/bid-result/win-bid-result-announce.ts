import { pickBy } from 'es-toolkit'
import type { Component } from 'vue'
import { AWARD_BY, wonBy } from '@/domain/award'
import { RELEASE_FORM_DEFAULT_OPTIONS } from '@/domain/notices'
import { isCompete, isFramework, type PurchaseFacts } from '@/domain/purchaseMode'
import { furtherQuotes, quotedCents, quotedYuan, type FurtherQuotes, type Quoted } from '@/domain/quotes'
import { findMultiCurrencyListByUnit } from '@/domain/services/dictionaries'
import { getProjectTypes } from '@/domain/services/planning'
import { awardWord, dealWordByLaw } from '@/domain/words'
import {
  article,
  blocks,
  byColumns,
  card,
  code,
  fact,
  figure,
  files,
  howSigned,
  minute,
  nothing,
  recordScreen,
  rows,
  unit,
  yesNo,
  type DetailPageParams,
  type HtmlFileRecord,
  type ProjectFacts,
  type Row,
} from '@/records'
import { materialColumns } from '@/records/business/noticeSections'
import { sectionNames } from '@/records/business/sectionNames'
import { accepted, acceptedList, ifAccepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { saasBiddingServerApi } from '@/server/api/saasBiddingServerApi'
import { hasFacts, isOne, isPresent, transformYuan } from '@/values'
import { earlierVersions, getPreparation, type EarlierVersion } from '../../shared/publications'

interface ResultPublicity extends ProjectFacts, PurchaseFacts, HtmlFileRecord {
  purchaseProjectType?: string
  bidderCount?: number
  winBidderCount?: number
  winBidForm?: number
  /** 2 where results are shares, with this many decimals. */
  showResultText?: number
  precisionNumber?: number
  multipleQuote?: boolean
  title?: string
  /** 2 has a text of its own. */
  announceType?: number
  startTime?: number
  endTime?: number
  publish?: boolean
  noticeMediaName?: string
  announcePrice?: boolean
  remark?: string
  fileId?: string
  signatureFileId?: string[]
}

interface MaterialAward {
  materialName?: string
  matterVOList?: { bidInfoList?: Bidder[] }[] | null
  /**
   * Unless materials are awarded, only the first entry counts, with all bidders. Some platforms have them in
   * `matterVOList` instead.
   */
  bidInfoListVOList?: Bidder[]
}

/** Amounts are cents. */
interface Bidder extends Quoted, FurtherQuotes {
  bidderName?: string
  winBid?: boolean
  winBidProportion?: number
  winBidUnitPrice?: number
  winBidTotalPrice?: number
  winBidPrice?: number
  winBidPriceTotal?: number
  preTaxPrice?: number
  taxRate?: number
}

type ResultParams = DetailPageParams<'noticeId'>

const MATTER = 1103
const GOODS = '2'
/** `bidderQuoteInfo`: when suppliers enter the price before tax in an online bidding. */
const BEFORE = 0
const AFTER = 2

/** The data of the section. Those of the announcement replace them. Without either, there is no result to read. */
async function getResult({ noticeId, businessId, bidSectionId }: ResultParams): Promise<ResultPublicity | null> {
  const [section, announcement] = await Promise.all([
    accepted(purchaseExecuteApi.getWinBidResultAnnounceBidInfo<ResultPublicity | null>({ bidSectionId })),
    accepted(purchaseExecuteApi.getWinBidResultAnnounceDetail<ResultPublicity | null>({ id: noticeId || businessId })),
  ])
  if (!section || !hasFacts(announcement ?? {})) return null
  return {
    ...section,
    ...pickBy(announcement!, (value) => value === false || isPresent(value)),
    // Without this field, the announcement is not published outside.
    publish: !!announcement!.publish,
    signatureFileId: section.signatureFileId,
  }
}

/** Which prices suppliers had to enter in an online bidding. */
async function getQuoteMode(params: DetailPageParams): Promise<number | null> {
  const { bidSectionId } = params
  if (!isCompete(params) || !bidSectionId) return null
  const competition = await ifAccepted(
    purchaseExecuteApi.bidConsoleCompeteInfo<{ bidSectionId?: string } | undefined>({ bidSectionId }),
  )
  if (!competition) return null
  const query = { bdwId: competition.bidSectionId, purchaser: true }
  const { data } = await saasBiddingServerApi.getBiddingConfig<{ bidderQuoteInfo?: number } | null>(query)
  return data?.bidderQuoteInfo ?? null
}

/** The rows of an offer, for an award by material and for one of the whole section. */
function offersOf(result: ResultPublicity, quoteMode?: number, currencies?: object[]) {
  const { showResultText, precisionNumber, multipleQuote } = result
  const isShortlist = isFramework(result)
  const word = awardWord(result)
  const isShare = Number(showResultText) === 2

  const inUnit =
    (key: 'preTaxPrice' | 'winBidPrice') =>
    (bidder: Bidder): string =>
      quotedCents(bidder[key], bidder, currencies)
  const inYuan =
    (key: 'winBidUnitPrice' | 'winBidTotalPrice' | 'winBidPrice' | 'winBidPriceTotal') => (bidder: Bidder) =>
      quotedYuan(bidder[key], bidder, currencies)
  const commonRows: Row<Bidder>[] = [
    quoteMode === BEFORE && ['税前价(元)', inUnit('preTaxPrice')],
    (quoteMode === BEFORE || quoteMode === AFTER) && ['税率(%)', 'taxRate', figure],
  ]
  const share: Row<Bidder> = isShare && [
    '报价(%)',
    'winBidPrice',
    (quote) => transformYuan(quote, precisionNumber || 2),
  ]
  const byWord = (shortlist: string, tender: string, deal: string) =>
    ({ 入围: shortlist, 中标: tender, 成交: deal })[word]

  const ofMaterial: Row<Bidder>[] = [
    [isShortlist ? '入围供应商' : '成交候选人', 'bidderName'],
    [isShortlist ? '是否入围' : '是否成交', 'winBid', yesNo],
    ['成交份额(%)', 'winBidProportion', figure],
    ['含税单价(元)', inYuan('winBidUnitPrice')],
    ['含税总价(元)', inYuan('winBidTotalPrice')],
    ...commonRows,
    share || [byWord('成交单价(元)', '中标金额(元)', '税后成交金额(元)'), inYuan('winBidPrice')],
    isCompete(result) &&
      String(result.purchaseProjectType) === GOODS && ['税后成交金额合价(元)', inYuan('winBidPriceTotal')],
  ]
  const ofSection = (bidder: Bidder): Row<Bidder>[] => [
    [`${word}候选人`, 'bidderName'],
    [isShortlist ? '是否入围' : '是否中标', 'winBid', yesNo],
    ...commonRows,
    (isCompete(result) || wonBy(result) !== AWARD_BY.rate) && share,
    wonBy(result) === AWARD_BY.price &&
      !isShare && [byWord('成交单价(单位)', '中标金额(单位)', '税后成交金额(元)'), inUnit('winBidPrice')],
    wonBy(result) === AWARD_BY.rate && [
      byWord('成交费率(%)', '中标费率(%)', '中标/成交费率(%)'),
      'winBidProportion',
      unit('%'),
    ],
    ...(multipleQuote ? furtherQuotes(bidder) : []),
  ]
  return { ofMaterial, ofSection }
}

const candidatesOf = (award?: MaterialAward): Bidder[] =>
  [award?.bidInfoListVOList, award?.matterVOList?.[0]?.bidInfoList].find((bidders) => bidders?.length) ?? []

/** The published result of an award. */
const screen: Component = recordScreen({
  record: getResult,
  more: {
    awards: ({ noticeId, businessId }: ResultParams) =>
      acceptedList(purchaseExecuteApi.getWinBidCandidateList<MaterialAward[]>({ announceId: noticeId || businessId })),
    columns: async ({ bidSectionId }, result) =>
      wonBy(await result) === AWARD_BY.material ? materialColumns(bidSectionId) : null,
    signature: howSigned(MATTER),
    preparation: getPreparation,
    quoteMode: getQuoteMode,
    history: async ({ noticeId, businessId }: ResultParams) =>
      noticeId
        ? null
        : acceptedList(purchaseExecuteApi.winBidResultAnnounceListHistory<EarlierVersion[]>({ id: businessId })),
    projectTypes: getProjectTypes,
    currencies: () => findMultiCurrencyListByUnit('currency_type'),
  },
  view(result, { projectTypes, awards, columns, signature, preparation, ...more }, { noticeId }: ResultParams) {
    const { publish } = result
    const word = awardWord(result)
    const { ofMaterial, ofSection } = offersOf(result, more.quoteMode, more.currencies)
    return [
      rows('基本信息', result, [
        ...sectionNames,
        ['项目类型', 'purchaseProjectType', code(projectTypes)],
        ['采购方式', 'purchaseModeName'],
        ['供应商总数', 'bidderCount', unit('家')],
        [`${dealWordByLaw(result)}供应商`, 'winBidderCount', unit('家')],
      ]),
      rows(`${word}结果公示-公示信息`, result, [
        ['公示名称', 'title'],
        ['发布形式', 'announceType', code(RELEASE_FORM_DEFAULT_OPTIONS)],
        ['公示开始时间', 'startTime', minute],
        ['公示结束时间', 'endTime', minute],
        ['是否对外公示', 'publish', yesNo],
        publish && ['发布媒介', 'noticeMediaName'],
        publish && isFramework(result) && ['是否公示价格', 'announcePrice', yesNo],
        ['备注', 'remark'],
        ['附件', 'fileId', files],
      ]),
      wonBy(result) === AWARD_BY.material &&
        card(
          `${word}结果公示-物料信息`,
          awards?.length === 0
            ? nothing()
            : (awards?.map(({ materialName, matterVOList: items }) =>
                card(materialName || '物料', [
                  blocks('项目明细', items ?? [], byColumns(columns)),
                  blocks(isFramework(result) ? '入围供应商' : '成交候选人', items?.[0]?.bidInfoList ?? [], ofMaterial),
                ]),
              ) ?? fact<MaterialAward>(undefined, 'materialName')),
        ),
      // Shortlists too: whoever decides on a result reads its suppliers.
      wonBy(result) !== AWARD_BY.material &&
        blocks(`${word}结果公示-候选人信息`, awards && candidatesOf(awards[0]), ofSection),
      !isOne(signature?.signatureStatus) &&
        isOne(preparation?.generatePdf) &&
        rows('PDF', result, [['公告附件', 'signatureFileId', files]]),
      Number(result.announceType) === 2 && card('公告内容', article(result)),
      !noticeId && earlierVersions(more.history, `历史${word}结果公示`, screen),
    ]
  },
})
export default screen
