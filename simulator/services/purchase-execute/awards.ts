import { workday } from '../../facts/calendar'
import { platformName } from '../../facts/companies'
import { keyOfRecord, paper, recordId } from '../../facts/ids'
import type { Moment } from '../../facts/moments'
import {
  awardFormOf,
  CHANGED_AFTER,
  isChanged,
  letterOf,
  materialAwards,
  offersOf,
  offersTold,
  publishedFrom,
} from '../../records/awards'
import { biddersOf, MOST_CANDIDATES, ownOf, shownTo, winnersOf } from '../../records/bidders'
import { changesOf } from '../../records/documents'
import { drafted, released } from '../../records/drafts'
import { reportNameOf } from '../../records/experts'
import { ABOUT_CANDIDATES, countDissents } from '../../records/questions'
import { ofEachSection, ofSection, paged, service, type Answer } from '../../service'
import type { World } from '../../world'
import { awardWordOf, briefly, fileNameOf, inWordsOf, type Section } from '../../world/projects'
import { settingsOf } from '../../world/settings'
import { datesOf, hasCome, isCompetition } from '../../world/timeline'

const [CANDIDATES, RESULT] = ['中标候选人公示', '中标结果公示']

const published = drafted('evaluated', 'candidates', 'winBidCandidate', (section, world) => {
  const { candidatesEnd: endTime, evaluated } = datesOf(section)
  const { all, answered } = countDissents(section, world, ABOUT_CANDIDATES)
  return {
    noticeName: section.bidSectionName + inWordsOf(section, CANDIDATES),
    purchaseProjectTypeName: section.purchaseProjectTypeName,
    winBidForm: awardFormOf(section).winBidForm,
    startTime: publishedFrom(section, 'winBidCandidate'),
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

export const confirmation = drafted('candidatesEnd', 'confirmed', 'dealingSupplier', (section, world, confirmTime) => ({
  confirmTime,
  dealNumber: winnersOf(section, world).length,
  changeTimes: 0,
}))

export const result = drafted('confirmed', 'result', 'winBidResultAnnounce', (section, _, issueTime) => {
  const startTime = publishedFrom(section, 'winBidResultAnnounce')
  const title = section.bidSectionName + inWordsOf(section, RESULT)
  return { title, issueTime, startTime, endTime: datesOf(section).resultEnd }
})

/** The notice that tells the winner. Suppliers can fetch it once all fees are paid. */
export const notice = drafted('resultEnd', 'notified', 'winBidResultNotice', (section, world, issueTime) => {
  const winners = winnersOf(section, world).map(({ name }) => name)
  return {
    issueTime,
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
  const made = drafted(begins, published, 'transactionCertificate', (_section, _world, time) => ({
    status: time ? 1 : 0,
    startTime: time,
    issueTime: time,
    certFileId: time ? paper(section, '交易证明书') : '',
  }))
  return haveTradeCertificate ? made(section, world) : null
}

/** What the records of an award have in common. */
const aboutAward = (section: Section, world: World) => ({
  ...briefly(section),
  ...awardFormOf(section),
  purchaseProjectName: section.purchaseProjectName,
  purchaseProjectType: section.purchaseProjectType,
  purchaseProjectTypeName: section.purchaseProjectTypeName,
  purchaseMode: section.purchaseMode,
  purchaseModeName: section.purchaseModeName,
  purchasePatternCode: section.purchasePatternCode,
  accordingLawTender: section.accordingLawTender,
  bidEvaluationTime: datesOf(section).evaluated,
  supplierNumber: offersOf(section, world).length,
  bidderCount: offersOf(section, world).length,
  winBidderCount: winnersOf(section, world).length,
})

/** What is published follows the platform's own template. */
const publication = (section: Section, name: string) => ({
  showType: 1,
  announceType: 1,
  signatureFileId: [paper(section, name)],
})

/** The candidates of an award. Only the winner is awarded an amount. */
const awardsTold = (id: string, section: Section, world: World) =>
  offersTold(id, section, world).map((offer) => ({ ...offer, ...(!offer.winBid && { winBidPrice: null }) }))

const confirmed = ofSection((section, world, { id }) => {
  const materialDetails = materialAwards(section, world).flatMap(({ matterVOList }) => matterVOList)
  return {
    ...aboutAward(section, world),
    id,
    changeTimes: 0,
    online: Number(isCompetition(section)),
    winners: isCompetition(section)
      ? materialDetails.flatMap(({ bidInfoList }) => bidInfoList)
      : (keyOfRecord(id) === 'confirmWinBidder' ? offersTold : awardsTold)(id, section, world),
    materialDetails,
    remarks: '第一候选人资格有效，报价合理。',
    remarksFileId: paper(section, reportNameOf(section)),
  }
})

/** All versions of a publication, the newest first. */
const history = (key: string, title: string, moment: Moment): Answer =>
  ofSection((section, world) =>
    [1, 0]
      .filter((changeTimes) => hasCome(section, moment, world) && (!changeTimes || isChanged(section, key)))
      .map((changeTimes) => ({
        ...briefly(section),
        id: recordId(section.bidSectionId, key, 1 - changeTimes),
        noticeName: section.bidSectionName + inWordsOf(section, title),
        title: section.bidSectionName + inWordsOf(section, title),
        changeTimes,
        issueTime: changeTimes ? workday(datesOf(section)[moment], CHANGED_AFTER, '15:10') : datesOf(section)[moment],
      })),
  )

/** What is filed of a section as soon as it is made. */
const filed = (section: Section, world: World) =>
  (
    [
      changesOf(section, world).length
        ? [`${fileNameOf(section)}（变更后）`, 'changed']
        : [fileNameOf(section), 'announced'],
      ['投标文件', 'opened'],
      [reportNameOf(section), 'evaluated'],
      [`${awardWordOf(section)}通知书`, 'notified'],
      ['合同', 'contracted'],
    ] satisfies [name: string, moment: Moment][]
  )
    .filter(([, moment]) => hasCome(section, moment, world) && !(moment === 'opened' && isCompetition(section)))
    .filter(([, moment]) => moment !== 'contracted' || settingsOf(section).haveContractRecord)
    .map(([matterCodeName, moment]) => ({
      matterCodeName,
      fileId: paper(section, matterCodeName),
      createTime: datesOf(section)[moment],
    }))

/** The award: candidates, winners, results and the letters that tell them. */
export default service('/api/purchase-execute', {
  'GET /{p}/purchaseProject/getHaveServiceCharge': ofSection(({ agencyId }) => Boolean(agencyId)),
  'GET /{p}/candidateannounce/project/list': ofEachSection(candidates),
  'GET /{p}/candidateannounce/bid/view': ofSection(candidates),
  'GET /tb/candidateannounce/bid/view': ofSection(released(candidates)),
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
    /** Whoever has won confirms the letter before the contract. */
    const isDownLoadFile = hasWon && hasCome(section, 'contracted', world)
    return sent && { ...sent, fileId: letterOf(section, hasWon), isDownLoadFile }
  }),
  'GET /{p}/transactionCertificate/getByProject': ofEachSection(certificate),
  'GET /cg/transactionCertificate/getTransactionCertificateInfo': ofSection(certificate),

  'GET /{p}/candidateannounce/project/view': ofSection((section, world, { id }) => ({
    ...aboutAward(section, world),
    ...publication(section, inWordsOf(section, CANDIDATES)),
    id,
    candidates: offersTold(id, section, world),
    noticeName: section.bidSectionName + inWordsOf(section, CANDIDATES),
    startTime: publishedFrom(section, 'winBidCandidate', id.endsWith('-1')),
    endTime: datesOf(section).candidatesEnd,
    publicAnnouncement: true,
    noticeMedia: '1',
    announcePrice: true,
    remarks: '对公示结果有异议的，请在公示期内以书面形式提出。',
    remarksFileId: paper(section, inWordsOf(section, CANDIDATES)),
    content: `<p>${awardWordOf(section)}候选人已经确定，现予以公示。</p>`,
  })),
  'POST /{p}/candidateannounce/bid/listHistory': history('winBidCandidate', CANDIDATES, 'candidates'),

  'GET /{p}/unnecessary/confirmwinbidder/project/view': confirmed,

  'GET /{p}/winBidResultAnnounce/getWinBidResultAnnounceBidInfo': ofSection((section, world) => ({
    ...aboutAward(section, world),
    signatureFileId: [paper(section, inWordsOf(section, RESULT))],
  })),
  'GET /{p}/winBidResultAnnounce/getWinBidResultAnnounceDetail': ofSection((section, _, { id }) => ({
    ...publication(section, inWordsOf(section, RESULT)),
    id,
    title: section.bidSectionName + inWordsOf(section, RESULT),
    startTime: publishedFrom(section, 'winBidResultAnnounce', id.endsWith('-1')),
    endTime: datesOf(section).resultEnd,
    publish: true,
    noticeMediaName: platformName(section.platformId),
    announcePrice: true,
    remark: '公示期满后发出通知书。',
    fileId: paper(section, `${inWordsOf(section, RESULT)}附件`),
  })),
  'GET /{p}/winBidResultAnnounce/getWinBidCandidateList': ofSection((section, world, { announceId = '' }) => {
    const materials = materialAwards(section, world, announceId)
    const bidInfoListVOList = awardsTold(announceId, section, world)
    return isCompetition(section) ? materials : [{ materialName: '', matterVOList: [], bidInfoListVOList }]
  }),
  'POST /{p}/winBidResultAnnounce/bid/listHistory': history('winBidResultAnnounce', RESULT, 'result'),

  'GET /{p}/winBidResultNotice/getWinBidResultNoticeBidInfo': ofSection((section, world, _, { account }) => {
    const letters = shownTo(offersOf(section, world), account)
    const lettersTo = (hasWon: boolean) =>
      letters.some(({ winBid }) => winBid === hasWon) ? [letterOf(section, hasWon)] : []
    return {
      ...aboutAward(section, world),
      purchaseProjectCode: section.purchaseProjectCode,
      purchaseProjectManagerName: section.purchaseProjectManagerName,
      contactNumber: section.contactNumber,
      signatureFileId: lettersTo(true),
      signatureNoWinFileId: lettersTo(false),
    }
  }),
  'GET /{p}/winBidResultNotice/getWinBidResultNoticeList': ofSection((section, world, _, { account }) =>
    shownTo(offersOf(section, world), account).map(({ id, bidderName, winBid }) => ({
      id,
      bidderName,
      isWinBid: winBid ? 1 : 0,
      status: !hasCome(section, 'notified', world) ? 1 : winBid && hasCome(section, 'contracted', world) ? 3 : 2,
      fileId: letterOf(section, winBid),
    })),
  ),
  'POST /{p}/winBidResultNotice/bid/listHistory': (params, call) =>
    paged(history('winBidResultNotice', '结果通知书', 'notified')(params, call) as object[]),

  'GET /{p}/archive/queryInfoById': ofSection((section, world, { id }) => ({
    ...section,
    id,
    status: 3,
    issueTime: datesOf(section).archived,
    fileVOS: filed(section, world),
    ...(hasCome(section, 'archived', world) && {
      summary: '采购程序完整，纸质资料一式两份存于集团档案室。',
      attachmentId: paper(section, '归档目录'),
    }),
  })),
  'GET /{p}/signture/getCertificateByBidSectionId': ofSection((section) => paper(section, '交易证明书')),
})
