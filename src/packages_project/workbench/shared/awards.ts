import { approvals, codes } from '@/domain/codes'
import { isDirectEntrust, type PurchaseFacts } from '@/domain/purchaseMode'
import { acceptedAnyway } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'

const RELEASED = codes([0, '已保存'], [1, '审核中'], [2, '审核不通过'], [3, '审核通过'])
const APPROVALS = approvals('采购人审批结束')
/** The states of candidates, and of the choice among them. */
export const CHOICE_STATUS = codes(...RELEASED, [4, '变更中'], ...APPROVALS)
/** The states of results and of their notices. */
export const RESULT_STATUS = codes(...RELEASED, [4, '撤回'], ...APPROVALS)
export const FEE_STATUS = codes(
  [0, '未提交'],
  [1, '审核中'],
  [2, '已撤回'],
  [3, '审核通过'],
  [4, '审核不通过'],
  ...APPROVALS,
)

/** The states of a contract, from its approval to its last signature. `approved` is what the approval is called. */
export const contractStates = (approved: string) =>
  codes(
    [0, '已保存'],
    [1, '审核中'],
    [2, '审核不通过'],
    [3, approved],
    [4, '中标供应商签章中'],
    [5, '中标供应商签章中'],
    [6, '中标供应商签章中'],
    [7, '采购人与中标人签章完成'],
    [8, '采购人拒绝签章'],
  )

/** The states of a project's archive. */
export const ARCHIVE_STATUS = codes(
  [0, '未提交'],
  [1, '已提交、未签收'],
  [2, '已撤回'],
  [3, '审核通过'],
  [4, '审核不通过'],
  ...APPROVALS,
)

/** Whether winners pay a service fee. Direct awards have none. */
export async function takesServiceFee(base: PurchaseFacts & { purchaseProjectId: string }): Promise<boolean> {
  if (isDirectEntrust(base)) return false
  const { purchaseProjectId } = base
  return !!(await acceptedAnyway(purchaseExecuteApi.getHaveServiceCharge<unknown>({ purchaseProjectId })))
}
