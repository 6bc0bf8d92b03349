import { service } from '../service'

export default service('/api/gateway', {
  'GET /noauth/getHostType': (_, { platform }) => (platform.ownUserCentre ? 1 : 0),
  'GET /noauth/getTenantId': (_, { platform }) => platform.platformId,
})
