import { pick } from 'es-toolkit'
import { getProcessControlInfo } from '@/domain/services/processControl'
import {
  asFarAsTheyCome,
  blocks,
  card,
  fact,
  files,
  recordScreen,
  rows,
  type DetailPageParams,
  type ProjectFacts,
} from '@/records'
import { sectionNames } from '@/records/business/sectionNames'
import { projectRows } from '@/records/business/sectionRows'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isOne } from '@/values'

type Params = DetailPageParams<'inventoryId' | 'priceControlId' | 'haveBillOfQuantities' | 'needControlPrice'>

interface Document {
  fileId?: string
}

/** Whether the section has a bill of quantities, and a price that no bid may exceed. Some todos are about one of them. */
const hasQuantities = ({ haveBillOfQuantities, busTypeOld }: Params) =>
  isOne(haveBillOfQuantities) && busTypeOld !== 'tenderPriceControl'
const hasPrice = ({ needControlPrice, busTypeOld }: Params) => isOne(needControlPrice) && busTypeOld !== 'inventoryDoc'

async function getQuantities({ inventoryId, ...params }: Params) {
  const id = hasQuantities(params) && (inventoryId ?? params.businessId)
  return id ? accepted(purchaseExecuteApi.getInventoryDocById<Document>({ id })) : null
}

async function getPrice({ priceControlId, ...params }: Params) {
  const id = hasPrice(params) && (priceControlId ?? params.businessId)
  return id ? accepted(purchaseExecuteApi.getTenderPriceControlById<Document>({ id })) : null
}

/** A todo about both has a single id, by which the platform may know only one of them. Nothing is missing then. */
async function getDocuments(params: Params) {
  const documents = await asFarAsTheyCome([getQuantities(params), getPrice(params)])
  return documents.some(Boolean) || !documents.includes(undefined) ? documents : undefined
}

const BOTH = { haveBillOfQuantities: 1, needControlPrice: 1 }

export default recordScreen({
  // Where the platform refuses to tell, both documents are asked for.
  context: async ({ bidSectionId }: Params) =>
    pick((await getProcessControlInfo(bidSectionId)) ?? BOTH, ['haveBillOfQuantities', 'needControlPrice']),
  record: ({ bidSectionId: bidSection }: Params) =>
    accepted(purchaseExecuteApi.getBidSectionBaseInfo<ProjectFacts>({ bidSection }, { identity: 'purchaseSystem' })),
  more: {
    documents: getDocuments,
    project: ({ purchaseProjectId }: Params) =>
      accepted(purchaseExecuteApi.getBasicInfoByProjectId({ purchaseProjectId })),
  },
  view(section, { project = {}, documents = [] }, params: Params) {
    const [quantities, price] = documents
    return [
      rows<ProjectFacts>('项目信息', project, projectRows),
      blocks('标段信息', [section], sectionNames),
      hasQuantities(params) && card('工程量清单', fact(quantities, 'fileId', files)),
      hasPrice(params) && card('控制价文件', fact(price, 'fileId', files)),
    ]
  },
})
