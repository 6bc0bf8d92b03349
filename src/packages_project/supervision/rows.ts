import { isXunJia } from '@/domain/purchaseMode'
import { openScreen } from '@/kit'
import type { SupervisedStep } from './section'

/** Parameters for records that are opened from here: they are read as a supervisor. */
export const AS_SUPERVISOR = { prefix: 'superviseSystem' }

export interface SupervisedBidSection {
  id: string
  purchaseProjectId: string
  purchaseProjectName?: string
  bidSectionName?: string
  bidSectionCode?: string
  purchaseMode?: number | string
  projectStage?: number
  tradeModeName?: string
  purchaseModeName?: string
  purchaseProjectTypeName?: string
  tenderProgress?: { stepList?: SupervisedStep[]; currentStepCode?: string } | null
}

export interface SupervisedProject {
  id: string
  purchaseProjectName?: string
  purchaseProjectCode?: string
  tradeModeName?: string
  createTime?: number
  tendererName?: string
  purchaseProjectManagerName?: string
  purchaseModeName?: string
  purchaseProjectTypeName?: string
  purchaseMode?: number | string
  status?: number
}

/** Opens the notice if the purchase is an enquiry, which has no steps. True if it is one. */
export function openEnquiry(purchase: { purchaseMode?: number | string }, projectId: string): boolean {
  if (!isXunJia(purchase)) return false
  openScreen('/packages_subtree_business/pages/inquire-detail/inquiry-notice', { projectId, ...AS_SUPERVISOR })
  return true
}
