import { ofSection, paged, refuse, service } from '../../service'
import type { World } from '../../world'
import { awardFormOf, offersOf } from '../../world/awards'
import { bondPayments } from '../../world/bids'
import { changesOf, documentOf } from '../../world/documents'
import { recordId } from '../../world/ids'
import { noticeOf } from '../../world/notices'
import { awardDates, type Section } from '../../world/projects'
import { questionsOf } from '../../world/questions'
import { registrationsOf } from '../../world/registrations'
import { settingsOf } from '../../world/settings'

const aboutSection = (section: Section) => ({
  ...section,
  purchaseProjectManagerNumber: section.purchaseProjectManagerPhone,
  bidBondEndTime: section.bidEndTime,
  endTime: section.bidEndTime - 10 * 86_400_000,
})

const questions = (section: Section, world: World) =>
  questionsOf(section, world).map((question) => ({
    ...question,
    enquireType: 1,
    auditStatus: question.auditStatus === 3 ? 2 : 1,
    replyTitle: question.auditStatus === 3 ? `关于“${question.enquireTitle}”的答复` : '',
    replyContent: question.auditStatus === 3 ? '以招标文件第三章的要求为准，图纸说明随变更文件更正。' : '',
    replyTime: question.auditStatus === 3 ? question.enquireTime + 2 * 86_400_000 : null,
    replyFileId: question.auditStatus === 3 ? 'document' : '',
  }))

/** What a supplier can look up of a section and of the own part in it. */
export default service('/api/purchase-execute', {
  'GET /tb/tendernotice/view': ofSection((section, world, { id }) => {
    const { noticeDetails, ...notice } = noticeOf(world.project(section.bidSectionId)!, id, world)
    const details = noticeDetails.find(({ bidSectionId }) => bidSectionId === section.bidSectionId)
    return { ...notice, ...details, id, noticeDetails }
  }),
  'GET /tb/bidbond/getBidInfo': ofSection(aboutSection),
  'GET /tb/bidbond/getBindPayments': ofSection((section, world, { bidBondId }) =>
    bondPayments(section, world)
      .filter(({ id }) => id === bidBondId)
      .map(({ receiveAccount, payAmount, accoountNum, accountName, payTime }) => ({
        receiveAccount,
        receiveAccountName: section.tendererName,
        amount: payAmount,
        payAccountNo: accoountNum,
        payer: accountName,
        paymentTime: payTime,
      })),
  ),
  'GET /tb/bidbond/getBidBondPaymentDetail': ofSection((section, world, { id }) => {
    const payment = bondPayments(section, world).find((one) => one.id === id) ?? refuse('缴纳记录不存在')
    return {
      ...payment,
      bidBondType: 1,
      bidBondAmount: payment.payAmount,
      accountNum: payment.accoountNum,
      returnStatus: 0,
    }
  }),
  'GET /tb/confirmrecord/getConfirmRecord': ofSection(
    (section, world, { id }) =>
      (registrationsOf(section, world).find((row) => row.id === id) ?? registrationsOf(section, world)[0])?.reviews ??
      [],
  ),
  'GET /tb/bidRegistration/getBidRegistrationDetail': ofSection((section, world, { id }) => {
    const all = registrationsOf(section, world)
    return all.find((row) => row.id === id) ?? all[0]
  }),

  'POST /tb/enquire/getEnquireProblemList': ofSection((section, world, { enquireTitle = '', tenderDocType }) =>
    paged(
      questions(section, world).filter(
        (question) =>
          question.enquireTitle.includes(enquireTitle) &&
          (!tenderDocType || question.tenderDocType === Number(tenderDocType)),
      ),
    ),
  ),
  'GET /tb/enquire/getBidSectionBaseInfo': ofSection(aboutSection),
  'GET /tb/enquire/getEnquireDetailById': ofSection((section, world, { id }) =>
    questions(section, world).find((question) => question.id === id),
  ),

  'GET /tb/tenderDoc/queryTenderDocInfoAndChangeList': ofSection((section, world) => ({
    tenderDocInfoVO: documentOf(recordId(section.bidSectionId, 'tenderDoc'), world.project(section.bidSectionId)!),
    changeAddendumFileVOList: changesOf(section, world)
      .filter(({ type }) => type < 4)
      .map(({ id, type, versionNumber, auditTime }) => ({
        changeAddendumFileId: id,
        fileType: type,
        versionNumber,
        signatureFileId: ['document'],
        fileId: 'document',
        issuetime: auditTime,
      })),
  })),
  'POST /tb/tenderDoc/downloadChangeAddendumId': () => null,

  'GET /tb/candidateannounce/view': ofSection((section, world, { id }) => ({
    ...section,
    ...awardFormOf(section),
    id,
    noticeName: `${section.bidSectionName}中标候选人公示`,
    startTime: awardDates(section).candidates,
    endTime: awardDates(section).candidatesEnd,
    bidEvaluationTime: awardDates(section).evaluated,
    candidates: offersOf(section, world),
    announcePrice: true,
    publicAnnouncement: true,
    showType: 1,
    remarksFileId: 'attachments',
    signatureFileId: ['document'],
  })),
  'GET /tb/winBidResultAnnounce/getAnnounceInfo': ofSection((section, world, { id }) => ({
    ...section,
    ...awardFormOf(section),
    id,
    title: `${section.bidSectionName}结果公示`,
    startTime: awardDates(section).announced,
    endTime: awardDates(section).announcedEnd,
    bidInfoList: offersOf(section, world),
    candidates: offersOf(section, world),
    announceType: 1,
    fileId: 'attachments',
    signatureFileId: ['document'],
  })),
  'GET /tb/qualificationBidDoc/getQualificationBidDocDetail': ofSection((section, world, { id }) => {
    const [own] = offersOf(section, world)
    return {
      id,
      status: 1,
      bidderName: own?.bidderName,
      bidderCode: own?.bidderCode,
      online: settingsOf(section).haveDoc,
      technicalBidId: 'document',
      attachmentId: 'attachments',
      confirmSignatureTime: section.bidEndTime - 2 * 86_400_000,
    }
  }),
})
