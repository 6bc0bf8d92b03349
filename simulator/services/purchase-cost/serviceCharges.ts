import { ofSection, paged, service } from '../../service'
import { awardFormOf } from '../../world/awards'
import { winnersOf } from '../../world/bidders'
import { timeText } from '../../world/calendar'
import { recordId } from '../../world/ids'
import { subjectOf } from '../../world/companies'

const [PLATFORM, EXPERTS, AWARD, AGENCY] = [1, 3, 4, 5]

/** What an award costs its winner and its tenderer. */
export default service('/api/purchase-cost', {
  'POST /cg/servicecharge/getInitAgency': ofSection((section, world) => {
    const { winBidForm, currency, multipleCurrency } = awardFormOf(section)
    const nameOf = (id: string) => subjectOf(world.subjects, id).subjectName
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
      payStatus: 3,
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
        winBidProportion: 93.5,
        calMethod: 2,
        multipleCurrency,
        multiCurrencyConvertAmount: Math.round(price * 7.1),
        actualAmount: amount,
        payStatus: 3,
        calProcess: `${(price / 1_000_000).toFixed(2)} 万元按标准累进制计算，合计 ${(amount / 100).toFixed(2)} 元。`,
      })),
      ...more,
    })
    return [
      fee(PLATFORM, 80_000, {}),
      ...(section.agencyId
        ? [fee(AWARD, 12_640_000, { calMethod: 2, remark: '领取通知书前缴清。', attachId: 'document' })]
        : []),
      fee(EXPERTS, 960_000, { payCostObject: 2, payStatus: 1, calMethod: null }),
    ]
  }),
  'GET /cg/servicecharge/getChargeReorderList': (_, { world }) =>
    paged([
      {
        createTime: timeText(world.time.day(-6, '10:12')),
        creatorName: '周以宁',
        modifyContent: '服务费由 131,800.00 元改为 126,400.00 元',
        modifyReason: '按合同约定下浮',
      },
    ]),
})
