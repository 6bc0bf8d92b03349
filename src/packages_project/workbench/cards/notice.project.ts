import { ANNOUNCEMENT_STATUS } from '@/domain/notices'
import { noticeWord } from '@/domain/words'
import { code, time } from '@/records'
import type { NamedSection } from '@/records/business/sectionNames'
import { accepted, acceptedList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { once } from '@/values'
import { listBlock } from '../blocks'
import type { ProjectStep } from '../facts'
import { details } from '../links'
import { AT_NOTICE, certificates } from '../shared/certificates'
import { changes } from '../shared/changes'
import { NOTICE, signatures, type Signed } from '../shared/documents'
import { appointments, BEFORE_NOTICE } from '../shared/meetings'
import { registrationRows, type Registrations } from '../shared/registrations'
import { sectionsOf } from '../shared/sections'
import { sidewaysBlock } from '../sideways'

interface Announcement extends Signed {
  id: string
  tenderNoticeId?: string
  noticeName?: string
  status?: number
  changeTimes?: number
  noticeStartTime?: number
  noticeEndTime?: number
}

/** All announcements of a project, a page for each. */
export default function notice(step: ProjectStep) {
  const { purchaseProjectId } = step.base
  const certified = certificates(AT_NOTICE, step, { isRecord: true })
  const takesRegistrations = once(async () => {
    const answer = purchaseExecuteApi.getNeedRegistrationInfoByPurchaseProjectId<number | string>({ purchaseProjectId })
    return [1, 2].includes(Number(await accepted(answer)))
  })
  const registrations = (tenderNoticeId?: string) =>
    listBlock('报名情况', {
      when: takesRegistrations,
      ask: async () => {
        if (!tenderNoticeId) return []
        const query = { tenderNoticeId }
        return acceptedList(purchaseExecuteApi.getRegistrationReviewList<(Registrations & NamedSection)[]>(query))
      },
      rows: [['标段/包编号', 'bidSectionCode'], ['标段/包名称', 'bidSectionName'], ...registrationRows],
      links: (registration) => details('registrationDetail', registration),
    })

  return [
    sidewaysBlock(noticeWord(step.base), {
      ask: () =>
        acceptedList(purchaseExecuteApi.getWorkbenchAnnouncementProjectList<Announcement[]>({ purchaseProjectId })),
      name: ({ noticeName }) => noticeName,
      rows: [
        ['公告状态', 'status', code(ANNOUNCEMENT_STATUS)],
        ['变更次数', 'changeTimes'],
        ['公告开始时间', 'noticeStartTime', time],
        ['公告截止时间', 'noticeEndTime', time],
        ...signatures(),
      ],
      links: (announcement) => details('tenderNotice', announcement),
      below: (announcement) => [
        changes(step.base, NOTICE, announcement?.tenderNoticeId),
        certified,
        registrations(announcement?.id),
      ],
    }),
    appointments(BEFORE_NOTICE, step, sectionsOf(purchaseProjectId)),
  ]
}
