import { openScreen } from '@/kit'
import { accepted } from '@/server/accepted'
import { saasSubjectApi } from '@/server/api/saasSubjectApi'
import { saasUserApi } from '@/server/api/saasUserApi'
import type { ResponseEnvelope } from '@/server/request'
import { session, type SubjectAuthStatus } from '@/session'
import { workOnDefaultPlatform } from './platform'
import { isRefused } from './standing'
import { duringSession, findAccount, isRegulator } from './user'

/**
 * Where the choice of company, platform and identity began. Each of its screens passes this on, and the last one knows
 * by it where to go.
 */
export type ChoiceOrigin =
  /** After a login. Leads to the home tab. */
  | 'login'
  /** When changing to another company. Leads to the home tab too. */
  | 'index'
  /** On a screen that needs the choice. Leads back to it. */
  | 'back'
  /** When applying for a role. Only the company has to be chosen. */
  | 'choise'
  /** When the app has chosen the platform by itself. Leads back too. */
  | 'false'

/** Opens the first step that is missing between a login and work. */
export async function processStatusUtil(): Promise<void> {
  const status = (await accepted(getSessingSubjectAuthStatus())) ?? {}
  const isRefused = status.hasDoPersonRealAuth && !status.personRealPass && (await isRealNameRefused())
  if (isRefused) {
    openScreen('/packages_info/pages/platform-manage/platform-manage', { type: 'login' })
    // The list of platforms opens below the result: whoever closes that can still look at a platform.
    openScreen('/packages_info/pages/certification/certification-result')
  } else if (isRegulator()) await workOnDefaultPlatform()
  else if (!status.hasDoPersonRealAuth) openScreen('/packages_info/pages/certification/certification-choise')
  else if (!hasSubject(status)) openScreen('/packages_info/pages/subject-info/authentication-into')
  else openScreen('/packages_info/pages/subject-manage/subject-manage', { type: 'login' })
}

/** Opens the next step that is still missing before the person can work. */
export async function chooseOn(): Promise<void> {
  if (session.identityData.get()) businessStatusIntoUtil(await fetchPassedRoles(), 'back')
  else {
    await findAccount()
    await processStatusUtil()
  }
}

/** The roles for which a subject has passed a review, and two for which it has applied. */
export type SubjectBusinessAuth = Partial<
  Record<(typeof PASSED_ROLES)[number] | 'bidderAuth' | 'humanBidderAuth', boolean>
>

/** The roles of the present subject. */
export const fetchPassedRoles = () =>
  accepted(saasSubjectApi.getDoAuthSubjectBussinessTypebyTenantId<SubjectBusinessAuth | null>())

/** Opens the choice of a platform. Without a role on any of them, a screen says so instead. */
export function businessStatusIntoUtil(roles: SubjectBusinessAuth | null, origin: ChoiceOrigin = 'index'): void {
  if (PASSED_ROLES.some((role) => roles?.[role])) {
    openScreen('/packages_info/pages/platform-manage/platform-manage', { type: origin })
  } else openScreen('/packages_info/pages/platform-manage/platform-into')
}

const PASSED_ROLES = [
  'bidderAuthPass',
  'tenderProxyAuthPass',
  'tenderAuthPass',
  'platformAuthPass',
  'humanBidderAuthPass',
] as const

/** Which certifications the person and the present subject have handed in and passed. */
export async function getSessingSubjectAuthStatus(): Promise<ResponseEnvelope<SubjectAuthStatus>> {
  const reply = await duringSession(saasSubjectApi.getSubjectAuthStatus<SubjectAuthStatus>())
  // Without a login the reply is an empty one, which must not be kept. One without data tells nothing new either.
  if (reply.success && reply.data && session.token.get()) session.subjectAuthStatus.set(reply)
  return reply
}

const hasSubject = ({ hasDoCorpAuth, corpAuthPass, hasDoHumanAuth, humanAuthPass }: SubjectAuthStatus) =>
  hasDoCorpAuth || corpAuthPass || hasDoHumanAuth || humanAuthPass

/** A person's real name, with the state of its review. */
export const getUserByIdInfo = (userId?: string) => saasUserApi.getUserById({ userId })

/** If the server does not tell, the login goes on as if the name were not refused. */
const isRealNameRefused = async (): Promise<boolean> =>
  isRefused((await getUserByIdInfo(session.user.get()?.userId)).data?.authStatus)
