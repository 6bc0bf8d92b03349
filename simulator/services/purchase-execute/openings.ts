import { paper } from '../../facts/ids'
import { biddersOf, knownBidders } from '../../records/bidders'
import { reportNameOf } from '../../records/experts'
import { projectRecord } from '../../records/projectRecords'
import { ofEachAnnounced, ofSection, service } from '../../service'
import type { World } from '../../world'
import { deliveryOf, materialsOf } from '../../world/materials'
import { briefly, type Section } from '../../world/projects'
import { hasCome, isCompetition, stateFrom } from '../../world/timeline'
import { files } from './bids'

/** Where too few have bid, nothing is opened. */
const [OPEN, END, FAILED] = [2, 3, 4]

export function opening(section: Section, world: World) {
  const status = section.twist === 'failed' ? FAILED : stateFrom(section, world, 'opened', 'evaluation')
  const { length } = biddersOf(section, world)
  return {
    ...briefly(section),
    bidOpenTime: section.bidOpenTime,
    status,
    bidderNum: length,
    bidOpenBidderNum: [OPEN, END].includes(status) ? length : 0,
    dissentNum: 0,
    dissentReplyNum: 0,
    bidOpenTableId: status === END ? paper(section, isCompetition(section) ? reportNameOf(section) : '开标记录表') : '',
  }
}

/** Online quotations, by material. */
function quotations(section: Section, world: World) {
  const bidders = knownBidders(section, world)
  return materialsOf(section).map(({ unitPrice, ...material }, row) => {
    const total = (price: number) => unitPrice(price) * material.purchaseQuantity
    return {
      ...material,
      estimatedUnitPrice: unitPrice(section.estimatePrice),
      deliveryTime: deliveryOf(section),
      quotedPrice: bidders[0] ? total(bidders[0].price) : null,
      description: row ? '' : '含运输',
      bidderList: bidders.map(({ name, price, firstPrice }) => ({
        bidderName: name,
        quotedPrice: total(firstPrice),
        finalPrice: total(price),
        description: '含税价',
        attachmentName: '报价明细.pdf',
      })),
    }
  })
}

const askedFor = ({ bidSectionId, projectOverview: projectScope }: Section) =>
  materialsOf({ bidSectionId }).map((each) => ({ ...each, materialCode: each.materialAttribute, projectScope }))

/** Prices are asked for piece by piece. How many have quoted is known at once, what they ask after the deadline. */
const pricesOf = (section: Section, world: World) =>
  askedFor(section).map((material) => {
    const prices = knownBidders(section, world).map(({ price }) => material.unitPrice(price))
    return {
      ...material,
      quoteBidderCount: files(section, world).bidDocUploadCount,
      ...(prices.length && {
        minQuotePrice: Math.min(...prices),
        maxQuotePrice: Math.max(...prices),
        averageQuotePrice: Math.round(prices.reduce((sum, price) => sum + price, 0) / prices.length),
      }),
    }
  })

const inquiry = ofSection((section, world) => ({
  ...projectRecord(world.project(section.bidSectionId)!, world),
  publicScope: 1,
  inquiryStartTime: section.noticeStartTime,
  inquiryEndTime: section.bidEndTime,
  materialList: askedFor(section),
  bidSectionFormalId: section.bidSectionId,
  unitList: biddersOf(section, world).map(({ name, code, contact }) => ({
    subjectName: name,
    creditCode: code,
    contactPerson: contact.name,
    contactNumber: contact.phone,
    supplierSubjectCategory: '2',
    supplierCategory: section.purchaseDirectory,
  })),
}))

/** The opening, and prices that are asked for online. */
export default service('/api/purchase-execute', {
  'GET /{p}/bidOpen/projectConsole/getOpenBidInfo': ofEachAnnounced(opening),
  'GET /{p}/bidOpen/bidConsole/getOpenBidInfo': ofSection(opening),
  'GET /{p}/bidOpen/bidConsole/getOpenBidMaterialInfo': ofSection(quotations),
  'GET /{p}/bidOpen/bidConsole/getOpenBidDocInfo': ofSection((section, world) =>
    knownBidders(section, world).map(({ id, name, price, firstPrice }) => ({
      bidderId: id,
      bidderName: name,
      quotedPrice: firstPrice,
      finalPrice: price,
      quoteRemark: '报价含税，90 天内有效。',
      technicalBidId: paper(section, '报价文件'),
      technicalBidName: '报价文件.pdf',
      attachmentId: paper(section, '投标文件附件'),
      attachmentName: '报价明细.pdf',
      matterInfoList: quotations(section, world).map(({ bidderList: _bidders, ...material }) => material),
    })),
  ),
  'GET /tb/bidOpen/bidConsole/getOpenBidInfo': ofSection((section, world) => ({
    ...opening(section, world),
    noticeName: section.bidSectionName,
    purchaseProjectTypeName: section.purchaseProjectTypeName,
    purchaseModeName: section.purchaseModeName,
    bidOpenStage: hasCome(section, 'evaluated', world) ? 2 : 1,
  })),

  'GET /{p}/purchaseProject/getInquiryProjectById': inquiry,
  'GET /{p}/purchaseProject/getInquiryProjectByBidSectionId': inquiry,
  'GET /{p}/bidQuotePrice/getQuotePriceStatistics': ofSection(pricesOf),
})
