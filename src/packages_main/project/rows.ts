import { approvals, codes } from '@/domain/codes'

export interface ProjectListRow {
  id: string
  /** The id that the project gets when it is confirmed. */
  formalId?: string
  status: number | string
  purchaseMode: number | string
  projectStage?: number
  purchaseProjectName: string
  purchaseProjectCode?: string
  tradeModeName?: string
  tradeMode?: number
  createTime?: number
  purchasePatternName?: string
  purchaseModeName?: string
}

/** Purchasers know a section by `formalId` or `id` and read `status`, suppliers have `bidSectionId` and `bidStatus`. */
export interface BidSectionListRow {
  id: string
  formalId?: string
  bidSectionId?: string
  bidSectionName: string
  bidSectionCode?: string
  status?: number
  bidStatus?: number
  currentTradeStageName?: string
  stepName?: string
  currentStepName?: string
  bidEndTime?: number
  tradeMode?: number
  purchaseModeName?: string
  purchasePatternName?: string
}

/** The states that suppliers see, and that the filters of all lists offer. */
export const MAIN_STATES = codes([0, '已保存'], [1, '已确认'], [2, '已撤销'])

export const STATES = codes(...MAIN_STATES, [3, '内部审核中'], [4, '审核不通过'], ...approvals('采购人审批结束'))
