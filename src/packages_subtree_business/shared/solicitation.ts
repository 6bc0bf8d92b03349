import { codes } from '@/domain/codes'
import { rows, type DetailPageParams, type ProjectFacts } from '@/records'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { workingIdentity } from '@/session'

/** The bid section of a solicitation, in which suppliers are collected. */
export interface SolicitationSectionInfo extends ProjectFacts {
  tendererName?: string
  contactPerson?: string
  contactNumber?: string
  tenderAgencyName?: string
  agencyContactPerson?: string
  agencyContactNumber?: string
}

export const isPurchaser = () => workingIdentity() === 'purchaseSystem'

export const getSolicitation = ({ bidSectionId }: DetailPageParams) =>
  accepted(purchaseExecuteApi.fetchSupplierSolicitationBaseInfo<SolicitationSectionInfo>({ bidSectionId }))

export const solicitationCard = (solicitation: SolicitationSectionInfo | undefined) =>
  rows('项目基本概况', solicitation ?? {}, [
    ['项目名称', 'purchaseProjectName'],
    ['项目编号', 'purchaseProjectCode'],
    ['包件名称', 'bidSectionName'],
    ['包件编号', 'bidSectionCode'],
  ])

export const SOLICITED = codes([1, '入围'], [2, '暂定入围'], [3, '未入围'])
export const EMPTY = { empty: '暂无数据' }
