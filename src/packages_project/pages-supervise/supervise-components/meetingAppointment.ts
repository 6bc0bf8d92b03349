import { blocks, recordScreen } from '@/records'
import { acceptedList } from '@/server/accepted'
import { projectWorkbenchApi } from '@/server/api/projectWorkbenchApi'
import { committeeLink } from '../../supervision/committee'

interface Appointment {
  bidderName?: string
  meetBaseId?: string
}

/** The meetings for which a section has booked rooms. */
export default recordScreen({
  approval: 'none',
  record: ({ bidSectionId }) =>
    acceptedList(projectWorkbenchApi.getProjectAppointments<Appointment[]>({ bidSectionIds: [bidSectionId] })),
  view: (appointments, _, params) =>
    blocks('', appointments, [['名称', 'bidderName']], {
      details: ({ meetBaseId }) => committeeLink(params, { businessId: meetBaseId }),
    }),
})
