import { ANNOUNCEMENT_STATUS } from '@/domain/notices'
import { letterWord } from '@/domain/words'
import { code, time } from '@/records'
import { acceptedList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { timeNow } from '@/server/api/serverTime'
import type { ProjectStep } from '../facts'
import { details, stepLink } from '../links'
import { changes } from '../shared/changes'
import { LETTER } from '../shared/documents'
import { appointments, BEFORE_NOTICE } from '../shared/meetings'
import { sectionsOf } from '../shared/sections'
import { sidewaysBlock } from '../sideways'

interface Letter {
  id: string
  inviteLetterName?: string
  status?: number
  changeTimes?: number
  inviteIssueTime?: number
  /** The id by which its changes and questions are found. */
  bidInviteId?: string
  bidSectionId?: string
  bidEndTime?: number
  /** Whether suppliers may still ask about it. */
  takesQuestions?: boolean
}

const APPROVED = 3

/** All invitation letters of a project, a page for each. */
export default function invitation(step: ProjectStep) {
  const { purchaseProjectId } = step.base
  const word = letterWord(step.base)
  return [
    sidewaysBlock(word, {
      ask: async () => {
        const [letters, now] = await Promise.all([
          acceptedList(purchaseExecuteApi.getInvitationLetterList<Letter[]>({ purchaseProjectId })),
          timeNow(),
        ])
        return letters.map((letter) => {
          const { bidEndTime = 0, status = 0 } = letter
          return { ...letter, takesQuestions: bidEndTime > now && status >= APPROVED }
        })
      },
      name: ({ inviteLetterName }) => inviteLetterName,
      rows: [
        [`${word}状态`, 'status', code(ANNOUNCEMENT_STATUS)],
        ['变更次数', 'changeTimes'],
        [`${word}发送时间`, 'inviteIssueTime', time],
      ],
      links: (letter) => details('bidInviteLetter', letter),
      below: ({ bidInviteId: tenderDocId, bidSectionId }: Partial<Letter> = {}, seen) => [
        changes(
          step.base,
          LETTER,
          tenderDocId,
          // The questions show if any letter that was seen still accepts them.
          () =>
            seen().some(({ takesQuestions }) => takesQuestions) &&
            stepLink('查看问题', 'clarifyQuestionList', { tenderDocId, bidSectionId, matterType: LETTER }),
        ),
      ],
    }),
    appointments(BEFORE_NOTICE, step, sectionsOf(purchaseProjectId)),
  ]
}
