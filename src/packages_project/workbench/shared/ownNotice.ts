import { time } from '@/records'
import { acceptedRecord } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isOne, once } from '@/values'
import { recordBlock } from '../blocks'
import type { SupplierStep } from '../facts'
import { details } from '../links'

interface OwnNotice {
  id?: string
  isAllCostPay?: unknown
  bidEvaluationStartTime?: number
  issueTime?: number
  isDownLoadFile?: unknown
}

/** The notice of the result for one supplier. It can be read only after all fees are paid. */
export function ownNotice(title: string, { base: { bidSectionId } }: SupplierStep) {
  const notice = once(() => acceptedRecord(purchaseExecuteApi.getNoticeBaseInfo<OwnNotice>({ bidSectionId })))
  return recordBlock(title, {
    when: async () => isOne((await notice()).isAllCostPay),
    ask: notice,
    rows: [
      ['评标开始时间', 'bidEvaluationStartTime', time],
      ['通知书发出时间', 'issueTime', time],
      ['通知书下载情况', ({ isDownLoadFile }) => (isOne(isDownLoadFile) ? '已下载' : '未下载')],
    ],
    links: (record) => details('winBidResultBook', record),
  })
}
