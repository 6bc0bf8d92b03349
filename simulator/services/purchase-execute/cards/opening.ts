import { ofEachSection, ofSection, service, type Params } from '../../../service'
import type { World } from '../../../world'
import { biddersOf } from '../../../world/bidders'
import { materialsOf } from '../../../world/materials'
import { briefly, inPart, type Section } from '../../../world/projects'
import { stateOf } from '../../../world/steps'

function opening(whole: Section, world: World, { projectStage }: Params) {
  const section = inPart(whole, projectStage)
  const status = stateOf(section, 'opening')
  const { length } = biddersOf(section, world)
  return {
    ...briefly(section),
    bidOpenTime: section.bidOpenTime,
    status,
    bidderNum: length,
    bidOpenBidderNum: status > 1 ? length : 0,
    dissentNum: status > 2 ? 1 : 0,
    dissentReplyNum: status > 2 ? 1 : 0,
    bidOpenTableId: status > 2 ? 'document' : '',
  }
}

/** Online quotations, by material. */
function quotations(section: Section, world: World) {
  const bidders = stateOf(section, 'opening') > 1 ? biddersOf(section, world) : []
  return materialsOf(section).map(({ unitPrice, ...material }, row) => {
    const total = (price: number) => unitPrice(price) * material.purchaseQuantity
    return {
      ...material,
      estimatedUnitPrice: unitPrice(section.estimatePrice),
      deliveryTime: section.bidOpenTime + 30 * 86_400_000,
      quotedPrice: bidders[0] ? total(bidders[0].price) : null,
      description: row ? '' : '含运输与安装',
      bidderList: bidders.map(({ name, price }) => ({
        bidderName: name,
        quotedPrice: total(price * 1.02),
        finalPrice: total(price),
        description: '含税价',
        attachmentName: '报价明细.pdf',
      })),
    }
  })
}

/** The card of the opening. */
export default service('/api/purchase-execute', {
  'GET /{p}/bidOpen/projectConsole/getOpenBidInfo': ofEachSection(opening),
  'GET /{p}/bidOpen/bidConsole/getOpenBidInfo': ofSection(opening),
  'GET /{p}/bidOpen/bidConsole/getOpenBidMaterialInfo': ofSection(quotations),
  'GET /{p}/bidOpen/bidConsole/getOpenBidDocInfo': ofSection((section, world) =>
    (stateOf(section, 'opening') > 1 ? biddersOf(section, world) : []).map(({ id, name, price }) => ({
      bidderId: id,
      bidderName: name,
      quotedPrice: Math.round(price * 1.02),
      finalPrice: price,
      quoteRemark: '含税，含运输与安装',
      technicalBidId: 'document',
      technicalBidName: '报价文件.pdf',
      attachmentId: 'document',
      attachmentName: '报价明细.pdf',
      matterInfoList: quotations(section, world).map(({ bidderList: _bidders, ...material }) => material),
    })),
  ),
  'GET /tb/bidOpen/bidConsole/getOpenBidInfo': ofSection((section, world, params) => ({
    ...opening(section, world, params),
    noticeName: section.bidSectionName,
    purchaseProjectTypeName: section.purchaseProjectTypeName,
    purchaseModeName: section.purchaseModeName,
    bidOpenStage: 1,
  })),
})
