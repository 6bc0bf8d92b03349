import { service } from '../service'

export default service('/api/gateway', {
  'GET /noauth/getHostType': (_, { platform }) => (platform.ownUserCentre ? 1 : 0),
  /** Whoever chooses a platform asks it for its id first. */
  'GET /noauth/getTenantId'(_, { world, token, platform }) {
    world.workplaces.set(token, platform)
    return platform.platformId
  },
})
