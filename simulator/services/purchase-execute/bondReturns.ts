import { keepingOf, returnOf, returnsOf, settledBonds } from '../../records/bondReturns'
import { paged, sectionOf, service, type Answer, type Call } from '../../service'
import type { Section } from '../../world/projects'

const section: Answer = ({ bidSectionId }, call) => {
  const { purchaseProjectManagerPhone, ...facts } = sectionOf(bidSectionId, call)
  return { ...facts, purchaseProjectManagerNumber: purchaseProjectManagerPhone, bidStatus: 0 }
}

const bonds = (bidSectionId: string, call: Call) => settledBonds(sectionOf(bidSectionId, call), call.world)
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
    bonds(bidSectionId, call).map((bond) => ({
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
    keepingOf(sectionOf(id, call), bonds(id, call)),
  'GET /{p}/bidBondConfiscate/getNeedConfiscateBidBond': ({ bidSectionId }, call) =>
    bonds(bidSectionId, call).map((bond) => ({
      ...bond,
      status: bond.returnStatus === 1 ? 6 : 3,
      accountNum: bond.accoountNum,
    })),
})
