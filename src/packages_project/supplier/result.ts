import { AWARD_BY, wonBy } from '@/domain/award'
import { isCompete, isDirectEntrust, isFramework, isZhaoCai } from '@/domain/purchaseMode'
import { quotedYuan, type Quoted } from '@/domain/quotes'
import { findMultiCurrencyListByUnit } from '@/domain/services/dictionaries'
import { awardWord } from '@/domain/words'
import {
  blocks,
  figure,
  files,
  inWan,
  minute,
  recordScreen,
  rows,
  yesNo,
  yuan,
  type DetailPageParams,
  type ProjectFacts,
  type Row,
} from '@/records'
import { loadIndustries } from '@/records/business/projectBasic'
import { sectionNames } from '@/records/business/sectionNames'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { industriesBy, published, tenderNumber } from './published'

interface Result extends ProjectFacts {
  announceType?: number
  content?: string
  title?: string
  address?: string
  purchasePatternCode?: number
  /** 2 are goods. */
  purchaseProjectType?: number
  industrySort?: string
  startTime?: number
  endTime?: number
  evaluationTime?: number
  remark?: string
  winBidForm?: number
  /** True if suppliers have quoted several values instead of one price. */
  multipleQuote?: boolean
  bidInfoListVOList?: Bidder[] | null
  winInfoVOList?: { matterVOList?: Award[] | null }[] | null
  fileId?: string
  signatureFileId?: string | string[]
}

interface Bidder extends Quoted {
  bidderName?: string
  winBidPrice?: number
  multipleQuoteInfo?: { key: string; var: string; value?: string }[] | null
}

/** A material, and what one bidder gets of it. */
interface Award extends Quoted {
  materialCode?: string
  materialName?: string
  projectScope?: string
  projectQuantity?: number
  materialAttribute?: string
  measurementUnit?: string
  purchaseQuantity?: number
  estimatedUnitPrice?: number
  reckonAmount?: number
  deliveryTime?: string
  planPurchaseTime?: number
  description?: string
  bidderName?: string
  winBid?: boolean
  winBidProportion?: number
  winBidPrice?: number
  winBidPriceTotal?: number
}

const GOODS = 2

/** The rows for these values. All bidders' rows take their labels from the first one. */
const quotes = ([first]: Bidder[]) =>
  (first?.multipleQuoteInfo ?? []).map(({ key, var: label }): Row<Bidder> => [
    label,
    ({ multipleQuoteInfo }) => multipleQuoteInfo?.find((quote) => quote.key === key)?.value,
  ])

const goodsRows: Row<Award>[] = [
  ['物料编码', 'materialCode'],
  ['物料名称', 'materialName'],
  ['物料属性', 'materialAttribute'],
  ['计量单位', 'measurementUnit'],
  ['采购数量', 'purchaseQuantity', figure],
  ['预估单价(元)', 'estimatedUnitPrice', yuan],
  ['到货日期', 'deliveryTime'],
  ['报价说明', 'description'],
]

const projectRows: Row<Award>[] = [
  ['项目编码', 'materialCode'],
  ['项目名称', 'materialName'],
  ['项目范围', 'projectScope'],
  ['工程量', 'projectQuantity', figure],
  ['估算金额(万元)', 'reckonAmount', inWan],
  ['开工/交货日期', 'deliveryTime'],
  ['计划采购时间', 'planPurchaseTime', minute],
]

function bySection(result: Result, word: string, currencies?: object[]) {
  const bidders = result.bidInfoListVOList ?? []
  const bidder = isFramework(result) ? '入围供应商' : '候选人'
  // Shortlists and rates have no price.
  const price: Row<Bidder> = wonBy(result) === AWARD_BY.price && [
    isFramework(result) ? '入围金额（元）' : '成交金额（元）',
    (offer) => quotedYuan(offer.winBidPrice, offer, currencies),
  ]
  return [
    blocks(`${word}结果信息`, bidders, [[bidder, 'bidderName'], ...(result.multipleQuote ? quotes(bidders) : [price])]),
    rows('相关附件', result, [!!result.fileId && ['其他附件', 'fileId', files], ['公示PDF', 'signatureFileId', files]]),
  ]
}

function byMaterial({ winInfoVOList, purchaseProjectType }: Result, word: string, currencies?: object[]) {
  const isGoods = Number(purchaseProjectType) === GOODS
  return winInfoVOList?.map(({ matterVOList }) => [
    blocks(`${word}结果物料信息`, matterVOList ?? [], isGoods ? goodsRows : projectRows),
    blocks(`${word}结果候选人信息`, matterVOList ?? [], [
      ['成交候选人', 'bidderName'],
      ['是否成交', 'winBid', yesNo],
      ['成交份额（%）', 'winBidProportion', figure],
      [isGoods ? '成交金额单价（元）' : '成交金额（元）', (award) => quotedYuan(award.winBidPrice, award, currencies)],
      isGoods && ['成交金额合价（元）', (award) => quotedYuan(award.winBidPriceTotal, award, currencies)],
    ]),
  ])
}

/** How a section was awarded, as it was published. */
export default recordScreen({
  title: '结果公示',
  approval: 'none',
  record: ({ id }: DetailPageParams) => accepted(purchaseExecuteApi.gitResultInfo<Result>({ id })),
  more: { industries: loadIndustries, currencies: () => findMultiCurrencyListByUnit('currency_type') },
  view: (result, { industries, currencies }, params) =>
    published(
      { showType: result.announceType, content: result.content },
      result.title,
      tenderNumber(result.bidSectionCode),
      () => {
        const word = awardWord(result, isZhaoCai(params) ? '中标' : '成交')
        return [
          rows('项目概况', result, [
            ...sectionNames,
            ['项目类型', 'purchaseProjectTypeName'],
            ['采购模式', 'purchasePatternName'],
            ['采购方式', 'purchaseModeName'],
            ['所属行业分类', 'industrySort', industriesBy(industries)],
            ['公示开始时间', 'startTime', minute],
            ['公示结束时间', 'endTime', minute],
            ['项目实施地点', 'address'],
            !isCompete(params) && !isDirectEntrust(params) && ['评标时间', 'evaluationTime', minute],
            ['备注信息', 'remark'],
          ]),
          !!Number(result.winBidForm) &&
            (wonBy(result) === AWARD_BY.material ? byMaterial : bySection)(result, word, currencies),
        ]
      },
    ),
})
