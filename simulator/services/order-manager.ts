import { workday } from '../facts/calendar'
import { paper, recordId } from '../facts/ids'
import { offersOf } from '../records/awards'
import { biddersOf, winnersOf } from '../records/bidders'
import { contractAmountOf } from '../records/contracts'
import { projectRecord } from '../records/projectRecords'
import { ofSection, service } from '../service'
import type { World } from '../world'
import { contractEndOf, deliveryOf, materialsOf } from '../world/materials'
import { siteOf, type Section } from '../world/projects'
import { datesOf, hasCome } from '../world/timeline'

const COLUMNS = [
  { columnNameCH: '物料名称', columnNameEN: 'name' },
  { columnNameCH: '规格型号', columnNameEN: 'model' },
  { columnNameCH: '采购数量', columnNameEN: 'amount' },
  { columnNameCH: '含税单价(元)', columnNameEN: 'taxUnitPrice' },
]

/** Who works on the project of a section at its purchaser's. */
const membersOf = (section: Section, world: World) =>
  projectRecord(world.project(section.bidSectionId)!, world).memberList
const namesOfMembers = (section: Section, world: World) =>
  membersOf(section, world)
    .map(({ username }) => username)
    .join('、')

/** Orders, and enquiries that aren't tendered. */
export default service('/api/order-manager', {
  'GET /cg/order/getOrder': ofSection((section, world) => {
    const [winner] = winnersOf(section, world)
    return {
      id: recordId(section.bidSectionId, 'orderPublish'),
      orderName: `${section.bidSectionName}供货订单`,
      orderCode: `${section.bidSectionCode}-DD01`,
      relationType: 2,
      relationCode: `${section.bidSectionCode}-HT01`,
      relationName: `${section.purchaseProjectName}合同`,
      contractTypeName: '物资采购合同',
      contractAmount: contractAmountOf(section, world),
      contractEffectiveTime: datesOf(section).effective,
      contractEndTime: contractEndOf(section),
      purchaseType: 2,
      orderType: 1,
      status: 1006,
      projectUserName: namesOfMembers(section, world),
      purchaseName: section.tendererName,
      contactName: section.purchaseProjectManagerName,
      contactPhone: section.purchaseProjectManagerPhone,
      currencyCH: '人民币',
      supplierCorp: winner?.code,
      supplierName: winner?.name,
      supplierContactName: winner?.contact.name,
      supplierContactPhone: winner?.contact.phone,
      fileId: paper(section, '订单附件'),
      remark: '到货三天前通知收货人。',
      budgetAmount: section.estimatePrice / 100,
      percent: '0|0|95|0|5|0',
    }
  }),
  'GET /cg/order/getDdColumn': () => ({ templateName: '工程物资', colValue: JSON.stringify(COLUMNS) }),
  'GET /cg/order/getSupplier': ofSection((section, world) => {
    const { username: consignee, contactNumber: consigneePhone } = membersOf(section, world)[1]!
    return { consignee, consigneePhone, address: siteOf(section, world), receiveTime: deliveryOf(section) }
  }),
  'GET /cg/inventory/getId': () => 'goods',
  'GET /cg/inventory/bj/pageDdInventory': ofSection((section, world) => ({
    list: materialsOf(section).map((material) => ({
      id: material.materialCode,
      rowValue: JSON.stringify({
        name: material.materialName,
        model: material.materialAttribute,
        amount: material.purchaseQuantity,
        taxUnitPrice: material.unitPrice(contractAmountOf(section, world)) / 100,
      }),
    })),
  })),

  /** While an enquiry is open nobody may see its prices. */
  'GET /cg/inquireOrder/getFirstStep': ofSection((section, world) => ({
    id: recordId(section.bidSectionId, 'inquirePublish'),
    inquireType: 1,
    inquireCode: `XD-${section.bidSectionCode}`,
    inquireName: `${section.bidSectionName}询单`,
    endTime: section.bidEndTime,
    negoEndTime: datesOf(section).evaluated,
    activeDay: 90,
    purchaseName: section.tendererName,
    deliveryTime: deliveryOf(section),
    contactName: section.purchaseProjectManagerName,
    contactPhone: section.purchaseProjectManagerPhone,
    projectUserName: namesOfMembers(section, world),
    fileId: paper(section, '采购清单'),
    openPrice: true,
    quoteSize: 3,
    haveDeal: hasCome(section, 'confirmed', world),
  })),
  'GET /cg/inquireOrder/getSecondStep': () => ({
    inquireRuleDTO: {
      quoteRule: 1,
      openPrice: true,
      openSize: 2,
      changeCurrency: false,
      currency: '1',
      uploadFile: true,
    },
  }),
  'GET /cg/inquireSupplier/listByInquireId': ofSection((section, world) => {
    /** Nobody negotiates before the quotes are seen. */
    const isOpened = hasCome(section, 'evaluated', world)
    const contacts = new Map(biddersOf(section, world).map(({ id, contact }) => [id, contact]))
    return offersOf(section, world).map(({ id, bidderName, winBid, winBidPrice }, index) => ({
      supplierName: bidderName,
      nego: isOpened && index < 2,
      contactName: contacts.get(id)?.name,
      contactPhonePrefix: '+86',
      contactPhone: contacts.get(id)?.phone,
      currencyCh: '人民币',
      quotePrice: winBidPrice / 100,
      negoPrice: (winBidPrice * 0.98) / 100,
      negoCount: isOpened ? '1/2' : '',
      backStatus: isOpened && !index ? 1 : 0,
      backTime: !isOpened || index ? null : workday(datesOf(section).evaluated, 0, '10:20'),
      deal: hasCome(section, 'confirmed', world) ? (winBid ? 1 : 2) : 0,
      quote: true,
      endPrice: (winBidPrice * (index ? 1 : 0.98)) / 100,
    }))
  }),
})
