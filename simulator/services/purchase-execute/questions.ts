import { questionsOf } from '../../records/questions'
import { paged, sectionOf, service } from '../../service'

/** What suppliers ask about documents, notices and letters. */
export default service('/api/purchase-execute', {
  'POST /{p}/enquire/getEnquireList': ({ bidSectionIds, matterType }, call) =>
    paged(questionsOf(sectionOf(bidSectionIds, call), call.world, matterType)),
  'GET /{p}/enquire/getEnquireDetail': ({ id }, call) =>
    questionsOf(sectionOf(id, call), call.world).find((question) => question.id === id),
})
