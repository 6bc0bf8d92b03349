import { ANNOUNCEMENT_STATUS } from '@/domain/notices'
import { letterWord } from '@/domain/words'
import { code, time } from '@/records'
import { listIfAccepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { getServerTime } from '@/server/api/serverTime'
import { ofProject } from '../asking'
import { details, link } from '../links'
import { changesOf } from '../shared/changes'
import { LETTER } from '../shared/documents'
import { appointments, appointmentsAt, BEFORE_NOTICE } from '../shared/meetings'
import { everySection } from '../shared/sections'
import { sideways } from '../sideways'
import { projectCard } from '../stepCard'

interface Letter {
  id: string
  inviteLetterName?: string
  status?: number
  changeTimes?: number
  inviteIssueTime?: number
  /** The document under which its changes and questions are filed. */
  bidInviteId?: string
  bidSectionId?: string
  bidEndTime?: number
}

const APPROVED = 3

/** All invitation letters of a project, a page for each. */
export default projectCard(
  {
    letters: ofProject(listIfAccepted<Letter>, purchaseExecuteApi.getInvitationLetterList),
    now: () => getServerTime(),
    meetings: appointmentsAt(BEFORE_NOTICE, everySection),
  },
  ({ letters, now, meetings }, { base, settings }) => {
    const word = letterWord(base)
    const isOpen = ({ bidEndTime = 0, status = 0 }: Letter) => !!now && bidEndTime > now && status >= APPROVED
    return [
      sideways(word, letters, {
        name: ({ inviteLetterName }) => inviteLetterName,
        rows: () => [
          [`${word}状态`, 'status', code(ANNOUNCEMENT_STATUS)],
          ['变更次数', 'changeTimes'],
          [`${word}发送时间`, 'inviteIssueTime', time],
        ],
        links: (letter) => [details('bidInviteLetter', letter)],
        // Questions stay within reach once a letter has been in view that still takes them.
        below: (letter, seen) =>
          changesOf(
            LETTER,
            letter && (letter.bidInviteId ?? null),
            letter &&
              seen.some(isOpen) &&
              link('查看问题', 'clarifyQuestionList', {
                tenderDocId: letter.bidInviteId,
                bidSectionId: letter.bidSectionId,
                matterType: LETTER,
              }),
          ),
      }),
      appointments(meetings, settings, BEFORE_NOTICE),
    ]
  },
)
