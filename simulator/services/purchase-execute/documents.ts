import { isOfExamination, keyOfRecord, paper, recordId } from '../../facts/ids'
import { fetchersOf } from '../../records/bidders'
import { addendumOf, changesOf, documentDates, documentOf, feeOf, inventoryChangesOf } from '../../records/documents'
import { drafted, inOtherCodes, released } from '../../records/drafts'
import { ABOUT_DOCUMENT, countDissents, questionsOf } from '../../records/questions'
import { ofEachSection, ofSection, paged, projectOf, refuse, sectionOf, service, type Params } from '../../service'
import type { World } from '../../world'
import { briefly, forBids, named, type Section } from '../../world/projects'
import { datesOf, hasCome } from '../../world/timeline'
import { candidates } from './awards'

const PUBLISHED = 7

/** The document of a section, or the one with which suppliers were examined. */
export const documentCard = drafted('planned', 'issued', 'tenderDoc', (section, world, since, status) => {
  const project = world.project(section.bidSectionId)!
  const document = documentOf(section, world)
  const { length } = fetchersOf(section, world)
  const { all, answered } = countDissents(section, world, ABOUT_DOCUMENT)
  const { hasFee, tenderDocChargeType } = feeOf(project)
  return {
    ...document,
    bidSectionIds: section.bidSectionId,
    tenderDocId: document.id,
    fileName: named(section.bidSectionName, document.fileName),
    status: since ? PUBLISHED : inOtherCodes(status),
    signatureStatus: section.agencyId ? 2 : 0,
    tenderSignatureStatus: status === 3 ? 5 : 3,
    issueTime: since,
    changeTotal: changesOf(section, world).length,
    purchaseTotal: document.sellDoc ? length : 0,
    downloadNum: length,
    ...documentDates(section),
    purchaseProjectTypeName: section.purchaseProjectTypeName,
    payStatus: 3,
    tenderDocChargeType: hasFee ? tenderDocChargeType : 0,
    showCondition: document.sellDoc ? 2 : 1,
    tenderDocDissentTotal: all,
    tenderDocDissentSignTotal: all,
    acceptDissentCount: all,
    tenderDocDissentAnswerTotal: answered,
  }
})

/** What has been asked about a document, a notice or a letter, and how much of it has been answered. */
export function enquiries(section: Section, world: World, { matterType }: Params) {
  const { noticeStartTime: enquireStartTime } = section
  const all = questionsOf(section, world, matterType)
  const enquireReplyCount = all.filter(({ replyTime }) => replyTime).length
  return { enquireStartTime, enquireEndTime: datesOf(section).asked, enquireAllCount: all.length, enquireReplyCount }
}

const [GOING_ON, FAILED] = [1, 3]

/** What has been objected to in a section. People can do so until its questions end, and then to its candidates. */
export function objections(section: Section, world: World) {
  const published = section.projectStage === 3 ? candidates(section, world) : null
  return objectionsOf(section, world, published?.isOver ? published.endTime : datesOf(section).asked)
}

/** The same of its document alone, as supervisors read it. */
export const documentObjections = (section: Section, world: World) =>
  objectionsOf(section, world, datesOf(section).asked, ABOUT_DOCUMENT)

function objectionsOf(section: Section, world: World, dissentEndTime: number, kind?: number) {
  const { all, answered } = countDissents(section, world, kind)
  const hasBegun = hasCome(section, 'announced', world) && section.noticeStartTime <= world.time.now()
  const isOpen = hasBegun && (dissentEndTime > world.time.now() || answered < all)
  return {
    dissentStartTime: section.noticeStartTime,
    dissentEndTime,
    makeDissentCount: all,
    signDissentCount: all,
    replyDissentCount: answered,
    /** Once nobody can object any more, nothing goes on. */
    projectStatus: section.twist === 'failed' ? FAILED : isOpen ? GOING_ON : null,
  }
}

/** The bill of quantities and the control price of a section, which come with the announcement too. */
const bothLists = drafted('planned', 'announced', 'inventoryTenderPriceControl', (section, _, issueTime, decided) => {
  const status = inOtherCodes(decided)
  const list = (key: string, fileName: string) => ({
    id: recordId(section.bidSectionId, key),
    fileName: `${fileName}.pdf`,
    status,
    issueTime,
  })
  return {
    status,
    inventoryDocVO: list('inventoryDoc', '工程量清单'),
    tenderPriceControlVO: list('tenderPriceControl', '最高投标限价'),
  }
})
export const priceLists = (section: Section, world: World) => bothLists(forBids(section, world), world)

/** One of the two by itself. */
const priceList = (name: string) =>
  ofSection((section, _, { id }) => ({
    ...briefly(section),
    id,
    fileId: paper(section, name),
  }))

/** Procurement files, bills of quantities and control prices, their changes, and what suppliers ask about them. */
export default service('/api/purchase-execute', {
  'GET /{p}/tenderDoc/queryProjectTenderDocList': ofEachSection(documentCard),
  'GET /{p}/tenderDoc/queryTenderDocInfoByBidSectionId': ofSection(documentCard),
  'GET /tb/tenderDoc/queryTenderDocInfoByBidSectionId': ofSection(released(documentCard)),

  'GET /{p}/inventoryAndPriceControl/getInventoryDocByBidSectionId': ofSection(priceLists),
  'GET /tb/inventoryAndPriceControl/getInventoryDocByBidSectionId': ofSection(released(priceLists)),
  'GET /{p}/enquire/enquireInfoForBidWorkBench': ofSection(enquiries),
  'GET /tb/enquire/getEnquireBaseInfoForWorkBench': ofSection((section, world, params, { account: { subject } }) => {
    const matterType = params.enquireType
    const { enquireEndTime, enquireAllCount, enquireReplyCount } = enquiries(section, world, { matterType })
    return {
      clarifyEndTime: enquireEndTime,
      allEnquireCount: enquireAllCount,
      replyedEnquireCount: enquireReplyCount,
      myEnquireCount: questionsOf(section, world, matterType).filter(
        ({ inquirerId }) => inquirerId === subject?.subjectId,
      ).length,
    }
  }),
  'GET /{p}/dissent/dissentInfoForBidWorkBench': ofSection(objections),

  'GET /{p}/tenderDoc/queryTenderDocInfo'({ tenderDocId, docType }, call) {
    if (Number(docType) !== (isOfExamination(tenderDocId) ? 1 : 2)) refuse('文件类型不正确')
    return documentOf(sectionOf(tenderDocId, call), call.world, tenderDocId)
  },
  'GET /{p}/tenderDoc/queryBaseInfoByTenderDocId'({ tenderDocId }, call) {
    const project = projectOf(tenderDocId, call)
    return { ...project, sections: undefined, ...documentOf(sectionOf(tenderDocId, call), call.world, tenderDocId) }
  },
  'GET /{p}/tenderDoc/getFeeConfigureInfo': ({ purchaseProjectId }, call) => feeOf(projectOf(purchaseProjectId, call)),

  'GET /{p}/tenderDoc/tenderDocAddendumInfo': ({ id }, call) => addendumOf(id, sectionOf(id, call), call.world),
  'GET /{p}/tenderDoc/queryProjectTenderDocChangeList': ({ tenderDocId }, call) =>
    changesOf(sectionOf(tenderDocId, call), call.world, keyOfRecord(tenderDocId), true),

  'GET /{p}/inventoryAndPriceControl/getInventoryControlChangeById': ({ id }, call) =>
    inventoryChangesOf(sectionOf(id, call), call.world).find((change) => change.id === id),
  'POST /{p}/inventoryAndPriceControl/getInventoryControlChangeByBidSectionId': ({ bidSectionId }, call) =>
    paged(inventoryChangesOf(sectionOf(bidSectionId, call), call.world)),
  'GET /{p}/bidSection/getBaseInfoById': ({ bidSection }, call) => sectionOf(bidSection, call),

  'GET /{p}/inventoryAndPriceControl/getInventoryDocById': priceList('工程量清单'),
  'GET /{p}/inventoryAndPriceControl/getTenderPriceControlById': priceList('最高投标限价'),
  'GET /{p}/tendernoticepricecontrol/getPriceControlDetail': ofSection((section) => ({
    ...section,
    noticeName: `${section.bidSectionName}招标控制价公示`,
    remarksFileId: paper(section, '控制价编制说明'),
    content: '<p>本标段最高投标限价已经编制完成，现予以公示。投标报价高于最高投标限价的，作否决投标处理。</p>',
  })),

  'POST /{p}/enquire/getEnquireList': ({ bidSectionIds, matterType }, call) =>
    paged(questionsOf(sectionOf(bidSectionIds, call), call.world, matterType)),
  'GET /{p}/enquire/getEnquireDetail': ({ id }, call) =>
    questionsOf(sectionOf(id, call), call.world).find((question) => question.id === id),
})
