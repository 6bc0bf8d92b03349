import { recordScreen } from '@/records'
import { accepted, wholeList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { returnApplications, type ReturnApplication } from '../../shared/returnApplications'
import screen from './bid-bond-return'

export default recordScreen({
  approval: 'none',
  record: ({ bidSectionId }) => {
    const { returnGetReturnListForBid, getAllReturnListForManager } = purchaseExecuteApi
    const ask = bidSectionId ? returnGetReturnListForBid : getAllReturnListForManager
    return accepted(wholeList(ask<{ list?: ReturnApplication[] }>, { pageNum: 1, pageSize: 10, bidSectionId }))
  },
  view: ({ list }) => returnApplications(list, { drawer: '退款详情', screen }),
})
