import { ANNOUNCEMENT_STATUS } from '@/domain/notices'
import { noticeWord } from '@/domain/words'
import { code, time } from '@/records'
import { ifAccepted, listIfAccepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { ofProject } from '../asking'
import { each, type OfSection } from '../blocks'
import { fetched } from '../fetched'
import { details } from '../links'
import { appointments, appointmentsAt, BEFORE_NOTICE } from '../shared/meetings'
import { everySection } from '../shared/sections'
import { AT_NOTICE, certificateList, certificatesAt } from '../shared/certificates'
import { changesOf } from '../shared/changes'
import { NOTICE, signatures, type Signed } from '../shared/documents'
import { registrationRows, type Registrations } from '../shared/registrations'
import { sideways } from '../sideways'
import { projectCard } from '../stepCard'

interface Announcement extends Signed {
  id: string
  tenderNoticeId?: string
  noticeName?: string
  status?: number
  changeTimes?: number
  noticeStartTime?: number
  noticeEndTime?: number
}

const registrationsOf = fetched(
  (announcement: { tenderNoticeId: string }) =>
    listIfAccepted(purchaseExecuteApi.getRegistrationReviewList<(Registrations & OfSection)[]>(announcement)),
  (registrations) =>
    each(
      '报名情况',
      registrations,
      [['标段/包编号', 'bidSectionCode'], ['标段/包名称', 'bidSectionName'], ...registrationRows],
      (registration) => details('registrationDetail', registration),
    ),
)

/** All announcements of a project, a page for each. */
export default projectCard(
  {
    announcements: ofProject(listIfAccepted<Announcement>, purchaseExecuteApi.getWorkbenchAnnouncementProjectList),
    registration: ofProject(ifAccepted<number | string>, purchaseExecuteApi.getNeedRegistrationInfoByPurchaseProjectId),
    certificates: certificatesAt(AT_NOTICE),
    meetings: appointmentsAt(BEFORE_NOTICE, everySection),
  },
  ({ announcements, registration, certificates, meetings }, { base, settings }) => [
    sideways(noticeWord(base), announcements, {
      name: ({ noticeName }) => noticeName,
      rows: () => [
        ['公告状态', 'status', code(ANNOUNCEMENT_STATUS)],
        ['变更次数', 'changeTimes'],
        ['公告开始时间', 'noticeStartTime', time],
        ['公告截止时间', 'noticeEndTime', time],
        ...signatures(),
      ],
      links: (announcement) => [details('tenderNotice', announcement)],
      below: (announcement) => [
        changesOf(NOTICE, announcement && (announcement.tenderNoticeId ?? null)),
        certificateList(certificates, { isRecord: true }),
        announcement && [1, 2].includes(Number(registration)) && registrationsOf({ tenderNoticeId: announcement.id }),
      ],
    }),
    appointments(meetings, settings, BEFORE_NOTICE),
  ],
)
