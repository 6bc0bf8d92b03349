import { biddersOf } from '../../records/bidders'
import { projectRecord } from '../../records/projectRecords'
import { ofSection, service } from '../../service'
import type { World } from '../../world'
import { materialsOf } from '../../world/materials'
import type { Section } from '../../world/projects'
import { hasCome } from '../../world/timeline'

const askedFor = ({ materialAttribute, ...material }: ReturnType<typeof materialsOf>[number]) => ({
  ...material,
  materialCode: materialAttribute,
  projectScope: '含运输、吊装与调试',
})

/** Prices are asked for piece by piece, and seen once the deadline has passed. */
const pricesOf = (section: Section, world: World) => {
  const bidders = hasCome(section, 'opened', world) ? biddersOf(section, world) : []
  return materialsOf(section).map((material) => {
    const prices = bidders.map(({ price }) => material.unitPrice(price))
    return {
      ...askedFor(material),
      quoteBidderCount: prices.length,
      ...(prices.length && {
        minQuotePrice: Math.min(...prices),
        maxQuotePrice: Math.max(...prices),
        averageQuotePrice: Math.round(prices.reduce((sum, price) => sum + price, 0) / prices.length),
      }),
    }
  })
}

const inquiry = ofSection((section, world) => ({
  ...projectRecord(world.project(section.bidSectionId)!, world),
  publicScope: 1,
  inquiryStartTime: section.noticeStartTime,
  inquiryEndTime: section.noticeEndTime,
  materialList: materialsOf(section).map(askedFor),
  bidSectionFormalId: section.bidSectionId,
  unitList: biddersOf(section, world).map(({ name, code, contact }) => ({
    subjectName: name,
    creditCode: code,
    contactPerson: contact.name,
    contactNumber: contact.phone,
    supplierSubjectCategory: '2',
    supplierCategory: '2,22',
  })),
}))

/** Enquiries of prices. */
export default service('/api/purchase-execute', {
  'GET /{p}/purchaseProject/getInquiryProjectById': inquiry,
  'GET /{p}/purchaseProject/getInquiryProjectByBidSectionId': inquiry,
  'GET /{p}/bidQuotePrice/getQuotePriceStatistics': ofSection(pricesOf),
})
