import { committeeQuestionsOf } from '../records/committees'
import { ofSection, paged, service } from '../service'

/** What the committee asks the bidders. */
export default service('/api/saas-message', {
  'POST /getProblemRecordsAllTbr': ofSection((section, world) => paged(committeeQuestionsOf(section, world))),
  'POST /getProblemDetail': ofSection((section, world, { messageId }) =>
    committeeQuestionsOf(section, world).find((question) => question.messageId === messageId),
  ),
})
