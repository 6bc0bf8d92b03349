import type { ProjectFacts, Row } from '..'
import { sectionNames } from './sectionNames'

// Rows that many records share.

/** `sectionNames` with "标段" in place of "标段/包", as some records word it. */
export const plainSectionNames: typeof sectionNames = [
  ['标段名称', 'bidSectionName'],
  ['标段编号', 'bidSectionCode'],
]

/** The first rows of records about bids. */
export const biddingRows: Row<ProjectFacts>[] = [
  ...plainSectionNames,
  ['采购单位', 'tenderName'],
  ['代理机构', 'tenderAgencyName'],
  ['项目经理', 'purchaseProjectManagerName'],
]

/** The first rows of records about an award. */
export const awardRows: Row<ProjectFacts>[] = [
  ...sectionNames,
  ['项目类型', 'purchaseProjectTypeName'],
  ['采购方式', 'purchaseModeName'],
]

/** The project that a section belongs to. */
export const projectRows: Row<ProjectFacts>[] = [
  ['项目名称', 'purchaseProjectName'],
  ['项目编号', 'purchaseProjectCode'],
  ['项目类型', 'purchaseProjectTypeName'],
  ['采购方式', 'purchaseModeName'],
]

export interface Member {
  username?: string
  idCard?: string
  contactNumber?: string
}

/** The rows of a project's member. */
export const memberRows: Row<Member>[] = [
  ['姓名', 'username'],
  ['身份证号', 'idCard'],
  ['联系电话', 'contactNumber'],
]
