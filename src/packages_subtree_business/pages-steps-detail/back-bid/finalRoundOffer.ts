import { card, recordScreen, viewedFiles } from '@/records'
import { accepted } from '@/server/accepted'
import { saasOnApi } from '@/server/api/saasOnApi'

export default recordScreen({
  atOnce: 'all',
  approval: 'wholeBusType',
  record: ({ businessId }) => accepted(saasOnApi.getAuditingQuote<{ fileId?: string }>({ businessId })),
  view: ({ fileId }) => card('最终轮报价申请', [viewedFiles(fileId)]),
})
