import { approvals, codes } from '@/domain/codes'
import { isDirectEntrust, type PurchaseFacts } from '@/domain/purchaseMode'
import { exactCode } from '@/records'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import type { CodeNameOption } from '@/values'

const RELEASED = codes([0, '已保存'], [1, '审核中'], [2, '审核不通过'], [3, '审核通过'])
/** Candidates, and the choice among them. */
export const CHOICE_STATUS = codes(...RELEASED, [4, '变更中'])
/** Results, and the notices that tell of them. */
export const RESULT_STATUS = codes(...RELEASED, [4, '撤回'])
export const FEE_STATUS = codes([0, '未提交'], [1, '审核中'], [2, '已撤回'], [3, '审核通过'], [4, '审核不通过'])

/** The files of a project, once it is over. */
export const ARCHIVE_STATUS = codes(
  [0, '未提交'],
  [1, '已提交、未签收'],
  [2, '已撤回'],
  [3, '审核通过'],
  [4, '审核不通过'],
)

/** On a whole project one also reads where the approval stands. */
export const approvalOf = (status: readonly CodeNameOption[]) => exactCode([...status, ...approvals('采购人审批结束')])

/** Nobody pays for a direct entrustment. */
export async function takesServiceFee(base: PurchaseFacts & { purchaseProjectId: string }): Promise<boolean> {
  if (isDirectEntrust(base)) return false
  const { purchaseProjectId } = base
  return !!(await purchaseExecuteApi.getHaveServiceCharge({ purchaseProjectId })).data
}
