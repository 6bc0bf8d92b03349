import { acceptedPage, wholeList } from '@/server/accepted'
import { saasInternalMessageApi } from '@/server/api/saasInternalMessageApi'
import { session } from '@/session'

const TODO = 2
export const WAITS = 1

export interface Todo {
  taskId?: string
  businessId?: string
  busType?: string
  /** Names the matter. */
  messageTitle?: string
}

const keyOf = ({ taskId, businessId, busType }: Todo) => [taskId, businessId, busType].join()

/** The person's todo with this task and this record. */
export async function findTodo(wanted: Todo): Promise<Todo | undefined> {
  const query = {
    pageNum: 1,
    pageSize: 20,
    personId: session.user.get()?.personId,
    tenantId: session.tenantId.get(),
    messageTitle: '',
    messageType: TODO,
    messageStatus: WAITS,
  }
  const todos = await acceptedPage(
    wholeList(saasInternalMessageApi.internalMessageList<{ list?: Todo[] } | null>, query),
  )
  return todos.find((todo) => keyOf(todo) === keyOf(wanted))
}
