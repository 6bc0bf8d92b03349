import { ofSection, service } from '../../service'
import type { World } from '../../world'
import { ownOf, winnersOf } from '../../world/bidders'
import { agreementNameOf, contractEndOf } from '../../world/contracts'
import { recordId } from '../../world/ids'
import { contactOf, subjectOf } from '../../world/companies'
import type { Section } from '../../world/projects'
import { datesOf, hasCome } from '../../world/timeline'
import { paper } from '../../world/papers'

/** The framework agreements of a section, one with each company of the shortlist. */
function agreementOf(section: Section, world: World) {
  const { contracted } = datesOf(section)
  const isSigned = hasCome(section, 'contracted', world)
  const scope = {
    agencySubjectName: section.tendererName,
    agreementUseRange: '集团本部及全部子公司',
    contactPerson: section.purchaseProjectManagerName,
    contactPhone: section.purchaseProjectManagerPhone,
    contactEmail: contactOf(subjectOf(world.subjects, section.tendererId)).email,
  }
  const winners = winnersOf(section, world)
  const bidderList = winners.map(({ id, name, code }, index) => ({
    ...scope,
    id: recordId(section.bidSectionId, 'agreement', index + 1),
    bidderId: id,
    bidderName: name,
    bidderCode: code,
    agreementState: isSigned ? 7 : 5,
    agreementName: agreementNameOf(section),
    agreementCode: `${section.bidSectionCode}-KJ0${index + 1}`,
    startTime: contracted,
    endTime: contractEndOf(section),
    signTime: isSigned ? contracted : null,
    signFileId: isSigned ? paper(section, '框架协议（签章）') : '',
    signStatus: isSigned ? 2 : 1,
    fileId: paper(section, '框架协议附件'),
  }))
  return {
    ...section,
    ...scope,
    id: recordId(section.bidSectionId, 'frameAgreement'),
    bidderList,
  }
}

/** Framework agreements, as purchasers and as suppliers see them. */
export default service('/api/purchase-execute', {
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
})
