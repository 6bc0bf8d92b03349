import { isNil, omitBy, pick } from 'es-toolkit'
import { accepted, ifAccepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { saasPingbiaoApi } from '@/server/api/saasPingbiaoApi'
import { workflow2Api } from '@/server/api/workflow2Api'
import type { Service } from '@/server/endpoints'
import type { ServiceKey } from '@/server/services'
import { session } from '@/session'
import { isOne, lookUp } from '@/values'
import {
  isHouShenStage,
  isTender,
  isYuShenProject,
  isYuShenStage,
  PRE_QUALIFICATION,
  type PurchaseFacts,
} from '../purchaseMode'
import type { ProjectRecord } from '../stepParams'

/** How far a project or a bid section has got. Whoever reads more fields names them with the call. */
export interface TenderProgress extends PurchaseFacts {
  purchaseProjectId: string
  projectStage?: number
  /** A step's status is 1 or 2 when it is reached or ended. */
  stepList?: { code: number; name: string; status: number }[]
}

export interface ProjectBaseInfo extends TenderProgress {
  /** The kind of purchase as one code, see `getProjectType`. */
  zType: number
  arrivePostStage?: boolean
}

interface SectionProgress extends TenderProgress {
  bidSectionId: string
  /** Id of the section in the evaluation system, if it was asked for. */
  pbBdId?: string
}

export interface BidBaseInfo extends SectionProgress {
  currentStepCode?: number
  sendQualificationNotice?: boolean
}

/** A bid section as a supplier sees it. */
export interface TenderBidBaseInfo extends SectionProgress {
  currentStepCode?: number | string
  changePostStage?: boolean
  /** As for projects, but a public tender with pre-qualification is 1 in its first part and 2 in its second one. */
  zType: number
  /** Whether it is a tender, stands in its first part, and has a pre-qualification. */
  isZb: boolean
  isYs: boolean
  isYsProject: boolean
}

type Stage = number | string | null

/** The query without `projectStage` if that is 0 or missing. */
const withStage = <Query extends { projectStage?: Stage }>(query: Query) => ({
  ...query,
  projectStage: query.projectStage || undefined,
})

export async function getTenderBidBaseInfo<More = object>(
  query: { bidSectionId: string; projectStage?: Stage },
  { service, withPbBdId = false }: { service?: Service; withPbBdId?: boolean } = {},
): Promise<(TenderBidBaseInfo & More) | undefined> {
  const call = purchaseExecuteApi.getBidProgress<(TenderBidBaseInfo & More) | undefined>
  const info = await accepted(call(withStage(query), { service }))
  if (!info) return undefined
  return {
    ...info,
    ...(withPbBdId && (await evaluationSection(info))),
    zType: getProjectType(info) || partOfTender(info),
    isZb: isTender(info),
    isYs: Number(info.projectStage) === PRE_QUALIFICATION,
    isYsProject: isYuShenProject(info),
  }
}

function partOfTender(purchase: PurchaseFacts): number {
  if (isYuShenStage(purchase)) return 1
  return isHouShenStage(purchase) ? 2 : -1
}

export async function getProjectBaseInfo<More = object>(query: {
  purchaseProjectId: string
  projectStage?: Stage
}): Promise<(ProjectBaseInfo & More) | undefined> {
  const info = await accepted(
    purchaseExecuteApi.getProjectTenderProgress<(ProjectBaseInfo & More) | undefined>(withStage(query)),
  )
  return info && { ...withTextId(info), zType: getProjectType(info) }
}

/** If there are several ids with commas, the first one is used. */
export async function getBidBaseInfo<More = object>(
  query: { bidSectionId: string; projectStage?: Stage },
  withEvaluationSection = false,
): Promise<(BidBaseInfo & More) | undefined> {
  const bidSectionId = String(query.bidSectionId ?? '').split(',')[0]
  const info = await accepted(
    purchaseExecuteApi.getBidTenderProgress<(BidBaseInfo & More) | undefined>({ ...query, bidSectionId }),
    '标段数据不存在',
  )
  if (!info) return undefined
  // The request fails for sections without an evaluation, which have no such id.
  const evaluation = withEvaluationSection && (await evaluationSection(info).catch(() => undefined))
  return { ...withTextId(info), ...evaluation }
}

async function evaluationSection(bid: SectionProgress): Promise<{ pbBdId?: string }> {
  const query = { zbStage: bid.qualificationExaminationType, ptBdId: bid.bidSectionId }
  const section = await ifAccepted(saasPingbiaoApi.findBdByPtBdId(query))
  return section ? { pbBdId: section.id } : {}
}

const withTextId = <Info extends TenderProgress>(info: Info): Info => ({
  ...info,
  purchaseProjectId: String(info.purchaseProjectId || ''),
})

/** The code of each kind of purchase, by its mode. Some modes have two kinds, which a second field tells apart. */
const PROJECT_TYPES: [zType: number, mode: number, field?: keyof PurchaseFacts, value?: number][] = [
  [0, 1, 'qualificationExaminationType', 1],
  [3, 1, 'qualificationExaminationType', 2],
  [4, 2],
  [5, 5, 'purchaseType', 1],
  [6, 5, 'purchaseType', 2],
  [7, 4],
  [8, 6],
  [9, 10, 'purchaseType', 1],
  [10, 10, 'purchaseType', 2],
]

export const getProjectType = (purchase: PurchaseFacts): number =>
  PROJECT_TYPES.find(
    ([, mode, field, value]) => purchase.purchaseMode === mode && (!field || purchase[field] === value),
  )?.[0] ?? -1

interface TaskDealtInfo {
  /** Whether this person may decide on the task. */
  audit: boolean
  infoStatus: number
}

/** What the person may do with a task. With an `infoStatus` the task is only read, and nothing is asked. */
export async function qryTaskForCurrentPerson({
  taskId,
  tenantId,
  infoStatus,
  identity,
}: {
  taskId: string
  tenantId?: string | null
  infoStatus?: number | string
  identity?: string | null
}): Promise<TaskDealtInfo | undefined> {
  if (infoStatus) return { audit: false, infoStatus: Number(infoStatus) }
  const query = { taskId, tenantId: tenantId || session.tenantId.get() }
  const call = workflow2Api.qryTaskForCurrentPerson<{ status?: number; operable?: boolean } | undefined>
  const task = await accepted(call(query, { identity }), '任务不存在！')
  if (!task) return undefined
  const audit = isOne(task.status) && isOne(task.operable)
  return { ...task, audit, infoStatus: audit ? 1 : 2 }
}

/** The services that tell the project of these kinds of records. For all others the execution service does. */
const TOLD_BY: Record<string, ServiceKey> = {
  serviceCharge: 'PURCHASE_COST',
  ensureWorkOrder: 'SAAS_PURCHASE_FLOW_SUPPORT',
}

interface BusinessProject extends ProjectRecord {
  bidSectionIds?: string[] | null
}

/** The project behind a business record, with its first bid section. A record of the whole project may have none. */
export async function bidDataByBusiness(busKey: string, businessId: string): Promise<BusinessProject | undefined> {
  const call = purchaseExecuteApi.getProjectInfo4Approve<BusinessProject | undefined>(
    { busKey, businessId },
    { service: lookUp(TOLD_BY, busKey) },
  )
  const project = await accepted(call, '标段Id不存在')
  if (!project) return undefined
  const bidSectionId = project.bidSectionIds?.[0]
  return { ...(await missingOf(project, bidSectionId)), ...omitBy(project, isNil), bidSectionId }
}

/** Some platforms don't send these fields with the project. They are taken from its bid section. */
async function missingOf(project: BusinessProject, bidSectionId?: string): Promise<ProjectRecord> {
  if (!bidSectionId || (project.purchaseProjectId && project.purchaseMode)) return {}
  const section = await getBidBaseInfo({ bidSectionId }).catch(() => undefined)
  return section ? pick(section, ['purchaseProjectId', 'purchaseMode', 'purchaseType']) : {}
}
