import type { Component } from 'vue'
import { AWARD_BY } from '@/domain/award'
import { RELEASE_FORM_DEFAULT_OPTIONS } from '@/domain/notices'
import { codes } from '@/domain/codes'
import { furtherQuotes, quotedHundredths, type FurtherQuotes, type Quoted } from '@/domain/quotes'
import { findMultiCurrencyListByUnit } from '@/domain/services/dictionaries'
import { getListPublishingMedia } from '@/domain/services/purchaseRules'
import {
  article,
  blocks,
  card,
  code,
  files,
  howSigned,
  minute,
  recordScreen,
  richText,
  rows,
  tabs,
  yesNo,
  yuanUnit,
  type DetailPageParams,
  type HtmlFileRecord,
  type ProjectFacts,
} from '@/records'
import { awardRows } from '@/records/business/sectionRows'
import { accepted, acceptedList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { fixNumber, isOne } from '@/values'
import { earlierVersions, getPreparation, type EarlierVersion } from '../../shared/publications'

interface CandidatePublicity extends ProjectFacts, HtmlFileRecord {
  winBidForm?: number
  bidEvaluationTime?: number
  candidates?: Candidate[] | null
  multipleCurrency?: boolean
  multipleQuote?: boolean
  noticeName?: string
  /** 2 has a text of its own. */
  showType?: number
  startTime?: number
  endTime?: number
  publicAnnouncement?: boolean
  noticeMedia?: string
  announcePrice?: boolean
  remarks?: string
  remarksFileId?: string
  content?: string
  signatureFileId?: string[]
}

interface Candidate extends Quoted, FurtherQuotes {
  bidderName?: string
  /** In hundredths of the unit. 0 where a rate was quoted. */
  quotedPrice?: number
  quotedProportion?: number
  announceEvaluationScore?: boolean | number
  evaluationScore?: number
  description?: string
}

type PublicityParams = DetailPageParams<'noticeId'>

const MATTER = 1101
const AWARD_FORMS = codes(
  [AWARD_BY.price, '总价'],
  [AWARD_BY.shortlist, '入围供应商'],
  [AWARD_BY.material, '物料明细'],
  [AWARD_BY.rate, '费率'],
)

function price(candidate: Candidate, isInCurrencies?: boolean, currencies?: object[]): string {
  const { quotedPrice, quotedProportion } = candidate
  if (Number(quotedPrice ?? 0) === 0) return quotedProportion ? `${quotedProportion}%` : ''
  return isInCurrencies ? quotedHundredths(quotedPrice, candidate, currencies) : yuanUnit(quotedPrice)
}

/** The candidates, published before the award. */
const candidates: Component = recordScreen({
  atOnce: 'record',
  record: ({ noticeId, businessId }: PublicityParams) =>
    accepted(purchaseExecuteApi.candidateannounceView<CandidatePublicity>({ id: noticeId || businessId })),
  more: {
    signature: howSigned(MATTER),
    preparation: getPreparation,
    history: async ({ noticeId, businessId }: PublicityParams) =>
      noticeId
        ? null
        : acceptedList(purchaseExecuteApi.candidateannounceListHistory<EarlierVersion[]>({ id: businessId })),
    currencies: async (_: PublicityParams, publicity: Promise<CandidatePublicity>) =>
      (await publicity).multipleCurrency ? findMultiCurrencyListByUnit('currency_type') : null,
    media: getListPublishingMedia,
  },
  view(publicity, { currencies, signature, preparation, media, history }, { noticeId }: PublicityParams) {
    const competitors = publicity.candidates ?? []
    const { showType, publicAnnouncement, multipleQuote, multipleCurrency } = publicity
    const isSigned = isOne(signature?.signatureStatus)
    return tabs([
      [
        '项目概况',
        () => [
          rows('基本信息', publicity, [
            ...awardRows,
            ['中标形式', 'winBidForm', code(AWARD_FORMS)],
            ['评标时间', 'bidEvaluationTime', minute],
          ]),
          blocks('中标候选人', competitors, [
            ['中标候选人', 'bidderName'],
            ['投标报价(单位)', (candidate) => price(candidate, multipleCurrency, currencies)],
            ...(multipleQuote ? furtherQuotes(competitors[0]) : []),
            ['是否公示评审分数', 'announceEvaluationScore', yesNo],
            ['评审分数', 'evaluationScore', (score) => fixNumber(score, 2)],
            ['其他说明', 'description'],
          ]),
          rows('公示信息', publicity, [
            ['公示名称', 'noticeName'],
            ['发布形式', 'showType', code(RELEASE_FORM_DEFAULT_OPTIONS)],
            ['公布开始时间', 'startTime', minute],
            ['公布结束时间', 'endTime', minute],
            ['是否对外公示', 'publicAnnouncement', yesNo],
            ['发布媒介', 'noticeMedia', code(media)],
            publicAnnouncement && ['是否公示价格', 'announcePrice', yesNo],
            ['备注', 'remarks'],
            ['附件', 'remarksFileId', files],
          ]),
          Number(showType) === 2 && card('公示内容', article(publicity)),
          (isSigned || isOne(preparation?.generatePdf)) &&
            card(isSigned ? '签章' : 'PDF', files(publicity.signatureFileId)),
          !noticeId && earlierVersions(history, '历史中标候选人公示', candidates),
        ],
      ],
      !isOne(showType) && ['公告内容', () => richText('', publicity.content)],
    ])
  },
})
export default candidates
