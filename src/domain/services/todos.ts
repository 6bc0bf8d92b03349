import { acceptedPage } from '@/server/accepted'
import { saasInternalMessageApi } from '@/server/api/saasInternalMessageApi'
import { session } from '@/session'

const PAGE_SIZE = 100
const TODO = 2
const WAITS = 1

interface Todo {
  taskId?: string
  businessId?: string
  busType?: string
}

/** Whether the person has a todo with this task and this record. */
export async function holdsTodo({ taskId, businessId, busType }: Todo): Promise<boolean> {
  const key = [taskId, businessId, busType].join()
  const query = {
    pageSize: PAGE_SIZE,
    personId: session.user.get()?.personId,
    tenantId: session.tenantId.get(),
    messageTitle: '',
    messageType: TODO,
    messageStatus: WAITS,
  }
  for (let pageNum = 1; ; pageNum++) {
    const list = await acceptedPage(
      saasInternalMessageApi.internalMessageList<{ list?: Todo[] }>({ pageNum, ...query }),
    )
    if (list.some((todo) => [todo.taskId, todo.businessId, todo.busType].join() === key)) return true
    if (list.length < PAGE_SIZE) return false
  }
}
