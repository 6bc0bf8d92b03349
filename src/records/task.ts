import { pickBy } from 'es-toolkit'
import { bidDataByBusiness, qryTaskForCurrentPerson } from '@/domain/services/project'
import { findTodo, type Todo } from '@/domain/services/todos'
import { getDefaultDealtData } from '@/domain/stepParams'
import { ifAccepted } from '@/server/accepted'
import { purchaseFlowSupportApi } from '@/server/api/purchaseFlowSupportApi'
import type { DetailParams } from './params'

/**
 * The todo with which the person may decide on the record. A link could name the task of another record, and does not
 * name the matter, so theirs are searched for it.
 */
export async function todoOf(opened: DetailParams<'fromLink'>): Promise<Todo | undefined> {
  const [task, todo] = await Promise.all([
    qryTaskForCurrentPerson({ taskId: opened.taskId }),
    opened.fromLink ? findTodo(opened) : opened,
  ])
  return task?.audit ? todo : undefined
}

/** Loads the data of a record's project, unless they were passed on already, as by a workbench. */
export async function projectOf(params: DetailParams, isDecidable: boolean): Promise<object | undefined> {
  const { busType, busTypeOld = '', businessId, bidSectionId, purchaseProjectId } = params
  const isUnknown = busType && !bidSectionId && !purchaseProjectId
  return isDecidable || isUnknown ? projectContext(busTypeOld, businessId) : undefined
}

async function projectContext(busTypeOld: string, businessId: string): Promise<object | undefined> {
  if (busTypeOld === 'purchaseApply') return undefined
  const [project = {}, stoodFor] = await Promise.all([
    bidDataByBusiness(busTypeOld, businessId),
    isWorkOrder({ busTypeOld }) ? recordBehind(businessId) : undefined,
  ])
  return { ...project, ...stoodFor, ...pickBy(getDefaultDealtData(project), Boolean) }
}

/** A work order stands for another record, whose id comes with the project. */
export const isWorkOrder = ({ busTypeOld }: DetailParams) => busTypeOld === 'ensureWorkOrder'

/** The id of the record behind a work order. If the platform does not send it, the work order's own id is used. */
async function recordBehind(id: string): Promise<{ businessId: string } | undefined> {
  const record = await ifAccepted(purchaseFlowSupportApi.getEnusreBusinessType<{ businessId: string }>({ id }))
  return record?.businessId ? { businessId: record.businessId } : undefined
}
