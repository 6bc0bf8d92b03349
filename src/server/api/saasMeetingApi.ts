import { endpoints } from '../endpoints'

const { post } = endpoints({ service: 'MEET_PATH' })

/** saasMeeting */
export const saasMeetingApi = {
  accept: post('/center/corp/meetRoomVerify/accept'),
  remoteAccept: post('/center/corp/meetRoomVerify/remoteAccept'),
  getProjectAppointments: post('/{as}/meetAppointment/getProjectAppointments'),
}
