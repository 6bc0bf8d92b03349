import { computed } from 'vue'
import { startLoad } from '@/components/loading/useLoad'
import { qryTaskForCurrentPerson } from '@/domain/services/project'
import { findTodo, type Todo } from '@/domain/services/todos'
import { NEEDS_PC } from '@/domain/words'
import { onSecondChance } from '@/kit'
import type { DetailPageParams } from './params'

const NOT_WAITING = '此审批不在您当前的待办中：可能已经办理，或者属于其他公司或平台。'

/** What this phone can't draw, a computer may show. */
const UNDRAWN = '部分内容未能加载，请重试；仍不完整时，请到PC端查看。'

type TaskParams = DetailPageParams<'fromLink' | 'waited' | 'prefix'>

/**
 * The person's task: whether they may decide on the record here, and why not. `isRead` tells whether they can read it:
 * false if it could not be drawn, undefined while it is not there.
 */
export function useTask(opened: TaskParams, offersDecision: boolean, isRead: () => boolean | undefined) {
  // The record shows before the answer is there. A later failure leaves what is known.
  const task = startLoad(async () => !!opened.taskId && ((await todoOf(opened)) ?? false))
  const todo = task.data
  const canDecide = computed(() => offersDecision && todo.value && (isRead() || undefined))
  // It may have been settled elsewhere, as the screen of the decision finds out.
  onSecondChance(() => void (canDecide.value && task.reload()))

  return {
    todo,
    check: task.reload,
    /** Undefined until it is known. */
    canDecide,
    note: computed(() => {
      if (todo.value && offersDecision) return isRead() === false ? UNDRAWN : undefined
      if (todo.value) return isRead() === undefined ? undefined : NEEDS_PC
      // A link, a notification or a list may be old, or tell of another platform.
      const wasExpected = opened.taskId && (opened.fromLink || opened.waited)
      return wasExpected && todo.value === false ? NOT_WAITING : undefined
    }),
    fault: computed(() => (todo.value === undefined && offersDecision && isRead() ? task.fault.value : undefined)),
  }
}

/**
 * The todo with which the person may decide on the record. A link can name the task of another record, and lacks the
 * todo's title. So it is looked up among the person's own.
 */
async function todoOf(opened: TaskParams): Promise<Todo | undefined> {
  const [task, todo] = await Promise.all([
    qryTaskForCurrentPerson({ taskId: opened.taskId, identity: opened.prefix }),
    opened.fromLink ? findTodo(opened) : opened,
  ])
  return task?.audit ? todo : undefined
}
