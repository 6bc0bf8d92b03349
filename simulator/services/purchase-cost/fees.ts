import { workday } from '../../facts/calendar'
import { paper, recordId } from '../../facts/ids'
import { awardFormOf } from '../../records/awards'
import { biddersOf, ownOf } from '../../records/bidders'
import { applicationOf, drafted, inOtherCodes } from '../../records/drafts'
import { expertsOf } from '../../records/experts'
import { agencyChargesOf, FEE_OF_EXPERT, PLATFORM_FEE } from '../../records/fees'
import { ofEachSection, ofSection, paged, service } from '../../service'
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
  const isOwed = serviceCharge(section, world)?.isOver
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

const [EXPERTS, AWARD] = [3, 4]
const [BY_WINNER, BY_TENDERER] = [1, 2]

const chargeOf = (section: Section, world: World) => ({
  id: recordId(section.bidSectionId, 'expertServiceCharge'),
  bidSectionName: section.bidSectionName,
  bidSectionCode: section.bidSectionCode,
  purchaseProjectName: section.purchaseProjectName,
  purchaseProjectCode: section.purchaseProjectCode,
  totalAmount: expertsOf(section).length * FEE_OF_EXPERT,
  impowerAttachId: paper(section, '专家费委托书'),
  purchaseOrderDTOList: expertsOf(section).map(({ name, phone, certNo, account }, index) => ({
    orderNum: `ZJ${section.bidSectionCode.replaceAll('-', '')}${index + 1}`,
    payStatus: hasCome(section, 'notified', world) ? 3 : 1,
    expertName: name,
    expertPhone: phone,
    expertCode: certNo,
    amount: FEE_OF_EXPERT,
    payeeAccountNo: account,
    payeeUnit: name,
  })),
})

/** What suppliers, winners and tenderers pay for a section. */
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

  'POST /cg/servicecharge/getInitAgency': ofSection((section, world) => {
    const { winBidForm, currency, multipleCurrency } = awardFormOf(section)
    const charges = agencyChargesOf(section, world)
    const payStatus = charged(section, world)?.isOver ? 3 : 0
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
              remark: `${charges.length > 1 ? '采购金额由入围供应商平均分摊计费，' : ''}收到通知书后 5 日内缴清。`,
              attachId: paper(section, '代理服务费通知'),
              details: charges.map(({ bidderId, name, contractAmount, amount, calProcess }) => ({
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
                calProcess,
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

  'GET /cg/chargeManage/expertServiceCharge/getDetailById': ofSection(chargeOf),
  'GET /cg/chargeManage/getApproveList': ofSection((section, world) => {
    const application = applicationOf(section, 'expertServiceCharge', world)
    if (!application) return []
    const { approveName, endAt } = application.decisions.at(-1)!
    return [
      {
        submitter: application.applicant.name,
        submitTime: application.createTime,
        comfierIName: approveName,
        status: 3,
        confirmTime: endAt,
        reason: '人数与标准相符',
      },
    ]
  }),
})
