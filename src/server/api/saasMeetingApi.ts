import { endpoints } from '../endpoints'

const { get, post } = endpoints({ service: 'MEET_PATH' })

/** Rooms booked for meetings. */
export const saasMeetingApi = {
  accept: post('/center/corp/meetRoomVerify/accept'),
  remoteAccept: post('/center/corp/meetRoomVerify/remoteAccept'),
  getProjectAppointments: post('/{as}/meetAppointment/getProjectAppointments'),
  meetAppointmentView: get('/{as}/meetAppointment/view'),
}
