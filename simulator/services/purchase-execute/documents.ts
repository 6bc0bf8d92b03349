import { isOfExamination, keyOfRecord } from '../../facts/ids'
import { addendumOf, changesOf, documentOf, feeOf, inventoryChangesOf } from '../../records/documents'
import { paged, projectOf, refuse, sectionOf, service } from '../../service'

/** Procurement files, bills of quantities, and their changes. */
export default service('/api/purchase-execute', {
  'GET /{p}/tenderDoc/queryTenderDocInfo'({ tenderDocId, docType }, call) {
    if (Number(docType) !== (isOfExamination(tenderDocId) ? 1 : 2)) refuse('文件类型不正确')
    return documentOf(sectionOf(tenderDocId, call), call.world, tenderDocId)
  },
  'GET /{p}/tenderDoc/queryBaseInfoByTenderDocId'({ tenderDocId }, call) {
    const project = projectOf(tenderDocId, call)
    return { ...project, sections: undefined, ...documentOf(sectionOf(tenderDocId, call), call.world, tenderDocId) }
  },
  'GET /{p}/tenderDoc/getFeeConfigureInfo': ({ purchaseProjectId }, call) => feeOf(projectOf(purchaseProjectId, call)),

  'GET /{p}/tenderDoc/tenderDocAddendumInfo': ({ id }, call) => addendumOf(id, sectionOf(id, call), call.world),
  'GET /{p}/tenderDoc/queryProjectTenderDocChangeList'({ tenderDocId }, call) {
    return changesOf(sectionOf(tenderDocId, call), call.world, keyOfRecord(tenderDocId), true)
  },

  'GET /{p}/inventoryAndPriceControl/getInventoryControlChangeById': ({ id }, call) =>
    inventoryChangesOf(sectionOf(id, call), call.world).find((change) => change.id === id),
  'POST /{p}/inventoryAndPriceControl/getInventoryControlChangeByBidSectionId': ({ bidSectionId }, call) =>
    paged(inventoryChangesOf(sectionOf(bidSectionId, call), call.world)),
  'GET /{p}/bidSection/getBaseInfoById': ({ bidSection }, call) => sectionOf(bidSection, call),
})
