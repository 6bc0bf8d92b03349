import { ANNOUNCEMENT_STATUS } from '@/domain/notices'
import { noticeWord } from '@/domain/words'
import { code, time } from '@/records'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { ofSection } from '../asking'
import { askedOnce } from '../askedOnce'
import { one } from '../blocks'
import type { BiddingStep } from '../facts'
import { details } from '../links'
import { recordOf } from '../replies'
import { appointments, appointmentsAt, BEFORE_NOTICE } from '../shared/meetings'
import { thisSection } from '../shared/sections'
import { NOTICE, signatures, type Signed } from '../shared/documents'
import { questions, questionsAbout } from '../shared/questions'
import { registrationRows, type Registrations } from '../shared/registrations'
import { biddingCard } from '../stepCard'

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

const announcementOf = askedOnce(({ base: { bidSectionId } }: BiddingStep) =>
  recordOf(purchaseExecuteApi.getBidWorkbenchAnnouncement<Announcement>({ bidSectionId })),
)

const takesRegistrations = ({ id, isNeedRegistration }: Announcement = {}) =>
  !!id && [1, 2].includes(isNeedRegistration as number)

/** The announcement of one bid section. */
export default biddingCard(
  {
    announcement: announcementOf,
    async registrations(step) {
      if (!takesRegistrations(await announcementOf(step))) return undefined
      const { bidSectionId } = step.base
      return recordOf(purchaseExecuteApi.getRegistrationReviewByBidSectionId<Registrations>({ bidSectionId }))
    },
    meetings: appointmentsAt(BEFORE_NOTICE, thisSection),
    controlPrice: ofSection(
      recordOf<ControlPrice>,
      purchaseExecuteApi.getBidWorkbenchTenderControlPrice,
      async ({ settings }) => (await settings).publicControlPrice === 1,
    ),
    asked: questionsAbout(NOTICE),
  },
  ({ announcement, registrations, meetings, controlPrice, asked }, { base, settings }) => [
    one(
      noticeWord(base),
      announcement,
      [
        ['公告名称', 'noticeName'],
        ['项目类型', () => base.purchaseProjectTypeName],
        ['公告状态', 'status', code(ANNOUNCEMENT_STATUS)],
        ...signatures({ withReason: true }),
        ['采购方式', () => base.purchaseModeName],
        ['变更次数', 'changeTimes'],
        ['公告开始时间', 'noticeStartTime', time],
      ],
      details('tenderNotice', announcement),
    ),
    questions(asked, {
      tenderDocId: announcement?.tenderNoticeId,
      bidSectionId: base.bidSectionId,
      matterType: NOTICE,
    }),
    takesRegistrations(announcement) &&
      one('报名情况', registrations, registrationRows, details('registrationDetail', registrations)),
    appointments(meetings, settings, BEFORE_NOTICE),
    settings.publicControlPrice === 1 &&
      one(
        '招标控制价',
        controlPrice,
        [
          ['公示名称', 'noticeName'],
          ['变更次数', 'changeTimes'],
          ['公示开始时间', 'startTime', time],
        ],
        details('tenderControlPriceDetail', controlPrice),
      ),
  ],
)
