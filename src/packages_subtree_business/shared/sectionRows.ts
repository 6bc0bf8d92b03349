import type { ProjectFacts, Row } from '@/records'

/** How records about the bids for a section begin. */
export const sectionRows: Row<ProjectFacts>[] = [
  ['标段名称', 'bidSectionName'],
  ['标段编号', 'bidSectionCode'],
  ['采购单位', 'tenderName'],
  ['代理机构', 'tenderAgencyName'],
  ['项目经理', 'purchaseProjectManagerName'],
]
