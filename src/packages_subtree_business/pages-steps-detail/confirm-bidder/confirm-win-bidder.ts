import { findMultiCurrencyListByUnit } from '@/domain/services/dictionaries'
import { blocks, card, code, figure, files, recordScreen, rows, time, unit } from '@/records'
import { awardRows } from '@/records/business/sectionRows'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { AWARD_FORMS, priceRow, type Confirmation } from '../../shared/winners'

export default recordScreen({
  isFoundAlone: true,
  record: ({ businessId: id, bidSectionId = '' }) =>
    accepted(purchaseExecuteApi.confirmwinbidderView<Confirmation>({ id, bidSectionId })),
  names: { currencies: () => findMultiCurrencyListByUnit('currency_type') },
  view(confirmation, { currencies }) {
    const bidders = confirmation.winners ?? []
    return [
      rows('基本信息', confirmation, [
        ...awardRows,
        ['供应商总数', 'supplierNumber', figure],
        ['变更次数', 'changeTimes', unit('次')],
        ['授标形式', 'winBidForm', code(AWARD_FORMS)],
        ['评审时间', 'bidEvaluationTime', time],
      ]),
      blocks(
        '中标人',
        bidders.filter(({ winBid }) => winBid),
        [['中标人名称', 'bidderName'], priceRow('中标金额（元）', confirmation, currencies)],
      ),
      blocks(
        '未中标人',
        bidders.filter(({ winBid }) => !winBid),
        [['供应商名称', 'bidderName'], priceRow('报价（元）', confirmation, currencies)],
      ),
      card('备注', [confirmation.remarks]),
      card('附件', files(confirmation.remarksFileId)),
    ]
  },
})
