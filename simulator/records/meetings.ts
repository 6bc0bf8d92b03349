import { workday } from '../facts/calendar'
import { officeOf, platformName } from '../facts/companies'
import { paper, recordId } from '../facts/ids'
import type { World } from '../world'
import type { Section } from '../world/projects'
import { datesOf, isCompetition } from '../world/timeline'

const ROOMS = 13

/** Where bids are opened and evaluated. Projects of the same day have rooms of their own. */
function roomsOf({ purchaseProjectId }: Section) {
  const room = (Number(purchaseProjectId) % ROOMS) + 1
  return {
    opening: {
      roomName: `${room} 号开标室`,
      roomCode: `KB-${300 + room}`,
      address: '岚川市公共资源交易中心 3 楼',
      meetingTypeName: '开标、远程解密',
    },
    evaluation: {
      roomName: `${room} 号评标室`,
      roomCode: `PB-${500 + room}`,
      address: '岚川市公共资源交易中心 5 楼东区',
      meetingTypeName: '评标、专家隔夜评审',
    },
  }
}

/** Where the bids for a section are handed in and opened. The room is booked later. */
export const openingPlaceOf = (section: Section) =>
  isCompetition(section) ? platformName(section.platformId) : `${roomsOf(section).opening.address}开标区`

/** The rooms in which the bids for a section are opened and evaluated. Price competitions are opened only. */
export function bookingOf(mainId: string, section: Section) {
  const { bidSectionCode, bidSectionName, bidOpenTime } = section
  const { evaluation, evaluated } = datesOf(section)
  const rooms = roomsOf(section)
  const isOpenedOnly = isCompetition(section)
  return {
    mainId,
    meetingName: `${section.purchaseProjectName}${isOpenedOnly ? '开标' : '开标及评标'}`,
    meetingType: isOpenedOnly ? '1' : '1,2',
    contacts: section.purchaseProjectManagerName,
    contactPhone: section.purchaseProjectManagerPhone,
    meetBidSectionKPBDetails: [{ bidSectionCode, bidSectionName, openBidTime: bidOpenTime }],
    meetDetails: [
      {
        meetingType: 1,
        isExclusive: 0,
        personReserveNum: 18,
        computerReserveNum: 4,
        meetingStartTime: workday(bidOpenTime, 0, '09:00'),
        meetingEndTime: workday(bidOpenTime, 0, '11:30'),
        comment: '请提前调试投影和签到设备。',
        meetKPBRoomBaseVo: rooms.opening,
      },
      {
        meetingType: 4,
        isExclusive: 1,
        personReserveNum: 7,
        computerReserveNum: 7,
        meetingStartTime: evaluation,
        meetingEndTime: workday(evaluated, 0, '17:30'),
        comment: '',
        meetKPBRoomBaseVo: rooms.evaluation,
      },
    ].slice(0, isOpenedOnly ? 1 : 2),
  }
}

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
