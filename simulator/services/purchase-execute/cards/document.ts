import { ofEachSection, ofSection, service, type Params } from '../../../service'
import type { World } from '../../../world'
import { biddersOf } from '../../../world/bidders'
import { dissentsOf } from '../../../world/dissents'
import { documentOf, feeOf } from '../../../world/documents'
import { recordId } from '../../../world/ids'
import { briefly, inPart, type Section } from '../../../world/projects'
import { questionsOf } from '../../../world/questions'
import { reached } from '../../../world/steps'

const PRE_QUALIFICATION = 1

/** The document of a section, or the one with which suppliers were examined. There is none before its step. */
function documentCard(whole: Section, world: World, { docType }: Params) {
  const isEarly = Number(docType) === PRE_QUALIFICATION
  const section = isEarly ? inPart(whole, PRE_QUALIFICATION) : whole
  if (!reached(section, 'document')) return null
  const project = world.project(section.bidSectionId)!
  const { sellDoc, ...document } = documentOf(
    recordId(section.bidSectionId, isEarly ? 'preTenderDoc' : 'tenderDoc'),
    project,
  )
  const { length } = biddersOf(section, world)
  const { hasFee, tenderDocChargeType } = feeOf(project)
  return {
    ...document,
    ...briefly(section),
    bidSectionIds: section.bidSectionId,
    tenderDocId: document.id,
    fileName: `${section.bidSectionName}${document.fileName}`,
    sellDoc,
    status: 7,
    signatureStatus: 2,
    tenderSignatureStatus: section.bidSectionId === '9012' ? 4 : 5,
    remark: '清单单价与附件不一致',
    changeTotal: isEarly ? 1 : 2,
    purchaseTotal: sellDoc ? length + 2 : 0,
    downloadNum: length + 4,
    docGetStartTime: section.noticeStartTime,
    docGetEndTime: section.noticeEndTime,
    purchaseProjectTypeName: section.purchaseProjectTypeName,
    payStatus: 3,
    tenderDocChargeType: hasFee ? tenderDocChargeType : 0,
    showCondition: sellDoc ? 2 : 1,
    ...objections(section, world),
  }
}

const ANSWERED = 3

function objections(section: Section, world: World) {
  const states = dissentsOf(section, world).map(({ replyStatus }) => replyStatus)
  return {
    tenderDocDissentTotal: states.length,
    tenderDocDissentSignTotal: states.length,
    acceptDissentCount: states.length,
    tenderDocDissentAnswerTotal: states.filter((state) => state === ANSWERED).length,
  }
}

/** What has been asked about the documents of a part, and how much of it has been answered. */
function questions(whole: Section, world: World, docType: unknown) {
  const { noticeStartTime, bidEndTime } = Number(docType) === PRE_QUALIFICATION ? inPart(whole, docType) : whole
  const states = questionsOf(whole, world).map(({ auditStatus }) => auditStatus)
  return {
    from: noticeStartTime,
    until: bidEndTime - 10 * 86_400_000,
    all: states.length,
    answered: states.filter((state) => state === ANSWERED).length,
  }
}

/** The card of procurement documents, with everything that suppliers ask about them. */
export default service('/api/purchase-execute', {
  'GET /{p}/tenderDoc/queryProjectTenderDocList': ofEachSection(documentCard),
  'GET /{p}/tenderDoc/queryTenderDocInfoByBidSectionId': ofSection(documentCard),

  'GET /{p}/inventoryAndPriceControl/getInventoryDocByBidSectionId': ofSection((section) => ({
    id: recordId(section.bidSectionId, 'inventoryTenderPriceControl'),
    inventoryDocVO: {
      id: recordId(section.bidSectionId, 'inventoryDoc'),
      fileName: '工程量清单.xlsx',
      status: 3,
      issueTime: section.noticeStartTime,
    },
    tenderPriceControlVO: {
      id: recordId(section.bidSectionId, 'tenderPriceControl'),
      fileName: '最高投标限价.pdf',
      status: 3,
      issueTime: section.noticeEndTime,
    },
  })),

  'GET /{p}/enquire/enquireInfoForBidWorkBench': ofSection((section, world, { type }) => {
    const { from, until, all, answered } = questions(section, world, type)
    return { enquireStartTime: from, enquireEndTime: until, enquireAllCount: all, enquireReplyCount: answered }
  }),
  'GET /tb/enquire/getEnquireBaseInfoForWorkBench': ofSection((section, world, { tenderDocType }) => {
    const { until, all, answered } = questions(section, world, tenderDocType)
    return { clarifyEndTime: until, allEnquireCount: all, replyedEnquireCount: answered, myEnquireCount: 0 }
  }),
  'GET /{p}/dissent/dissentInfoForBidWorkBench': ofSection((section, world) => {
    const { tenderDocDissentTotal, tenderDocDissentSignTotal, tenderDocDissentAnswerTotal } = objections(section, world)
    return {
      dissentStartTime: section.noticeStartTime,
      dissentEndTime: section.bidEndTime - 9 * 86_400_000,
      makeDissentCount: tenderDocDissentTotal,
      signDissentCount: tenderDocDissentSignTotal,
      replyDissentCount: tenderDocDissentAnswerTotal,
      projectStatus: 1,
    }
  }),
})
