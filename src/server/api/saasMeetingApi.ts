import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'MEET_PATH' })

/** A booking, with the rooms and times that it holds. */
interface ProjectAppointment {
  id: string
  verifyStatusName?: string
  meetInfoList?: { meetingType?: string; startEndTimeStr?: string }[]
  bidderName?: string
  meetBaseId?: string
}

/** Rooms booked for meetings. */
export const saasMeetingApi = {
  accept: post('/center/corp/meetRoomVerify/accept'),
  remoteAccept: post('/center/corp/meetRoomVerify/remoteAccept'),
  getProjectAppointments: post<ProjectAppointment[]>('/{as}/meetAppointment/getProjectAppointments'),
  meetAppointmentView: get('/{as}/meetAppointment/view'),
}
