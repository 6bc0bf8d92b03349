import { AWARD_BY, wonBy } from '@/domain/award'
import { findMultiCurrencyListByUnit } from '@/domain/services/dictionaries'
import { blocks, card, code, figure, files, recordScreen, rows, time, unit } from '@/records'
import { awardRows } from '@/records/business/sectionRows'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isOne } from '@/values'
import { AWARD_FORMS, material, price, terms, type WinBidderConfirmation } from '../../shared/winners'

export default recordScreen({
  record: ({ businessId: id, bidSectionId = '' }) =>
    accepted(purchaseExecuteApi.confirmwinbidderView<WinBidderConfirmation>({ id, bidSectionId })),
  more: { currencies: () => findMultiCurrencyListByUnit('currency_type') },
  view(confirmation, { currencies }) {
    const suppliers = (title: string, hasWon: boolean, name: string, amount: string) =>
      blocks(
        title,
        (confirmation.winners ?? []).filter(({ winBid }) => isOne(winBid) === hasWon),
        [
          [name, 'bidderName'],
          material(confirmation),
          // The terms name only the rate.
          wonBy(confirmation) === AWARD_BY.rate && price(amount, currencies),
          ...terms(amount, confirmation, currencies),
        ],
      )
    return [
      rows('基本信息', confirmation, [
        ...awardRows,
        ['供应商总数', 'supplierNumber', figure],
        ['变更次数', 'changeTimes', unit('次')],
        ['授标形式', 'winBidForm', code(AWARD_FORMS)],
        ['评审时间', 'bidEvaluationTime', time],
      ]),
      suppliers('中标人', true, '中标人名称', '中标金额（元）'),
      suppliers('未中标人', false, '供应商名称', '报价（元）'),
      card('备注', [confirmation.remarks]),
      card('附件', files(confirmation.remarksFileId)),
    ]
  },
})
