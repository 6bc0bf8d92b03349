import { workday } from '../facts/calendar'
import { officeOf } from '../facts/companies'
import { paper, recordId } from '../facts/ids'
import type { World } from '../world'
import type { Section } from '../world/projects'
import { datesOf } from '../world/timeline'

export const MEETING_PLACE = '岚川市公共资源交易中心 2 楼会议室'

/** The meeting before the bidding, on the afternoon of the same day. Its record is filed at once. */
export function premeetingOf(section: Section, { subjects, time }: World) {
  const { visitsAnnounced, visited } = datesOf(section)
  const { name, phone } = officeOf(subjects, section)
  const meetEndTime = workday(visited, 0, '16:00')
  return {
    id: recordId(section.bidSectionId, 'premeetNoticeApply'),
    meetNoticeName: `${section.bidSectionName}投标预备会通知`,
    publishTime: visitsAnnounced,
    contactName: name,
    contactPhonenumber: phone,
    meetStartTime: workday(visited, 0, '14:00'),
    meetEndTime,
    meetRecordFileId: time.now() > meetEndTime ? paper(section, '投标预备会会议记录') : '',
  }
}
