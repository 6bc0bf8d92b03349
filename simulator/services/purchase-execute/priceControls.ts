import { ofSection, service } from '../../service'
import { briefly } from '../../world/projects'

/** Bills of quantities and control prices. */
export default service('/api/purchase-execute', {
  'GET /{p}/inventoryAndPriceControl/getInventoryDocById': ofSection((section, _, { id }) => ({
    ...briefly(section),
    id,
    fileId: 'attachments',
    fileName: '工程量清单.xlsx',
    issueTime: section.noticeStartTime,
  })),
  'GET /{p}/inventoryAndPriceControl/getTenderPriceControlById': ofSection((section, _, { id }) => ({
    ...briefly(section),
    id,
    fileId: 'document',
    fileName: '最高投标限价.pdf',
    issueTime: section.noticeEndTime,
  })),
  'GET /{p}/tendernoticepricecontrol/getPriceControlDetail': ofSection((section, _, { id }) => ({
    ...briefly(section),
    id,
    noticeName: `${section.bidSectionName}招标控制价`,
    purchaseProjectCode: section.purchaseProjectCode,
    purchaseProjectName: section.purchaseProjectName,
    remarksFileId: 'attachments',
    content: `<p>本标段最高投标限价为 <strong>${(section.estimatePrice / 1_000_000).toLocaleString('zh-CN')} 万元</strong>，超过限价的投标将被否决。</p>`,
  })),
})
