import { ofSection, service } from '../../service'
import type { World } from '../../world'
import { contactOf, subjectOf } from '../../world/companies'
import { materialColumns } from '../../world/materials'
import { noticeOf, purchasingUnits } from '../../world/notices'
import type { Section } from '../../world/projects'
import { settingsOf } from '../../world/settings'

const BIDDING = 10
const BY_MATERIAL = 2

/** What a supplier is told of one section, in the words of an announcement and of a letter. */
function termsOf(section: Section, world: World) {
  const { noticeDetails } = noticeOf(world.project(section.bidSectionId)!, section.bidSectionId)
  const { haveDoc, reckonPricePublicity, isNeedRegistration } = settingsOf(section)
  const isSold = section.purchaseProjectId === '901'
  return {
    ...noticeDetails.find(({ bidSectionId }) => bidSectionId === section.bidSectionId),
    haveDoc,
    isNeedRegistration,
    reckonPricePublicity,
    allowUnionEnterprise: section.tradeModeId === '11',
    docGetStartTime: section.noticeStartTime,
    docGetEndTime: section.noticeEndTime,
    zbwjIsSell: isSold ? 1 : 0,
    sellDoc: isSold,
    docPrice: isSold ? 50_000 : null,
    tenderGetAddress: '岚川城投电子采购平台',
    tenderDocGetMethod: 1,
    bidOpenType: 1,
    bidOpenAddress: '岚川市公共资源交易中心 3 楼第二开标室',
    protocolTerm: section.purchasePatternCode === 3 ? 365 : null,
    competeType: BY_MATERIAL,
  }
}

const publicationOf = (section: Section, world: World) => {
  const { sections: _, noticeDetails, ...notice } = noticeOf(world.project(section.bidSectionId)!, section.bidSectionId)
  const { phone } = contactOf(subjectOf(world.subjects, section.agencyId || section.tendererId))
  return {
    ...notice,
    showType: 1,
    compete: section.purchaseMode === BIDDING,
    address: '岚川市',
    tenderAgencyLandline: phone,
    tenderers: purchasingUnits(world.project(section.bidSectionId)!, world),
    bidSectionList: noticeDetails.map(({ bidSectionId }) => termsOf(world.section(bidSectionId)!, world)),
  }
}

/** What brought a supplier into a section. One announcement is published with a text of its own. */
export default service('/api/purchase-execute', {
  'GET /tb/tendernotice/view': ofSection((section, world, { id }) => ({
    ...publicationOf(section, world),
    id,
    releaseTime: section.noticeStartTime,
    ...(section.purchaseProjectId === '909' && {
      showType: 2,
      content: `<h3>${section.purchaseProjectName}招标公告</h3><p>${section.projectOverview}</p><p>投标文件递交截止后当场开标，请各投标人提前完成证书登录测试。</p>`,
    }),
  })),
  'GET /tb/inviteletter/view': ofSection((section, world) => ({
    ...publicationOf(section, world),
    ...termsOf(section, world),
    inviteLetterName: `${section.purchaseProjectName}投标邀请函`,
    inviteIssueTime: section.noticeStartTime,
    replyEndTime: section.noticeEndTime,
    registrationInstructions: '首次参加的单位请先在平台注册并完成企业认证。',
    tenderPayment: '标书款由单位基本账户转账，备注标段编号。',
    fileDownload: '付款到账后可在平台下载招标文件。',
    CAManagement: '电子投标须使用平台认可的数字证书，办理约需三个工作日。',
    helpInformation: '服务热线 0749-6320100，工作日 8:30 至 17:30。',
    otherInformation: '',
  })),
  'GET /tb/bidSection/getMaterialDetailForm': ofSection((section) => ({ columnInfos: materialColumns(section) })),
})
