import { ofEachSection, ofSection, service } from '../../../service'
import type { World } from '../../../world'
import { letterOf } from '../../../world/awards'
import { biddersOf, ownOf, winnersOf } from '../../../world/bidders'
import { certifiedAt, isCertified } from '../../../world/certified'
import { ABOUT_CANDIDATES, countDissents } from '../../../world/dissents'
import { drafted, released } from '../../../world/drafts'
import { recordId } from '../../../world/ids'
import { briefly, type Section } from '../../../world/projects'
import { settingsOf } from '../../../world/settings'
import { datesOf } from '../../../world/timeline'
import { paper } from '../../../world/papers'

const published = drafted('evaluated', 'candidates', 'winBidCandidate', (section, world) => {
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
    changeTimes: Number(section.twist === 'candidateChanged'),
  }
})
export const candidates = (section: Section, world: World) =>
  settingsOf(section).haveWinBidCandidateAnnounce ? published(section, world) : null

export const confirmation = drafted('candidatesEnd', 'confirmed', 'dealingSupplier', (section, world, isOver) => ({
  confirmTime: isOver ? datesOf(section).confirmed : null,
  dealNumber: winnersOf(section, world).length,
  changeTimes: Number(section.twist === 'resultChanged'),
}))

export const result = drafted('confirmed', 'result', 'winBidResultAnnounce', (section, _, isOver) => {
  const { result: startTime, resultEnd: endTime } = datesOf(section)
  return { title: `${section.bidSectionName}结果公示`, issueTime: isOver ? startTime : null, startTime, endTime }
})

/** The notice that tells the winner. Suppliers can fetch it once all fees are paid. */
export const notice = drafted('resultEnd', 'notified', 'winBidResultNotice', (section, world, isOver) => {
  const winners = winnersOf(section, world).map(({ name }) => name)
  return {
    issueTime: isOver ? datesOf(section).notified : null,
    bidderName: winners.join('、'),
    bidderNames: winners.join('、'),
    solicitationStage: section.solicitationStage,
    bidEvaluationStartTime: datesOf(section).evaluation,
    isAllCostPay: true,
    isDownLoadFile: false,
    fileId: letterOf(section, true),
  }
})

export const certificate = (section: Section, world: World) => {
  if (!isCertified(section, world)) return null
  const time = certifiedAt(section)
  return {
    ...briefly(section),
    id: recordId(section.bidSectionId, 'transactionCertificate'),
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
  'GET /tb/winBidResultAnnounce/getAnnounceBaseInfoForWorkBench': ofSection(released(result)),
  'GET /{p}/winBidResultNotice/getWinNoticeListForProjectWorkBench': ofEachSection(notice),
  'GET /{p}/winBidResultNotice/getWinBidResultNoticeBaseInfo': ofSection(notice),
  'GET /tb/winBidResultNotice/getNoticeBaseInfo': ofSection((section, world, _, { account }) => {
    const sent = ownOf(biddersOf(section, world), account) && released(notice)(section, world)
    return sent && { ...sent, fileId: letterOf(section, Boolean(ownOf(winnersOf(section, world), account))) }
  }),
  'GET /{p}/transactionCertificate/getByProject': ofEachSection(certificate),
  'GET /cg/transactionCertificate/getTransactionCertificateInfo': ofSection(certificate),
})
