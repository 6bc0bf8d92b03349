import { ofSection, service } from '../../service'
import type { World } from '../../world'
import { biddersOf, winnersOf } from '../../world/bidders'
import { projectRecord } from '../../world/projectRecords'
import { awardDates, type Section } from '../../world/projects'

const DAY = 86_400_000

/** Suppliers found by a solicitation: some are taken in at once, some after a trial. */
function resultOf(section: Section, world: World) {
  const { announced, announcedEnd, archived } = awardDates(section)
  const chosen = winnersOf(section, world).map(({ id }) => id)
  const detailVOList = biddersOf(section, world).map(({ id, name, rank }) => {
    const onTrial = section.showTrialInfo && rank === 2
    const [start, end] = [archived + DAY, archived + 91 * DAY]
    return {
      id,
      bidderName: name,
      enterStatus: onTrial ? 2 : chosen.includes(id) ? 1 : 3,
      status: onTrial ? 3 : 1,
      fileId: 'document',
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
    announceStartTime: announced,
    announceEndTime: announcedEnd,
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

const result = ofSection(resultOf)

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
  'GET /{p}/supplierSolicitationResultEnter/getByBidSectionId': result,
  'GET /{p}/supplierSolicitationResultAnnounce/getByBidSectionId': result,
  'GET /{p}/supplierSolicitation/getSupplierSolicitationAnnounceById': result,
  'GET /{p}/supplierSolicitationTrail/getByBidSectionId': result,
  'GET /{p}/supplierSolicitationTrailResult/getByBidId': result,
})
