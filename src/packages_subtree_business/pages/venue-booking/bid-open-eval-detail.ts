import { blocks, card, figure, recordScreen, rows, ticks, time, yesNo, type ProjectFacts } from '@/records'
import { accepted } from '@/server/accepted'
import { saasMeetingApi } from '@/server/api/saasMeetingApi'

/** Rooms booked for the opening of bids, for their evaluation, or for both. */
interface MeetAppointment {
  meetingName?: string
  /** The kinds of rooms: one code, or several as text. */
  meetingType?: string | number
  contacts?: string
  contactPhone?: string
  meetBidSectionKPBDetails?: (ProjectFacts & { openBidTime?: number })[]
  meetDetails?: RoomBooking[]
}

interface RoomBooking {
  meetingType?: number
  isExclusive?: number | boolean
  personReserveNum?: number
  computerReserveNum?: number
  meetingStartTime?: number
  meetingEndTime?: number
  comment?: string
  meetKPBRoomBaseVo?: { roomName?: string; roomCode?: string; address?: string; meetingTypeName?: string }
}

const OPENING = [1]
const EVALUATION = [2, 4]

export default recordScreen({
  atOnce: 'all',
  record: ({ businessId }) => accepted(saasMeetingApi.meetAppointmentView<MeetAppointment>({ mainId: businessId })),
  view: (booking) => {
    const kinds = String(booking.meetingType ?? '')
    const isForOpening = kinds.includes('1')
    const isForEvaluation = kinds.includes('2')
    /** A large section needs several rooms of a kind. Without any, an empty card says so. */
    const bookings = (title: string, kinds: number[]) => {
      const rooms = booking.meetDetails?.filter((room) => kinds.includes(Number(room.meetingType))) ?? []
      return (rooms.length ? rooms : [{}]).map((room) => roomBooking(title, room))
    }
    return [
      rows('会议基本信息', booking, [
        ['预约会议类型', () => ticks(['开标会议室', isForOpening], ['评标会议室', isForEvaluation])],
        ['会议主题', 'meetingName'],
        ['联系人', 'contacts'],
        ['联系电话', 'contactPhone'],
      ]),
      blocks('标段信息', booking.meetBidSectionKPBDetails ?? [], [
        ['标段/包编号', 'bidSectionCode'],
        ['标段/包名称', 'bidSectionName'],
        ['开标时间', 'openBidTime', time],
      ]),
      isForOpening && bookings('开标会议室预约', OPENING),
      isForEvaluation && bookings('评标会议室预约', EVALUATION),
    ]
  },
})

const roomBooking = (title: string, booking: RoomBooking) =>
  card(title, [
    rows('', booking, [
      ['是否独占', 'isExclusive', yesNo],
      ['预估参与人数', 'personReserveNum'],
      ['预估使用电脑数', 'computerReserveNum', figure],
      ['会议开始时间', 'meetingStartTime', time],
      ['会议结束时间', 'meetingEndTime', time],
    ]),
    rows('', booking.meetKPBRoomBaseVo ?? {}, [
      ['会议室名称', 'roomName'],
      ['会议室编号', 'roomCode'],
      ['会议室详细地址', 'address'],
      ['会议室功能', 'meetingTypeName'],
    ]),
    rows('', booking, [['说明', 'comment']]),
  ])
