import { subjectOf } from '../../facts/companies'
import { recordId } from '../../facts/ids'
import { ownOf, winnersOf } from '../../records/bidders'
import { keepingOf, RETURNED, returnOf, returnsOf, settledBonds } from '../../records/bids'
import { agreementOf, contractOf, contractsOf } from '../../records/contracts'
import { applicationOf, drafted, inOtherCodes } from '../../records/drafts'
import { ofEachSection, ofSection, paged, projectOf, sectionOf, service, type Answer, type Call } from '../../service'
import type { World } from '../../world'
import type { Section } from '../../world/projects'
import { datesOf, hasCome } from '../../world/timeline'

const BACK = 2

export const bonds = drafted('notified', 'bondsReturned', 'bidBondReturn', (section, world, since) => {
  const all = settledBonds(section, world)
  const returnedCount = all.filter(({ returnStatus }) => returnStatus === BACK).length
  return {
    title: `${section.bidSectionName}保证金退还`,
    ...(since ? RETURNED : { status: 0 }),
    returnStatus: !since ? 3 : returnedCount < all.length ? 2 : 1,
    returnSubmitTime: since ? applicationOf(section, 'bidBondReturn', world)?.createTime : null,
    returnAllCount: all.length,
    returnedCount,
  }
})

const SIGNED = 7

/** A contract is drawn up and signed before it is filed. */
export const contract = drafted('notified', 'filed', 'winContract', (section, world, recordsTime, status) => {
  const { length } = winnersOf(section, world)
  const draft = world.workflow.statusOf(recordId(section.bidSectionId, 'contractCreation'))
  return {
    status: status || (hasCome(section, 'contracted', world) ? SIGNED : draft),
    recordsTime,
    winNumber: length,
    recordsNumber: recordsTime && length,
  }
})

export const archive = drafted('notified', 'archived', 'dataArchive', (_section, _world, issueTime, status) => ({
  status: inOtherCodes(status),
  issueTime,
}))

const signed = drafted('notified', 'contracted', 'frameAgreement', (section, world, since, status) => {
  const { length } = winnersOf(section, world)
  return {
    number: length,
    totalNum: length,
    signedNum: since ? length : 0,
    terminateNum: 0,
    agreementState: (!since && inOtherCodes(status)) || agreementOf(section, world).bidderList[0]!.agreementState,
    sendTime: datesOf(section).notified,
    startTime: datesOf(section).effective,
  }
})
export const agreement = (section: Section, world: World) =>
  section.purchasePatternCode === 3 ? signed(section, world) : null

const section: Answer = ({ bidSectionId }, call) => {
  const { purchaseProjectManagerPhone: purchaseProjectManagerNumber, ...facts } = sectionOf(bidSectionId, call)
  return { ...facts, purchaseProjectManagerNumber, bidStatus: facts.twist === 'failed' ? 1 : 0 }
}

const bondsOf = (bidSectionId: string, call: Call) => settledBonds(sectionOf(bidSectionId, call), call.world)
const returns = ({ world }: Call, asked: Partial<Section> = {}) =>
  paged(
    world.sections
      .filter((section) => Object.entries(asked).every(([key, id]) => section[key as keyof Section] === id))
      .flatMap((section) => returnsOf(section, world)),
  )

/** What follows the award: contracts, framework agreements, bonds and the archive. */
export default service('/api/purchase-execute', {
  'GET /cg/bidbondreturn/getReturnListForProjectWorkBench': ofEachSection(bonds),
  'GET /cg/bidbondreturn/getBidBondReturnForBidBench': ofSection(bonds),
  'GET /jd/bidbondreturn/getBidBondReturnForBidBench': ofSection(bonds),
  'GET /tb/bidbondreturn/getBidBondReturnForWorkBench': ofSection((section, world, _, { account }) => {
    const own = ownOf(settledBonds(section, world), account)
    return own && { ...own, returnTime: own.returnStatus === BACK ? datesOf(section).bondsReturned : null }
  }),
  /** Of a whole project it is only told how far the filing is, not that the contract is signed. */
  'GET /{p}/contract/project/view': ofEachSection((section, world) => {
    const card = contract(section, world)
    return card && { ...card, status: card.status === SIGNED ? 0 : card.status }
  }),
  'GET /{p}/contract/bid/view': ofSection(contract),
  'GET /{p}/archive/queryListByPurchaseProjectId': ofEachSection(archive),
  'GET /{p}/archive/queryListByBidSectionId': ofSection(archive),
  'GET /{p}/frameAgreement/getByPurchaseProjectId': ofEachSection(agreement),
  'GET /{p}/frameAgreement/getListByBidSectionId': ofSection(agreement),
  'GET /tb/frameAgreement/getTimeAndStatus': ofSection((section, world, _, { account }) =>
    ownOf(winnersOf(section, world), account) ? agreement(section, world) : null,
  ),

  'GET /{p}/contract/getSingleWinContract': ({ id }, call) => contractOf(sectionOf(id, call), call.world),
  'GET /{p}/contract/view': ({ id, bidSectionId = id }, call) => contractsOf(sectionOf(bidSectionId, call), call.world),
  'GET /cg/purchaseProject/getBasicInfo'({ purchaseProjectId }, call) {
    const project = projectOf(purchaseProjectId, call)
    const purchaser = subjectOf(call.world.subjects, project.tendererId)
    return { ...project, sections: undefined, tendererCode: purchaser.creditCode }
  },

  /** A supplier sees its own one only. */
  'GET /{p}/frameAgreement/getByBidSectionId': ofSection((section, world, _, { account }) => {
    const { bidderList, ...agreement } = agreementOf(section, world)
    const own = ownOf(bidderList, account)
    return { ...agreement, bidderList: own ? [own] : bidderList }
  }),
  'GET /tb/frameAgreement/view': ofSection((section, world, _, { account }) => {
    const { bidderList, ...agreement } = agreementOf(section, world)
    return { ...agreement, ...ownOf(bidderList, account) }
  }),

  'GET /{p}/bidbondreturn/getBidBaseInfo': section,
  'GET /{p}/bidbondreturn/getBidBondReturnDetail': ({ id }, call) => returnOf(id, sectionOf(id, call)),
  'GET /{p}/bidbondreturn/getNeedReturnBidBond': ({ bidSectionId, returnType }, call) =>
    bondsOf(bidSectionId, call).map((bond) => ({
      ...bond,
      returnType: Number(returnType),
      receiveAccountBankName: bond.accountOpenBank,
      receiveAccount: bond.accoountNum,
    })),
  'POST /{p}/bidbondreturn/getReturnListForBid': ({ bidSectionId }, call) => returns(call, { bidSectionId }),
  'POST /{p}/bidbondreturn/getReturnListForProject': ({ purchaseProjectId }, call) =>
    returns(call, { purchaseProjectId }),
  'POST /{p}/bidbondreturn/getAllReturnListForManager': (_, call) => returns(call),

  'GET /{p}/bidBondConfiscate/getBidBaseInfo': section,
  'GET /{p}/bidBondConfiscate/getBidBonConfiscateVO': ({ bidBondConfiscateId: id }, call) =>
    keepingOf(sectionOf(id, call), bondsOf(id, call)),
  'GET /{p}/bidBondConfiscate/getNeedConfiscateBidBond': ({ bidSectionId }, call) =>
    bondsOf(bidSectionId, call).map((bond) => ({
      ...bond,
      status: bond.returnStatus === 1 ? 6 : 3,
      accountNum: bond.accoountNum,
    })),
})
