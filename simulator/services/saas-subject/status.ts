import { service } from '../../service'
import { joinedPlatforms, platformRecord, rolesOf } from '../../world/accounts'
import type { Application } from '../../world/applications'

/** How far a person has come on the road to working, and where a subject may work. */
export default service('/api/saas-subject', {
  'POST /center/personal/subject/getSubjectAuthStatus'(_, { world, account }) {
    const own = world.applications.find({ personId: account.person.id })
    const submitted = (...kinds: string[]) => own.filter((one) => kinds.includes(one.kind) && one.authStatus !== 0)
    const passed = (one: Application) => one.authStatus === 3
    return {
      hasDoPersonRealAuth: submitted('realName').length > 0,
      personRealPass: submitted('realName').some(passed),
      hasDoCorpAuth: submitted('corp', 'join').length > 0,
      corpAuthPass: submitted('corp', 'join').some(passed),
      hasDoHumanAuth: submitted('human').length > 0,
      humanAuthPass: submitted('human').some(passed),
    }
  },

  'GET /center/human/subject/getDoAuthSubjectBussinessTypebyTenantId'(_, { world, account }) {
    const roles = rolesOf(world, account.subject?.subjectId)
    return {
      bidderAuthPass: roles.includes(4),
      humanBidderAuthPass: roles.includes(8),
      tenderAuthPass: roles.includes(5),
      tenderProxyAuthPass: roles.includes(6),
      platformAuthPass: roles.includes(-1),
    }
  },

  'POST /tenantUserCenter/business/findSubjectTenantRelInfo': ({ subjectId }, { world, origin }) =>
    joinedPlatforms(world, subjectId).map((platform) => platformRecord(world, platform, origin)),

  'POST /center/corp/corpEmployee/bindDeviceId': () => null,
})
