import { ofEachSection, ofSection, service } from '../../service'
import type { World } from '../../world'
import { recordId } from '../../world/ids'
import { awardDates, briefly, type Section } from '../../world/projects'
import { reached } from '../../world/steps'

/** Types of fee orders: for the platform before the bid, for the agency and the experts after the award. */
const FEES: [type: number, amount: number, payStatus: number][] = [
  [1, 80_000, 3],
  [4, 12_640_000, 3],
  [5, 960_000, 0],
]

/** What a supplier owes for a section. */
const ordersOf = (section: Section, { time }: World, { name, phone }: { name: string; phone: string }) =>
  FEES.filter(([type]) => type === 1 || (section.agencyId && reached(section, 'award'))).map(
    ([type, amount, payStatus]) => {
      const paid = payStatus === 3 ? Math.min(time.now(), section.noticeEndTime + type * 86_400_000) : null
      return {
        id: recordId(section.bidSectionId, 'order', type),
        type,
        calType: 1,
        amount,
        orderNum: `DD${section.bidSectionCode.replaceAll('-', '')}${type}`,
        payType: 1,
        contactName: name,
        contactPhone: phone,
        payStatus,
        paySucTime: paid,
        invoiceStatus: paid ? 2 : 0,
        invoiceIssueTime: paid && paid + 86_400_000,
      }
    },
  )

const serviceCharge = (section: Section) =>
  reached(section, 'award') && section.agencyId
    ? {
        ...briefly(section),
        id: recordId(section.bidSectionId, 'serviceCharge'),
        status: 3,
        issueTime: awardDates(section).confirmed,
        submitTime: awardDates(section).confirmed,
      }
    : null

/** Fees of suppliers, and what the agency charges. */
export default service('/api/purchase-cost', {
  'GET /tb/order/getPayWay': () => [
    { code: 1, name: '支付宝' },
    { code: 2, name: '微信' },
  ],
  'GET /tb/order/getOrderByBidSectionId': ofSection(
    (section, world, { type }, { account }) =>
      ordersOf(section, world, account.person).find((order) => order.type === Number(type)) ?? null,
  ),
  'GET /tb/order/getOrderListByBidSectionId': ofSection((section, world, _, { account }) =>
    ordersOf(section, world, account.person),
  ),
  'GET /cg/servicecharge/getServiceChargeListByProjectId': ofEachSection(serviceCharge),
  'GET /cg/servicecharge/getServiceChargeListByBidSectionId': ofSection(serviceCharge),
})
