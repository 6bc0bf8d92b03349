import { subjectOf } from '../../facts/companies'
import { contractOf, contractsOf } from '../../records/contracts'
import { projectOf, sectionOf, service } from '../../service'

/** Contracts that were signed with the winners of a section. */
export default service('/api/purchase-execute', {
  'GET /{p}/contract/getSingleWinContract': ({ id }, call) => contractOf(sectionOf(id, call), call.world),
  'GET /{p}/contract/view': ({ id, bidSectionId = id }, call) => contractsOf(sectionOf(bidSectionId, call), call.world),
  'GET /cg/purchaseProject/getBasicInfo'({ purchaseProjectId }, call) {
    const project = projectOf(purchaseProjectId, call)
    const purchaser = subjectOf(call.world.subjects, project.tendererId)
    return { ...project, sections: undefined, tendererCode: purchaser.creditCode }
  },
})
