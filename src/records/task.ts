import type { DetailParams } from './params'
import { formStage } from '@/domain/purchaseMode'
import { bidDataByBusiness, qryTaskForCurrentPerson } from '@/domain/services/project'
import { procurementApi } from '@/server/api/procurementApi'

/** What a todo's task tells of its record: whether this person may decide on it, and the project that it belongs to. */
export async function taskContext({ taskId, busTypeOld = '', businessId, prefix }: DetailParams) {
  if (!taskId) return undefined
  const [task, context] = await Promise.all([
    qryTaskForCurrentPerson({ taskId, identity: prefix }),
    projectContext(busTypeOld, businessId),
  ])
  return { canDecide: !!task?.audit, context }
}

async function projectContext(busTypeOld: string, businessId: string): Promise<object | undefined> {
  if (busTypeOld === 'purchaseApply') return undefined
  const [project = {}, order] = await Promise.all([
    bidDataByBusiness(busTypeOld, businessId),
    busTypeOld === 'ensureWorkOrder' ? procurementApi.getEnusreBusinessType({ id: businessId }) : undefined,
  ])
  return {
    ...project,
    ...(order?.success && { businessId: order.data.businessId }),
    tradeDomainId: project.tradeModeId,
    organizeFormId: project.tenderOrganizeFormId,
    purchaseMethodId: project.purchaseModeId,
    stage: formStage(project),
  }
}
