import { workday } from '../../facts/calendar'
import { recordId } from '../../facts/ids'
import { biddersOf, ownOf } from '../../records/bidders'
import { applicationOf, drafted, inOtherCodes } from '../../records/drafts'
import { agencyChargesOf, PLATFORM_FEE } from '../../records/fees'
import { ofEachSection, ofSection, service } from '../../service'
import type { Account, World } from '../../world'
import type { Section } from '../../world/projects'
import { hasCome } from '../../world/timeline'

const [PLATFORM, AGENCY] = [1, 4]
const [OPEN, PAID] = [0, 3]
const [ONLINE, OFFLINE] = [1, 99]
/** Invoices of agencies have codes of their own. */
const INVOICED: Record<number, number> = { [PLATFORM]: 2, [AGENCY]: 3 }

/** What a supplier owes for a section: everybody the platform, and its winner the agency. */
function ordersOf(section: Section, world: World, account: Account) {
  const own = ownOf(biddersOf(section, world), account)
  if (!own) return []
  const isOwed = section.agencyId && hasCome(section, 'notified', world)
  const charges = isOwed ? agencyChargesOf(section, world).filter(({ bidderId }) => bidderId === own.bidderId) : []
  return [
    { type: PLATFORM, amount: PLATFORM_FEE, paidAt: workday(own.joinedAt, 1, '09:05') },
    ...charges.map((charge) => ({ type: AGENCY, ...charge })),
  ].map(({ type, amount, paidAt }) => {
    const invoicedAt = workday(paidAt, 0, '17:20')
    const [isPaid, isInvoiced] = [paidAt, invoicedAt].map((time) => time <= world.time.now())
    return {
      id: recordId(section.bidSectionId, 'order', type),
      type,
      calType: 1,
      amount,
      orderNum: `DD${section.bidSectionCode.replaceAll('-', '')}${type}`,
      payType: type === AGENCY ? OFFLINE : ONLINE,
      contactName: own.contact.name,
      contactPhone: own.contact.phone,
      payStatus: isPaid ? PAID : OPEN,
      paySucTime: isPaid ? paidAt : null,
      invoiceStatus: isInvoiced ? INVOICED[type] : 0,
      invoiceIssueTime: isInvoiced ? invoicedAt : null,
    }
  })
}

const charged = drafted('resultEnd', 'notified', 'serviceCharge', (section, world, _, status) => {
  const submitTime = status ? applicationOf(section, 'serviceCharge', world)?.createTime : null
  return { status: inOtherCodes(status), submitTime, issueTime: submitTime }
})
/** Where nobody was entrusted, nobody charges. */
export const serviceCharge = (section: Section, world: World) => (section.agencyId ? charged(section, world) : null)

/** Fees of suppliers, and what the agency charges. */
export default service('/api/purchase-cost', {
  'GET /tb/order/getPayWay': () => [
    { code: 1, name: '支付宝' },
    { code: 2, name: '微信' },
  ],
  'GET /tb/order/getOrderByBidSectionId': ofSection(
    (section, world, { type }, { account }) =>
      ordersOf(section, world, account).find((order) => order.type === Number(type)) ?? null,
  ),
  'GET /tb/order/getOrderListByBidSectionId': ofSection((section, world, _, { account }) =>
    ordersOf(section, world, account),
  ),
  'GET /cg/servicecharge/getServiceChargeListByProjectId': ofEachSection(serviceCharge),
  'GET /cg/servicecharge/getServiceChargeListByBidSectionId': ofSection(serviceCharge),
})
