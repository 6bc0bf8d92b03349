import { card, recordScreen, viewedFiles } from '@/records'
import { accepted } from '@/server/accepted'
import { procurementApi } from '@/server/api/procurementApi'

export default recordScreen({
  approval: 'wholeBusType',
  record: ({ businessId }) => accepted(procurementApi.getAuditingQuote<{ fileId?: string }>({ businessId })),
  view: ({ fileId }) => card('最终轮报价申请', viewedFiles(fileId)),
})
