import { ACCOUNT_OF } from '@/account'
import type StatusPanel from '@/components/loading/StatusPanel.vue'
import { ROLE } from '@/domain/subjects'
import type { FormModel } from '@/forms/rules'
import { accepted, acceptedList } from '@/server/accepted'
import { saasSubjectApi } from '@/server/api/saasSubjectApi'
import { saasTenantApi } from '@/server/api/saasTenantApi'
import { session } from '@/session'
import { isWaiting } from '../applications/subjectApplications'

/** A platform on which a company or person applies for a role. */
export interface AppliedPlatform {
  platformId: string
  platformName?: string
  /** The company that runs the platform. */
  subjectId?: string
  businessApplyConfigId?: string
  warehousingAgreement?: boolean
  /** The subject has this role already, or has applied for it. */
  disabled?: boolean
}

/** An application for a role on one or several platforms. */
interface Membership {
  role: number
  /** The company or person that applies. */
  subjectId?: string
  /** The id of an earlier application that was corrected. */
  id?: string
  platforms: AppliedPlatform[]
}

/** Whether this platform manages its own users. Then other calls are used, which apply for this platform only. */
export const isOwnHost = () => session.hostType.get() === 1

/** The present subject's applications for a role, on all platforms. */
export async function fetchApplicationsFor(role: number): Promise<BusinessApplyEntry[]> {
  const groups = await fetchRoleApplications()
  return groups.filter(({ businessType }) => Number(businessType) === roleOf(role)).flatMap(({ list }) => list ?? [])
}

/**
 * Whether an application for a role is under review on the platform with this name. A role that was granted does not
 * count: the subject may have it from an earlier application.
 */
export async function hasApplied(role: number, platform?: string): Promise<boolean | undefined> {
  if (!platform) return undefined
  const own = await fetchApplicationsFor(role)
  return own.some(({ platformName, authStatus }) => platformName === platform && isWaiting(authStatus))
}

/** The panels that show the state of an application. */
export const AWAITS_PLATFORM = {
  picture: 'wait',
  heading: '等待审核',
  lines: ['需要等待对应平台审核，通过后即可在对应平台发布业务。可在“认证加入记录”中查看审核进度'],
} satisfies InstanceType<typeof StatusPanel>['$props']

export const JOINED_PLATFORM = {
  picture: 'success',
  heading: '已入驻平台',
} satisfies InstanceType<typeof StatusPanel>['$props']

export const REFUSED_BY_PLATFORM = {
  picture: 'error',
  heading: '业务申请未通过',
  lines: ['可在“认证加入记录”中查看审核意见。申请表需要修改的，请通过“开通业务”重新填写'],
} satisfies InstanceType<typeof StatusPanel>['$props']

const roleOf = (role: number) => (session.user.get()?.accType === ACCOUNT_OF.person ? ROLE.naturalPerson : role)

/** The present subject's applications for one role, one for each platform. */
export interface BusinessApplyGroup {
  businessType: number
  subjectId?: string
  list?: BusinessApplyEntry[]
}

export interface BusinessApplyEntry {
  id: string
  platformName?: string
  createTime?: number
  authStatus: number
  validStatus?: boolean
}

export const fetchRoleApplications = () =>
  acceptedList(saasSubjectApi.getAppSubjectBusinessInfo<BusinessApplyGroup[]>())

interface Saved {
  ids?: string[]
}

/** Applies for a role that has no form. */
export async function applyForRole({ role, subjectId, id, platforms }: Membership): Promise<void> {
  const accType = session.user.get()?.accType
  const businessType = roleOf(role)
  if (isOwnHost()) {
    const application = { businessTypes: [businessType], subjectIds: [subjectId], id: id ?? '' }
    const { ids } = await accepted(saasSubjectApi.savePlatformCorpInfoZH<Saved>(application))
    await accepted(saasSubjectApi.commitPlatformCorpInfoIdsZH({ ...application, ids }))
  } else {
    const platformIds = platforms.filter(({ disabled }) => !disabled).map(({ platformId }) => platformId)
    const application = { businessType, subjectId, platformIds, id }
    const kind = accType === ACCOUNT_OF.company ? 'corp' : 'human'
    const { ids } = await accepted(saasSubjectApi.savePlatformCorpInfo<Saved>(application, { kind }))
    await accepted(saasSubjectApi.commitPlatformCorpInfoIdsZH({ ...application, ids }))
  }
}

/** Applies to run a platform. */
export async function applyAsOperator(platform: FormModel): Promise<void> {
  const { platformId } = await accepted(saasTenantApi.savePlatformInfo<{ platformId: string }>(platform))
  await accepted(saasTenantApi.commitPlatformInfo({ platformId }))
}
