import { failureOf, toast, type Query } from '@/kit'
import { acceptedList, listIfAccepted } from '@/server/accepted'
import { workflow2Api } from '@/server/api/workflow2Api'
import type { ServiceKey } from '@/server/services'
import { workingIdentity } from '@/session'
import type { ApprovalFlowDefinition, ApproverType } from './flow-chart/definition'
import { approvalFlowOptions } from './flow-chart/options'

/** How a record is approved, and how that has gone so far. */
export interface Approval {
  definition: ApprovalFlowDefinition
  approverTypes: ApproverType[]
  openTasks: { taskName: string; participantList?: { name: string }[] }[]
  /** Newest first. */
  submissions: Submission[]
  /** Why the submissions did not come. */
  fault?: Error
}

/** One submission of the record for approval. */
export interface Submission {
  executionRecordVO: {
    starterName?: string
    createAt?: number
    reasonForEnding?: string
    opinion?: string
    pathId?: string
  }
  taskRecordVOList?: TaskRecord[]
}

export interface TaskRecord {
  endAt?: number
  /** 0: a decision, whose result is in `taskStatus`; otherwise an action, named in `operate`. */
  sourceType?: number
  taskStatus?: number
  operate?: string
  taskName?: string
  approveName?: string
  opinion?: string
  pathId?: string
}

/** The approval of one subject, as the workflow service keeps it. */
interface ApprovalRecordGroup {
  approvalProcessVO?: { procDefInfoVO?: ApprovalFlowDefinition; currentTaskDTOList?: Approval['openTasks'] }
  approvalRecordVOList?: Submission[]
}

/**
 * Loads the approval. Purchasers and supervisors without a task see the stages of the record; everybody else sees the
 * process of the task.
 */
export function loadApproval(query: Query): Promise<Approval> {
  const isOnlooker = !query.taskId || Number(query.operateType) === 3
  const seesStages = ['purchaseSystem', 'superviseSystem'].includes(workingIdentity() ?? '')
  return isOnlooker && seesStages ? loadFirstStage(query) : loadProcess(query)
}

/**
 * Loads the parts of a process. The chart stays empty if the service refuses it, and shows without the decisions, as the
 * service may refuse those while there is none.
 */
async function loadProcess({ busType = '', businessId }: Query): Promise<Approval> {
  let fault: Error | undefined
  const [types, records, processes] = await Promise.all([
    loadApproverTypes(busType),
    acceptedList(workflow2Api.getApprovalRecord<ApprovalRecordGroup[]>({ busType, businessId })).catch((error) => {
      fault = failureOf(error)
      return []
    }),
    listIfAccepted(workflow2Api.getApprovalProcess<ApprovalRecordGroup[]>({ busType, businessId })),
  ])
  return { ...toApproval({ ...records[0], approvalProcessVO: processes[0]?.approvalProcessVO }, types), fault }
}

async function loadFirstStage({ busType = '', busTypeOld: busKey, businessId }: Query): Promise<Approval> {
  const stages = await acceptedList(
    workflow2Api.getApproveNode<{ code: string }[]>({ busKey, businessId }, { service: ownerOf(busType) }),
  )
  if (!stages.length) {
    toast('没有对应的事项类型')
    return toApproval()
  }
  const codes = stages.map(({ code }) => code)
  const [types, details] = await Promise.all([
    loadApproverTypes(codes[0]!),
    acceptedList(
      workflow2Api.showStageDetail<{ busTypeCode: string; singleDetailVOList?: ApprovalRecordGroup[] }[]>({
        busTypeCodeList: codes,
        businessId,
      }),
    ),
  ])
  return toApproval(details.find(({ busTypeCode }) => codes.includes(busTypeCode))?.singleDetailVOList?.[0], types)
}

/** The names of approver types: those of all processes, and those of this one, which may be missing. */
async function loadApproverTypes(code: string): Promise<ApproverType[]> {
  const call = workflow2Api.getPersonVariablesList<{ code: string; name: string }[]>({ code })
  const variables = await listIfAccepted(call).catch(() => [])
  return [
    ...approvalFlowOptions.approverTypeList,
    ...variables.map(({ code: value, name: label }) => ({ value, label })),
  ]
}

const toApproval = (group: ApprovalRecordGroup = {}, approverTypes: ApproverType[] = []): Approval => ({
  definition: group.approvalProcessVO?.procDefInfoVO ?? {},
  approverTypes,
  openTasks: group.approvalProcessVO?.currentTaskDTOList ?? [],
  submissions: group.approvalRecordVOList ?? [],
})

/** The service that keeps the stages of a record, by a part of its business type. The last match counts. */
const OWNERS: [ServiceKey, RegExp][] = [
  ['PURCHASE_COST', /serviceCharge|expertServiceCharge/],
  ['SAAS_PURCHASE_FLOW_SUPPORT', /ensureWorkOrder/],
  ['SAAS_ZHUANJIA', /setBidEvaluationCommittee/],
  ['PURCHASE_PLAN_PATH', /purchase(Apply|Plan|Demand|CancelDemand|Strategy|Project|Scheme)/],
  ['SAAS_PING_BIAO', /processRecovery|secondStageBidOpening/],
  ['KAIBIAO_PATH', /stopDecrypt/],
  ['SAAS_ON', /finalRoundQuotation/],
]

const ownerOf = (busType: string): ServiceKey =>
  OWNERS.findLast(([, names]) => names.test(busType))?.[0] ?? 'PURCHASE_PATH'
