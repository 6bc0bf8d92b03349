import { workday } from '../facts/calendar'
import { contactOf, GROUPS, subjectOf } from '../facts/companies'
import { paper, recordId } from '../facts/ids'
import type { Moment } from '../facts/moments'
import { CHANGED_AFTER, offersTold } from '../records/awards'
import { knownBidders } from '../records/bidders'
import { contractsOf } from '../records/contracts'
import { changesOf, documentDates } from '../records/documents'
import { noticeOf, standsForAll, termsOf } from '../records/notices'
import { ofSection, paged, service } from '../service'
import type { World } from '../world'
import { materialsOf } from '../world/materials'
import { forBids, inWordsOf, type Section } from '../world/projects'
import { settingsOf } from '../world/settings'
import { datesOf, firstTold, hasCome, inPart } from '../world/timeline'

/** Under which key the record of each type comes, and what its title adds to the name of the section. */
const TYPES: Record<number, [key: string, title: string]> = {
  1: ['biddingNotice', ''],
  2: ['biddingChangeNotice', '变更公告'],
  3: ['bidCandidateAnnounce', '中标候选人公示'],
  4: ['bidResultAnnounce', '中标结果公示'],
  5: ['tenderExceptionNotice', '采购异常公告'],
  6: ['inquiryNoticeDetailVo', ''],
  7: ['openingBidResultNoticeVo', '开标结果公告'],
  8: ['bidCandidateAnnounce', '中标候选人变更公示'],
  9: ['bidResultAnnounce', '中标结果变更公示'],
  10: ['winContractForPlatFormVo', '合同公示'],
  15: ['inviteLetterVO', '邀请函公告'],
  16: ['inviteLetterChangeVO', '邀请函变更公告'],
}
const [INVITED, ENQUIRY] = [2, 7]
const CHANGED = 2
/** Notices and letters as they stood before any change. */
const FIRST = [1, 15]

/** What came out about a section so far. Where one company is asked, only the result is public. */
function publishedOf(whole: Section, world: World) {
  const { purchaseMode, purchaseType, qualificationExaminationType, twist } = whole
  const { haveWinBidCandidateAnnounce, haveContractRecord, doubleEnvelope } = settingsOf(whole)
  const isInvited = purchaseMode === INVITED
  const isPublic = purchaseType === 1 || isInvited
  const changes = changesOf(inPart(whole, 1), world, isInvited ? 'bidInviteLetter' : 'tenderNotice')
  const notices: [type: number, moment: Moment, isMade: boolean, delay?: number][] = [
    [isInvited ? 15 : purchaseMode === ENQUIRY ? 6 : 1, 'announced', isPublic && standsForAll(whole, world)],
    [isInvited ? 16 : 2, qualificationExaminationType === 1 ? 'changed' : 'visitsAnnounced', changes.length > 0],
    [7, doubleEnvelope ? 'evaluated' : 'evaluation', purchaseMode <= INVITED && twist !== 'failed'],
    [5, 'opened', twist === 'failed', 1],
    [3, 'candidates', isPublic && haveWinBidCandidateAnnounce === 1],
    [8, 'candidates', twist === 'candidateChanged', CHANGED_AFTER],
    [4, 'result', true],
    [9, 'result', twist === 'resultChanged', CHANGED_AFTER],
    [10, 'filed', haveContractRecord === 1],
  ]
  return notices
    .filter(([, , isMade]) => isMade)
    .flatMap(([noticeType, moment, , delay = 0]) => {
      /** Where suppliers are examined first, the notice calls for that. */
      const section = noticeType <= CHANGED ? inPart(whole, 1) : whole
      if (!hasCome(section, moment, world)) return []
      const time = datesOf(section)[moment]
      return {
        tradeId: recordId(section.bidSectionId, 'trade', noticeType),
        noticeType,
        releaseTime: delay ? workday(time, delay, '15:10') : time,
      }
    })
    .filter(({ releaseTime }) => releaseTime <= world.time.now())
}

const titleOf = (section: Section, type: number, world: World) =>
  TYPES[type]![1] ? section.bidSectionName + inWordsOf(section, TYPES[type]![1]) : noticeOf(section, world).noticeName

/** Notices show all dates, also those that stay as they were; letters what they are told. */
const changedDates = (section: Section, type: number) => {
  const { docGetStartTime, clarifyEndTime } = documentDates(section)
  return {
    preBidEndTime: firstTold(section).bidEndTime,
    bidEndTime: section.bidEndTime,
    ...(type === CHANGED && {
      preTenderDocGetStartTime: docGetStartTime,
      tenderDocGetStartTime: docGetStartTime,
      preClarifyEndTime: clarifyEndTime,
      clarifyEndTime,
    }),
  }
}

/** The record of a notice, told from the facts of its section. */
function recordOf(section: Section, type: number, releaseTime: number, world: World) {
  const first = FIRST.includes(type) ? recordId(section.bidSectionId, 'tenderNotice', 1) : undefined
  const { sections: _, ...notice } = noticeOf(section, world, first)
  const purchaser = subjectOf(world.subjects, section.tendererId)
  const contact = contactOf(purchaser)
  const dates = datesOf(section)
  const isResult = type === 4 || type === 9
  const fileOf = (name: string) => {
    const fileId = paper(section, name)
    return { fileId, fileName: `${name}.pdf`, downLoadUrl: `/api/file/content/${fileId}/${name}.pdf` }
  }
  const key = isResult ? 'winBidResultAnnounce' : 'winBidCandidate'
  const told = recordId(section.bidSectionId, key, Number(type === 3 || type === 4))
  const ranked = offersTold(told, section, world).map((offer) => ({ ...offer, currencyName: '人民币' }))
  const { winContractBidders, content } = contractsOf(section, world)
  return {
    ...notice,
    ...section,
    businessName: titleOf(section, type, world),
    purchaseProjectTypeName: '',
    purchaseMode: section.purchaseModeId,
    address: '岚川市',
    tendererAddress: purchaser.address,
    contactPerson: contact.name,
    contactNumber: contact.phone,
    contactEmail: contact.email,
    signatureFileDto: fileOf(inWordsOf(section, TYPES[type]![1] || '采购公告')),
    remarksFileDtoList: [fileOf('公告附件')],
    showType: type === 1 ? notice.showType : 1,
    platformExplainVo: { explainJsonVo: { caDeal: '在平台首页申请，两个工作日内办结。', publishingMedia: '本平台' } },
    bidSectionList: (FIRST.includes(type) ? notice.noticeDetails : [section]).map((each) => {
      const { docGetStartTime, docGetEndTime, docPrice, ...terms } = termsOf(each)
      return {
        ...terms,
        tenderDocGetStartTime: docGetStartTime,
        tenderDocGetEndTime: docGetEndTime,
        docPrice: docPrice === null ? '免费' : docPrice / 100,
        changeContent: changedDates(each, type),
      }
    }),
    startTime: releaseTime,
    endTime: isResult ? dates.resultEnd : dates.candidatesEnd,
    winBidCandidateList: ranked,
    announcePrice: true,
    bidderForPlatFormDTOList: ranked.filter(({ winBid }) => winBid),
    exceptionType: 1,
    failReason: '递交投标文件的供应商不足三家。',
    isExchange: false,
    content: '调整资格条件后重新招标。',
    fileId: paper(section, '招标异常说明'),
    inquiryStartTime: dates.announced,
    inquiryEndTime: dates.opened,
    inquiryDeviceDTOList: materialsOf(section).map((material) => ({
      deviceName: material.materialName,
      deviceModel: material.materialAttribute,
      deviceNum: material.purchaseQuantity,
      deviceUnit: material.measurementUnit,
      deviceDescribe: section.projectOverview,
    })),
    openingBidCaseName: '开标一览表.pdf',
    openingBidCaseUrl: fileOf('开标一览表').downLoadUrl,
    releaseTime,
    purchaseProjectManagerNumber: section.purchaseProjectManagerPhone,
    winContractBidders: winContractBidders.map((contract) => ({
      ...contract,
      content,
      remarksFileDtoList: [fileOf('合同附件')],
    })),
    inviteLetterUnits: knownBidders(section, world).map(({ id, name, code }) => ({
      id,
      inviteUnitName: name,
      inviteUnitCode: code,
    })),
  }
}

/** What everybody may read of the trade. */
export default service('/api/saas-portal', {
  'POST /noauth/trans/trade/pageEs': (query, { world }) => {
    const { noticeType, companyCodes = [], purchaseProjectType, tradePattern, releaseStartTime, releaseEndTime } = query
    return paged(
      world.sections
        .filter((section) => !purchaseProjectType || section.purchaseProjectType === purchaseProjectType)
        .filter(({ tradeModeId }) => !tradePattern || tradeModeId === tradePattern)
        .filter(
          ({ tendererId }) =>
            !companyCodes.length || companyCodes.includes(subjectOf(world.subjects, tendererId).creditCode),
        )
        .flatMap((section) => publishedOf(section, world))
        .filter((notice) => !noticeType || notice.noticeType === Number(noticeType))
        .filter(({ releaseTime }) => !releaseStartTime || releaseTime >= releaseStartTime)
        .filter(({ releaseTime }) => !releaseEndTime || releaseTime <= releaseEndTime)
        .map(({ tradeId, noticeType: type, releaseTime }) => {
          const section = world.section(tradeId)!
          const { resultEnd, candidatesEnd } = datesOf(section)
          return {
            id: tradeId,
            noticeType: type,
            businessName: titleOf(section, type, world),
            tendererId: section.tendererId,
            bidEndTime: (FIRST.includes(type) ? firstTold(section) : section).bidEndTime,
            announceStartTime: releaseTime,
            announceEndTime: type === 4 || type === 9 ? resultEnd : candidatesEnd,
            releaseTime,
            regionAddress: '岚川市',
            purchaseProjectType: section.purchaseProjectType,
          }
        })
        .filter((row) => [query.businessName, query.noticeName].every((text) => row.businessName.includes(text ?? '')))
        .sort((one, other) => other.releaseTime - one.releaseTime),
    )
  },
  'GET /noauth/trans/trade/getMorvanePurchaseTypeName': () => [],
  'GET /noauth/trans/trade/getMorvanePurchaseModeName': () => [],
  'GET /noauth/platform/trade/getSubjectIcon': () =>
    GROUPS.map((subjectId) => ({ subjectId, logoFileId: '', icon: Number(subjectId) % 25 })),

  'GET /noauth/trans/trade/getByTradeId': ofSection((section, world, { noticeType }) => {
    const published = publishedOf(forBids(section, world), world).find((each) => each.noticeType === Number(noticeType))
    return published
      ? { [TYPES[noticeType]![0]]: recordOf(section, Number(noticeType), published.releaseTime, world) }
      : {}
  }),
  'GET /noauth/trans/trade/getProgressByTradeId': ofSection((section, world) =>
    publishedOf(forBids(section, world), world),
  ),
  'GET /noauth/trans/trade/getProgressChangeNotices': ({ id }) => [{ id }],
})
