import { recordId } from '../../facts/ids'
import { docPriceOf } from '../../records/documents'
import { letterName, noticeOf, purchasingUnits, termsOf } from '../../records/notices'
import { ofSection, service } from '../../service'
import type { World } from '../../world'
import { materialColumns } from '../../world/materials'
import type { Section } from '../../world/projects'
import { datesOf, isCompetition } from '../../world/timeline'

const publicationOf = (section: Section, world: World, key: string) => {
  const project = world.project(section.bidSectionId)!
  const { sections: _, noticeDetails, ...notice } = noticeOf(section, world, recordId(section.bidSectionId, key))
  return {
    ...notice,
    showType: 1,
    compete: isCompetition(section),
    address: '岚川市',
    tenderAgencyLandline: notice.agencyContactNumber,
    tenderers: purchasingUnits(project, world),
    bidSectionList: noticeDetails.map(termsOf),
  }
}

/** What brought a supplier into a section. One announcement is published with a text of its own. */
export default service('/api/purchase-execute', {
  'GET /tb/tendernotice/view': ofSection((section, world, { id }) => ({
    ...publicationOf(section, world, 'tenderNotice'),
    id,
    releaseTime: datesOf(section).announced,
    ...(section.purchaseProjectId === '909' && {
      showType: 2,
      content: `<h3>${section.purchaseProjectName}招标公告</h3><p>${section.projectOverview}</p><p>投标文件递交截止后当场开标，请各投标人提前完成证书登录测试。</p>`,
    }),
  })),
  'GET /tb/inviteletter/view': ofSection((section, world) => ({
    ...publicationOf(section, world, 'bidInviteLetter'),
    ...termsOf(section),
    inviteLetterName: letterName(section),
    inviteIssueTime: section.noticeStartTime,
    replyEndTime: section.noticeEndTime,
    registrationInstructions: '首次参加的单位请先在平台注册并完成企业认证。',
    tenderPayment: docPriceOf(section) === null ? '采购文件免费，不收取标书款。' : '在平台上购买采购文件时支付。',
    fileDownload: '确认参加后可在平台下载采购文件。',
    CAManagement: '电子投标须使用平台认可的数字证书，办理约需三个工作日。',
    helpInformation: '服务热线 0749-6320100，工作日 8:30 至 17:30。',
    otherInformation: '',
  })),
  'GET /tb/bidSection/getMaterialDetailForm': ofSection((section) => ({ columnInfos: materialColumns(section) })),
})
