import { sectionOf, service } from '../../service'
import { materialsOf } from '../../world/materials'

/** What a supplier has handed in. */
export default service('/api/purchase-execute', {
  'GET /tb/bidSection/getBaseInfoById': ({ bidSection }, call) => ({
    ...sectionOf(bidSection, call),
    contactNumber: '0749-6320101',
  }),
  'GET /tb/biddoc/getBidDocDetailByBidSectionId': () => ({ doubleEnvelope: false }),
  'GET /tb/biddoc/getBidDocDetail': ({ id }, { world }) => ({
    id,
    status: 1,
    bidderType: 2,
    bidderName: '岚川远岫机电设备有限公司',
    bidderCode: '91510100MA6C8XXXXX',
    representName: '陈牧野',
    representMobile: '13900000003',
    representEmail: 'chenmuye@504.example',
    technicalBidId: 'document',
    businessBidId: 'attachments',
    quotedPrice: 1_723_450_000,
    confirmSignatureTime: world.time.day(-1, '16:05'),
  }),
  'GET /tb/biddoc/printReceipt': () => 'document',
  'GET /tb/biddoc/getBidDocMatterInfo': ({ bidSectionId }, call) => {
    const section = sectionOf(bidSectionId, call)
    return materialsOf(section).map(({ unitPrice, ...material }) => {
      const price = unitPrice(section.estimatePrice) / 100
      return {
        name: material.materialName,
        model: material.materialAttribute,
        amount: material.purchaseQuantity,
        delivery: section.bidOpenTime + 30 * 86_400_000,
        quotedUnitPrice: price,
        quotedPrice: price * material.purchaseQuantity,
        deliveryTime: section.bidOpenTime + 30 * 86_400_000,
        description: '含运输与安装',
        extMap: { grade: 1, category: '3,31' },
      }
    })
  },
})
