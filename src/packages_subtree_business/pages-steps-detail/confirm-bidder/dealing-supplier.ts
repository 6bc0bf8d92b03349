import { AWARD_BY, wonBy } from '@/domain/award'
import { isFramework } from '@/domain/purchaseMode'
import { furtherQuotes } from '@/domain/quotes'
import { findMultiCurrencyListByUnit } from '@/domain/services/dictionaries'
import { blocks, card, recordScreen, rows, type Row } from '@/records'
import { plainSectionNames } from '@/records/business/sectionRows'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import {
  confirmationRows,
  decision,
  ofMaterial,
  priceRow,
  remarks,
  type Confirmation,
  type Winner,
} from '../../shared/winners'

/** The rows with the agreed terms. A shortlist has no prices yet. */
function terms(confirmation: Confirmation, currencies?: object[]): Row<Winner>[] {
  const form = wonBy(confirmation)
  if (form === AWARD_BY.material) return ofMaterial(confirmation, currencies)
  if (form === AWARD_BY.price && confirmation.multipleQuote) return furtherQuotes(confirmation.winners?.[0])
  return form === AWARD_BY.price || form === AWARD_BY.rate ? [priceRow('成交金额(元)', confirmation, currencies)] : []
}

export default recordScreen({
  isFoundAlone: true,
  record: ({ businessId: id, bidSectionId }) =>
    accepted(purchaseExecuteApi.confirmwinbidderView<Confirmation>({ id, bidSectionId })),
  names: { currencies: () => findMultiCurrencyListByUnit('currency_type') },
  view: (confirmation, { currencies }) => [
    rows('基本信息', confirmation, [...plainSectionNames, ...confirmationRows]),
    card(`选择${isFramework(confirmation) ? '入围' : '成交'}供应商`, [
      blocks('', confirmation.winners ?? [], [...decision(confirmation), ...terms(confirmation, currencies)]),
      wonBy(confirmation) === AWARD_BY.price && remarks(confirmation),
    ]),
  ],
})
