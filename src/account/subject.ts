import { NoReply, toastError, whileBusy } from '@/kit'
import { accepted, acceptedList } from '@/server/accepted'
import { loginApi } from '@/server/api/loginApi'
import { saasAssembleApi } from '@/server/api/saasAssembleApi'
import { session, type IdentityEntry } from '@/session'
import { businessStatusIntoUtil } from './routing'
import { initUser } from './user'

/** The companies and natural persons that the user may act for. */
export async function getEntranceGetIdentityList(): Promise<IdentityEntry[]> {
  const entries = await acceptedList(saasAssembleApi.entranceGetIdentityListModify<IdentityEntry[]>())
  return entries
    .filter(({ subjectType }) => [1, 2].includes(subjectType))
    .map((entry) => ({ ...entry, accountId: ownAccount(entry) }))
}

const COMPANY = 2

/** The companies among them. */
export const getCompanies = async (): Promise<IdentityEntry[]> =>
  (await getEntranceGetIdentityList()).filter(({ subjectType }) => subjectType === COMPANY)

const ownAccount = ({ accountList, accountId, subjectType }: IdentityEntry) =>
  accountList?.findLast(({ accountType }) => accountType === subjectType)?.accountId ?? accountId ?? ''

/** For another subject, platform and identity have to be chosen anew. */
export function leavePlatform(): void {
  for (const place of [session.identity, session.service, session.baseUrl, session.business]) place.remove()
}

/**
 * Lets the user act for a subject. Platform and identity have to be chosen again then, and the choice of a platform
 * opens unless the caller stays. A refusal leaves everything as it was.
 */
export async function apiChangeAccount(
  entry: IdentityEntry,
  { stay = false, pageType = 'index' }: { stay?: boolean; pageType?: string } = {},
): Promise<void> {
  if (!entry.accountId) throw new Error('您在该主体下没有可用账号')
  await accepted(loginApi.changeAcc({ accId: entry.accountId })).catch(async (failure) => {
    // Where the answer is lost, the server knows for whom the user works now.
    if (!(failure instanceof NoReply) || (await loginApi.handleUserInfo()).user?.accId !== entry.accountId)
      throw failure
  })
  session.identityData.set(entry)
  leavePlatform()
  whileBusy(async () => {
    await initUser()
    if (!stay) await businessStatusIntoUtil(pageType)
  }).catch(toastError)
}
