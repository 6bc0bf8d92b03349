import { addressOf } from '../records/papers'
import { service } from '../service'

/** Files of the authoring tool, and work orders that mend one. */
export default service('/api', {
  'GET /saas-template/{p}/api/noTemplate/generatePresignedUrl': ({ fileId }, { world, origin }) =>
    ['notice', fileId].map((id) => addressOf(id, world, origin)),

  /** Every work order here mends a procurement file, and leads to it as it was mended. */
  'GET /purchase-flow-support/cg/ensureRecord/getEnusreBusinessType': ({ id }) => ({
    ensureBusinessType: 3,
    businessId: id,
  }),
})
