import { endpoints } from '../endpoints'

const { get } = endpoints({ lapsed: 'logout' })

/** Gateway: tenant of the current host. */
export const gatewayApi = {
  getTenantId: get('/gateway/noauth/getTenantId', { only: '', isPlatform: true, timeout: 15_000 }),
}
