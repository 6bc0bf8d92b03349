import { ofSection, service } from '../../service'
import type { World } from '../../world'
import { biddersOf, winnersOf } from '../../world/bidders'
import { projectRecord } from '../../world/projectRecords'
import type { Section } from '../../world/projects'
import { datesOf } from '../../world/timeline'
import { paper } from '../../world/papers'

/** Suppliers found by a solicitation: some are taken in at once, some after a trial. */
function resultOf(section: Section, world: World) {
  const { result, resultEnd, notified, archived } = datesOf(section)
  const chosen = winnersOf(section, world).map(({ id }) => id)
  const detailVOList = biddersOf(section, world).map(({ id, name, rank }) => {
    const onTrial = section.showTrialInfo && rank === 2
    const [start, end] = [notified, archived]
    return {
      id,
      bidderName: name,
      enterStatus: onTrial ? 2 : chosen.includes(id) ? 1 : 3,
      status: onTrial ? 3 : 1,
      fileId: paper(section, '试用协议'),
      trialStartTime: onTrial ? start : null,
      trialEndTime: onTrial ? end : null,
      trailStartTime: start,
      trailEndTime: end,
      trialStatus: rank === 3 ? 0 : 1,
      trialDetail: rank === 3 ? '两次报告超过约定时限。' : '报告及时，数据准确。',
    }
  })
  return {
    ...section,
    status: 3,
    announceStatus: 3,
    announceStartTime: result,
    announceEndTime: resultEnd,
    detailVOList,
    detailDtos: detailVOList.map(({ id, bidderName, trialStatus, trailEndTime, trialDetail, fileId }) => ({
      id,
      bidderName,
      trialStatus: trialStatus ? 1 : 3,
      actualTrialEndTime: trailEndTime,
      remark: trialDetail,
      fileId,
    })),
  }
}

const record = ofSection(resultOf)

/** Records of solicited suppliers. */
export default service('/api/purchase-execute', {
  'GET /{p}/supplierSolicitation/getBaseInfoByBidSectionId': ofSection((section, world) => ({
    ...section,
    ...projectRecord(world.project(section.bidSectionId)!, world),
  })),
  'GET /{p}/bidSection/getSupplierSolicitationBid': ofSection((section, world) =>
    world
      .project(section.bidSectionId)!
      .sections.filter(({ purchaseMode }) => purchaseMode === 22)
      .map((each) => ({ ...each, id: each.bidSectionId })),
  ),
  'GET /{p}/supplierSolicitationResultEnter/getByBidSectionId': record,
  'GET /{p}/supplierSolicitationResultAnnounce/getByBidSectionId': record,
  'GET /{p}/supplierSolicitation/getSupplierSolicitationAnnounceById': record,
  'GET /{p}/supplierSolicitationTrail/getByBidSectionId': record,
  'GET /{p}/supplierSolicitationTrailResult/getByBidId': record,
})
