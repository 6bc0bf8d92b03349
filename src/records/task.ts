import type { DetailParams } from './params'
import { formStage } from '@/domain/purchaseMode'
import { bidDataByBusiness, qryTaskForCurrentPerson } from '@/domain/services/project'
import { procurementApi } from '@/server/api/procurementApi'

/** What is to be known of a record first: whether this person may decide on it, and the project that it belongs to. */
export async function taskContext(params: DetailParams) {
  const { taskId, busType, busTypeOld = '', businessId, bidSectionId, purchaseProjectId } = params
  if (taskId) {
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
  return {
    ...project,
    ...stoodFor,
    tradeDomainId: project.tradeModeId,
    organizeFormId: project.tenderOrganizeFormId,
    purchaseMethodId: project.purchaseModeId,
    stage: formStage(project),
  }
}

/** A work order stands for another record. Unless that is known, it stands for itself. */
async function recordBehind(id: string): Promise<{ businessId: string } | undefined> {
  const { success, data } = await procurementApi.getEnusreBusinessType<{ businessId: string }>({ id })
  return success && data?.businessId ? { businessId: data.businessId } : undefined
}
