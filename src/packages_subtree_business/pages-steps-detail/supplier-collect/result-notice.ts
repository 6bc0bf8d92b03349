import { isSelfOrganised } from '@/domain/purchaseMode'
import { blocks, code, minute, recordScreen, rows, time, type DetailPageParams, type ProjectFacts } from '@/records'
import { plainSectionNames } from '@/records/business/sectionRows'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { EMPTY, getSolicitation, isPurchaser, SOLICITED } from '../../shared/solicitation'

interface SolicitationResultAnnounce extends ProjectFacts {
  announceStartTime?: number
  announceEndTime?: number
  detailVOList?: { bidderName?: string; enterStatus?: number; trialStartTime?: number; trialEndTime?: number }[] | null
}

const orSlash = (moment?: number) => time(moment) || '/'

export default recordScreen({
  record({ bidSectionId }: DetailPageParams) {
    const { fetchSupplierSolicitationNoticeInfo, fetchSupplierSolicitationNoticeInfoForTB } = purchaseExecuteApi
    const ask = isPurchaser() ? fetchSupplierSolicitationNoticeInfo : fetchSupplierSolicitationNoticeInfoForTB
    return accepted(ask<SolicitationResultAnnounce>({ bidSectionId }))
  },
  more: {
    solicitation: getSolicitation,
    project: ({ purchaseProjectId }: DetailPageParams) =>
      accepted(purchaseExecuteApi.getBasicInfoByProjectId({ purchaseProjectId })),
  },
  view(announcement, { solicitation = {}, project }) {
    const hasAgency = !isSelfOrganised(project)
    return [
      rows('项目基本概况', solicitation, [
        ['项目名称', 'purchaseProjectName'],
        ['项目编号', 'purchaseProjectCode'],
        ['采购人名称', 'tendererName'],
        ['联系人', 'contactPerson'],
        ['联系电话', 'contactNumber'],
        hasAgency && ['代理机构名称', 'tenderAgencyName'],
        hasAgency && ['代理机构联系人', 'agencyContactPerson'],
        hasAgency && ['联系电话', 'agencyContactNumber'],
        ['公示开始时间', () => minute(announcement.announceStartTime)],
        ['公示截止时间', () => minute(announcement.announceEndTime)],
      ]),
      rows('标段信息', announcement, [...plainSectionNames]),
      blocks(
        '供应商征集结果',
        announcement.detailVOList ?? [],
        [
          ['供应商名称', 'bidderName'],
          ['征集结果公示', 'enterStatus', code(SOLICITED)],
          ['试用开始时间', 'trialStartTime', orSlash],
          ['试用结束时间', 'trialEndTime', orSlash],
        ],
        EMPTY,
      ),
    ]
  },
})
