import { paper } from '../../facts/ids'
import { reconsiderationOf } from '../../records/committees'
import { ofSection, paged, service } from '../../service'
import { briefly, type Section } from '../../world/projects'
import { datesOf } from '../../world/timeline'

/** What the records of a section name besides their own. */
const aboutSection = (section: Section) => ({
  ...briefly(section),
  purchaseProjectTypeName: section.purchaseProjectTypeName,
  purchaseModeName: section.purchaseModeName,
  purchaseProjectManagerName: section.purchaseProjectManagerName,
  contactNumber: section.contactNumber,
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
    publishType: 1,
    isExchange: true,
    purchaseModeId: 4,
    content: '拟调整资格条件后以竞争性谈判方式重新采购。',
    fileId: paper(section, '招标异常说明'),
  })),
  'GET /{p}/reconsider/getBaseInfo': ofSection((section, world) => ({
    ...aboutSection(section),
    evaluationTime: datesOf(section).evaluated,
    reconsiderNum: reconsiderationOf(section, world) ? 1 : 0,
  })),
  'GET /{p}/reconsider/getById': ofSection((section, world) => ({
    ...aboutSection(section),
    ...reconsiderationOf(section, world),
  })),
  'POST /{p}/reconsider/page': ofSection((section, world) =>
    paged([reconsiderationOf(section, world)].flatMap((one) => (one ? [{ ...section, ...one }] : []))),
  ),
})
