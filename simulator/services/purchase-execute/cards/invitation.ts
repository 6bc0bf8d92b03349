import { recordId } from '../../../facts/ids'
import { changesOf, docPriceOf } from '../../../records/documents'
import { drafted, released } from '../../../records/drafts'
import { letterName } from '../../../records/notices'
import { ofEachSection, ofSection, service } from '../../../service'
import type { World } from '../../../world'
import type { Section } from '../../../world/projects'
import { settingsOf } from '../../../world/settings'
import { isInvited } from '../../../world/timeline'

const drawnUp = drafted('planned', 'announced', 'bidInviteLetter', (section, world) => ({
  bidInviteId: recordId(section.bidSectionId, 'bidInviteLetter'),
  inviteLetterName: letterName(section),
  changeTimes: changesOf(section, world, 'bidInviteLetter').length,
  inviteIssueTime: section.noticeStartTime,
  inviteReplyEndTime: section.noticeEndTime,
  bidEndTime: section.bidEndTime,
  industrySort: section.industrySort,
  purchaseModeName: section.purchaseModeName,
}))
/** The letter that a section's suppliers got. Publicly announced sections have none. */
export const letterOf = (section: Section, world: World) => (isInvited(section) ? drawnUp(section, world) : null)

/** The card of invitation letters, and what suppliers see in its place. */
export default service('/api/purchase-execute', {
  'GET /{p}/inviteletter/project/list': ofEachSection(letterOf),
  'GET /{p}/inviteletter/bid/view': ofSection(letterOf),
  'GET /tb/inviteletter/bid/view': ofSection((section, world) => {
    const letter = released(letterOf)(section, world)
    const { haveDoc, isNeedRegistration } = settingsOf(section)
    return (
      letter && {
        ...letter,
        sellDoc: docPriceOf(section) !== null,
        haveDoc: String(haveDoc),
        isNeedRegistration,
        replyStatus: 1,
        docGetEndTime: section.noticeEndTime,
        submitEndTime: section.bidEndTime,
      }
    )
  }),
})
