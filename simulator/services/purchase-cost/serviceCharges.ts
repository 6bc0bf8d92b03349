import { ofSection, paged, service } from '../../service'
import { awardFormOf } from '../../world/awards'
import { winnersOf } from '../../world/bidders'
import { expertsOf } from '../../world/experts'
import { agencyFeeOf, FEE_OF_EXPERT, PLATFORM_FEE } from '../../world/fees'
import { recordId } from '../../world/ids'
import { subjectOf } from '../../world/companies'
import { datesOf } from '../../world/timeline'
import { paper } from '../../world/papers'

const [PLATFORM, EXPERTS, AWARD, AGENCY] = [1, 3, 4, 5]

/** What an award costs its winner and its tenderer. */
export default service('/api/purchase-cost', {
  'POST /cg/servicecharge/getInitAgency': ofSection((section, world) => {
    const { winBidForm, currency, multipleCurrency } = awardFormOf(section)
    const nameOf = (id: string) => subjectOf(world.subjects, id).subjectName
    const [winner] = winnersOf(section, world)
    const isPaid = datesOf(section).contracted < world.time.now()
    const fee = (type: number, amount: number, more: object) => ({
      id: recordId(section.bidSectionId, 'fee', type),
      type,
      paymentUnit: nameOf(type === AGENCY || type === AWARD ? section.agencyId || '501' : '509'),
      payment: 2,
      payCostObject: 1,
      amount,
      calMethod: 5,
      fixAmount: amount,
      payChargeWay: 103,
      payStatus: isPaid ? 3 : 0,
      canModifyAmount: type === AWARD,
      winBidForm,
      remark: '',
      attachId: '',
      details: winnersOf(section, world).map(({ id, name, price }) => ({
        id: recordId(section.bidSectionId, `fee${type}`, Number(id)),
        bidderName: name,
        type,
        winBidForm,
        bidAmount: price,
        currency,
        unit: 1,
        winBidProportion: 100,
        calMethod: 2,
        multipleCurrency,
        multiCurrencyConvertAmount: price,
        actualAmount: amount,
        payStatus: isPaid ? 3 : 0,
        calProcess: `${(price / 1_000_000).toFixed(2)} 万元按标准累进制计算，合计 ${(amount / 100).toFixed(2)} 元。`,
      })),
      ...more,
    })
    return [
      fee(PLATFORM, PLATFORM_FEE, {}),
      ...(section.agencyId
        ? [
            fee(AWARD, agencyFeeOf(winner?.price ?? section.estimatePrice), {
              calMethod: 2,
              remark: '领取通知书前缴清。',
              attachId: paper(section, '代理服务费通知'),
            }),
          ]
        : []),
      fee(EXPERTS, expertsOf(section).length * FEE_OF_EXPERT, { payCostObject: 2, calMethod: null, details: [] }),
    ]
  }),
  'GET /cg/servicecharge/getChargeReorderList': () => paged([]),
})
