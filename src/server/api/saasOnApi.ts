import { endpoints } from '../endpoints'

const { get } = endpoints({ service: 'SAAS_ON' })

/** saasOn */
export const saasOnApi = {
  getAuditingQuote: get('/workFlow/getAuditingQuote'),
}
