import { ANNOUNCEMENT_STATUS } from '@/domain/notices'
import { noticeWord } from '@/domain/words'
import { code, time } from '@/records'
import { acceptedRecord } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isOne, once } from '@/values'
import { recordBlock } from '../blocks'
import type { BiddingStep } from '../facts'
import { details } from '../links'
import { NOTICE, signatures, type Signed } from '../shared/documents'
import { appointments, BEFORE_NOTICE } from '../shared/meetings'
import { questions } from '../shared/questions'
import { registrationRows, type Registrations } from '../shared/registrations'

interface Announcement extends Signed {
  id?: string
  tenderNoticeId?: string
  noticeName?: string
  status?: number
  changeTimes?: number
  noticeStartTime?: number
  isNeedRegistration?: number
}

interface ControlPrice {
  noticeName?: string
  changeTimes?: number
  startTime?: number
}

/** The announcement of one bid section. */
export default function notice(step: BiddingStep) {
  const { base, settings } = step
  const { bidSectionId } = base
  const announcement = once(() =>
    acceptedRecord(purchaseExecuteApi.getBidWorkbenchAnnouncement<Announcement>({ bidSectionId })),
  )
  return [
    recordBlock(noticeWord(base), {
      ask: announcement,
      rows: [
        ['公告名称', 'noticeName'],
        ['项目类型', () => base.purchaseProjectTypeName],
        ['公告状态', 'status', code(ANNOUNCEMENT_STATUS)],
        ...signatures({ withReason: true }),
        ['采购方式', () => base.purchaseModeName],
        ['变更次数', 'changeTimes'],
        ['公告开始时间', 'noticeStartTime', time],
      ],
      links: (record) => details('tenderNotice', record),
    }),
    questions(base, NOTICE, async () => ({ tenderDocId: (await announcement()).tenderNoticeId })),
    recordBlock('报名情况', {
      when: async () => {
        const { id, isNeedRegistration } = await announcement()
        return !!id && [1, 2].includes(Number(isNeedRegistration))
      },
      ask: () =>
        acceptedRecord(purchaseExecuteApi.getRegistrationReviewByBidSectionId<Registrations>({ bidSectionId })),
      rows: registrationRows,
      links: (registrations) => details('registrationDetail', registrations),
    }),
    appointments(BEFORE_NOTICE, step, async () => [bidSectionId]),
    recordBlock('招标控制价', {
      when: isOne(settings.publicControlPrice),
      ask: () => acceptedRecord(purchaseExecuteApi.getBidWorkbenchTenderControlPrice<ControlPrice>({ bidSectionId })),
      rows: [
        ['公示名称', 'noticeName'],
        ['变更次数', 'changeTimes'],
        ['公示开始时间', 'startTime', time],
      ],
      links: (record) => details('tenderControlPriceDetail', record),
    }),
  ]
}
