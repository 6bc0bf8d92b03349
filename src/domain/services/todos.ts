import { accepted, listOf } from '@/server/accepted'
import { saasInternalMessageApi } from '@/server/api/saasInternalMessageApi'
import { session } from '@/session'

const PAGE_SIZE = 20
const TODO = 2
const WAITS = 1

export interface Todo {
  taskId?: string
  businessId?: string
  busType?: string
  /** Names the matter. */
  messageTitle?: string
}

/** The person's todo with this task and this record. */
export async function findTodo({ taskId, businessId, busType }: Todo): Promise<Todo | undefined> {
  const key = [taskId, businessId, busType].join()
  const query = {
    pageSize: PAGE_SIZE,
    personId: session.user.get()?.personId,
    tenantId: session.tenantId.get(),
    messageTitle: '',
    messageType: TODO,
    messageStatus: WAITS,
  }
  // The platform may send fewer a page than it was asked for.
  for (let pageNum = 1, seen = 0; ; pageNum++) {
    const call = saasInternalMessageApi.internalMessageList<{ list?: Todo[]; totalCount?: number } | null>
    const page = await accepted(call({ pageNum, ...query }))
    const list = listOf(page?.list)
    seen += list.length
    const found = list.find((todo) => [todo.taskId, todo.businessId, todo.busType].join() === key)
    if (found || !list.length || seen >= (page?.totalCount ?? Infinity)) return found
  }
}
