import type { Period } from '@/board/period'

/** The service sends yuan, and the board shows 万元. */
export const YUAN_PER_WAN = 10_000

export interface DashboardQuery extends Period {
  largeScreenRecordId: 0
  largeScreenType: 9
  clientId: 'app'
  /** 1 published projects, 2 dealt ones. */
  dataType: number
  /** 1 counts, 2 amounts. */
  fieldType: 1 | 2
  /** Without codes the figures are those of all companies that the person may see. */
  companyCode?: string[]
}
