import { pickBy } from 'es-toolkit'
import { bidDataByBusiness, qryTaskForCurrentPerson } from '@/domain/services/project'
import { holdsTodo } from '@/domain/services/todos'
import { getDefaultDealtData } from '@/domain/stepParams'
import { ifAccepted } from '@/server/accepted'
import { purchaseFlowSupportApi } from '@/server/api/purchaseFlowSupportApi'
import type { DetailParams } from './params'

/** Whether this person may decide on the record. A link may name the task of one record and the id of another. */
export async function isMyTurn({ taskId, businessId, busType, fromLink }: DetailParams<'fromLink'>): Promise<boolean> {
  const [task, isTheirs] = await Promise.all([
    qryTaskForCurrentPerson({ taskId }),
    !fromLink || holdsTodo({ taskId, businessId, busType }),
  ])
  return !!task?.audit && isTheirs
}

/** What the platform knows of the project that a record belongs to, unless that was handed over, as by a workbench. */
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

/** Unless the record behind a work order is known, the order stands for itself. */
async function recordBehind(id: string): Promise<{ businessId: string } | undefined> {
  const record = await ifAccepted(purchaseFlowSupportApi.getEnusreBusinessType<{ businessId: string }>({ id }))
  return record?.businessId ? { businessId: record.businessId } : undefined
}
