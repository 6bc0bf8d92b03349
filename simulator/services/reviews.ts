import { refuse, service, type Answer } from '../service'
import { reviewCode } from '../world/applications'

/** Marks what was waiting in somebody's list as accepted, whichever service it belongs to. */
const accept: Answer = ({ id, subjectId = id }, { world, account }) => {
  const application = world.applications.first({ id, kind: 'role', authStatus: 1 })
  if (application) return world.applications.accept(application, account.person.name)
  const waiting = world.messages.acceptances.find(({ businessId, accepted }) => businessId === subjectId && !accepted)
  ;(waiting ?? refuse('该事项已被受理')).accepted = true
}

/** The review history of whatever was applied for; a subject's own stands under the subject's id. */
const records: Answer = ({ businessType, businessId }, { world }) => {
  const found = world.applications.all.find(
    (one) => [one.id, one.subjectId].includes(businessId) && reviewCode(one) === Number(businessType),
  )
  return found?.records ?? []
}

/** What has to be accepted before it is reviewed, and how reviews went. */
export default service('/api', {
  'GET /saas-subject/trans/corp/subject/acceptPlatformCorpInfo': accept,
  'GET /saas-subject/subjectLib/supplier/subject/acceptPlatformCorpInfo': accept,
  'GET /saas-subject/trans/corp/subject/acceptAuth': accept,
  'GET /saas-subject/platform/copySubject/acceptAuth': accept,
  'POST /saas-meeting/center/corp/meetRoomVerify/accept': accept,
  'POST /saas-meeting/center/corp/meetRoomVerify/remoteAccept': accept,
  'POST /saas-portal/center/corp/applyAnnouncement/updateStatus': accept,

  'POST /saas-subject/subject/api/verify/getRecordList': records,
  'POST /saas-tenant/tenant/api/verify/getRecordList': records,
})
