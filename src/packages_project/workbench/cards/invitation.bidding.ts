import { ANNOUNCEMENT_STATUS } from '@/domain/notices'
import { isDirectEntrust } from '@/domain/purchaseMode'
import { findAllMenus } from '@/domain/services/dictionaries'
import { letterWord } from '@/domain/words'
import { card, code, time } from '@/records'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { industryName } from '@/values'
import { askedOnce } from '../askedOnce'
import { one } from '../blocks'
import type { BiddingStep } from '../facts'
import { details } from '../links'
import { recordOf } from '../replies'
import { AT_NOTICE, certificate, certificateAt } from '../shared/certificates'
import { LETTER } from '../shared/documents'
import { appointments, appointmentsAt, BEFORE_NOTICE } from '../shared/meetings'
import { thisSection } from '../shared/sections'
import { questions, questionsAbout } from '../shared/questions'
import { biddingCard } from '../stepCard'

interface Letter {
  id?: string
  inviteLetterName?: string
  status?: number
  industrySort?: string
  changeTimes?: number
  inviteIssueTime?: number
  inviteReplyEndTime?: number
  bidInviteId?: string
}

const letterOf = askedOnce(({ base: { bidSectionId } }: BiddingStep) =>
  recordOf(purchaseExecuteApi.getInvitationLetterByBidSectionId<Letter>({ bidSectionId })),
)

/** The invitation letter of one bid section. */
export default biddingCard(
  {
    letter: letterOf,
    industries: () => findAllMenus('industry_category'),
    meetings: appointmentsAt(BEFORE_NOTICE, thisSection),
    asked: questionsAbout(LETTER),
    certified: certificateAt(AT_NOTICE, letterOf),
  },
  ({ letter, industries, meetings, asked, certified }, { base, settings }) => {
    const word = letterWord(base)
    return [
      letter?.id
        ? one(
            word,
            letter,
            [
              [`${word}名称`, 'inviteLetterName'],
              ['项目类型', () => base.purchaseProjectTypeName],
              [`${word}状态`, 'status', code(ANNOUNCEMENT_STATUS)],
              ['国民经济分类', 'industrySort', (codes) => industryName(codes, industries)],
              ['采购方式', () => base.purchaseModeName],
              ['变更次数', 'changeTimes'],
              ['发送时间', 'inviteIssueTime', time],
              ['答复截止时间', 'inviteReplyEndTime', time],
            ],
            details('bidInviteLetter', letter),
          )
        : card(word, undefined),
      !isDirectEntrust(base) &&
        questions(asked, { tenderDocId: letter?.bidInviteId, bidSectionId: base.bidSectionId, matterType: LETTER }),
      appointments(meetings, settings, BEFORE_NOTICE),
      certificate(certified),
    ]
  },
)
