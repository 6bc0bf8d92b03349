import { paper } from '../facts/ids'
import { ofSection, service } from '../service'

/** Quotations online. */
export default service('/api/saas-on', {
  /** What bidders are asked for in a last round of quotes. */
  'GET /workFlow/getAuditingQuote': ofSection((section) => ({ fileId: paper(section, '最终报价须知') })),
})
