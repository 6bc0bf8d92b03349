import { paper, recordId } from '../../facts/ids'
import { progress } from '../../facts/steps'
import { biddersOf, fetchersOf, ownOf, shownTo } from '../../records/bidders'
import { bondOf, bondPayments, rejections, submissions } from '../../records/bids'
import {
  ofEachAnnounced,
  ofEachSection,
  ofSection,
  paged,
  refuse,
  sectionOf,
  service,
  type Answer,
} from '../../service'
import type { World } from '../../world'
import { listedMaterials, materialsOf } from '../../world/materials'
import { briefly, type Section } from '../../world/projects'
import { settingsOf } from '../../world/settings'
import { stepOf } from '../../world/timeline'
import { registrationCard } from './notices'

export function bonds(section: Section, world: World) {
  const { type, amount: most, percent } = bondOf(section)
  const amount = type === 2 ? percent : most
  return {
    ...briefly(section),
    id: section.bidSectionId,
    bidBondType: type,
    bidBondPayType: type,
    bidBondAmount: amount,
    bidBond: amount,
    bidBondEndTime: section.bidEndTime,
    paymentCount: bondPayments(section, world).length,
  }
}

export function files(section: Section, world: World) {
  const all = submissions(section, world)
  return {
    ...briefly(section),
    id: section.bidSectionId,
    bidEndTime: section.bidEndTime,
    potentialBidderNum: all.length,
    bidDocUploadCount: all.filter(({ confirmSignatureTime }) => confirmSignatureTime).length,
    backOutBidDocCount: all.filter(({ recallSignatureTime }) => recallSignatureTime).length,
  }
}

const stepsOfSections = ofEachSection((section, world) => {
  const { stepList, currentStepCode } = progress(section, stepOf(section, world))
  return {
    ...briefly(section),
    id: section.bidSectionId,
    viewSupplierInfo: true,
    currentStepName: stepList.find(({ code }) => code === currentStepCode)!.name,
    openBidTime: section.bidOpenTime,
  }
})

/** What was handed in for one part of a purchase. */
const summary = ofSection((section, world, _, { account }) => {
  const handedIn = shownTo(submissions(section, world), account).filter((each) => each.confirmSignatureTime)
  return { ...section, countBidDoc: handedIn.length, bidDocOverTime: section.bidEndTime }
})
const list = ofSection((section, world, _, call) => shownTo(submissions(section, world), call.account))

/** What a supplier has handed in for one part of a purchase: its application to be examined, or its bid. */
const handedIn = (part: 1 | 3): Answer =>
  ofSection((section, world, { id }, { account }) => {
    const own = ownOf(biddersOf(section, world), account)
    const submission = ownOf(submissions(section, world), account)
    const file = (name: string) => (submission?.uploadTime ? paper(section, name) : '')
    return {
      ...submission,
      id,
      status: submission?.confirmSignatureTime ? 1 : 0,
      bidderType: 2,
      bidderCode: own?.code,
      ...(part === 1
        ? { technicalBidId: file('资格预审申请文件'), attachmentId: file('资格预审申请附件') }
        : {
            technicalBidId: file('投标文件技术部分'),
            businessBidId: file('投标文件商务部分'),
            doubleEnvelopeFileId: settingsOf(section).doubleEnvelope ? file('第二信封报价文件') : '',
            attachmentId: file('投标文件附件'),
            quoteRemark: '报价含税，90 天内有效。',
            quotedPrice: submission?.uploadTime && own?.firstPrice,
          }),
    }
  })

/** Bonds, bids, applications to be examined, and suppliers who gave up. */
export default service('/api/purchase-execute', {
  'GET /{p}/bidBond/bidBondListForProjectWorkBench': ofEachAnnounced(bonds),
  'GET /{p}/bidBond/bidBondInfoForBidWorkBench': ofSection(bonds),
  'GET /{p}/biddoc/getBidDocBaseInfoForProjectWorkBench': ofEachAnnounced(files),
  'GET /{p}/biddoc/getBidDocBaseInfoForBidWorkBench': ofSection(files),
  'GET /{p}/bidDocQualification/getBidDocBaseInfoForProjectWorkBench': ofEachAnnounced(files),
  'GET /{p}/bidDocQualification/getBidDocBaseInfoForBidWorkBench': ofSection(files),

  'GET /cg/bidSection/getPageByProject': (params, call) => paged(stepsOfSections(params, call) as object[]),
  'GET /cg/bidProgress/bidderBidSimpleStatisticInfo': ofSection((section, world) => ({
    ...briefly(section),
    signUpSuccessNum: registrationCard(section, world).qualifiedQuantity,
    downloadTenderDocNum: fetchersOf(section, world).length,
    bidBondPayNum: settingsOf(section).needBidbond ? bondPayments(section, world).length : 0,
    giveUpNumber: rejections(section, world).length,
  })),

  'GET /tb/biddoc/getBaseInfoForWorkBench': ofSection((section, world, _, { account }) => {
    const own = ownOf(submissions(section, world), account)
    const submitted = own?.confirmSignatureTime
    return {
      id: recordId(section.bidSectionId, 'bidFile'),
      online: 1,
      noticeName: section.bidSectionName,
      purchaseProjectTypeName: section.purchaseProjectTypeName,
      technicalBidId: own?.uploadTime ? paper(section, '投标文件') : '',
      status: submitted ? 1 : world.workflow.statusOf(recordId(section.bidSectionId, 'bidFileSubmit')) === 2 ? 4 : 0,
      confirmSignatureTime: submitted,
    }
  }),
  'GET /tb/bidbond/getBidBondPaymentWay': () => [
    { code: 103, name: '现金缴纳(上传附件形式)' },
    { code: 104, name: '电子保函' },
    { code: 105, name: '纸质保函' },
    { code: 106, name: '现金缴纳(对接银行来款)' },
  ],
  'GET /tb/bidbond/getBidBondInfoForWorkBench': ofSection((section, world, _, { account }) => {
    const own = ownOf(bondPayments(section, world, account), account)
    const { bidBondType, bidBondAmount, bidBondEndTime } = bonds(section, world)
    return {
      id: own?.id ?? section.bidSectionId,
      needBidbond: settingsOf(section).needBidbond,
      bidBondType,
      /** A share is told in hundredths of a percent. */
      bidBondAmount: bidBondType === 2 ? bidBondAmount * 100 : bidBondAmount,
      payType: own?.payType ?? null,
      status: own?.status ?? 0,
      bidBondEndTime,
      mustBasicAcc: true,
    }
  }),

  'GET /{p}/biddoc/bidDocBaseInfo': summary,
  'GET /{p}/biddoc/getAllBidDocList': list,
  'GET /{p}/bidDocQualification/bidDocBaseInfo': summary,
  'GET /{p}/bidDocQualification/getAllBidDocList': list,

  'GET /{p}/bidOpen/getByBidSectionId': ({ bidSectionId }, call) => ({
    ...sectionOf(bidSectionId, call),
    minSupNum: 3,
    joinBidNum: biddersOf(sectionOf(bidSectionId, call), call.world).length,
    fileUrlId: paper({ bidSectionId }, '继续开标申请'),
    continueReason: '到场供应商均满足资格要求，重新招标会延误后续安排。',
  }),
  'GET /{p}/cancelBidSetting/getCancelBidSetting': () => ({ showPopWindow: 1 }),
  'GET /{p}/bidRejectionLetter/getByBidSectionId': ofSection((section, world) => {
    const detailVOList = rejections(section, world)
    const purchaseProjectManagerNumber = section.purchaseProjectManagerPhone
    return { ...section, purchaseProjectManagerNumber, giveUpNumber: detailVOList.length, detailVOList }
  }),

  'GET /{p}/bidBond/getBidBondAndBidBaseInfo': ofSection((section, world, _, { account }) => ({
    ...section,
    ...bonds(section, world),
    countBidBond: shownTo(bondPayments(section, world), account).length,
  })),
  'GET /{p}/bidBond/getBidBondList': ofSection((section, world, _, { account }) =>
    shownTo(bondPayments(section, world, account), account),
  ),
  'GET /{p}/bidBond/getBidBondDetail': ({ id }, call) =>
    bondPayments(sectionOf(id, call), call.world, call.account).find((payment) => payment.id === id) ??
    refuse('缴纳记录不存在'),

  'GET /tb/bidSection/getBaseInfoById': ofSection((section) => section),
  'GET /tb/biddoc/getBidDocDetailByBidSectionId': ofSection((section) => ({
    doubleEnvelope: settingsOf(section).doubleEnvelope,
  })),
  'GET /tb/biddoc/getBidDocDetail': handedIn(3),
  'GET /tb/qualificationBidDoc/getQualificationBidDocDetail': handedIn(1),
  'GET /tb/biddoc/printReceipt': ofSection((section) => paper(section, '投标回执')),
  'GET /tb/biddoc/getBidDocMatterInfo': ofSection((section, world, _, { account }) => {
    const own = ownOf(submissions(section, world), account)?.uploadTime && ownOf(biddersOf(section, world), account)
    const materials = materialsOf(section)
    return listedMaterials(section).map(({ grade, category, ...material }, index) => {
      const price = own && materials[index]!.unitPrice(own.price) / 100
      return {
        ...material,
        extMap: { grade, category },
        ...(price && {
          quotedUnitPrice: price,
          quotedPrice: price * material.amount,
          deliveryTime: material.delivery,
          description: '含运输',
        }),
      }
    })
  }),
})
