import { addressOf } from '../records/papers'
import { service } from '../service'

/** Files made with the authoring tool: the purchaser's introduction first, then the document itself. */
export default service('/api/saas-template', {
  'GET /{p}/api/noTemplate/generatePresignedUrl': ({ fileId }, { world, origin }) =>
    ['notice', fileId].map((id) => addressOf(id, world, origin)),
})
