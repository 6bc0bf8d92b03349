import { toastError, whileBusy } from '@/kit'
import { askForLogin, session } from '@/session'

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
    askForLogin()
    return false
  }
  isRunning = true
  try {
    await whileBusy(work)
    return true
  } catch (error) {
    toastError(error)
    return false
  } finally {
    isRunning = false
  }
}
