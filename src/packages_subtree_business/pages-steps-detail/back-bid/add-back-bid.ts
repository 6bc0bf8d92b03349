import { blocks, files, recordScreen, rows, time, type DetailPageParams } from '@/records'
import { unitRows, type PurchaseUnit } from '@/records/business/purchasers'
import { accepted, acceptedList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { saasPingbiaoApi } from '@/server/api/saasPingbiaoApi'

interface BackBidRequest {
  deadline?: number
  content?: string
  pathId?: string
}

/** The requirements for bidders who have to hand in their bids again. */
export default recordScreen({
  atOnce: 'record',
  record: ({ businessId: backBidId }: DetailPageParams) =>
    accepted(saasPingbiaoApi.findBackBidById<BackBidRequest>({ backBidId })),
  more: {
    bidders: ({ businessId: backBidId }: DetailPageParams) =>
      acceptedList(saasPingbiaoApi.findTbrBackBid<{ tbrName?: string }[]>({ backBidId })),
    units: ({ purchaseProjectId }: DetailPageParams) =>
      acceptedList(purchaseExecuteApi.getPurchaseUnitList<PurchaseUnit[]>({ purchaseProjectId })),
  },
  view: (requirement, { units, bidders }) => [
    blocks('采购单位信息', units, unitRows),
    blocks('投标单位信息', bidders, [['投标单位名称', 'tbrName']]),
    rows('二次回标要求', requirement, [
      ['二次回标截止时间时间', 'deadline', time],
      ['二次回标内容', 'content'],
      ['附件', 'pathId', files],
    ]),
  ],
})
