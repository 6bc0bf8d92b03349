import type { World } from '.'
import { winnersOf } from './bidders'
import { subjectOf } from './companies'
import type { Section } from './projects'
import { datesOf, hasCome } from './timeline'
import { TRADES } from './trades'
import { paper } from './papers'

const terms = (section: Section) => ({
  contractName: `${section.bidSectionName}合同`,
  content: TRADES[section.tradeModeId]!.terms,
  remarksFileId: paper(section, '合同附件'),
})

/** The contract with the winner of a section, in thousands. */
export function contractOf(section: Section, world: World) {
  const purchaser = subjectOf(world.subjects, section.tendererId)
  const [winner] = winnersOf(section, world)
  return {
    ...terms(section),
    tendererName: purchaser.subjectName,
    tendererCode: purchaser.creditCode,
    bidderName: winner?.name,
    bidderCode: winner?.code,
    contractCode: `${section.bidSectionCode}-HT01`,
    contractAmount: (winner?.price ?? 0) / 1000,
    currency: 1,
    unit: 2,
    signDate: datesOf(section).contracted,
  }
}

/** All contracts of a section. A framework agreement has two, elsewhere there is one with its own files. */
export function contractsOf(section: Section, world: World) {
  const winners = hasCome(section, 'contracted', world) ? winnersOf(section, world) : []
  return {
    ...section,
    ...terms(section),
    tendererName: '',
    multipleContract: winners.length > 1,
    winContractBidders: winners.map(({ id, name, code, price }, index) => ({
      id,
      bidderName: name,
      bidderCode: code,
      contractCode: `${section.bidSectionCode}-HT0${index + 1}`,
      contractAmount: Math.round(price / winners.length),
      signDate: datesOf(section).contracted,
      contractFileId: paper(section, '合同'),
      signatureFileId: paper(section, '合同（签章）'),
    })),
  }
}
