import { isNil, omitBy } from 'es-toolkit'
import { h } from 'vue'
import { openingStates, quotesOnline } from '@/domain/evaluation'
import { isCompete } from '@/domain/purchaseMode'
import { openingWord } from '@/domain/words'
import { code, files, time, unit } from '@/records'
import { acceptedList, acceptedRecord } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { transformYuan } from '@/values'
import { lastPrice, quotedMaterialRows, quotedTotal, quoteState, type QuotedMaterial } from '../../quotedMaterials'
import { listBlock, recordBlock, rowsOf } from '../blocks'
import type { BiddingStep } from '../facts'
import type { Bidding } from '../shared/evaluations'
import type { Opening } from '../shared/openings'
import { stageOf } from '../shared/stage'

interface Quote {
  bidderName?: string
  finalPrice?: number
  quotedPrice?: number
  quoteRemark?: string
  description?: string
  technicalBidName?: string
  attachmentName?: string
}

interface Material extends QuotedMaterial {
  bidderList?: Quote[]
}

/** What is opened: the bids or, if suppliers quote online, their quotes for each material or for the whole section. */
function opened({ base, settings }: BiddingStep): 'bids' | 'materials' | 'quotes' {
  const { evaluationMode, haveProjectDetail } = settings
  if (!quotesOnline(base, { evaluationMode: Number(evaluationMode) })) return 'bids'
  return Number(haveProjectDetail) === 0 ? 'quotes' : 'materials'
}

const quoteOf = (quote: Quote) => [
  h('hr'),
  h('h4', [quote.bidderName]),
  rowsOf(quote, [
    ['报价总价', ({ quotedPrice, finalPrice }) => quotedTotal(quotedPrice || finalPrice || undefined)],
    ['报价说明', 'description'],
    quoteState,
    ['附件', 'attachmentName'],
  ]),
]

/** Online bidding has no opening of its own. Some platforms only tell when it began and who took part. */
async function biddingAsOpening(bidSectionId: string): Promise<Opening> {
  const call = purchaseExecuteApi.bidConsoleCompeteInfo<Opening & Bidding>({ bidSectionId })
  const { startTime, participateNum, ...bidding } = await acceptedRecord(call)
  return { bidOpenTime: startTime, bidOpenBidderNum: participateNum, ...omitBy(bidding, isNil) }
}

/** The opening of the bids of one section. */
export default function openTender(step: BiddingStep) {
  const { base } = step
  const { bidSectionId } = base
  const word = openingWord(base)
  return [
    recordBlock(word, {
      when: opened(step) === 'bids',
      ask: () =>
        isCompete(base)
          ? biddingAsOpening(bidSectionId)
          : acceptedRecord(purchaseExecuteApi.bidConsoleOpenBidInfo<Opening>({ bidSectionId, ...stageOf(base) })),
      rows: ({ bidOpenTableId }) => [
        [`${word}时间`, 'bidOpenTime', time],
        [`${word}状态`, 'status', code(openingStates(word))],
        ['递交投标文件', 'bidderNum'],
        ['参与开标家数', 'bidOpenBidderNum', unit('家')],
        ['提出异议', 'dissentNum'],
        ['异议答复', 'dissentReplyNum'],
        !!bidOpenTableId && ['开标一览表', 'bidOpenTableId', files],
      ],
    }),
    listBlock(word, {
      when: opened(step) === 'quotes',
      ask: () => acceptedList(purchaseExecuteApi.getOpenBidDocInfo<Quote[]>({ bidSectionId })),
      rows: [
        ['供应商名称', 'bidderName'],
        ['总报价', (quote) => `${transformYuan(lastPrice(quote))}元`],
        ['报价说明', 'quoteRemark'],
        ['报价文件', 'technicalBidName'],
        quoteState,
        ['附件', 'attachmentName'],
      ],
    }),
    listBlock(word, {
      when: opened(step) === 'materials',
      ask: () => acceptedList(purchaseExecuteApi.getOpenBidMaterialInfo<Material[]>({ bidSectionId })),
      rows: quotedMaterialRows,
      // Each material has been quoted by its own suppliers.
      more: ({ bidderList }) => bidderList?.map(quoteOf),
    }),
  ]
}
