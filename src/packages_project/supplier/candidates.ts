import { h } from 'vue'
import { quotedHundredths, type Quoted } from '@/domain/quotes'
import { findMultiCurrencyListByUnit } from '@/domain/services/dictionaries'
import { files, minute, recordScreen, rows, yuan, type DetailPageParams, type ProjectFacts, type Row } from '@/records'
import { loadIndustries } from '@/records/business/projectBasic'
import { sectionNames } from '@/records/business/sectionNames'
import { acceptedAnyway } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isOne } from '@/values'
import ObjectionNotice from './ObjectionNotice.vue'
import { industriesBy, published, tenderNumber } from './published'

interface Publicity extends ProjectFacts {
  showType?: number
  content?: string
  noticeName?: string
  industrySort?: string
  bidEvaluationTime?: number
  startTime?: number
  endTime?: number
  remarks?: string
  remarksFileId?: string
  /** True if suppliers have quoted several values instead of one price. */
  multipleQuote?: boolean
  multipleCurrency?: boolean
  /** The candidates, the best one first. */
  candidates?: Candidate[] | null
  signatureFileId?: string | string[]
  publicExpertScoreCollect?: unknown
  expertScoreCollectFileId?: string
  contactPerson?: string
  contactNumber?: string
}

interface Candidate extends Quoted {
  bidderName?: string
  quotedPrice?: number
  multipleQuoteInfo?: { var: string; value?: string }[] | null
  description?: string
}

const quotes = ({ multipleQuoteInfo }: Candidate) =>
  (multipleQuoteInfo ?? []).map(({ var: label, value }): Row<Candidate> => [label, () => value])

/** The label says yuan. With several currencies, the price says itself in what it is. */
function price({ quotedPrice, ...quoted }: Candidate, { multipleCurrency }: Publicity, currencies?: object[]) {
  if (Number(quotedPrice ?? 0) === 0) return ''
  return multipleCurrency ? quotedHundredths(quotedPrice, quoted, currencies) : yuan(quotedPrice)
}

/** The candidates for a section, published so that others can object. */
export default recordScreen({
  title: '候选人公示',
  approval: 'none',
  record: ({ id }: DetailPageParams) => acceptedAnyway(purchaseExecuteApi.getCandidateInfo<Publicity>({ id })),
  more: { industries: loadIndustries, currencies: () => findMultiCurrencyListByUnit('currency_type') },
  view: (publicity, { industries, currencies }) =>
    published(publicity, publicity.noticeName, tenderNumber(publicity.purchaseProjectCode), () => [
      rows('项目概况', publicity, [
        ...sectionNames,
        ['项目类型', 'purchaseProjectTypeName'],
        ['采购方式', 'purchaseModeName'],
        ['所属行业分类', 'industrySort', industriesBy(industries)],
        ['评标时间', 'bidEvaluationTime', minute],
        ['公示开始时间', 'startTime', minute],
        ['公示结束时间', 'endTime', minute],
        ['备注信息', 'remarks'],
        ['备注附件', 'remarksFileId', files],
      ]),
      publicity.candidates?.map((candidate, index) =>
        rows(`第${index + 1}中标候选人`, candidate, [
          ['中标候选人名称', 'bidderName'],
          ...(publicity.multipleQuote
            ? quotes(candidate)
            : [['投标报价(元)', (offer) => price(offer, publicity, currencies)] satisfies Row<Candidate>]),
          ['其他事项', 'description'],
        ]),
      ),
      rows('相关附件', publicity, [
        !!publicity.remarksFileId && ['其他附件', 'remarksFileId', files],
        ['标段/公示PDF', 'signatureFileId', files],
        isOne(publicity.publicExpertScoreCollect) && ['中标候选人公示附件', 'expertScoreCollectFileId', files],
      ]),
      rows('温馨提示', publicity, [
        ['项目联系人', 'contactPerson'],
        ['联系电话', 'contactNumber'],
        ['注意事项', () => h(ObjectionNotice)],
      ]),
    ]),
})
