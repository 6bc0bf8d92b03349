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
})
