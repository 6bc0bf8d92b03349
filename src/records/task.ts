import { pickBy } from 'es-toolkit'
import { bidDataByBusiness, qryTaskForCurrentPerson } from '@/domain/services/project'
import { getDefaultDealtData } from '@/domain/stepParams'
import { ifAccepted } from '@/server/accepted'
import { purchaseFlowSupportApi } from '@/server/api/purchaseFlowSupportApi'
import type { DetailParams } from './params'

/**
 * What is to be known of a record first: whether this person may decide on it, and the project that it belongs to. Where
 * nobody decides, the record shows without both.
 */
export async function taskContext(params: DetailParams, hasDecision: boolean) {
  const { taskId, busType, busTypeOld = '', businessId, bidSectionId, purchaseProjectId } = params
  if (taskId && hasDecision) {
    const [answer, context] = await Promise.all([
      qryTaskForCurrentPerson({ taskId }),
      projectContext(busTypeOld, businessId),
    ])
    return { canDecide: !!answer?.audit, context }
  }
  // A workbench hands the project over. A mere notice names neither a task nor a project.
  const isUnknown = busType && !bidSectionId && !purchaseProjectId
  const context = isUnknown ? await projectContext(busTypeOld, businessId).catch(() => undefined) : undefined
  return { canDecide: false, context }
}

async function projectContext(busTypeOld: string, businessId: string): Promise<object | undefined> {
  if (busTypeOld === 'purchaseApply') return undefined
  const [project = {}, stoodFor] = await Promise.all([
    bidDataByBusiness(busTypeOld, businessId),
    busTypeOld === 'ensureWorkOrder' ? recordBehind(businessId) : undefined,
  ])
  return { ...project, ...stoodFor, ...pickBy(getDefaultDealtData(project), Boolean) }
}

/** A work order stands for another record. Unless that is known, it stands for itself. */
async function recordBehind(id: string): Promise<{ businessId: string } | undefined> {
  const record = await ifAccepted(purchaseFlowSupportApi.getEnusreBusinessType<{ businessId: string }>({ id }))
  return record?.businessId ? { businessId: record.businessId } : undefined
}
