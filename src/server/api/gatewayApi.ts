import { endpoints } from '../endpoints'

const { get } = endpoints({ service: 'SAAS_GATE_WAY' })

/** The gateway itself. */
export const gatewayApi = {
  getHostType: get('/noauth/getHostType', { at: 'center' }),
  getTenantId: get('/noauth/getTenantId', { isPlatform: true }),
}
