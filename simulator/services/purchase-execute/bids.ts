import { paper } from '../../facts/ids'
import { biddersOf, shownTo } from '../../records/bidders'
import { bondOf, bondPayments, rejections, submissions } from '../../records/bids'
import { ofSection, refuse, sectionOf, service } from '../../service'

/** What was handed in for one part of a purchase. */
const summary = ofSection((section, world, _, { account }) => {
  const handedIn = shownTo(submissions(section, world), account).filter(
    ({ confirmSignatureTime }) => confirmSignatureTime,
  )
  return { ...section, countBidDoc: handedIn.length, bidDocOverTime: section.bidEndTime }
})
const list = ofSection((section, world, _, call) => shownTo(submissions(section, world), call.account))

/** Bonds, bids, applications to be examined, and suppliers who gave up. */
export default service('/api/purchase-execute', {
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
  'GET /{p}/bidRejectionLetter/getByBidSectionId'({ bidSectionId }, call) {
    const section = sectionOf(bidSectionId, call)
    const detailVOList = rejections(section, call.world)
    const purchaseProjectManagerNumber = section.purchaseProjectManagerPhone
    return { ...section, purchaseProjectManagerNumber, giveUpNumber: detailVOList.length, detailVOList }
  },

  'GET /{p}/bidBond/getBidBondAndBidBaseInfo'({ bidSectionId }, call) {
    const section = sectionOf(bidSectionId, call)
    const { type, amount, percent } = bondOf(section)
    return {
      ...section,
      bidBondType: type,
      bidBond: type === 2 ? percent : amount,
      countBidBond: shownTo(bondPayments(section, call.world), call.account).length,
      bidBondEndTime: section.bidEndTime,
    }
  },
  'GET /{p}/bidBond/getBidBondList': ({ bidSectionId }, call) =>
    shownTo(bondPayments(sectionOf(bidSectionId, call), call.world, call.account), call.account),
  'GET /{p}/bidBond/getBidBondDetail': ({ id }, call) =>
    bondPayments(sectionOf(id, call), call.world, call.account).find((payment) => payment.id === id) ??
    refuse('缴纳记录不存在'),
})
