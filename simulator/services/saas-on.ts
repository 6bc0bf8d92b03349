import { ofSection, service } from '../service'

/** Quotations online. */
export default service('/api/saas-on', {
  /** What bidders are asked for in a last round of quotes. */
  'GET /workFlow/getAuditingQuote': ofSection(() => ({ fileId: 'attachments' })),
})
