import { paged, sectionOf, service, type Answer, type Call } from '../../service'
import { bondPayments } from '../../world/bids'
import { keepingOf, returnOf, returnsOf } from '../../world/bondReturns'
import type { Section } from '../../world/projects'
import { hasCome } from '../../world/timeline'

const section: Answer = ({ bidSectionId }, call) => {
  const { purchaseProjectManagerPhone, ...facts } = sectionOf(bidSectionId, call)
  return { ...facts, purchaseProjectManagerNumber: purchaseProjectManagerPhone, bidStatus: 0 }
}

const bonds = (bidSectionId: string, call: Call) => bondPayments(sectionOf(bidSectionId, call), call.world)
const returns = ({ world }: Call, asked: Partial<Section> = {}) =>
  paged(
    world.sections
      .filter((section) => Object.entries(asked).every(([key, id]) => section[key as keyof Section] === id))
      .flatMap((section) => returnsOf(section, world)),
  )

/** What becomes of the bonds after the award. */
export default service('/api/purchase-execute', {
  'GET /{p}/bidbondreturn/getBidBaseInfo': section,
  'GET /{p}/bidbondreturn/getBidBondReturnDetail': ({ id }, call) => returnOf(id, sectionOf(id, call)),
  'GET /{p}/bidbondreturn/getNeedReturnBidBond': ({ bidSectionId, returnType }, call) =>
    bonds(bidSectionId, call).map((bond, index) => ({
      ...bond,
      winStatus: index ? 2 : 1,
      returnStatus: hasCome(sectionOf(bidSectionId, call), 'bondsReturned', call.world) ? 2 : 0,
      returnType: Number(returnType),
      receiveAccountBankName: bond.accountOpenBank,
      receiveAccount: bond.accoountNum,
    })),
  'POST /{p}/bidbondreturn/getReturnListForBid': ({ bidSectionId }, call) => returns(call, { bidSectionId }),
  'POST /{p}/bidbondreturn/getReturnListForProject': ({ purchaseProjectId }, call) =>
    returns(call, { purchaseProjectId }),
  'POST /{p}/bidbondreturn/getAllReturnListForManager': (_, call) => returns(call),

  'GET /{p}/bidBondConfiscate/getBidBaseInfo': section,
  'GET /{p}/bidBondConfiscate/getBidBonConfiscateVO': ({ bidBondConfiscateId: id }, call) => keepingOf(bonds(id, call)),
  'GET /{p}/bidBondConfiscate/getNeedConfiscateBidBond': ({ bidSectionId }, call) =>
    bonds(bidSectionId, call).map((bond, index) => ({
      ...bond,
      winStatus: index ? 2 : 1,
      status: index ? 3 : 5,
      accountNum: bond.accoountNum,
    })),
})
