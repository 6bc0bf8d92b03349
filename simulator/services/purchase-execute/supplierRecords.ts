import { ofSection, paged, refuse, service } from '../../service'
import type { World } from '../../world'
import { awardFormOf, materialAwards, offersOf } from '../../world/awards'
import { bondPayments, confirmedAt } from '../../world/bids'
import { changesOf, documentOf, inventoryChangesOf } from '../../world/documents'
import { recordId } from '../../world/ids'
import { awardDates, type Section } from '../../world/projects'
import { questionsOf } from '../../world/questions'
import { registrationsOf } from '../../world/registrations'
import { settingsOf } from '../../world/settings'

const BOND = 2

const aboutSection = (section: Section) => ({
  ...section,
  purchaseProjectManagerNumber: section.purchaseProjectManagerPhone,
  bidBondEndTime: section.bidEndTime,
  endTime: section.bidEndTime - 10 * 86_400_000,
})

const [ANNOUNCEMENT, LETTER] = [2, 3]
/** What is asked where it isn't about the documents. */
const ASKED: Record<number, { enquireTitle: string; content: string }> = {
  [ANNOUNCEMENT]: {
    enquireTitle: '报名材料可否先交扫描件',
    content: '营业执照正在换发，报名截止前只有扫描件，原件可否在开标前补交？',
  },
  [LETTER]: {
    enquireTitle: '答复截止时间可否顺延',
    content: '邀请函于节前收到，内部审批需要三个工作日，可否顺延两天答复？',
  },
}

const questions = (section: Section, world: World, type: unknown) => {
  const other = ASKED[Number(type)]
  return questionsOf(section, world)
    .slice(0, other && 1)
    .map((question) => {
      const asked = { ...question, ...other, enquireType: Number(type) || 1 }
      if (question.auditStatus !== 3) return { ...asked, auditStatus: 1, replyTime: null }
      return {
        ...asked,
        auditStatus: 2,
        replyTitle: `关于“${asked.enquireTitle}”的答复`,
        replyContent: other ? '可以。' : '以招标文件第三章的要求为准，图纸说明随变更文件更正。',
        replyTime: question.enquireTime + 2 * 86_400_000,
        replyFileId: 'document',
      }
    })
}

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
      /** The first section of a project asks for an amount, the others for a share. */
      ...(section.bidSectionId.endsWith('1')
        ? { bidBondType: 1, bidBondAmount: payment.payAmount }
        : { bidBondType: 2, bidBondAmount: 200 }),
      accountNum: payment.accoountNum,
      returnStatus: 0,
    }
  }),
  'GET /tb/confirmrecord/getConfirmRecord': ofSection((section, world, { id, type }) => {
    const all = registrationsOf(section, world)
    const { reviews = [] } = all.find((row) => row.id === id) ?? all[0] ?? {}
    if (Number(type) !== BOND) return reviews
    return reviews.map((review) => ({ ...review, confirmRemark: '金额与期限已核对无误。' }))
  }),
  'GET /tb/bidRegistration/getBidRegistrationDetail': ofSection((section, world, { id }) => {
    const all = registrationsOf(section, world)
    return all.find((row) => row.id === id) ?? all[0]
  }),

  'POST /tb/enquire/getEnquireProblemList': ofSection(
    (section, world, { enquireTitle = '', tenderDocType, enquireType }) =>
      paged(
        questions(section, world, enquireType).filter(
          (question) =>
            question.enquireTitle.includes(enquireTitle) &&
            (!tenderDocType || question.tenderDocType === Number(tenderDocType)),
        ),
      ),
  ),
  'GET /tb/enquire/getBidSectionBaseInfo': ofSection(aboutSection),
  'GET /tb/enquire/getEnquireDetailById': ofSection((section, world, { id, enquireType }) =>
    questions(section, world, enquireType).find((question) => question.id === id),
  ),

  'GET /tb/tenderDoc/queryTenderDocInfoAndChangeList': ofSection((section, world) => ({
    tenderDocInfoVO: {
      ...documentOf(recordId(section.bidSectionId, 'tenderDoc'), world.project(section.bidSectionId)!),
      /** One file was made with the authoring tool. */
      useBraidTool: section.purchaseProjectId === '902',
    },
    changeAddendumFileVOList: changesOf(section, world).map(({ type, versionNumber, auditTime }) => ({
      changeAddendumFileId: type === 1 ? '' : 'photo',
      fileType: type,
      versionNumber,
      signatureFileId: ['document'],
      fileId: 'document',
      issuetime: auditTime,
    })),
  })),

  'GET /tb/candidateannounce/view': ofSection((section, world, { id }) => ({
    ...section,
    ...awardFormOf(section),
    id,
    noticeName: `${section.bidSectionName}中标候选人公示`,
    startTime: awardDates(section).candidates,
    endTime: awardDates(section).candidatesEnd,
    bidEvaluationTime: awardDates(section).evaluated,
    purchaseProjectCode: section.purchaseProjectCode,
    candidates: ownOffers(section, world),
    contactPerson: section.purchaseProjectManagerName,
    remarks: '公示期内如有异议，请以书面形式提出。',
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
    evaluationTime: awardDates(section).evaluated,
    address: '岚川市',
    purchaseProjectType: Number(section.tradeModeId) - 10,
    winBidForm: materialAwards(section, world).length && section.purchaseMode === 10 ? 3 : 1,
    bidInfoListVOList: ownOffers(section, world),
    winInfoVOList: materialAwards(section, world).map(({ matterVOList }) => ({
      matterVOList: matterVOList.flatMap(({ bidInfoList, delivery, ...material }) =>
        bidInfoList
          .filter(({ winBid }) => winBid)
          .map(({ winBid, bidderName, winBidProportion, winBidPrice, winBidPriceTotal }) => ({
            ...material,
            estimatedUnitPrice: winBidPrice,
            deliveryTime: new Date(delivery).toISOString().slice(0, 10),
            description: '含运输、安装与调试',
            ...{ winBid, bidderName, winBidProportion, winBidPrice, winBidPriceTotal },
          })),
      ),
    })),
    announceType: 1,
    fileId: 'attachments',
    signatureFileId: ['document'],
  })),
  'POST /tb/inventoryAndPriceControl/getInventoryControlChangeByBidSectionId': ofSection((section, world, { type }) =>
    paged(
      inventoryChangesOf(section, world)
        .filter((change) => change.type.includes(type))
        .map((change) => ({ ...change, type: Number(type), issuetime: change.issueTime })),
    ),
  ),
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
      confirmSignatureTime: confirmedAt(section, world),
    }
  }),
})
