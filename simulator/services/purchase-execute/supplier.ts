import { paper } from '../../facts/ids'
import { biddersOf, ownOf } from '../../records/bidders'
import { submissions } from '../../records/bids'
import { ofSection, service, type Answer } from '../../service'
import { listedMaterials, materialsOf } from '../../world/materials'
import { settingsOf } from '../../world/settings'

/** What a supplier has handed in for one part of a purchase: its application to be examined, or its bid. */
const handedIn = (part: 1 | 3): Answer =>
  ofSection((section, world, { id }, { account }) => {
    const own = ownOf(biddersOf(section, world), account)
    const confirmSignatureTime = ownOf(submissions(section, world), account)?.confirmSignatureTime
    const file = (name: string) => (confirmSignatureTime ? paper(section, name) : '')
    return {
      id,
      status: confirmSignatureTime ? 1 : 0,
      bidderType: 2,
      bidderName: own?.name,
      bidderCode: own?.code,
      representName: own?.contact.name,
      representMobile: own?.contact.phone,
      representEmail: own?.contact.email,
      confirmSignatureTime,
      ...(part === 1
        ? { technicalBidId: file('资格预审申请文件'), attachmentId: file('资格预审申请附件') }
        : {
            technicalBidId: file('投标文件技术部分'),
            businessBidId: file('投标文件商务部分'),
            doubleEnvelopeFileId: settingsOf(section).doubleEnvelope ? file('第二信封报价文件') : '',
            attachmentId: file('投标文件附件'),
            quoteRemark: '报价含税，90 天内有效。',
            quotedPrice: confirmSignatureTime && own?.price,
          }),
    }
  })

/** Bids and applications as their suppliers see them. */
export default service('/api/purchase-execute', {
  'GET /tb/bidSection/getBaseInfoById': ofSection((section) => section),
  'GET /tb/biddoc/getBidDocDetailByBidSectionId': ofSection((section) => ({
    doubleEnvelope: settingsOf(section).doubleEnvelope,
  })),
  'GET /tb/biddoc/getBidDocDetail': handedIn(3),
  'GET /tb/qualificationBidDoc/getQualificationBidDocDetail': handedIn(1),
  'GET /tb/biddoc/printReceipt': ofSection((section) => paper(section, '投标回执')),
  'GET /tb/biddoc/getBidDocMatterInfo': ofSection((section, world, _, { account }) => {
    const own = ownOf(biddersOf(section, world), account)
    const isHandedIn = ownOf(submissions(section, world), account)?.confirmSignatureTime
    const materials = materialsOf(section)
    return listedMaterials(section).map(({ grade, category, ...material }, index) => {
      const price = own && materials[index]!.unitPrice(own.price) / 100
      return {
        ...material,
        extMap: { grade, category },
        ...(price &&
          isHandedIn && {
            quotedUnitPrice: price,
            quotedPrice: price * material.amount,
            deliveryTime: material.delivery,
            description: '含运输与安装',
          }),
      }
    })
  }),
})
