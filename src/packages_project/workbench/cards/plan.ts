import { approvals, codes } from '@/domain/codes'
import { code, time, type Row } from '@/records'
import { listIfAccepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { ofSection } from '../asking'
import { each, one } from '../blocks'
import { details } from '../links'
import { recordOf } from '../replies'
import { biddingCard, projectCard } from '../stepCard'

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

/** How long the steps of a project are to take. */
export const planOfProject = projectCard(
  {
    plans: ({ base: { purchaseProjectId: projectId } }) =>
      listIfAccepted(purchaseExecuteApi.projectPlanGetByProjectId<Plan[]>({ projectId })),
  },
  ({ plans }) => each(TITLE, plans, [['计划名称', 'projectPlanName'], ...rows], (plan) => details('projectPlan', plan)),
)

export const planOfSection = biddingCard(
  {
    plan: ofSection(recordOf<Plan>, purchaseExecuteApi.projectPlanGetByBidSectionId),
  },
  ({ plan }) => one(TITLE, plan, rows, details('projectPlan', plan)),
)
