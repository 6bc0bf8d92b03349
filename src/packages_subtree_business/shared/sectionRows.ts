import type { ProjectFacts, Row } from '@/records'
import { sectionNames } from '@/records/business/sectionNames'

/** How records about the bids for a section begin. */
export const sectionRows: Row<ProjectFacts>[] = [
  ['标段名称', 'bidSectionName'],
  ['标段编号', 'bidSectionCode'],
  ['采购单位', 'tenderName'],
  ['代理机构', 'tenderAgencyName'],
  ['项目经理', 'purchaseProjectManagerName'],
]

/** The project that a section belongs to. */
export const projectRows: Row<ProjectFacts>[] = [
  ['项目名称', 'purchaseProjectName'],
  ['项目编号', 'purchaseProjectCode'],
  ['项目类型', 'purchaseProjectTypeName'],
  ['采购方式', 'purchaseModeName'],
]

export interface PurchasingUnit {
  tendererName?: string
  tendererAddress?: string
  contactPerson?: string
  contactNumber?: string
}

/** Whom the project purchases for. */
export const unitRows: Row<PurchasingUnit>[] = [
  ['采购单位名称', 'tendererName'],
  ['采购单位地址', 'tendererAddress'],
  ['联系人', 'contactPerson'],
  ['联系电话', 'contactNumber'],
]

/** How the records of an award begin. */
export const awardedSection: Row<ProjectFacts>[] = [
  ...sectionNames,
  ['项目类型', 'purchaseProjectTypeName'],
  ['采购方式', 'purchaseModeName'],
]
