import { sectionOf, service } from '../service'
import { bookingOf } from '../world/meetings'

export default service('/api/saas-meeting', {
  'GET /{p}/meetAppointment/view': ({ mainId }, call) => bookingOf(mainId, sectionOf(mainId, call)),
})
