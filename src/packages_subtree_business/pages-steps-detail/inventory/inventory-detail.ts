import { getProcessControlInfo } from '@/domain/services/processControl'
import { blocks, card, files, recordScreen, rows, type DetailParams, type ProjectFacts } from '@/records'
import { sectionNames } from '@/records/business/sectionNames'
import { projectRows } from '@/records/business/sectionRows'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isOne } from '@/values'

type Params = DetailParams<'inventoryId' | 'priceControlId'>
type Document = { fileId?: string } | null

/**
 * Loads the bill of quantities and the price that no bid may exceed. If the screen is opened for one of them, only its
 * id is known, and only that one is loaded.
 */
async function getDocuments({ bidSectionId, businessId, inventoryId, priceControlId, busTypeOld }: Params) {
  const settings = await getProcessControlInfo(bidSectionId)
  // Without the settings, the screen would say that there are no documents, and somebody would decide on that.
  if (!settings) throw new Error('no settings')
  const of = (isThere: boolean, ask: typeof purchaseExecuteApi.getInventoryDocById, id: unknown) =>
    isThere && id ? accepted(ask<Document>({ id })).then((document) => document?.fileId) : undefined
  const hasQuantities = isOne(settings.haveBillOfQuantities) && busTypeOld !== 'tenderPriceControl'
  const hasPrice = isOne(settings.needControlPrice) && busTypeOld !== 'inventoryDoc'
  const [quantities, price] = await Promise.all([
    of(hasQuantities, purchaseExecuteApi.getInventoryDocById, inventoryId ?? businessId),
    of(hasPrice, purchaseExecuteApi.getTenderPriceControlById, priceControlId ?? businessId),
  ])
  return { hasQuantities, hasPrice, quantities, price }
}

export default recordScreen({
  record: ({ bidSectionId: bidSection }: Params) =>
    accepted(purchaseExecuteApi.getBidSectionBaseInfo<ProjectFacts>({ bidSection }, { identity: 'purchaseSystem' })),
  more: {
    project: ({ purchaseProjectId }: Params) =>
      accepted(purchaseExecuteApi.getBasicInfoByProjectId({ purchaseProjectId })),
    documents: getDocuments,
  },
  view: (section, { project = {}, documents }) => [
    rows<ProjectFacts>('项目信息', project, projectRows),
    blocks('标段信息', [section], sectionNames),
    documents?.hasQuantities && card('工程量清单', files(documents.quantities)),
    documents?.hasPrice && card('控制价文件', files(documents.price)),
  ],
})
