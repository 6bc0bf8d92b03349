import { pickBy } from 'es-toolkit'
import { bidDataByBusiness } from '@/domain/services/project'
import { getDefaultDealtData } from '@/domain/stepParams'
import { ifAccepted } from '@/server/accepted'
import { purchaseFlowSupportApi } from '@/server/api/purchaseFlowSupportApi'
import type { DetailParams } from './params'
import type { Loads } from './parts'

/**
 * What a record and its parts are asked for with: the parameters of the opener, then the data of the project, then those
 * of `context`. `add` takes in each as it comes, and answers with all that is known by then.
 */
export function findParams(
  opened: DetailParams,
  { atOnce, context }: Pick<Loads<any, any, any>, 'atOnce' | 'context'>,
  ofProject: Promise<object | undefined> | undefined,
  add: (facts?: object) => DetailParams,
): Record<'forRecord' | 'forParts', Promise<DetailParams>> {
  const project = Promise.resolve(ofProject).then(add)
  const all = context ? project.then(async (known) => add(await context(known))) : project
  all.catch(() => undefined) // The parts that wait for it report the error.
  const atHand = Promise.resolve(opened)
  // A work order stands for another record, whose id comes with the project.
  const early = isWorkOrder(opened) ? undefined : atOnce
  return { forRecord: early ? atHand : project, forParts: early === 'all' ? atHand : all }
}

/** Loads the data of a record's project, unless they were passed on already, as by a workbench. */
export async function projectOf(params: DetailParams, isDecidable: boolean): Promise<object | undefined> {
  const { busType, busTypeOld = '', businessId, bidSectionId, purchaseProjectId } = params
  if (isDecidable) return projectContext(busTypeOld, businessId)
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

const isWorkOrder = ({ busTypeOld }: DetailParams) => busTypeOld === 'ensureWorkOrder'

/** The id of the record behind a work order. If the platform does not send it, the work order's own id is used. */
async function recordBehind(id: string): Promise<{ businessId: string } | undefined> {
  const record = await ifAccepted(purchaseFlowSupportApi.getEnusreBusinessType<{ businessId: string }>({ id }))
  return record?.businessId ? { businessId: record.businessId } : undefined
}
