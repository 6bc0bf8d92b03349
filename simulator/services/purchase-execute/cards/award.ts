import { ofEachSection, ofSection, service } from '../../../service'
import type { World } from '../../../world'
import { biddersOf, winnersOf } from '../../../world/bidders'
import { recordId } from '../../../world/ids'
import { awardDates, briefly, type Section } from '../../../world/projects'
import { settingsOf } from '../../../world/settings'
import { reached } from '../../../world/steps'

/** A record that exists from the award on. */
const awarded =
  <Row extends object>(key: string, tell: (section: Section, world: World) => Row) =>
  (section: Section, world: World) =>
    reached(section, 'award')
      ? { ...briefly(section), id: recordId(section.bidSectionId, key), status: 3, ...tell(section, world) }
      : null

const candidates = awarded('winBidCandidate', (section, world) => {
  const { candidates: startTime, candidatesEnd: endTime, evaluated } = awardDates(section)
  return {
    noticeName: `${section.bidSectionName}中标候选人公示`,
    purchaseProjectTypeName: section.purchaseProjectTypeName,
    winBidForm: 1,
    startTime,
    endTime,
    bidEvaluationTime: evaluated,
    candidateNumber: biddersOf(section, world).length,
    objectionNumber: 1,
    unReplyNumber: 0,
    submitDissent: 1,
    sreplyDissent: 1,
    changeTimes: 0,
  }
})

const confirmation = awarded('dealingSupplier', (section, world) => ({
  confirmTime: awardDates(section).confirmed,
  dealNumber: winnersOf(section, world).length,
  changeTimes: 0,
}))

const result = awarded('winBidResultAnnounce', (section) => {
  const { announced: startTime, announcedEnd: endTime } = awardDates(section)
  return { title: `${section.bidSectionName}结果公示`, issueTime: startTime, startTime, endTime }
})

/** The notice that tells the winner. Suppliers can fetch it once all fees are paid. */
const notice = awarded('winBidResultNotice', (section, world) => {
  const winners = winnersOf(section, world).map(({ name }) => name)
  return {
    issueTime: awardDates(section).notified,
    bidderName: winners.join('、'),
    bidderNames: winners.join('、'),
    solicitationStage: section.solicitationStage,
    bidEvaluationStartTime: section.bidOpenTime + 4 * 3_600_000,
    isAllCostPay: true,
    isDownLoadFile: false,
    fileId: 'document',
  }
})

const certificate = (section: Section, world: World) => {
  const { haveTradeCertificate, tradeCertificateGenerateStep } = settingsOf(section)
  const from = tradeCertificateGenerateStep === 1 ? 'document' : tradeCertificateGenerateStep === 4 ? 'after' : 'award'
  if (!haveTradeCertificate || !reached(section, from)) return null
  const time = Math.min(world.time.now() - 3_600_000, awardDates(section).announcedEnd)
  const id = recordId(section.bidSectionId, 'transactionCertificate')
  return { ...briefly(section), id, status: 1, startTime: time, issueTime: time, certFileId: 'document' }
}

/** The card of the award. */
export default service('/api/purchase-execute', {
  'GET /{p}/purchaseProject/getHaveServiceCharge': ofSection(({ agencyId }) => Boolean(agencyId)),
  'GET /{p}/candidateannounce/project/list': ofEachSection(candidates),
  'GET /{p}/candidateannounce/bid/view': ofSection(candidates),
  'GET /{p}/unnecessary/confirmwinbidder/project/list': ofEachSection(confirmation),
  'GET /{p}/unnecessary/confirmwinbidder/bid/list': ofSection(confirmation),
  'GET /{p}/winBidResultAnnounce/getAnnounceListForProjectWorkBench': ofEachSection(result),
  'GET /{p}/winBidResultAnnounce/getWinBidResultAnnounceBaseInfo': ofSection(result),
  'GET /tb/winBidResultAnnounce/getAnnounceBaseInfoForWorkBench': ofSection(result),
  'GET /{p}/winBidResultNotice/getWinNoticeListForProjectWorkBench': ofEachSection(notice),
  'GET /{p}/winBidResultNotice/getWinBidResultNoticeBaseInfo': ofSection(notice),
  'GET /tb/winBidResultNotice/getNoticeBaseInfo': ofSection(notice),
  'GET /{p}/transactionCertificate/getByProject': ofEachSection(certificate),
  'GET /cg/transactionCertificate/getTransactionCertificateInfo': ofSection(certificate),
})
