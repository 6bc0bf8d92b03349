import { isByAgency } from '@/domain/purchaseMode'
import { blocks, rows, type ProjectFacts, type Row } from '..'

export interface PurchaseUnit {
  tendererName?: string
  tendererAddress?: string
  contactPerson?: string
  contactNumber?: string
  contactEmail?: string
}

export const unitRows: Row<PurchaseUnit>[] = [
  ['采购单位名称', 'tendererName'],
  ['采购单位地址', 'tendererAddress'],
  ['联系人', 'contactPerson'],
  ['联系电话', 'contactNumber'],
]
export const unitRowsWithMail: Row<PurchaseUnit>[] = [...unitRows, ['电子邮箱', 'contactEmail']]

/** The units for which a project purchases. */
export const purchaseUnits = (units: PurchaseUnit[] | undefined) => blocks('采购单位信息', units, unitRowsWithMail)

export interface AgencyFacts extends ProjectFacts {
  /** 2: an agency organises the tender. */
  tenderOrganizeForm?: number
  tenderAgencyAddress?: string
  agencyContactPerson?: string
  agencyContactNumber?: string
  agencyContactEmail?: string
}

/** The agency that organises a tender for the purchaser, if there is one. */
export const agency = (project: AgencyFacts) =>
  isByAgency(project) &&
  rows('代理机构信息', project, [
    ['代理机构名称', 'tenderAgencyName'],
    ['代理机构地址', 'tenderAgencyAddress'],
    ['联系人', 'agencyContactPerson'],
    ['手机号码', 'agencyContactNumber'],
    ['电子邮箱', 'agencyContactEmail'],
  ])
