import { ofSection, paged, service } from '../service'
import { committeeQuestionsOf } from '../world/committees'
import { inPart } from '../world/timeline'

/** What the committee asks the bidders. */
export default service('/api/saas-message', {
  'POST /getProblemRecordsAllTbr': ofSection((section, world, { zbStage }) =>
    paged(committeeQuestionsOf(inPart(section, zbStage === 1 ? 1 : 3), world)),
  ),
  'POST /getProblemDetail': ofSection((section, world, { messageId }) =>
    committeeQuestionsOf(section, world).find((question) => question.messageId === messageId),
  ),
})
