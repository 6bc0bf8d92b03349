import { openScreen, toast, whileBusy } from '@/kit'
import { session } from '@/session'
import { reasonOf } from './accepted'

let isRunning = false

/**
 * Runs what a person has asked to be done, behind a mask. A second tap does nothing, the first refusal ends it and says
 * why. Tells whether all of it was done.
 *
 *     submit(async () => {
 *       const { subjectId } = await accepted(userCenterApi.saveCorpBaseInfo<Saved>(form))
 *       await accepted(userCenterApi.commitSubjectAuth({ subjectId }))
 *       toast('提交成功')
 *     })
 */
export async function submit(work: () => Promise<unknown>, { needsLogin = true } = {}): Promise<boolean> {
  if (isRunning) return false
  if (needsLogin && !session.token.get()) {
    toast('登录失效，请重新登录')
    openScreen('/packages_info/pages/user-login/login')
    return false
  }
  isRunning = true
  try {
    await whileBusy(work)
    return true
  } catch (error) {
    const reason = reasonOf(error)
    if (reason) toast(reason)
    return false
  } finally {
    isRunning = false
  }
}
