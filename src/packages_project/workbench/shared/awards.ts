import { approvals, codes } from '@/domain/codes'
import { isDirectEntrust } from '@/domain/purchaseMode'
import { exactCode } from '@/records'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import type { CodeNameOption } from '@/values'
import type { BiddingStep, ProjectStep } from '../facts'

const RELEASED = codes([0, '已保存'], [1, '审核中'], [2, '审核不通过'], [3, '审核通过'])
/** Candidates, and the choice among them. */
export const CHOICE_STATUS = codes(...RELEASED, [4, '变更中'])
/** Results, and the notices that tell of them. */
export const RESULT_STATUS = codes(...RELEASED, [4, '撤回'])
export const FEE_STATUS = codes([0, '未提交'], [1, '审核中'], [2, '已撤回'], [3, '审核通过'], [4, '审核不通过'])

/** On a whole project one also reads where the approval stands. */
export const approvalOf = (status: readonly CodeNameOption[]) => exactCode([...status, ...approvals('采购人审批结束')])

/** Nobody pays for a direct entrustment. */
export const takesServiceFee = async ({ base }: ProjectStep | BiddingStep) =>
  isDirectEntrust(base)
    ? undefined
    : (await purchaseExecuteApi.getHaveServiceCharge({ purchaseProjectId: base.purchaseProjectId })).data
