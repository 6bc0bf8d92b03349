import { refuse, service, type Answer } from '../service'

/** Marks what was waiting in somebody's list as accepted, whichever service it belongs to. */
const accept: Answer = ({ id, subjectId = id }, { world, account }) => {
  const application = world.applications.first({ id, kind: 'role', authStatus: 1 })
  if (application) return world.applications.accept(application, account.person.name)
  const waiting = world.messages.acceptances.find(({ businessId, accepted }) => businessId === subjectId && !accepted)
  ;(waiting ?? refuse('该事项已被受理')).accepted = true
}

export default service('/api', {
  'GET /saas-subject/trans/corp/subject/acceptPlatformCorpInfo': accept,
  'GET /saas-subject/subjectLib/supplier/subject/acceptPlatformCorpInfo': accept,
  'GET /saas-subject/trans/corp/subject/acceptAuth': accept,
  'GET /saas-subject/platform/copySubject/acceptAuth': accept,
  'POST /saas-meeting/center/corp/meetRoomVerify/accept': accept,
  'POST /saas-meeting/center/corp/meetRoomVerify/remoteAccept': accept,
  'POST /saas-portal/center/corp/applyAnnouncement/updateStatus': accept,
})
