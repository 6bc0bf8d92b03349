import Big from 'big.js'
import { AWARD_BY } from '@/domain/award'
import { isFramework } from '@/domain/purchaseMode'
import { furtherQuotes } from '@/domain/quotes'
import { blocks, card, figure, recordScreen, rows, unit, yuan, type Row } from '@/records'
import { plainSectionNames } from '@/records/business/sectionRows'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isPresent } from '@/values'
import { confirmationRows, decision, remarks, type Confirmation, type Winner } from '../../shared/winners'

const total = ({ winBidPrice, supplyQuantity }: Winner) =>
  isPresent(winBidPrice) && isPresent(supplyQuantity) && yuan(new Big(winBidPrice!).times(supplyQuantity!).toNumber())

/** The rows with the agreed terms. A shortlist has no prices yet. */
const terms = ({ winBidForm, multipleQuote, winners }: Confirmation): Row<Winner>[] => {
  if (Number(winBidForm) === AWARD_BY.material) return byMaterial
  if (Number(winBidForm) === AWARD_BY.rate) return [['费率(%)', 'winBidProportion', unit('%')]]
  if (Number(winBidForm) !== AWARD_BY.price) return []
  return multipleQuote ? furtherQuotes(winners?.[0]) : [['成交金额(元)', 'winBidPrice', yuan]]
}

const byMaterial: Row<Winner>[] = [
  ['含税单价(元)', 'winBidPrice', yuan],
  ['含税总价(元)', total],
  ['成交数量', 'supplyQuantity', figure],
  ['成交金额合价(元)', 'totalPrice', yuan],
]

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
