import { refuse, service } from '../service'
import { recordId } from '../world/matters'

export default service('/api/purchase-flow-support', {
  /** Every work order here mends a procurement file. */
  'GET /cg/ensureRecord/getEnusreBusinessType'({ id }, { world }) {
    const { bidSectionId } = world.section(id) ?? refuse('工单不存在')
    return { ensureBusinessType: 3, businessId: recordId(bidSectionId, 'tenderDoc') }
  },
})
