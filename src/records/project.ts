import { pickBy } from 'es-toolkit'
import { bidDataByBusiness } from '@/domain/services/project'
import { getDefaultDealtData } from '@/domain/stepParams'
import { ifAccepted } from '@/server/accepted'
import { purchaseFlowSupportApi } from '@/server/api/purchaseFlowSupportApi'
import type { DetailPageParams } from './params'

/** Loads the data of a record's project, unless they were passed on already, as by a workbench. */
export async function projectOf(params: DetailPageParams, isForDecision: boolean): Promise<object | undefined> {
  const { busType, busTypeOld = '', businessId, bidSectionId, purchaseProjectId } = params
  if (isForDecision) return projectContext(busTypeOld, businessId)
  const isUnknown = busType && !bidSectionId && !purchaseProjectId
  // A record that is only read shows without its project too.
  return isUnknown ? projectContext(busTypeOld, businessId).catch(() => undefined) : undefined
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
export const isWorkOrder = ({ busTypeOld }: DetailPageParams) => busTypeOld === 'ensureWorkOrder'

/** The id of the record behind a work order. If the platform does not send it, the work order's own id is used. */
async function recordBehind(id: string): Promise<{ businessId: string } | undefined> {
  const record = await ifAccepted(purchaseFlowSupportApi.getEnusreBusinessType<{ businessId: string }>({ id }))
  return record?.businessId ? { businessId: record.businessId } : undefined
}
