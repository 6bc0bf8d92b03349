import { registrationsOf, registrationTimes } from '../../records/registrations'
import { ofSection, refuse, service } from '../../service'

/** Suppliers who have registered for a section, and what became of it. */
export default service('/api/purchase-execute', {
  'GET /{p}/tendernotice/project/viewRegistrationReviewDetailByBidSectionId': ofSection((section, world) => {
    const registrationBidders = registrationsOf(section, world)
    return {
      ...section,
      ...registrationTimes(section),
      registeredNumber: registrationBidders.length,
      registrationBidders,
    }
  }),
  'GET /{p}/tendernotice/project/viewRegistrationReviewById': ofSection(
    (section, world, { id }) =>
      registrationsOf(section, world).find((row) => row.id === id) ?? refuse('报名记录不存在'),
  ),
  'GET /{p}/tendernotice/bid/listBidConfirmRecord': ofSection(
    (section, world, { id }) => registrationsOf(section, world).find((row) => row.id === id)?.reviews ?? [],
  ),
})
