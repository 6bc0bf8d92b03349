import { recordId } from '../../../facts/ids'
import { biddersOf, winnersOf } from '../../../records/bidders'
import { ofEachSection, ofSection, service } from '../../../service'
import type { World } from '../../../world'
import { briefly, type Section } from '../../../world/projects'
import { datesOf, hasCome } from '../../../world/timeline'

/** What came of looking for suppliers: who was entered, who is on trial, and how that went. */
export const collected = (key: string) => (section: Section, world: World) => {
  if (section.purchaseMode !== 22 || !hasCome(section, 'confirmed', world)) return null
  const { result, resultEnd, archived } = datesOf(section)
  const onTrial = section.showTrialInfo ? winnersOf(section, world).length - 1 : 0
  return {
    ...briefly(section),
    id: recordId(section.bidSectionId, key),
    status: 3,
    dissentNum: 0,
    dissentReplyNum: 0,
    enterCount: biddersOf(section, world).length,
    enterStatus: 3,
    announceStatus: 3,
    announceStartTime: result,
    announceEndTime: resultEnd,
    hasTrail: section.showTrialInfo,
    trailBidderNum: onTrial,
    tentativeNum: onTrial,
    trailSituationNum: onTrial,
    sendNum: onTrial,
    trialStatus: 1,
    actualTrialEndTime: archived,
  }
}

const [entry, announcement] = [
  collected('supplierSolicitationResultEnter'),
  collected('supplierSolicitationResultAnnounce'),
]
const [trial, trialResult] = [
  collected('supplierSolicitationResultTrail'),
  collected('supplierSolicitationResultTrailResult'),
]

/** The card of solicited suppliers. */
export default service('/api/purchase-execute', {
  'GET /{p}/supplierSolicitation/getSupplierSolicitationResultEnterForProject': ofEachSection(entry),
  'GET /{p}/supplierSolicitation/getSupplierSolicitationResultAnnounceForProject': ofEachSection(announcement),
  'GET /{p}/supplierSolicitation/getSupplierSolicitationResultTrailForProject': ofEachSection(trial),
  'GET /{p}/supplierSolicitation/getSupplierSolicitationInfoForBidSection': ofSection(entry),
  'GET /{p}/supplierSolicitation/getSupplierSolicitationByBidSectionId': ofSection(announcement),
  'GET /{p}/supplierSolicitationTrailResult/getByProject': ofEachSection(trialResult),
  'GET /{p}/supplierSolicitationTrailResult/getByBid': ofSection(trialResult),
})
