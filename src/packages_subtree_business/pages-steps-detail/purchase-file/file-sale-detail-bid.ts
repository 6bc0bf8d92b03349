import { businessOptionSets } from '@/domain/optionSets'
import {
  blocks,
  exactCode,
  figure,
  recordScreen,
  rows,
  time,
  type DetailPageParams,
  type ProjectFacts,
} from '@/records'
import { biddingRows } from '@/records/business/sectionRows'
import { accepted, acceptedList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'

interface Section extends ProjectFacts {
  /** How often the documents were changed. */
  changeTotal?: number
}

interface Buyer {
  bidderName?: string
  contactName?: string
  contactNumber?: string
  purchaseMethod?: number
  purchaseTime?: number
  orderNumber?: string
  orderStatus?: number
  billingStatus?: number
  downloadTotal?: number
}

export default recordScreen({
  approval: 'none',
  record: ({ bidSectionId }: DetailPageParams) =>
    accepted(
      purchaseExecuteApi.getTenderDocSellInfoByBidSectionId<Section>({ bidSectionId, pageNum: 1, pageSize: 1000 }),
    ),
  more: {
    buyers: ({ bidSectionId }) => acceptedList(purchaseExecuteApi.tenderDocSellDetail<Buyer[]>({ bidSectionId })),
  },
  view: (section, { buyers }) => [
    rows('基本信息', section, [
      ...biddingRows,
      ['联系电话', 'purchaseProjectManagerPhone'],
      ['购买家数', () => figure(buyers && new Set(buyers.map(({ bidderName }) => bidderName)).size)],
      ['标书变更补遗', 'changeTotal', figure],
    ]),
    blocks(
      '发售记录',
      buyers,
      [
        ['供应商名称', 'bidderName'],
        ['联系人', 'contactName'],
        ['联系电话', 'contactNumber'],
        ['购买方式', 'purchaseMethod', exactCode(businessOptionSets.bidDocPayType)],
        ['购买时间', 'purchaseTime', time],
        ['订单号', 'orderNumber'],
        ['退还状态', 'orderStatus', exactCode(businessOptionSets.bidDocPaymentReturnStatus)],
        ['开票状态', 'billingStatus', exactCode(businessOptionSets.bidDocBillingStatus)],
        ['下载次数', 'downloadTotal', figure],
      ],
      { empty: '暂无数据' },
    ),
  ],
})
