import { ofSection, paged, service } from '../service'
import type { World } from '../world'
import { biddersOf } from '../world/bidders'
import { recordId } from '../world/ids'
import type { Section } from '../world/projects'

/** What the committee asked the bidders of a section. The last of them has not replied yet. */
const questionsOf = (section: Section, world: World) =>
  biddersOf(section, world).map(({ name }, index, { length }) => {
    const isReplied = index < length - 1
    const asked = section.bidOpenTime + (3 + index) * 3_600_000
    return {
      messageId: recordId(section.bidSectionId, 'evaluationQuestion', index + 1),
      messageContent: '请说明深基坑支护方案中降水井的布置依据，并确认措施费是否已包含在总价内。',
      creator: '评标委员会',
      tbrName: name,
      sendTime: asked,
      problemBeReplied: isReplied,
      endTimeStamp: asked + 7_200_000,
      replyTime: isReplied ? asked + 3_600_000 : null,
      respondContent: isReplied ? '降水井按地勘报告第 4.3 节的渗透系数布置，措施费已包含在总价内。' : '',
      fileId: isReplied ? 'attachments' : '',
      replyFileIdWithSign: isReplied ? 'document' : '',
    }
  })

export default service('/api/saas-message', {
  'POST /getProblemRecordsAllTbr': ofSection((section, world) => paged(questionsOf(section, world))),
  'POST /getProblemDetail': ofSection((section, world, { messageId }) =>
    questionsOf(section, world).find((question) => question.messageId === messageId),
  ),
})
