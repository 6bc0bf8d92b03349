import { paper, recordId } from '../../facts/ids'
import { biddersOf, winnersOf } from '../../records/bidders'
import { projectRecord } from '../../records/projectRecords'
import { ofEachSection, ofSection, service } from '../../service'
import type { World } from '../../world'
import { briefly, type Section } from '../../world/projects'
import { datesOf, hasCome } from '../../world/timeline'

/** What came of looking for suppliers: who was entered, who is on trial, and how that went. */
export const collected = (part: string) => (section: Section, world: World) => {
  if (section.purchaseMode !== 22 || !hasCome(section, 'confirmed', world)) return null
  const { result, resultEnd, archived } = datesOf(section)
  const onTrial = Number(section.showTrialInfo)
  return {
    ...briefly(section),
    id: recordId(section.bidSectionId, `supplierSolicitationResult${part}`),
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

const [entry, announcement] = [collected('Enter'), collected('Announce')]
const [trial, trialResult] = [collected('Trail'), collected('TrailResult')]

/** Suppliers found by a solicitation: some are taken in at once, some after a trial. */
function resultOf(section: Section, world: World) {
  const { result, resultEnd, notified, archived } = datesOf(section)
  const chosen = winnersOf(section, world).map(({ id }) => id)
  const detailVOList = biddersOf(section, world).map(({ id, name, rank }) => {
    const onTrial = section.showTrialInfo && rank === 2
    return {
      id,
      bidderName: name,
      enterStatus: onTrial ? 2 : chosen.includes(id) ? 1 : 3,
      status: onTrial ? 3 : 1,
      fileId: onTrial ? paper(section, '试用协议') : '',
      trialStartTime: onTrial ? notified : null,
      trialEndTime: onTrial ? archived : null,
    }
  })
  return {
    ...section,
    status: 3,
    announceStatus: 3,
    announceStartTime: result,
    announceEndTime: resultEnd,
    detailVOList,
  }
}

/** How those did who were taken in on trial. */
function trialOf(section: Section, world: World) {
  const { detailVOList, ...result } = resultOf(section, world)
  const onTrial = detailVOList
    .filter(({ trialEndTime }) => trialEndTime)
    .map((row) => ({
      ...row,
      trailStartTime: row.trialStartTime,
      trailEndTime: row.trialEndTime,
      actualTrialEndTime: row.trialEndTime,
      trialStatus: 1,
      trialDetail: '报告及时，数据准确。',
      remark: '报告及时，数据准确。',
    }))
  return { ...result, detailVOList: onTrial, detailDtos: onTrial }
}

const record = ofSection(resultOf)

/** Suppliers who were looked for, and how those did who were taken in on trial. */
export default service('/api/purchase-execute', {
  'GET /{p}/supplierSolicitation/getSupplierSolicitationResultEnterForProject': ofEachSection(entry),
  'GET /{p}/supplierSolicitation/getSupplierSolicitationResultAnnounceForProject': ofEachSection(announcement),
  'GET /{p}/supplierSolicitation/getSupplierSolicitationResultTrailForProject': ofEachSection(trial),
  'GET /{p}/supplierSolicitation/getSupplierSolicitationInfoForBidSection': ofSection(entry),
  'GET /{p}/supplierSolicitation/getSupplierSolicitationByBidSectionId': ofSection(announcement),
  'GET /{p}/supplierSolicitationTrailResult/getByProject': ofEachSection(trialResult),
  'GET /{p}/supplierSolicitationTrailResult/getByBid': ofSection(trialResult),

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
  'GET /{p}/supplierSolicitationTrail/getByBidSectionId': ofSection(trialOf),
  'GET /{p}/supplierSolicitationTrailResult/getByBidId': ofSection(trialOf),
})
