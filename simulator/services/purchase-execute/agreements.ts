import { ofSection, service } from '../../service'
import type { World } from '../../world'
import { winnersOf } from '../../world/bidders'
import { recordId } from '../../world/ids'
import { awardDates, type Section } from '../../world/projects'

const DAY = 86_400_000

/** The framework agreements of a section, one with each company of the shortlist. The last is still to be signed. */
function agreementOf(section: Section, world: World) {
  const { contracted } = awardDates(section)
  const scope = { agencySubjectName: section.tenderAgencyName, agreementUseRange: '集团本部及全部子公司' }
  const winners = winnersOf(section, world)
  const bidderList = winners.map(({ id, name, code, contact, price }, index) => ({
    ...scope,
    id: recordId(section.bidSectionId, 'agreement', index + 1),
    bidderId: id,
    bidderName: name,
    bidderCode: code,
    contactPerson: contact.name,
    contactPhone: contact.phone,
    contactEmail: contact.email,
    agreementState: index && index === winners.length - 1 ? 5 : 7,
    agreementName: `${section.purchaseProjectName}框架协议`,
    agreementCode: `${section.bidSectionCode}-KJ0${index + 1}`,
    agreementAmount: price,
    startTime: contracted,
    endTime: contracted + 365 * DAY,
    signTime: contracted,
    signFileId: 'document',
    signStatus: index && index === winners.length - 1 ? 1 : 2,
    fileId: 'attachments',
  }))
  return {
    ...section,
    ...scope,
    id: recordId(section.bidSectionId, 'frameAgreement'),
    contactPerson: '高敏言',
    contactPhone: '13800050167',
    contactEmail: 'gaominyan@501.example',
    bidderList,
  }
}

/** Framework agreements, as purchasers and as suppliers see them. */
export default service('/api/purchase-execute', {
  'GET /{p}/frameAgreement/getByBidSectionId': ofSection(agreementOf),
  'GET /tb/frameAgreement/view': ofSection((section, world, _, { account }) => {
    const { bidderList, ...agreement } = agreementOf(section, world)
    return {
      ...agreement,
      ...(bidderList.find(({ bidderId }) => bidderId === account.subject?.subjectId) ?? bidderList[0]),
    }
  }),
})
