import { emitEvent, fetchForTap, LoginNeeded, NoReply, Refused, ToldError } from '@/kit'
import { accepted, acceptedList } from '@/server/accepted'
import { loginApi } from '@/server/api/loginApi'
import { saasAssembleApi } from '@/server/api/saasAssembleApi'
import { session, type IdentityEntry } from '@/session'
import { isSameId } from '@/values/texts'
import { businessStatusIntoUtil, fetchPassedRoles, type ChoiceOrigin } from './routing'
import { ACCOUNT_OF, duringSession, fetchUser, keepUser } from './user'

/** The companies and natural persons that the user may act for. */
export async function getEntranceGetIdentityList(): Promise<IdentityEntry[]> {
  const entries = await acceptedList(saasAssembleApi.entranceGetIdentityListModify<IdentityEntry[]>())
  return entries
    .map((entry) => ({ ...entry, subjectType: Number(entry.subjectType) }))
    .filter(({ subjectType }) => [ACCOUNT_OF.person, ACCOUNT_OF.company].includes(subjectType))
    .map((entry) => ({ ...entry, accountId: ownAccount(entry) }))
}

/** The companies among them. Without a login nobody can tell. */
export async function getCompanies(): Promise<IdentityEntry[]> {
  if (!session.token.get()) throw new LoginNeeded('您未登录，请登录后查看')
  return (await getEntranceGetIdentityList()).filter(({ subjectType }) => subjectType === ACCOUNT_OF.company)
}

const ownAccount = ({ accountList, accountId, subjectType }: IdentityEntry) =>
  accountList?.findLast(({ accountType }) => Number(accountType) === subjectType)?.accountId ?? accountId ?? ''

/** Platform and identity have to be chosen anew. */
export function leavePlatform(): void {
  const { identity, service, baseUrl, tenantId, business } = session
  for (const place of [identity, service, baseUrl, tenantId, business]) place.remove()
}

/** The person works for nobody until they choose again. Who they are stays known. */
export function leaveSubject(): void {
  for (const place of [session.identityData, session.isChangingSubject]) place.remove()
  const user = session.user.get()
  if (user) session.user.set({ ...user, accId: '', accType: 0, admin: undefined, subjectInfo: undefined })
  leavePlatform()
  emitEvent('platformChange')
}

/** For a start: if the app ended during a change, nobody knows for whom the server lets the person act. */
export function leaveUnsettledSubject(): void {
  if (session.isChangingSubject.get()) leaveSubject()
}

/**
 * Changes the company or person for whom the user works. Platform and identity then have to be chosen again; the choice
 * of a platform opens unless the caller stays. If the server refuses, nothing changes. If nobody can tell whom it lets
 * the user act for, the person has to choose again.
 */
export async function apiChangeAccount(
  entry: IdentityEntry,
  { stay = false, origin }: { stay?: boolean; origin?: ChoiceOrigin } = {},
): Promise<void> {
  if (!entry.accountId) throw new Error('您在该主体下没有可用账号')
  session.isChangingSubject.set(true)
  let lost: NoReply | undefined
  try {
    await accepted(duringSession(loginApi.changeAcc({ accId: entry.accountId })))
  } catch (failure) {
    if (failure instanceof Refused) session.isChangingSubject.remove()
    // If the login has lapsed, the next one settles it, or the next start.
    if (!(failure instanceof NoReply)) throw failure
    lost = failure
  }
  const user = await duringSession(fetchUser().catch(() => fetchUser())).catch((failure) => {
    // The stored data may already belong to a newer login.
    if (!(failure instanceof ToldError)) leaveSubject()
    throw failure
  })
  session.isChangingSubject.remove()
  if (lost && !isSameId(user.accId, entry.accountId)) throw lost
  session.identityData.set(entry)
  leavePlatform()
  keepUser(user)
  if (!stay) void fetchForTap(fetchPassedRoles, (roles) => businessStatusIntoUtil(roles, origin))
}
