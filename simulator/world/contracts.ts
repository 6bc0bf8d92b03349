import type { World } from '.'
import { winnersOf } from './bidders'
import { subjectOf } from './companies'
import { awardDates, type Section } from './projects'

const terms = ({ purchaseProjectName }: Section) => ({
  contractName: `${purchaseProjectName}合同`,
  content:
    '合同价款按实际供应量据实结算，单价在协议期内随市场信息价每季度调整一次；货到验收后 30 日内支付 95%，余款作为质量保证金，质保期满后无息退还。',
  remarksFileId: 'attachments',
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
    signDate: awardDates(section).contracted,
  }
}

/** All contracts of a section. A framework agreement has two, elsewhere there is one with its own files. */
export function contractsOf(section: Section, world: World) {
  const winners = winnersOf(section, world)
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
      contractAmount: price,
      signDate: awardDates(section).contracted,
      contractFileId: 'document',
      signatureFileId: 'document',
    })),
  }
}
