import { platforms } from '../facts/companies'
import { paged, refuse, service, type Answer } from '../service'
import { platformRecord } from '../world/accounts'

/** What a search calls the roles of a supplier and an agency. It has no name for the others. */
const SOUGHT: Record<number, number> = { 4: 1, 6: 2 }

/** Platforms that a subject may still apply to. */
const openPlatforms: Answer = (query, { world, account, origin }) => {
  const applied = world.applications.find({ kind: 'role', subjectId: account.subject?.subjectId })
  const roles = applied.filter(({ businessType }) => (SOUGHT[businessType] ?? null) === query.applyBusinessType)
  const found = platforms.filter(({ platformName }) => platformName.includes(query.platformName ?? ''))
  const rows = found.map((platform) => ({
    ...platformRecord(world, platform, origin),
    businessApplyConfigId: platform.platformId,
    warehousingAgreement: true,
    disabled: roles.some((role) => role.platformId === platform.platformId && role.authStatus > 0),
  }))
  return paged(rows)
}

/** The trading platforms: who chooses one, and who applies to work there. */
export default service('/api', {
  'POST /saas-tenant/noauth/tenant/listForApp'(query, { world, origin }) {
    const found = platforms.filter(({ platformName }) => platformName.includes(query.platformName))
    return paged(found.map((one) => platformRecord(world, one, origin)))
  },

  'GET /saas-tenant/tenantUserCenter/getTransPlatform': (_, { platform: { platformId, platformName } }) => ({
    platformId,
    platformName,
  }),

  'POST /saas-tenant/center/corp/getApplyPlatformtList': openPlatforms,
  'POST /saas-tenant/center/personal/getApplyPlatformtList': openPlatforms,

  /** An application to run a platform of one's own. */
  'POST /saas-tenant/center/corp/savePlatformInfo'(form, { world: { applications }, account: { person } }) {
    if (!form.platformName) refuse('请填写平台名称')
    const { subjectId, id = '' } = form
    const more = { id: id || undefined, subjectId, businessType: -1, form }
    return { platformId: applications.save('role', person.id, more).id }
  },
  'GET /saas-tenant/center/corp/commitPlatformInfo'({ platformId }, { world: { applications }, account }) {
    applications.submit(applications.get({ id: platformId }), account.person.name)
  },
  'GET /saas-tenant/center/corp/getDetailById'({ platformId }, { world: { applications } }) {
    const { subjectId, form, applyTime, verifyPassedTime, authStatus } = applications.get({ id: platformId })
    const company = applications.first({ kind: 'corp', subjectId })?.form.subject
    return { ...company, ...form, applyTime, passTime: verifyPassedTime, authStatus }
  },

  'GET /gateway/noauth/getHostType': (_, { platform }) => (platform.ownUserCentre ? 1 : 0),
  /** Whoever chooses a platform asks it for its id first. Calls that tell no login go to the one chosen last. */
  'GET /gateway/noauth/getTenantId'(_, { world, token, platform }) {
    for (const login of [token, '']) world.workplaces.set(login, platform)
    return platform.platformId
  },
})
