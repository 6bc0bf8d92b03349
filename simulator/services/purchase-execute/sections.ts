import { projectRecord } from '../../records/projectRecords'
import { sectionRecord } from '../../records/sectionRecords'
import { ofEachSection, ofSection, projectOf, service } from '../../service'

const record = ofSection(sectionRecord)
/** A price competition keeps the length of its last round apart from the others. */
const competition = ofSection((section, world) => {
  const { competeRoundList: rounds, ...known } = sectionRecord(section, world)
  return { ...known, competeRoundList: rounds?.slice(0, -1), competeDuration: rounds?.at(-1)?.duration }
})
const sections = ofEachSection((section) => ({ ...section, id: section.bidSectionId }))

/** What was approved for a project and for each of its sections. */
export default service('/api/purchase-execute', {
  'GET /{p}/purchaseProject/getById': ({ id }, call) => projectRecord(projectOf(id, call), call.world),
  'GET /{p}/purchaseProject/getDocChargeUnit': ({ purchaseProjectId }, call) => {
    const { tenderAgencyName, tendererName } = projectOf(purchaseProjectId, call)
    return { tenderDocChargeUnit: tenderAgencyName || tendererName, feeRuleConfig: 2, repurchaseDocFeeRule: 3 }
  },

  /** Sections that failed become a project of their own; here it looks like the one before. */
  'POST /{p}/purchaseProject/rePurchase': ({ bidSectionIds }, call) => projectOf(bidSectionIds, call).purchaseProjectId,
  'GET /{p}/bidSection/getList': sections,
  'GET /{p}/bidSection/getById': record,
  'GET /{p}/bidSection/getPreById': record,
  'GET /{p}/bidSection/getPre2PostById': record,
  'GET /{p}/bidSection/getBidCompeteById': competition,
})
