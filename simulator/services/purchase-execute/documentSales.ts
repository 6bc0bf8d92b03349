import { workday } from '../../facts/calendar'
import { paper, recordId } from '../../facts/ids'
import { clockOf, fetchersOf } from '../../records/bidders'
import { changesOf, documentOf, feeOf } from '../../records/documents'
import { ofSection, paged, service } from '../../service'
import type { World } from '../../world'
import { briefly, fileNameOf, togetherWith, type Section } from '../../world/projects'

const MINUTE = 60_000

/** Who bought or fetched the file of a section. */
const salesOf = (section: Section, world: World) =>
  fetchersOf(section, world).map(({ id, name, subject, contact, joinedAt }, index) => {
    const purchaseTime = workday(joinedAt, 0, clockOf(section.bidSectionId, id, 15, 17))
    const firstDownloadTime = purchaseTime + (index + 2) * MINUTE
    /** Everybody fetches what was changed since before the files are closed. */
    const last = workday(section.noticeEndTime, 0, clockOf(section.bidSectionId, id, 10, 17))
    return {
      id: recordId(section.bidSectionId, 'sale', index + 1),
      supplierName: name,
      bidderName: name,
      legalPersonFullName: subject.legalPerson,
      contactName: contact.name,
      contactNumber: contact.phone,
      contactEmail: contact.email,
      purchaseTime,
      firstDownloadTime,
      downloadTime: last <= world.time.now() ? last : firstDownloadTime,
      purchaseMethod: [1, 2, 99][index % 3],
      purchaseMode: [1, 2, 99][index % 3],
      orderNumber: `WJ${section.projectStage}${section.bidSectionCode.replaceAll('-', '')}${index + 1}`,
      orderStatus: 3,
      billingStatus: index ? 3 : 9,
      downloadIp: `10.${Number(id) % 97}.${(Number(id) * 7) % 251}.${16 + index}`,
      downloadTotal: 2 + index,
      remark: '',
      downloadFileId: paper(section, fileNameOf(section)),
      downloadUserName: name,
      contacts: contact.name,
      contactPhone: contact.phone,
      downloadNum: 2 + index,
    }
  })

const sale = ofSection((section, world) => {
  const project = world.project(section.bidSectionId)!
  const document = documentOf(section, world)
  return {
    ...section,
    ...document,
    changeTotal: changesOf(section, world).length,
    tenderDocChargeType: feeOf(project).tenderDocChargeType,
    sellInfoBidVOS: togetherWith(project, section).map((each) => ({
      ...briefly(each),
      docPrice: document.docPrice,
      docGetEndTime: each.noticeEndTime,
    })),
  }
})

/** Sales and downloads of procurement files. */
export default service('/api/purchase-execute', {
  'GET /{p}/tenderDoc/tenderDocSellInfo': sale,
  'GET /{p}/tenderDoc/getTenderDocDownloadRecord': sale,
  'GET /{p}/tenderDoc/tenderDocSellInfoByBidSectionId': ofSection((section, world) => ({
    ...section,
    changeTotal: changesOf(section, world).length,
  })),
  /** Whoever asks for no page gets them all. */
  'POST /{p}/tenderDoc/tenderDocSellHistory': ofSection((section, world, { pageSize }) => {
    const sales = salesOf(section, world)
    return pageSize ? paged(sales) : sales
  }),
  'GET /{p}/tenderDoc/getTenderDocDownloadDetailRecord': ofSection((section, world) => paged(salesOf(section, world))),
})
