import { service, type Answer } from '../service'
import { reviewCode } from '../world/applications'

/** The review history of whatever was applied for; a subject's own stands under the subject's id. */
const records: Answer = ({ businessType, businessId }, { world }) => {
  const found = world.applications.all.find(
    (one) => [one.id, one.subjectId].includes(businessId) && reviewCode(one) === Number(businessType),
  )
  return found?.records ?? []
}

export default service('/api', {
  'POST /saas-subject/subject/api/verify/getRecordList': records,
  'POST /saas-tenant/tenant/api/verify/getRecordList': records,
})
