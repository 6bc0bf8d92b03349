import { AWARD_BY } from '@/domain/award'
import { isFramework } from '@/domain/purchaseMode'
import { furtherQuotes } from '@/domain/quotes'
import { blocks, card, recordScreen, rows, unit, yuan, type Row } from '@/records'
import { plainSectionNames } from '@/records/business/sectionRows'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { confirmationRows, decision, ofMaterial, remarks, type Confirmation, type Winner } from '../../shared/winners'

/** The rows with the agreed terms. A shortlist has no prices yet. */
const terms = ({ winBidForm, multipleQuote, winners }: Confirmation): Row<Winner>[] => {
  if (Number(winBidForm) === AWARD_BY.material) return ofMaterial
  if (Number(winBidForm) === AWARD_BY.rate) return [['费率(%)', 'winBidProportion', unit('%')]]
  if (Number(winBidForm) !== AWARD_BY.price) return []
  return multipleQuote ? furtherQuotes(winners?.[0]) : [['成交金额(元)', 'winBidPrice', yuan]]
}

export default recordScreen({
  isFoundAlone: true,
  record: ({ businessId: id, bidSectionId }) =>
    accepted(purchaseExecuteApi.confirmwinbidderView<Confirmation>({ id, bidSectionId })),
  view: (confirmation) => [
    rows('基本信息', confirmation, [...plainSectionNames, ...confirmationRows]),
    card(`选择${isFramework(confirmation) ? '入围' : '成交'}供应商`, [
      blocks('', confirmation.winners ?? [], [...decision(confirmation), ...terms(confirmation)]),
      Number(confirmation.winBidForm) === AWARD_BY.price && remarks(confirmation),
    ]),
  ],
})
