import { delay } from 'es-toolkit'
import { qryTaskForCurrentPerson } from '@/domain/services/project'
import { NoReply, openScreens, reasonOf, toast } from '@/kit'
import { answered } from '@/server/accepted'
import type { useDraft } from '@/forms/useDraft'
import type { ResponseEnvelope } from '@/server/request'
import { backPageRefresh } from '@/session'

/** A task that no longer waits may have been dealt with by a colleague. Only the person can tell. */
const IS_OVER = '该任务已处理，请在“已办”中核对'

/** It is asked as its record does, which lies below. */
const stateOf = (taskId: string) =>
  qryTaskForCurrentPerson({ taskId, identity: openScreens().at(-2)?.query.prefix }).catch(() => undefined)

/**
 * The reply to an action on a task, with what to tell when it is done: `doneText`. If the reply is lost, the state of the
 * task shows whether it still waits.
 */
export async function replyOrState(
  taskId: string,
  reply: Promise<ResponseEnvelope>,
  doneText: string,
): Promise<ResponseEnvelope<string>> {
  try {
    const answer = await answered(reply)
    if (answer.success || (await stateOf(taskId))?.audit !== false) return { ...answer, data: doneText }
    // Browsers send once more by themselves what they got no answer to. Then the platform refuses the second one.
    return { ...answer, errMessage: [answer.errMessage, IS_OVER].filter(Boolean).join('。'), data: doneText }
  } catch (failure) {
    if (!(failure instanceof NoReply)) throw failure
    const task = await stateOf(taskId)
    // The platform may still be at work on it.
    const state = task ? '提交可能稍后生效，请先核对再重试' : '未能确认是否已提交，请稍后在待办中核对'
    return { success: task?.audit === false, data: IS_OVER, errMessage: `${reasonOf(failure)}，${state}` }
  }
}

/** What was sent right before the page was closed arrives within this time. */
const ARRIVES_MS = 2000

/** Finds out whether the action of a restored draft has arrived: before the page was closed, or only just now. */
export async function findOut(
  taskId: string,
  { isRestored, forget }: ReturnType<typeof useDraft>,
  tell: (text: string) => unknown = toast,
): Promise<void> {
  for (const wait of [0, ARRIVES_MS]) {
    await delay(wait)
    if (!isRestored.value) return
    // If this fails, the reply to the next try will say it.
    const task = await stateOf(taskId)
    if (!isRestored.value || task?.audit !== false) continue
    forget()
    tell(IS_OVER)
  }
}

/**
 * After an action on a task: closes its screens and refreshes the one below. A record that was opened by a link has
 * none below it, so it stays and refreshes itself.
 */
export function taskDone(text: string): void {
  backPageRefresh(Math.min(2, openScreens().length - 1), { type: 'back' })
  toast(text)
}
