import { paper } from '../../facts/ids'
import { ofSection, service } from '../../service'
import { briefly } from '../../world/projects'

/** Bills of quantities and control prices. */
export default service('/api/purchase-execute', {
  'GET /{p}/inventoryAndPriceControl/getInventoryDocById': ofSection((section, _, { id }) => ({
    ...briefly(section),
    id,
    fileId: paper(section, '工程量清单'),
    fileName: '工程量清单.pdf',
    issueTime: section.noticeStartTime,
  })),
  'GET /{p}/inventoryAndPriceControl/getTenderPriceControlById': ofSection((section, _, { id }) => ({
    ...briefly(section),
    id,
    fileId: paper(section, '最高投标限价'),
    fileName: '最高投标限价.pdf',
    issueTime: section.noticeStartTime,
  })),
  'GET /{p}/tendernoticepricecontrol/getPriceControlDetail': ofSection((section) => ({
    ...section,
    noticeName: `${section.bidSectionName}招标控制价公示`,
    remarksFileId: paper(section, '控制价编制说明'),
    content: '<p>本标段最高投标限价已经编制完成，现予以公示。投标报价高于最高投标限价的，作否决投标处理。</p>',
  })),
})
