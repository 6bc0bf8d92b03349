import { paper, recordId } from '../../facts/ids'
import { awardFormOf } from '../../records/awards'
import { expertsOf } from '../../records/experts'
import { agencyChargesOf, FEE_OF_EXPERT } from '../../records/fees'
import { ofSection, paged, service } from '../../service'
import { hasCome } from '../../world/timeline'

const [EXPERTS, AWARD] = [3, 4]
const [BY_WINNER, BY_TENDERER] = [1, 2]

/** What an award costs its winner and its tenderer. The platform was paid when suppliers registered. */
export default service('/api/purchase-cost', {
  'POST /cg/servicecharge/getInitAgency': ofSection((section, world) => {
    const { winBidForm, currency, multipleCurrency } = awardFormOf(section)
    const charges = agencyChargesOf(section, world)
    const payStatus = hasCome(section, 'notified', world) ? 3 : 0
    const common = { payment: 2, payStatus, winBidForm, remark: '', attachId: '', details: [] }
    return [
      ...(section.agencyId
        ? [
            {
              ...common,
              id: recordId(section.bidSectionId, 'fee', AWARD),
              type: AWARD,
              paymentUnit: section.tenderAgencyName,
              payCostObject: BY_WINNER,
              amount: charges.reduce((sum, { amount }) => sum + amount, 0),
              calMethod: 2,
              payChargeWay: 103,
              canModifyAmount: true,
              remark: '领取通知书前缴清。',
              attachId: paper(section, '代理服务费通知'),
              details: charges.map(({ bidderId, name, contractAmount, amount }) => ({
                id: recordId(section.bidSectionId, `fee${AWARD}`, Number(bidderId)),
                bidderName: name,
                type: AWARD,
                winBidForm,
                bidAmount: contractAmount,
                currency,
                unit: 1,
                winBidProportion: 100,
                calMethod: 2,
                multipleCurrency,
                multiCurrencyConvertAmount: contractAmount,
                actualAmount: amount,
                payStatus,
                calProcess: `${(contractAmount / 1_000_000).toFixed(2)} 万元按标准累进制计算，合计 ${(amount / 100).toFixed(2)} 元。`,
              })),
            },
          ]
        : []),
      {
        ...common,
        id: recordId(section.bidSectionId, 'fee', EXPERTS),
        type: EXPERTS,
        paymentUnit: '评标专家',
        payCostObject: BY_TENDERER,
        amount: expertsOf(section).length * FEE_OF_EXPERT,
        canModifyAmount: false,
      },
    ]
  }),
  'GET /cg/servicecharge/getChargeReorderList': () => paged([]),
})
