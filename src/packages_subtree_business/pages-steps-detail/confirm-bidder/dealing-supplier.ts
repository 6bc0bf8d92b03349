import { AWARD_BY, wonBy } from '@/domain/award'
import { isFramework } from '@/domain/purchaseMode'
import { findMultiCurrencyListByUnit } from '@/domain/services/dictionaries'
import { blocks, card, recordScreen, rows } from '@/records'
import { plainSectionNames } from '@/records/business/sectionRows'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import {
  confirmationRows,
  decision,
  remarks,
  severalQuotes,
  terms,
  type WinBidderConfirmation,
} from '../../shared/winners'

/** A shortlist has no prices yet, and several quotes stand in place of one. */
function offer(confirmation: WinBidderConfirmation, currencies?: object[]) {
  const quotes = severalQuotes(confirmation)
  const form = wonBy(confirmation)
  const isWithoutPrice = form === AWARD_BY.shortlist || (form === AWARD_BY.price && quotes.length > 0)
  return isWithoutPrice ? quotes : terms('成交金额(元)', confirmation, currencies)
}

export default recordScreen({
  record: ({ businessId: id, bidSectionId }) =>
    accepted(purchaseExecuteApi.confirmwinbidderView<WinBidderConfirmation>({ id, bidSectionId })),
  more: { currencies: () => findMultiCurrencyListByUnit('currency_type') },
  view: (confirmation, { currencies }) => [
    rows('基本信息', confirmation, [...plainSectionNames, ...confirmationRows]),
    card(`选择${isFramework(confirmation) ? '入围' : '成交'}供应商`, [
      blocks('', confirmation.winners ?? [], [...decision(confirmation), ...offer(confirmation, currencies)]),
      wonBy(confirmation) === AWARD_BY.price && remarks(confirmation),
    ]),
  ],
})
