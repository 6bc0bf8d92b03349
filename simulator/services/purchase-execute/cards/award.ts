import { paper } from '../../../facts/ids'
import type { Moment } from '../../../facts/moments'
import { awardFormOf, letterOf } from '../../../records/awards'
import { biddersOf, MOST_CANDIDATES, ownOf, winnersOf } from '../../../records/bidders'
import { ABOUT_CANDIDATES, countDissents } from '../../../records/dissents'
import { drafted, released } from '../../../records/drafts'
import { ofEachSection, ofSection, service } from '../../../service'
import type { World } from '../../../world'
import type { Section } from '../../../world/projects'
import { settingsOf } from '../../../world/settings'
import { datesOf } from '../../../world/timeline'

const published = drafted('evaluated', 'candidates', 'winBidCandidate', (section, world) => {
  const { candidates: startTime, candidatesEnd: endTime, evaluated } = datesOf(section)
  const { all, answered } = countDissents(section, world, ABOUT_CANDIDATES)
  return {
    noticeName: `${section.bidSectionName}中标候选人公示`,
    purchaseProjectTypeName: section.purchaseProjectTypeName,
    winBidForm: awardFormOf(section).winBidForm,
    startTime,
    endTime,
    bidEvaluationTime: evaluated,
    candidateNumber: biddersOf(section, world).slice(0, MOST_CANDIDATES).length,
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
  changeTimes: 0,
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
    fileId: letterOf(section, true),
  }
})

/** When the certificate of a trade is drawn up and made, by the step that was agreed on. */
const CERTIFIED: Record<number, [begins: Moment, published: Moment]> = {
  2: ['result', 'notified'],
  4: ['contracted', 'contracted'],
}

export const certificate = (section: Section, world: World) => {
  const { haveTradeCertificate, tradeCertificateGenerateStep } = settingsOf(section)
  const [begins, published] = CERTIFIED[tradeCertificateGenerateStep]!
  const made = drafted(begins, published, 'transactionCertificate', (_section, _world, isOver) => {
    const time = isOver ? datesOf(section)[published] : null
    return {
      status: Number(isOver),
      startTime: time,
      issueTime: time,
      certFileId: isOver ? paper(section, '交易证明书') : '',
    }
  })
  return haveTradeCertificate ? made(section, world) : null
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
    const hasWon = Boolean(ownOf(winnersOf(section, world), account))
    /** Whoever has won has confirmed the letter too. */
    return sent && { ...sent, fileId: letterOf(section, hasWon), isDownLoadFile: hasWon }
  }),
  'GET /{p}/transactionCertificate/getByProject': ofEachSection(certificate),
  'GET /cg/transactionCertificate/getTransactionCertificateInfo': ofSection(certificate),
})
