import { approvals, codes } from '@/domain/codes'
import { isDirectEntrust, type PurchaseFacts } from '@/domain/purchaseMode'
import { exactCode } from '@/records'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import type { CodeNameOption } from '@/values'

const RELEASED = codes([0, '已保存'], [1, '审核中'], [2, '审核不通过'], [3, '审核通过'])
/** The states of candidates, and of the choice among them. */
export const CHOICE_STATUS = codes(...RELEASED, [4, '变更中'])
/** The states of results and of their notices. */
export const RESULT_STATUS = codes(...RELEASED, [4, '撤回'])
export const FEE_STATUS = codes([0, '未提交'], [1, '审核中'], [2, '已撤回'], [3, '审核通过'], [4, '审核不通过'])

/** The states of a project's archive. */
export const ARCHIVE_STATUS = codes(
  [0, '未提交'],
  [1, '已提交、未签收'],
  [2, '已撤回'],
  [3, '审核通过'],
  [4, '审核不通过'],
)

/** On the workbench of a whole project, the state also names the present approval. */
export const approvalOf = (status: readonly CodeNameOption[]) => exactCode([...status, ...approvals('采购人审批结束')])

/** Whether winners pay a service fee. Direct awards have none. */
export async function takesServiceFee(base: PurchaseFacts & { purchaseProjectId: string }): Promise<boolean> {
  if (isDirectEntrust(base)) return false
  const { purchaseProjectId } = base
  return !!(await purchaseExecuteApi.getHaveServiceCharge({ purchaseProjectId })).data
}
