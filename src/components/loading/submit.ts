import { NoReply, noteRepeat, reasonOf, Refused, toast, ToldError, topScreen, whileBusy } from '@/kit'
import { askForLogin, session } from '@/session'

/** What to do when the answer to something sent is lost: it may have arrived all the same. */
interface WhenLost {
  /** Asks the server whether it has arrived; undefined if that can't be told. */
  arrived?: () => Promise<boolean | undefined>
  /** The server takes only one. If it refuses, an earlier try may have arrived, whose page was lost with the answer. */
  isOnly?: boolean
  /** What the person reads if nobody knows. */
  unsure?: string
}

/** What work may end with: anything but bare replies, which can be refusals. `accepted` makes errors of those. */
export type Done =
  | { success?: never; length?: never; [key: string]: any }
  | readonly Done[]
  | string
  | number
  | boolean
  | null
  | undefined
  | void

/** Tells that an earlier try has arrived. What the person has changed since then is not sent. */
export const tellEarlier = () => void toast('此前已提交成功，以当时提交的内容为准')

/**
 * Waits for the answer to something sent. If the answer is lost but the server has done its work, there is no answer
 * and no error.
 */
export async function sent<Answer extends Done>(
  answer: Promise<Answer>,
  { arrived, isOnly, unsure = arrived && '未能确认是否已提交，请稍后核对' }: WhenLost,
): Promise<Answer | undefined> {
  try {
    return await answer
  } catch (failure) {
    const isRefused = failure instanceof Refused
    if (!(failure instanceof NoReply || (isRefused && isOnly))) throw failure
    const isThere = arrived && (await arrived().catch(() => undefined))
    if (isThere && isRefused) tellEarlier()
    if (isThere) return undefined
    throw isRefused || isThere === false || !unsure ? failure : new Error(unsure)
  }
}

let isRunning = false
/** A long reason still shows when the next try has succeeded, and would be read as its result. */
let endReason = () => {}

/**
 * Runs what a person has asked to be done, behind a mask. A second tap does nothing, the first refusal ends it and says
 * why. Tells whether all of it was done.
 *
 *     submit(async () => {
 *       const { subjectId } = await accepted(saasSubjectApi.saveCorpBaseInfo<Saved>(form))
 *       await accepted(saasSubjectApi.commitSubjectAuth({ subjectId }))
 *       toast('提交成功')
 *     })
 *
 * An answer can get lost although the server has done its work. `arrived` finds that out, and the submission then counts
 * as done. So what follows comes after `submit`, not within it. If there is no way to find out, `unsure` is shown in place
 * of the error.
 *
 *     const arrived = async () => (await templatesOf(category)).some((one) => one.templateName === templateName)
 *     if (await submit(() => accepted(dataQueryApi.exportTemplateAdd(template)), { arrived })) {
 *       toast('新建成功！')
 *       goBack()
 *     }
 *
 * Work that goes on with the answer, or sends several things, asks for one of them alone: `sent(accepted(...), { arrived })`.
 */
export async function submit(
  work: () => Promise<Done>,
  { needsLogin = true, ...whenLost }: { needsLogin?: boolean } & WhenLost = {},
): Promise<boolean> {
  if (isRunning) return false
  if (needsLogin && !session.token.get()) {
    askForLogin()
    return false
  }
  isRunning = true
  endReason()
  const screen = topScreen()
  try {
    await whileBusy(() => sent(work(), whenLost))
    return true
  } catch (error) {
    if (!(error instanceof ToldError)) endReason = toast(reasonOf(error))
    return false
  } finally {
    isRunning = false
    // After a quick answer, the second half of a double tap would send it again.
    if (topScreen() === screen) noteRepeat()
  }
}
