import { qryTaskForCurrentPerson } from '@/domain/services/project'
import { NoReply, openScreens, reasonOf, toast } from '@/kit'
import { answered } from '@/server/accepted'
import type { Reply } from '@/server/request'
import { backPageRefresh } from '@/session'

/**
 * The reply to what a person has done with a task. Where it is lost, the task tells whether the deed has arrived: then it
 * waits no longer.
 */
export async function replyOrState(taskId: string, reply: Promise<Reply>): Promise<Reply> {
  try {
    return await answered(reply)
  } catch (failure) {
    if (!(failure instanceof NoReply)) throw failure
    const task = await qryTaskForCurrentPerson({ taskId }).catch(() => undefined)
    const state = task ? '任务仍待处理，请重试' : '未能确认是否已提交，请稍后在待办中核对'
    return { success: task?.audit === false, errMessage: `${reasonOf(failure)}，${state}` }
  }
}

/**
 * Leaves the task behind, with its record, and lets the screen from which that was opened refresh. A record that a link
 * has opened lies at the bottom: it stays, and refreshes itself.
 */
export function taskDone(text: string): void {
  backPageRefresh(Math.min(2, openScreens().length - 1), { type: 'back' })
  toast(text)
}
