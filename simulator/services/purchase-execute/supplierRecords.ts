import { timeText } from '../../facts/calendar'
import { paper, recordId } from '../../facts/ids'
import { awardFormOf, materialAwards, offersOf, publishedFrom } from '../../records/awards'
import { MOST_CANDIDATES, ownOf, registrationsOf } from '../../records/bidders'
import { bondPayments, settledBonds } from '../../records/bids'
import { changesOf, docPriceOf, documentOf, inventoryChangesOf } from '../../records/documents'
import { announced, letterName, noticeOf, purchasingUnits, termsOf } from '../../records/notices'
import { questionsOf } from '../../records/questions'
import { ofSection, paged, service } from '../../service'
import type { Account, World } from '../../world'
import { materialColumns } from '../../world/materials'
import { fileNameOf, inWordsOf, type Section } from '../../world/projects'
import { datesOf, isCompetition } from '../../world/timeline'

const publicationOf = (section: Section, world: World, key: string) => {
  const project = world.project(section.bidSectionId)!
  const { sections: _, noticeDetails, ...notice } = noticeOf(section, world, recordId(section.bidSectionId, key))
  return {
    ...notice,
    showType: 1,
    compete: isCompetition(section),
    address: '岚川市',
    tenderAgencyLandline: notice.agencyContactNumber,
    tenderers: purchasingUnits(project, world),
    bidSectionList: noticeDetails.map(termsOf),
  }
}

const BOND = 2

const aboutSection = (section: Section) => ({
  ...section,
  purchaseProjectManagerNumber: section.purchaseProjectManagerPhone,
  bidBondEndTime: section.bidEndTime,
  endTime: datesOf(section).asked,
})

/** The questions that a supplier has asked, and what was answered to others, who are not named. */
const questionsFor = (section: Section, world: World, { subject }: Account, type: unknown) =>
  questionsOf(section, world, type)
    .filter(({ inquirerId, replyTime }) => replyTime || inquirerId === subject?.subjectId)
    .map(({ answer, ...asked }) => ({
      ...asked,
      ...(asked.inquirerId !== subject?.subjectId && { inquirerName: '', contactName: '', contactPhone: '' }),
      ...(asked.replyTime
        ? { auditStatus: 2, replyTitle: `关于“${asked.enquireTitle}”的答复`, replyContent: answer }
        : { auditStatus: 1 }),
    }))

/** Here each quoted value stands beside its label. */
const ownOffers = (section: Section, world: World) =>
  offersOf(section, world).map(({ multipleQuoteInfo, ...offer }) => ({
    ...offer,
    multipleQuoteInfo: multipleQuoteInfo?.map((quote) => ({
      ...quote,
      value: (offer as Record<string, unknown>)[quote.key],
    })),
  }))

/** What a supplier can look up of a section and of the own part in it. */
export default service('/api/purchase-execute', {
  'GET /tb/tendernotice/view': ofSection((section, world, { id }) => ({
    ...publicationOf(section, world, 'tenderNotice'),
    id,
    releaseTime: datesOf(section).announced,
    showType: section.purchaseProjectId === '909' ? 2 : 1,
    content: `<h3>${section.purchaseProjectName}招标公告</h3><p>${section.projectOverview}</p><p>投标文件请在 ${timeText(section.bidEndTime)} 前递交，截止后当场开标。请各投标人提前完成证书登录测试。</p>`,
  })),
  'GET /tb/inviteletter/view': ofSection((section, world) => ({
    ...publicationOf(section, world, 'bidInviteLetter'),
    ...termsOf(section),
    inviteLetterName: letterName(section),
    inviteIssueTime: section.noticeStartTime,
    replyEndTime: section.noticeEndTime,
    registrationInstructions: '首次参加的单位请先在平台注册并完成企业认证。',
    tenderPayment: docPriceOf(section) === null ? '采购文件免费，不收取标书款。' : '在平台上购买采购文件时支付。',
    fileDownload: '确认参加后可在平台下载采购文件。',
    CAManagement: '电子投标须使用平台认可的数字证书，办理约需三个工作日。',
    helpInformation: '服务热线 0749-6320100，工作日 8:30 至 17:30。',
    otherInformation: '',
  })),
  'GET /tb/bidSection/getMaterialDetailForm': ofSection((section) => ({ columnInfos: materialColumns(section) })),

  'GET /tb/bidbond/getBidInfo': ofSection(aboutSection),
  'GET /tb/bidbond/getBindPayments': ofSection((section, world, _, { account }) =>
    [ownOf(bondPayments(section, world), account)]
      .filter((own) => !!own)
      .map(({ receiveAccount, payAmount, accoountNum, accountName, payTime }) => ({
        receiveAccount,
        receiveAccountName: section.tendererName,
        amount: payAmount,
        payAccountNo: accoountNum,
        payer: accountName,
        paymentTime: payTime,
      })),
  ),
  'GET /tb/bidbond/getBidBondPaymentDetail': ofSection((section, world, _, { account }) => {
    const payment = ownOf(settledBonds(section, world, account), account)
    return {
      /** What is asked for can be read before it is paid. */
      status: 0,
      ...payment,
      bidBondType: announced(section).bidBondChargeType,
      bidBondAmount: announced(section).bidBondAmount,
      accountNum: payment?.accoountNum,
    }
  }),
  'GET /tb/confirmrecord/getConfirmRecord': ofSection((section, world, { type }, { account }) => {
    const reviews = ownOf(registrationsOf(section, world), account)?.reviews ?? []
    if (Number(type) !== BOND) return reviews
    const payment = ownOf(bondPayments(section, world), account)
    if (!payment) return []
    const { payTime, confirmTime } = payment
    const confirmRemark = confirmTime ? '金额与期限已核对无误。' : null
    return [{ ...reviews[0], submitTime: payTime, confirmTime, confirmResult: confirmTime ? 1 : 0, confirmRemark }]
  }),
  'GET /tb/bidRegistration/getBidRegistrationDetail': ofSection((section, world, _, { account }) =>
    ownOf(registrationsOf(section, world), account),
  ),

  'POST /tb/enquire/getEnquireProblemList': ofSection(
    (section, world, { enquireTitle = '', tenderDocType, enquireType }, { account }) =>
      paged(
        questionsFor(section, world, account, enquireType).filter(
          (question) =>
            question.enquireTitle.includes(enquireTitle) &&
            (!tenderDocType || question.tenderDocType === Number(tenderDocType)),
        ),
      ),
  ),
  'GET /tb/enquire/getBidSectionBaseInfo': ofSection(aboutSection),
  'GET /tb/enquire/getEnquireDetailById': ofSection((section, world, { id, enquireType }, { account }) =>
    questionsFor(section, world, account, enquireType).find((question) => question.id === id),
  ),

  'GET /tb/tenderDoc/queryTenderDocInfoAndChangeList': ofSection((section, world) => ({
    tenderDocInfoVO: {
      ...documentOf(section, world),
      /** One file was made with the authoring tool. */
      useBraidTool: section.purchaseProjectId === '902',
    },
    changeAddendumFileVOList: changesOf(section, world).map(({ type, versionNumber, auditTime }) => ({
      changeAddendumFileId: paper(section, '澄清说明'),
      fileType: type,
      versionNumber,
      signatureFileId: [paper(section, `${fileNameOf(section)}（变更后）`)],
      fileId: paper(section, `${fileNameOf(section)}（变更后）`),
      issuetime: auditTime,
    })),
  })),

  'GET /tb/candidateannounce/view': ofSection((section, world, { id }) => ({
    ...section,
    ...awardFormOf(section),
    id,
    noticeName: inWordsOf(section, `${section.bidSectionName}中标候选人公示`),
    startTime: publishedFrom(section, 'winBidCandidate'),
    endTime: datesOf(section).candidatesEnd,
    bidEvaluationTime: datesOf(section).evaluated,
    purchaseProjectCode: section.bidSectionCode,
    candidates: ownOffers(section, world).slice(0, MOST_CANDIDATES),
    contactPerson: section.purchaseProjectManagerName,
    remarks: '公示期内如有异议，请以书面形式提出。',
    showType: 1,
    remarksFileId: paper(section, inWordsOf(section, '中标候选人公示')),
    signatureFileId: [paper(section, inWordsOf(section, '中标候选人公示'))],
  })),
  'GET /tb/winBidResultAnnounce/getAnnounceInfo': ofSection((section, world, { id }) => ({
    ...section,
    ...awardFormOf(section),
    id,
    title: section.bidSectionName + inWordsOf(section, '中标结果公示'),
    startTime: publishedFrom(section, 'winBidResultAnnounce'),
    endTime: datesOf(section).resultEnd,
    evaluationTime: datesOf(section).evaluated,
    address: '岚川市',
    purchaseProjectType: Number(section.tradeModeId) - 10,
    bidInfoListVOList: ownOffers(section, world).filter(({ winBid }) => winBid),
    winInfoVOList: materialAwards(section, world).map(({ matterVOList }) => ({
      matterVOList: matterVOList.flatMap(({ bidInfoList, delivery, ...material }) =>
        bidInfoList
          .filter(({ winBid }) => winBid)
          .map(({ winBid, bidderName, winBidProportion, winBidPrice, winBidPriceTotal }) => ({
            ...material,
            deliveryTime: new Date(delivery).toISOString().slice(0, 10),
            description: '含运输、安装与调试',
            ...{ winBid, bidderName, winBidProportion, winBidPrice, winBidPriceTotal },
          })),
      ),
    })),
    announceType: 1,
    fileId: paper(section, inWordsOf(section, '中标结果公示')),
    signatureFileId: [paper(section, inWordsOf(section, '中标结果公示'))],
  })),
  'POST /tb/inventoryAndPriceControl/getInventoryControlChangeByBidSectionId': ofSection((section, world, { type }) =>
    paged(
      inventoryChangesOf(section, world)
        .filter((change) => change.type.includes(type))
        .map((change) => ({ ...change, type: Number(type), issuetime: change.issueTime })),
    ),
  ),
})
