import { service } from '../service'

export default service('/api/purchase-flow-support', {
  /** Every work order here mends a procurement file, and leads to it as it was mended. */
  'GET /cg/ensureRecord/getEnusreBusinessType': ({ id }) => ({ ensureBusinessType: 3, businessId: id }),
})
