import { service } from '../service'

export default service('/api/gateway', {
  'GET /noauth/getHostType': (_, { platform }) => (platform.ownUserCentre ? 1 : 0),
  /** Whoever chooses a platform asks it for its id first. Calls that tell no login go to the one chosen last. */
  'GET /noauth/getTenantId'(_, { world, token, platform }) {
    for (const login of [token, '']) world.workplaces.set(login, platform)
    return platform.platformId
  },
})
