import { AWARD_BY, wonBy } from '@/domain/award'
import { isFramework } from '@/domain/purchaseMode'
import { findMultiCurrencyListByUnit } from '@/domain/services/dictionaries'
import { blocks, card, recordScreen, rows } from '@/records'
import { plainSectionNames } from '@/records/business/sectionRows'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { confirmationRows, decision, remarks, terms, type Confirmation } from '../../shared/winners'

export default recordScreen({
  isFoundAlone: true,
  record: ({ businessId: id, bidSectionId }) =>
    accepted(purchaseExecuteApi.confirmwinbidderView<Confirmation>({ id, bidSectionId })),
  names: { currencies: () => findMultiCurrencyListByUnit('currency_type') },
  view: (confirmation, { currencies }) => [
    rows('基本信息', confirmation, [...plainSectionNames, ...confirmationRows]),
    card(`选择${isFramework(confirmation) ? '入围' : '成交'}供应商`, [
      blocks('', confirmation.winners ?? [], [
        ...decision(confirmation),
        // A shortlist has no prices yet.
        ...(wonBy(confirmation) === AWARD_BY.shortlist ? [] : terms('成交金额(元)', confirmation, currencies)),
      ]),
      wonBy(confirmation) === AWARD_BY.price && remarks(confirmation),
    ]),
  ],
})
