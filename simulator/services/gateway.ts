import { service } from '../service'

export default service('/api/gateway', {
  'GET /noauth/getHostType': () => 0,
  'GET /noauth/getTenantId': (_, { platform }) => platform.platformId,
})
