import { page, service } from '../service'
import { platformRecord } from '../world/accounts'
import { platforms } from '../world/companies'

export default service('/api/saas-tenant', {
  'POST /noauth/tenant/listForApp'(query, { world, origin }) {
    const found = platforms.filter(({ platformName }) => platformName.includes(query.platformName))
    return page(
      found.map((one) => platformRecord(world, one, origin)),
      query,
    )
  },

  'GET /trans/corp/getPlatformInfo': (_, { platform }) => ({ platformName: platform.platformName }),
  'GET /tenantUserCenter/getTransPlatform': (_, { platform: { platformId, platformName } }) => ({
    platformId,
    platformName,
  }),
})
