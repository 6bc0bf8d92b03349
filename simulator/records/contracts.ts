import { contactOf, subjectOf } from '../facts/companies'
import { paper, recordId } from '../facts/ids'
import { tradeOf } from '../facts/trades'
import type { World } from '../world'
import { contractEndOf } from '../world/materials'
import type { Section } from '../world/projects'
import { datesOf, hasCome, isShortlist } from '../world/timeline'
import { winnersOf } from './bidders'

/** What the contract of a section is called and says. */
export const termsOf = (section: Section) => ({
  contractName: isShortlist(section) ? agreementNameOf(section) : `${section.bidSectionName}合同`,
  content: tradeOf(section).terms,
  remarksFileId: paper(section, '合同附件'),
})

/** What a changed contract has in addition. */
export const SUPPLEMENT = '补充约定：质保期延长一年，其他条款不变。'

export const agreementNameOf = ({ purchaseProjectName }: Section) =>
  `${purchaseProjectName.replace(/(框架协议)?采购$/, '')}框架协议`

/** What the first contract of a section is about, in cents. */
export const contractAmountOf = (section: Section, world: World) => winnersOf(section, world)[0]?.price ?? 0

/** The contract with the winner of a section. */
export function contractOf(section: Section, world: World) {
  const purchaser = subjectOf(world.subjects, section.tendererId)
  const [winner] = winnersOf(section, world)
  return {
    ...termsOf(section),
    tendererName: purchaser.subjectName,
    tendererCode: purchaser.creditCode,
    bidderName: winner?.name,
    bidderCode: winner?.code,
    contractCode: `${section.bidSectionCode}-HT01`,
    contractAmount: isShortlist(section) ? null : contractAmountOf(section, world),
    currency: 1,
    unit: 1,
    signDate: datesOf(section).contracted,
  }
}

/** All contracts of a section. A framework agreement has two, elsewhere there is one with its own files. */
export function contractsOf(section: Section, world: World) {
  const winners = hasCome(section, 'contracted', world) ? winnersOf(section, world) : []
  return {
    ...section,
    ...termsOf(section),
    tendererName: '',
    multipleContract: winners.length > 1,
    winContractBidders: winners.map(({ id, name, code, contact, price }, index) => ({
      id,
      bidderName: name,
      representName: contact.name,
      representMobile: contact.phone,
      bidderCode: code,
      contractCode: `${section.bidSectionCode}-HT0${index + 1}`,
      contractAmount: isShortlist(section) ? null : price,
      signDate: datesOf(section).contracted,
      contractFileId: paper(section, '合同'),
      signatureFileId: paper(section, '合同（签章）'),
    })),
  }
}

/** The framework agreements of a section, one with each company of the shortlist. */
export function agreementOf(section: Section, world: World) {
  const { contracted, effective } = datesOf(section)
  const isSigned = hasCome(section, 'contracted', world)
  const scope = {
    agencySubjectName: section.tendererName,
    /** The company and those below it. */
    agreementUseRange: 1,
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
    agreementState: hasCome(section, 'effective', world) ? 7 : isSigned ? 6 : 5,
    agreementName: agreementNameOf(section),
    agreementCode: `${section.bidSectionCode}-HT0${index + 1}`,
    startTime: effective,
    endTime: contractEndOf(section),
    signTime: isSigned ? contracted : null,
    signFileId: isSigned ? paper(section, `${name}框架协议（签章）`) : '',
    signStatus: isSigned ? 2 : 1,
    agreementFileId: paper(section, `${name}框架协议`),
    priceListFileId: paper(section, `${name}价格清单`),
    agreementDescription: tradeOf(section).terms,
  }))
  return { ...section, ...scope, id: recordId(section.bidSectionId, 'frameAgreement'), bidderList }
}
