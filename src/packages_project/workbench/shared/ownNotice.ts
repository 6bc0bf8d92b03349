import { time } from '@/records'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { one } from '../blocks'
import type { SupplierStep } from '../facts'
import { details } from '../links'
import { recordOf } from '../replies'

interface OwnNotice {
  id?: string
  isAllCostPay?: unknown
  bidEvaluationStartTime?: number
  issueTime?: number
  isDownLoadFile?: unknown
}

/** The notice that tells a supplier how it went. It is handed out once everything has been paid. */
export const ownNoticeOf = ({ base: { bidSectionId } }: SupplierStep) =>
  recordOf(purchaseExecuteApi.getNoticeBaseInfo<OwnNotice>({ bidSectionId }))

export const ownNotice = (title: string, notice: OwnNotice | undefined) =>
  !!notice?.isAllCostPay &&
  one(
    title,
    notice,
    [
      ['评标开始时间', 'bidEvaluationStartTime', time],
      ['通知书发出时间', 'issueTime', time],
      ['通知书下载情况', () => (notice.isDownLoadFile ? '已下载' : '未下载')],
    ],
    details('winBidResultBook', notice),
  )
