import { ofEachSection, ofSection, service } from '../../../service'
import type { World } from '../../../world'
import { biddersOf, winnersOf } from '../../../world/bidders'
import { certifiedAt, isCertified } from '../../../world/certified'
import { ABOUT_CANDIDATES, countDissents } from '../../../world/dissents'
import { recordId } from '../../../world/ids'
import { briefly, type Section } from '../../../world/projects'
import { settingsOf } from '../../../world/settings'
import { datesOf, hasCome, type Moment } from '../../../world/timeline'
import { paper } from '../../../world/papers'

/** A record of the award that exists from some moment on. */
const from =
  <Row extends object>(moment: Moment, key: string, tell: (section: Section, world: World) => Row) =>
  (section: Section, world: World) =>
    hasCome(section, moment, world)
      ? { ...briefly(section), id: recordId(section.bidSectionId, key), status: 3, ...tell(section, world) }
      : null

const published = from('candidates', 'winBidCandidate', (section, world) => {
  const { candidates: startTime, candidatesEnd: endTime, evaluated } = datesOf(section)
  const { all, answered } = countDissents(section, world, ABOUT_CANDIDATES)
  return {
    noticeName: `${section.bidSectionName}中标候选人公示`,
    purchaseProjectTypeName: section.purchaseProjectTypeName,
    winBidForm: 1,
    startTime,
    endTime,
    bidEvaluationTime: evaluated,
    candidateNumber: biddersOf(section, world).length,
    objectionNumber: all,
    unReplyNumber: all - answered,
    submitDissent: all,
    sreplyDissent: answered,
    changeTimes: 0,
  }
})
const candidates = (section: Section, world: World) =>
  settingsOf(section).haveWinBidCandidateAnnounce ? published(section, world) : null

const confirmation = from('confirmed', 'dealingSupplier', (section, world) => ({
  confirmTime: datesOf(section).confirmed,
  dealNumber: winnersOf(section, world).length,
  changeTimes: 0,
}))

const result = from('result', 'winBidResultAnnounce', (section) => {
  const { result: startTime, resultEnd: endTime } = datesOf(section)
  return { title: `${section.bidSectionName}结果公示`, issueTime: startTime, startTime, endTime }
})

/** The notice that tells the winner. Suppliers can fetch it once all fees are paid. */
const notice = from('notified', 'winBidResultNotice', (section, world) => {
  const winners = winnersOf(section, world).map(({ name }) => name)
  return {
    issueTime: datesOf(section).notified,
    bidderName: winners.join('、'),
    bidderNames: winners.join('、'),
    solicitationStage: section.solicitationStage,
    bidEvaluationStartTime: datesOf(section).evaluation,
    isAllCostPay: true,
    isDownLoadFile: false,
    fileId: paper(section, '中标通知书'),
  }
})

const certificate = (section: Section, world: World) => {
  if (!isCertified(section, world)) return null
  const [id, time] = [recordId(section.bidSectionId, 'transactionCertificate'), certifiedAt(section)]
  return {
    ...briefly(section),
    id,
    status: 1,
    startTime: time,
    issueTime: time,
    certFileId: paper(section, '交易证明书'),
  }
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
