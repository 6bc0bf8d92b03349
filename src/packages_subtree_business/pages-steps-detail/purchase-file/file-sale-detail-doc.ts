import { businessOptionSets } from '@/domain/optionSets'
import { docType } from '@/domain/documents'
import {
  blocks,
  card,
  exactCode,
  figure,
  files,
  form,
  formFields,
  recordScreen,
  time,
  yuan,
  type DetailPageParams,
  type ProjectFacts,
  type Row,
} from '@/records'
import { sectionNames } from '@/records/business/sectionNames'
import { accepted, acceptedPage, wholeList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isOne } from '@/values'

interface Sale extends ProjectFacts {
  sellInfoBidVOS?: Section[] | null
  tenderDocChargeType?: number
  useBraidTool?: boolean
  fileName?: string
  braidFileName?: string
}

interface Section extends ProjectFacts {
  bidSectionId?: string
  docPrice?: number | null
  docGetEndTime?: number
}

/** A supplier that paid for the documents, or only fetched them. */
interface Reader {
  supplierName?: string
  legalPersonFullName?: string
  contactName?: string
  contactNumber?: string
  contactEmail?: string
  purchaseTime?: number
  downloadTime?: number
  firstDownloadTime?: number
  purchaseMethod?: number
  orderNumber?: string
  orderStatus?: number
  billingStatus?: number
  downloadIp?: string
  downloadTotal?: number
  remark?: string
  downloadFileId?: string
  downloadUserName?: string
  contacts?: string
  contactPhone?: string
  downloadNum?: number
}

const BUYER: Row<Reader>[] = [
  ['供应商名称', 'supplierName'],
  ['法定代表人', 'legalPersonFullName'],
  ['联系人', 'contactName'],
  ['联系电话', 'contactNumber'],
  ['联系邮箱', 'contactEmail'],
  ['购买时间', 'purchaseTime', time],
  ['最新下载时间', 'downloadTime', time],
  ['第一次下载时间', 'firstDownloadTime', time],
  ['购买方式', 'purchaseMethod', exactCode(businessOptionSets.bidDocPayType)],
  ['订单号', 'orderNumber'],
  ['退还状态', 'orderStatus', exactCode(businessOptionSets.bidDocPaymentReturnStatus)],
  ['开票状态', 'billingStatus', exactCode(businessOptionSets.bidDocBillingStatus)],
  ['最新下载文件的ip地址', 'downloadIp'],
  ['下载次数', 'downloadTotal', figure],
  ['备注', 'remark'],
]

const DOWNLOADER: Row<Reader>[] = [
  ['招标/采购文件名称', 'downloadFileId', files],
  ['供应商名称', 'downloadUserName'],
  ['联系人', 'contacts'],
  ['联系电话', 'contactPhone'],
  ['最新下载时间', 'downloadTime', time],
  ['下载次数', 'downloadNum', figure],
]

type Params = DetailPageParams<'tenderDocId' | 'sellDoc' | 'prefix'>

const isSold = ({ sellDoc }: Params) => ['1', 'true'].includes(String(sellDoc))
const FIRST = { pageNo: 1, pageSize: 10 }
const EMPTY = { empty: '暂无数据' }

function getSale(params: Params) {
  const { tenderDocId, bidSectionId, prefix: identity } = params
  const reply = isSold(params)
    ? purchaseExecuteApi.getTenderDocSellInfoByTenderDocId<Sale>(
        { tenderDocId, docType: docType(params) },
        { identity },
      )
    : purchaseExecuteApi.getTenderDocDownloadRecord<Sale>({ bidSectionId }, { identity })
  return accepted(reply)
}

async function getReaders(params: Params, recordPromise: Promise<Sale>) {
  const bidSectionId = (await recordPromise).sellInfoBidVOS?.[0]?.bidSectionId
  if (!bidSectionId) return []
  const ask = isSold(params)
    ? purchaseExecuteApi.tenderDocSellDetail<{ list?: Reader[] }>
    : purchaseExecuteApi.getTenderDocDownloadDetailRecord<{ list?: Reader[] }>
  return acceptedPage(wholeList(ask, { bidSectionId, ...FIRST }))
}

export default recordScreen({
  approval: 'none',
  title: (params) => (isSold(params) ? '文件发售情况' : '文件下载情况'),
  record: getSale,
  more: { fields: formFields('CG-1003'), readers: getReaders },
  view(sale, { fields, readers }, params: Params) {
    const sold = isSold(params)
    const { tenderDocChargeType: charged, useBraidTool, braidFileName, fileName } = sale
    const model = {
      ...sale,
      tenderDocChargeType: String(charged ?? ''),
      fileName: isOne(useBraidTool) ? braidFileName : fileName,
    }
    // `readers` are those of the first section. Where there are others, its name says so.
    const [first, ...others] = sale.sellInfoBidVOS ?? []
    return [
      form('项目信息', fields, model, { options: { isHasDocPrice: sold } }),
      blocks(
        '标段信息',
        sale.sellInfoBidVOS ?? [],
        ({ docPrice }) => [
          ...sectionNames,
          docPrice !== null && ['文件发售金额(元)', 'docPrice', yuan],
          [sold ? '文件发售截止时间' : '文件下载截止时间', 'docGetEndTime', time],
        ],
        EMPTY,
      ),
      card(
        sold ? '发售记录' : '下载记录',
        blocks('', readers, sold ? BUYER : DOWNLOADER, EMPTY),
        others.length ? first?.bidSectionName : undefined,
      ),
    ]
  },
})
