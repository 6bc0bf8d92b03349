import { ANNOUNCEMENT_STATUS } from '@/domain/notices'
import { isDirectEntrust } from '@/domain/purchaseMode'
import { findAllMenus } from '@/domain/services/dictionaries'
import { letterWord } from '@/domain/words'
import { code, time } from '@/records'
import { acceptedRecord } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { industryName, once } from '@/values'
import { recordBlock } from '../blocks'
import type { BiddingStep } from '../facts'
import { details } from '../links'
import { named } from '../named'
import { AT_NOTICE, certificate } from '../shared/certificates'
import { LETTER } from '../shared/documents'
import { appointments, BEFORE_NOTICE } from '../shared/meetings'
import { questions } from '../shared/questions'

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

/** The invitation letter of one bid section. */
export default function invitation(step: BiddingStep) {
  const { base } = step
  const { bidSectionId } = base
  const word = letterWord(base)
  const letter = once(() =>
    acceptedRecord(purchaseExecuteApi.getInvitationLetterByBidSectionId<Letter>({ bidSectionId })),
  )
  return [
    recordBlock(word, {
      ask: letter,
      rows: [
        [`${word}名称`, 'inviteLetterName'],
        ['项目类型', () => base.purchaseProjectTypeName],
        [`${word}状态`, 'status', code(ANNOUNCEMENT_STATUS)],
        ['国民经济分类', 'industrySort', named(() => findAllMenus('industry_category'), industryName)],
        ['采购方式', () => base.purchaseModeName],
        ['变更次数', 'changeTimes'],
        ['发送时间', 'inviteIssueTime', time],
        ['答复截止时间', 'inviteReplyEndTime', time],
      ],
      links: (record) => details('bidInviteLetter', record),
    }),
    !isDirectEntrust(base) && questions(base, LETTER, async () => ({ tenderDocId: (await letter()).bidInviteId })),
    appointments(BEFORE_NOTICE, step, async () => [bidSectionId]),
    certificate(AT_NOTICE, step, letter),
  ]
}
