import { openScreen } from '@/kit'
import { accepted } from '@/server/accepted'
import { saasSubjectApi } from '@/server/api/saasSubjectApi'
import { saasUserApi } from '@/server/api/saasUserApi'
import type { Reply } from '@/server/request'
import { session, type SubjectAuthStatus } from '@/session'
import { workOnDefaultPlatform } from './platform'
import { REAL_NAME_REFUSED } from './standing'
import { initUser, isRegulator } from './user'

/** Where somebody has begun to choose company, platform and identity. The screens hand it on, and know by it where to end. */
export type ChoiceOrigin =
  /** After a login: ends on the home tab. */
  | 'login'
  /** With another company: ends there too. */
  | 'index'
  /** On a screen that they go back to. */
  | 'back'
  /** With a service to be joined: only the company is wanted. */
  | 'choise'
  /** With a platform that was chosen for them: leads back too. */
  | 'false'

/** Opens the first step that is missing between a login and work. */
export async function processStatusUtil(): Promise<void> {
  const status = (await accepted(getSessingSubjectAuthStatus())) ?? {}
  const isRefused = status.hasDoPersonRealAuth && !status.personRealPass && (await isRealNameRefused())
  if (isRefused) {
    openScreen('/packages_info/pages/platform-manage/platform-manage', { type: 'login' })
    // They can look at a platform. Before that they read why it is no more, and can hand in their name again.
    openScreen('/packages_info/pages/certification/certification-result')
  } else if (isRegulator()) await workOnDefaultPlatform()
  else if (!status.hasDoPersonRealAuth) openScreen('/packages_info/pages/certification/certification-choise')
  else if (!hasSubject(status)) openScreen('/packages_info/pages/subject-info/authentication-into')
  else openScreen('/packages_info/pages/subject-manage/subject-manage', { type: 'login' })
}

/** Takes up the road from the login where the person has left it. */
export async function chooseOn(): Promise<void> {
  if (!session.token.get()) openScreen('/packages_info/pages/platform-manage/platform-manage', { type: 'back' })
  else if (session.identityData.get()) await businessStatusIntoUtil('back')
  else {
    if (!session.user.get()) await initUser()
    await processStatusUtil()
  }
}

/** Opens the choice of a platform for the present subject, or tells that it has none to choose. */
export async function businessStatusIntoUtil(origin: ChoiceOrigin = 'index'): Promise<void> {
  const roles = await accepted(saasSubjectApi.getDoAuthSubjectBussinessTypebyTenantId<Record<string, boolean>>())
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
]

/** Which certifications the person and the present subject have handed in and passed. */
export async function getSessingSubjectAuthStatus(): Promise<Reply<SubjectAuthStatus>> {
  const reply = await saasSubjectApi.getSubjectAuthStatus<SubjectAuthStatus>()
  // Without a login nothing is asked, and nothing may be kept.
  if (reply.success && session.token.get()) session.subjectAuthStatus.set(reply)
  return reply
}

const hasSubject = ({ hasDoCorpAuth, corpAuthPass, hasDoHumanAuth, humanAuthPass }: SubjectAuthStatus) =>
  hasDoCorpAuth || corpAuthPass || hasDoHumanAuth || humanAuthPass

/** A record that the server does not hand out holds nobody up. */
async function isRealNameRefused(): Promise<boolean> {
  const { data } = await saasUserApi.getUserById({ userId: session.user.get()?.userId })
  return data?.authStatus === REAL_NAME_REFUSED
}
