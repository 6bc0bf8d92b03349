import { blocks, recordScreen } from '@/records'
import { acceptedList } from '@/server/accepted'
import { saasMeetingApi } from '@/server/api/saasMeetingApi'
import { committeeLink } from '../../supervision/committee'

/** The meetings for which a section has booked rooms. */
export default recordScreen({
  approval: 'none',
  record: ({ bidSectionId }) => acceptedList(saasMeetingApi.getProjectAppointments({ bidSectionIds: [bidSectionId] })),
  view: (appointments, _, params) =>
    blocks('', appointments, [['名称', 'bidderName']], {
      details: ({ meetBaseId }) => committeeLink(params, { businessId: meetBaseId }),
    }),
})
