import { h } from 'vue'
import { listFiles } from '@/components/files/listFiles'
import type { TableColumnInfo } from '@/components/rows/columns'
import { docType } from '@/domain/documents'
import { ONLINE_QUOTATION } from '@/domain/evaluation'
import { isYuShenStage, isZhaoCai } from '@/domain/purchaseMode'
import { neededProcessSettings, type ProcessSettings } from '@/domain/services/processControl'
import {
  asFarAsTheyCome,
  blocks,
  byColumns,
  files,
  inside,
  recordScreen,
  rows,
  time,
  yuan,
  type DetailPageParams,
} from '@/records'
import { accepted, acceptedList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isOne } from '@/values'
import FileGroupLink from './FileGroupLink.vue'
import { getSection, sectionCard } from './section'
import { getColumns } from './terms'

interface BidFile {
  id?: string
  /** 1 is confirmed. */
  status?: number
  /** 1 is a natural person. */
  bidderType?: number
  bidderName?: string
  bidderCode?: string
  representName?: string
  representMobile?: string
  representEmail?: string
  technicalBidId?: string
  businessBidId?: string
  doubleEnvelopeFileId?: string
  attachmentId?: string
  quotedPrice?: number
  quoteRemark?: string
  confirmSignatureTime?: number
}

/** The settings of a section, of its bids, and of its document, if it has one. */
async function getSettings(params: DetailPageParams) {
  const { bidSectionId } = params
  const settings = await neededProcessSettings(bidSectionId)
  const { getBidDocDetailByBidSectionId: ofBids, queryTenderDocInfoByBidSectionId: ofDocument } = purchaseExecuteApi
  return asFarAsTheyCome<ProcessSettings | undefined>([
    Promise.resolve(settings),
    ofBids<ProcessSettings>({ bidSectionId }).then(({ data }) => data),
    ...(isOne(settings.haveDoc)
      ? [ofDocument({ bidSectionId, docType: docType(params) }).then(({ data }) => data as ProcessSettings)]
      : []),
  ])
}

/** What suppliers have to hand in for a section. */
const demandsOf = ([settings = {}, ofBids, ofDocument]: (ProcessSettings | undefined)[]) => ({
  hasDoc: isOne(settings.haveDoc),
  /** True if suppliers only quote prices online, without a file. */
  isQuote: Number(settings.haveDoc ?? 1) === 0 && isOne(settings.bidQuoteForm),
  hasMaterials: isOne(settings.haveProjectDetail),
  hasRemark: Number(settings.haveProjectDetail ?? 1) !== 0,
  hasBill: isOne(settings.haveBillOfQuantities),
  /** True if the quotes alone decide. */
  hasNoCommittee: Number(settings.evaluationMode) === ONLINE_QUOTATION,
  isDouble: isOne(ofBids?.doubleEnvelope),
  isAuthored: isOne(ofDocument?.useBraidTool),
})

/** The columns that a supplier fills in for each material. */
const quoteColumns = (isQuote: boolean): TableColumnInfo[] => [
  ...(isQuote ? [{ columnNameEn: 'quotedUnitPrice', columnNameCn: '含税单价(元)', unit: '元', fieldType: 1 }] : []),
  { columnNameEn: 'quotedPrice', columnNameCn: isQuote ? '含税总价（元）' : '报价总价', unit: '元', fieldType: 1 },
  { columnNameEn: 'deliveryTime', columnNameCn: '到货日期', fieldType: 3 },
  { columnNameEn: 'description', columnNameCn: '报价说明', fieldType: 2 },
]

/** The materials of a section, with what the supplier quotes for them. */
const materials = recordScreen({
  approval: 'none',
  async record({ bidSectionId }) {
    const [columns, list] = await Promise.all([
      getColumns(bidSectionId),
      acceptedList(purchaseExecuteApi.getBidDocMatterInfo<object[]>({ bidSectionId })),
    ])
    return { columns, list }
  },
  view: ({ columns, list }, _, { isQuote }: DetailPageParams<{ isQuote: boolean }>) =>
    blocks('报价明细', list, byColumns([...columns, ...quoteColumns(!!isQuote)]), { empty: '暂无数据' }),
})

/** When the first file of a group was uploaded, as the file service tells it. */
const uploadTime = async (pathId?: string) => (pathId ? (await listFiles({ pathId }))[0]?.createTime : undefined)

/** What a supplier has handed in for a section: before the qualification its application, then its bid. */
export default recordScreen({
  title: '递交投标文件',
  approval: 'none',
  async record(params: DetailPageParams) {
    // Without an id nothing has been handed in yet.
    if (!params.id) return {} as BidFile
    const { getQualificationBidDocDetail, getBidDocDetail } = purchaseExecuteApi
    const ask = isYuShenStage(params) ? getQualificationBidDocDetail : getBidDocDetail
    return accepted(ask<BidFile>({ id: params.id }))
  },
  more: {
    section: getSection,
    settings: getSettings,
    uploadedAt: async (_, bid) => uploadTime((await bid).technicalBidId),
    secondUploadedAt: async (_, bid) => uploadTime((await bid).doubleEnvelopeFileId),
  },
  view(bid, { section, settings, uploadedAt, secondUploadedAt }, params) {
    const demands = settings && demandsOf(settings)
    const isEarly = isYuShenStage(params)
    const upload = isEarly ? '上传预审申请文件' : '上传投标文件'
    const isPerson = isOne(bid.bidderType)
    async function receipt() {
      // The receipt needs both dates, so it waits for them.
      const [first, second] = await Promise.all([
        uploadedAt ?? uploadTime(bid.technicalBidId),
        secondUploadedAt ?? uploadTime(bid.doubleEnvelopeFileId),
      ])
      const uploads = { uploadTime: first ?? '', doubleEvenlopeUploadTime: second ?? '', id: bid.id }
      return accepted(purchaseExecuteApi.printReceipt<string>(uploads))
    }

    function submission({
      hasDoc,
      isQuote,
      hasMaterials,
      hasRemark,
      hasBill,
      hasNoCommittee,
      isDouble,
      isAuthored,
    }: ReturnType<typeof demandsOf>) {
      return rows(isQuote ? '投标/响应' : '上传投标文件', bid, [
        hasDoc && [upload, 'technicalBidId', files],
        hasDoc && !isZhaoCai(params) && hasMaterials && ['总价（元）', 'quotedPrice', yuan],
        hasDoc && hasNoCommittee && hasRemark && ['报价说明', 'quoteRemark'],
        hasDoc && !isEarly && hasBill && !isDouble && ['上传报价文件', 'businessBidId', files],
        hasDoc && ['上传时间', () => time(uploadedAt)],
        hasDoc && isDouble && [`${upload}（第二信封）`, 'doubleEnvelopeFileId', files],
        hasDoc && isDouble && ['上传时间', () => time(secondUploadedAt)],
        hasNoCommittee && ['附件', 'attachmentId', files],
        !isAuthored && ['报价（元）', 'quotedPrice', yuan],
        ['确认时间', 'confirmSignatureTime', time],
        isOne(bid.status) && ['下载回执', () => h(FileGroupLink, { text: '打印回执', group: receipt })],
      ])
    }

    return [
      sectionCard('项目基本信息', section),
      rows('完善基本资料', bid, [
        [isPerson ? '自然人' : '递交单位名称', 'bidderName'],
        [isPerson ? '身份证' : '企业代码', 'bidderCode'],
        ['投标人授权代表', 'representName'],
        ['手机号', 'representMobile'],
        ['电子邮箱', 'representEmail'],
      ]),
      demands?.hasMaterials &&
        !isEarly &&
        inside(materials, { bidSectionId: params.bidSectionId, isQuote: demands.isQuote }),
      demands && submission(demands),
    ]
  },
})
