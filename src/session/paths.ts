import { bottomQuery, openScreens, topScreen } from '@/kit'
import { lookUp } from '@/values/lookup'
import { session } from './keys'

/** The first segment of business paths, by identity. */
const PREFIXES: Record<string, string> = {
  purchaseSystem: 'cg',
  purchaseManagement: 'cg',
  openEvaluateSystem: 'cg',
  onlineNegotiationSystem: 'cg',
  'purchaseSystem-zbdl': 'cg',
  orderSystemForPurchase: 'cg',
  supplierSystem: 'tb',
  orderSystemForSupplier: 'tb',
  superviseSystem: 'jd',
  tradePlatformControlSystem: 'trans',
  supplierManageSystem: 'trans',
  corpCenterSystem: 'center',
  generalPlatformControlSystem: 'platform',
  subjectLibManage: 'subjectLib',
  contractSystem: 'ht',
  dataAnalyseSystem: 'bigdata',
  financeService: 'financeService',
  purchaseManage: 'purchaseManage',
  sub: 'sub',
  kzt: 'kzt',
  order: 'order',
  'center/corp': 'center/corp',
}

/** Short names under which the gateway bundles some services. */
const AGGREGATES: Record<string, string> = {
  'purchase-execute': '/execute',
  'purchase-plan': '/plan',
  'purchase-flow-support': '/flowsupport',
  'purchase-cost': '/cost',
  'saas-portal': '/portal',
  'saas-assemble': '/assemble',
  'saas-subject': '/subject',
  'saas-tenant': '/tenant',
  'saas-user': '/user',
}

/**
 * The part of a path that stands for an identity: the given one, that of the open screens, or the chosen one. The
 * identity of a screen also counts for all screens on top of it, because its own calls may still go out.
 */
export const prefix = (code?: string | null): string =>
  lookUp(PREFIXES, code || screenIdentity() || session.identity.get()) ?? ''

function screenIdentity(): string | undefined {
  const opened = openScreens().findLast(({ query }) => query.prefix)
  return opened === topScreen() ? opened?.query.prefix : besideRecord(opened?.query.prefix)
}

/** The contract system only shows its records. People decide on them, and see who has, under the identity they chose. */
const besideRecord = (code?: string) => (code === 'contractSystem' ? undefined : code)

/** For whom the person works, which also decides what they see. Data of all companies are searched as one of them. */
export function workingIdentity(): string | undefined {
  const opened = screenIdentity()
  return opened === 'purchaseSystem' || opened === 'supplierSystem' ? opened : session.identity.get()
}

/** Like `prefix`, for approval processes and records. They use the identity of the lowest screen. */
export function fetchApiPre(code?: string | null): string {
  const found = lookUp(PREFIXES, code || besideRecord(bottomQuery().prefix) || workingIdentity()) ?? ''
  return found === 'center' ? 'center/corp' : found
}

/** Adds the short name of a service in front of a path. */
export const getAggregateUrl = (service: string | undefined, path: string): string =>
  (lookUp(AGGREGATES, service) ?? '') + path
