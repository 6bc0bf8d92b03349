import { endpoints } from '../endpoints'

const { get } = endpoints({ service: 'SAAS_ON' })

/** Online negotiation. */
export const saasOnApi = {
  getAuditingQuote: get('/workFlow/getAuditingQuote'),
}
