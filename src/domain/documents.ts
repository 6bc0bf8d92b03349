import { approvals, codes, reviews } from './codes'
import { isYuShenStage, type PurchaseFacts } from './purchaseMode'

// Procurement documents
/** `docType`: for which documents the platform is asked. */
export const DOC_TYPE = { preQualification: 1, tender: 2 }
export const docType = (purchase: PurchaseFacts) =>
  isYuShenStage(purchase) ? DOC_TYPE.preQualification : DOC_TYPE.tender
export const TENDER_DOC_STATUS = codes(
  [0, '未提交'],
  [1, '审核中'],
  [2, '已撤回'],
  [3, '审核通过/待发布'],
  [4, '审核不通过'],
  [5, '审核中断'],
  [7, '已发布'],
  ...approvals('采购人审批结束'),
)
export const TENDER_SIGNATURE_STATUS = codes(
  [0, '无需签章'],
  [1, '代理单位待签章'],
  [2, '代理单位已签章'],
  [3, '采购单位待签章'],
  [4, '采购单位拒绝签章'],
  [5, '采购单位完成签章'],
)
export const TENDER_DOC_CHARGE_TYPE = codes([1, '按标段/包'], [2, '按文件'], [3, '按项目'])

// Changes, addenda and clarifications
export const TENDER_DOC_CHANGE_TYPE = codes([1, '变更'], [2, '补遗'], [3, '变更补遗'], [4, '第一次发布'])
export const TENDER_DOC_CHANGE_STATUS = codes(
  ...reviews('审核通过'),
  [5, '签名中'],
  [7, '已发布'],
  ...approvals('采购人审结束'),
)
export const CLARIFY_QUESTION_AUDIT_STATUS = codes([0, '未提交'], [1, '答复中'], [2, '答复中'], [3, '已回复'])

// Bills of quantities and bid files
export const INVENTORY_STATUS = codes(
  [0, '未提交'],
  [1, '审核中'],
  [2, '已撤回'],
  [3, '审核通过/已发布'],
  [4, '审核不通过'],
  [5, '签名中'],
  [6, '签名失败'],
  [7, '已签名'],
  [8, '已撤销签名'],
  ...approvals('采购人审结束'),
)
export const FILE_SUBMIT_TYPE_NEW = codes(
  [0, '未确认'],
  [1, '已确认'],
  [2, '未确认'],
  [3, '签名中'],
  [4, '确认失败'],
  [5, '未确认'],
  [6, '未确认'],
  [7, '未确认'],
  [8, '未确认'],
)
