import { approvals, codes } from '@/domain/codes'
import { code, time, type Row } from '@/records'
import { acceptedList, acceptedRecord } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { listBlock, recordBlock } from '../blocks'
import type { BiddingStep, ProjectStep } from '../facts'
import { details } from '../links'

interface Plan {
  id?: string
  projectPlanName?: string
  approveStatus?: number
  projectDealTime?: number
  totalDays?: number
}

const STATUS = codes(
  [0, '未提交'],
  [1, '已创建'],
  [2, '项目撤销'],
  [3, '内部审批中'],
  [4, '审核不通过'],
  ...approvals('采购人审批结束'),
)

const rows: Row<Plan>[] = [
  ['计划状态', 'approveStatus', code(STATUS)],
  ['项目受理时间', 'projectDealTime', time],
  ['预计总流程天数', 'totalDays'],
]

const TITLE = '招标项目计划'
const links = (plan: Plan) => details('projectPlan', plan)

/** How long the steps of a project are to take. */
export const planOfProject = ({ base: { purchaseProjectId: projectId } }: ProjectStep) => [
  listBlock(TITLE, {
    ask: () => acceptedList(purchaseExecuteApi.projectPlanGetByProjectId<Plan[]>({ projectId })),
    rows: [['计划名称', 'projectPlanName'], ...rows],
    links,
  }),
]

export const planOfSection = ({ base: { bidSectionId } }: BiddingStep) => [
  recordBlock(TITLE, {
    ask: () => acceptedRecord(purchaseExecuteApi.projectPlanGetByBidSectionId<Plan>({ bidSectionId })),
    rows,
    links,
  }),
]
