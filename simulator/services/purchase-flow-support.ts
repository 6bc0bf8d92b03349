import { sectionOf, service } from '../service'
import { recordId } from '../world/ids'

export default service('/api/purchase-flow-support', {
  /** Every work order here mends a procurement file. */
  'GET /cg/ensureRecord/getEnusreBusinessType'({ id }, call) {
    const { bidSectionId } = sectionOf(id, call)
    return { ensureBusinessType: 3, businessId: recordId(bidSectionId, 'tenderDoc') }
  },
})
