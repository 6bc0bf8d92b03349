import { ofSection, paged, service } from '../../service'
import { awardFormOf } from '../../world/awards'
import { winnersOf } from '../../world/bidders'
import { expertsOf } from '../../world/experts'
import { agencyChargeOf, FEE_OF_EXPERT, PLATFORM_FEE } from '../../world/fees'
import { paper, recordId } from '../../world/ids'
import { subjectOf } from '../../world/companies'

const [PLATFORM, EXPERTS, AWARD, AGENCY] = [1, 3, 4, 5]

/** What an award costs its winner and its tenderer. */
export default service('/api/purchase-cost', {
  'POST /cg/servicecharge/getInitAgency': ofSection((section, world) => {
    const { winBidForm, currency, multipleCurrency } = awardFormOf(section)
    const nameOf = (id: string) => subjectOf(world.subjects, id).subjectName
    const winners = winnersOf(section, world)
    const { contractAmount, amount: ofAgency, paidAt } = agencyChargeOf(section, world)
    const isPaid = paidAt <= world.time.now()
    const fee = (type: number, each: number, more: object) => ({
      id: recordId(section.bidSectionId, 'fee', type),
      type,
      paymentUnit: nameOf(type === AGENCY || type === AWARD ? section.agencyId || '501' : '509'),
      payment: 2,
      payCostObject: 1,
      amount: each * winners.length,
      calMethod: 5,
      fixAmount: each,
      payChargeWay: 103,
      payStatus: isPaid ? 3 : 0,
      canModifyAmount: type === AWARD,
      winBidForm,
      remark: '',
      attachId: '',
      details: winners.map(({ id, name }) => ({
        id: recordId(section.bidSectionId, `fee${type}`, Number(id)),
        bidderName: name,
        type,
        winBidForm,
        bidAmount: contractAmount,
        currency,
        unit: 1,
        winBidProportion: 100,
        calMethod: 2,
        multipleCurrency,
        multiCurrencyConvertAmount: contractAmount,
        actualAmount: each,
        payStatus: isPaid ? 3 : 0,
        calProcess:
          type === AWARD
            ? `${(contractAmount / 1_000_000).toFixed(2)} 万元按标准累进制计算，合计 ${(each / 100).toFixed(2)} 元。`
            : `固定金额 ${each / 100} 元。`,
      })),
      ...more,
    })
    return [
      fee(PLATFORM, PLATFORM_FEE, {}),
      ...(section.agencyId
        ? [
            fee(AWARD, ofAgency, {
              calMethod: 2,
              remark: '领取通知书前缴清。',
              attachId: paper(section, '代理服务费通知'),
            }),
          ]
        : []),
      fee(EXPERTS, 0, {
        payCostObject: 2,
        calMethod: null,
        amount: expertsOf(section).length * FEE_OF_EXPERT,
        details: [],
      }),
    ]
  }),
  'GET /cg/servicecharge/getChargeReorderList': () => paged([]),
})
