import { ofSection, paged, service } from '../../service'
import { recordId } from '../../world/ids'
import { briefly, type Section } from '../../world/projects'

const media = [
  { platName: '岚川城投电子采购平台', platNature: 1 },
  { platName: '岚川市公共资源交易网', platNature: 2 },
]

/** What the records of a section name besides their own. */
const aboutSection = (section: Section) => ({
  ...briefly(section),
  purchaseProjectTypeName: section.purchaseProjectTypeName,
  purchaseModeName: section.purchaseModeName,
  purchaseProjectManagerName: section.purchaseProjectManagerName,
  contactNumber: section.contactNumber,
})

/** A section is evaluated again where the first result can't stand. */
const reconsideration = (section: Section) => ({
  ...aboutSection(section),
  id: recordId(section.bidSectionId, 'reconsiderApply'),
  reconsiderName: `${section.bidSectionName}复议申请`,
  reconsiderNum: 1,
  reconsiderReason: '第二中标候选人的业绩得分计算有误，申请由原评标委员会复核。',
  fileId: 'document',
  isRebuildCommittee: false,
  status: 3,
})

/** Tenders that failed or were ended, and evaluations that were done once more. */
export default service('/api/purchase-execute', {
  'GET /cg/tenderException/getBidBaseInfo': ofSection(aboutSection),
  'GET /cg/tenderException/getTenderExceptionDetail': ofSection((section, _, { id }) => ({
    id,
    exceptionName: `${section.bidSectionName}流标公告`,
    publicity: true,
    exceptionType: 1,
    noticeMedia: 1,
    failReason: '截至投标截止时间，递交投标文件的供应商不足三家。',
    publishType: 2,
    isExchange: true,
    purchaseModeId: 4,
    content: '拟调整资格条件后以竞争性谈判方式重新采购。',
    fileId: 'attachments',
    htmlFileId: 'notice',
  })),
  'GET /{p}/publishingmedia/listPublishingMediaByExceptionType': () => media,

  'GET /{p}/reconsider/getBaseInfo': ofSection((section) => ({
    ...aboutSection(section),
    evaluationTime: section.bidOpenTime + 4 * 3_600_000,
    reconsiderNum: 1,
  })),
  'GET /{p}/reconsider/getById': ofSection(reconsideration),
  'POST /{p}/reconsider/page': ofSection((section) => paged([reconsideration(section)])),
})
