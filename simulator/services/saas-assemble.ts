import { SUPERVISOR } from '../facts/companies'
import { service, type Params } from '../service'
import type { Account, World } from '../world'
import { accountsOf, rolesOf } from '../world/accounts'

/** What a role on a platform lets its holder open there. */
const SYSTEMS: Record<number, [code: string, system: string, identity: string]> = {
  [-1]: ['tradePlatformControlSystem', '平台运营系统', '平台运营商'],
  4: ['supplierSystem', '供应商系统', '供应商'],
  5: ['purchaseSystem', '采购执行系统', '采购人'],
  6: ['purchaseSystem', '采购执行系统', '招标代理'],
  7: ['supplierSystem', '供应商系统', '供应商'],
  8: ['supplierSystem', '供应商系统', '供应商'],
}

export default service('/api/saas-assemble/center', {
  'GET /personal/entrance/getIdentityListModify': (_, { world, account }) =>
    accountsOf(world, account.person)
      .filter(({ subject }) => subject)
      .map(identity),

  'GET /personal/entrance/getCorpList': (_, { world, account }) =>
    accountsOf(world, account.person)
      .filter(({ subject }) => subject?.subjectType === 2)
      .map((account) => ({ ...identity(account), creditCode: account.subject!.creditCode })),

  'POST /tenant/newEntrance/getSystemInfoByAccountIdAndTenantId'({ accountId, tenantId }: Params, { world, account }) {
    const asked = accountsOf(world, account.person).find(({ accId }) => accId === accountId)
    return systems(world, asked?.subject?.subjectId, tenantId)
  },
})

const identity = ({ accId, subject }: Account) => ({
  accountId: '',
  subjectId: subject!.subjectId,
  subjectName: subject!.subjectName,
  subjectType: subject!.subjectType,
  regulatoryEnterprisesStatus: subject!.regulatoryEnterprisesStatus,
  accountList: [{ accountId: accId, accountType: subject!.subjectType }],
})

function systems(world: World, subjectId = '', platformId?: string) {
  const found = rolesOf(world, subjectId, platformId).flatMap((role) => (SYSTEMS[role] ? [SYSTEMS[role]] : []))
  if (subjectId === SUPERVISOR) found.push(['superviseSystem', '监督系统', '监督人'])
  return found.map(([subSystemCode, subSystemName, identityName]) => ({ subSystemCode, subSystemName, identityName }))
}
