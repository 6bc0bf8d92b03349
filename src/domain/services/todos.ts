import { accepted, listOf } from '@/server/accepted'
import { saasInternalMessageApi } from '@/server/api/saasInternalMessageApi'
import { session } from '@/session'

const PAGE_SIZE = 20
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
    pageSize: PAGE_SIZE,
    personId: session.user.get()?.personId,
    tenantId: session.tenantId.get(),
    messageTitle: '',
    messageType: TODO,
    messageStatus: WAITS,
  }
  const seen = new Map<string, Todo>()
  // The platform may send fewer a page than it was asked for.
  for (let pageNum = 1; ; pageNum++) {
    const before = seen.size
    const call = saasInternalMessageApi.internalMessageList<{ list?: Todo[]; totalCount?: number } | null>
    const page = await accepted(call({ pageNum, ...query }))
    for (const todo of listOf(page?.list)) seen.set(keyOf(todo), todo)
    const found = seen.get(keyOf(wanted))
    // Behind its end, it may send nothing or the last page again.
    if (found || seen.size === before || seen.size >= (page?.totalCount ?? Infinity)) return found
  }
}
