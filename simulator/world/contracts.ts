import type { World } from '.'
import { subjectOf } from './companies'
import type { Section } from './projects'

const terms = ({ purchaseProjectName }: Section) => ({
  contractName: `${purchaseProjectName}合同`,
  content:
    '合同价款按实际供应量据实结算，单价在协议期内随市场信息价每季度调整一次；货到验收后 30 日内支付 95%，余款作为质量保证金，质保期满后无息退还。',
  remarksFileId: 'attachments',
})

/** The contract with the winner of a section, in thousands. */
export function contractOf(section: Section, world: World) {
  const [purchaser, winner] = [section.tendererId, section.bidders[0]].map((id) => subjectOf(world.subjects, id))
  return {
    ...terms(section),
    tendererName: purchaser.subjectName,
    tendererCode: purchaser.creditCode,
    bidderName: winner.subjectName,
    bidderCode: winner.creditCode,
    contractCode: `${section.bidSectionCode}-HT01`,
    contractAmount: section.estimatePrice / 1000,
    currency: 1,
    unit: 2,
    signDate: world.time.day(-3, '15:00'),
  }
}

/** All contracts of a section. A framework agreement has two, elsewhere there is one with its own files. */
export function contractsOf(section: Section, world: World) {
  const winners = section.bidders.slice(0, section.purchasePatternCode === 3 ? 2 : 1)
  return {
    ...section,
    ...terms(section),
    tendererName: '',
    multipleContract: winners.length > 1,
    winContractBidders: winners.map((id, index) => ({
      id,
      bidderName: subjectOf(world.subjects, id).subjectName,
      bidderCode: subjectOf(world.subjects, id).creditCode,
      contractCode: `${section.bidSectionCode}-HT0${index + 1}`,
      contractAmount: section.estimatePrice / winners.length,
      signDate: world.time.day(-3 + index, '15:00'),
      contractFileId: 'document',
      signatureFileId: 'document',
    })),
  }
}
