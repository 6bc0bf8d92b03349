import { sectionOf, service } from '../../service'
import { documentOf } from '../../world/documents'
import { recordId } from '../../world/ids'

/** What the cards of the workbenches ask. */
export default service('/api/purchase-execute', {
  'GET /{p}/tenderDoc/queryTenderDocInfoByBidSectionId'({ bidSectionId, docType }, call) {
    const section = sectionOf(bidSectionId, call)
    const project = call.world.projects.find(
      ({ purchaseProjectId }) => purchaseProjectId === section.purchaseProjectId,
    )!
    return {
      ...documentOf(recordId(bidSectionId, Number(docType) === 1 ? 'preTenderDoc' : 'tenderDoc'), project),
      status: 7,
      signatureStatus: 2,
      tenderSignatureStatus: bidSectionId === '9012' ? 4 : 5,
      remark: '清单单价与附件不一致',
      changeTotal: 2,
      purchaseTotal: 5,
      docGetStartTime: section.noticeStartTime,
      docGetEndTime: section.noticeEndTime,
      purchaseProjectTypeName: section.purchaseProjectTypeName,
      payStatus: 3,
    }
  },
  'GET /{p}/tenderDoc/queryProjectTenderDocList'({ purchaseProjectId, docType }, call) {
    const project = call.world.projects.find((each) => each.purchaseProjectId === purchaseProjectId)!
    return project.sections.map((section, index) => ({
      ...documentOf(recordId(section.bidSectionId, Number(docType) === 1 ? 'preTenderDoc' : 'tenderDoc'), project),
      fileName: `${section.bidSectionName}招标文件`,
      status: 7,
      signatureStatus: 2,
      tenderSignatureStatus: 5,
      tenderDocChargeType: 2,
      tenderDocDissentTotal: index,
      showCondition: 2,
    }))
  },
  'GET /{p}/inventoryAndPriceControl/getInventoryDocByBidSectionId': ({ bidSectionId }, { world }) => ({
    inventoryDocVO: {
      id: recordId(bidSectionId, 'inventoryDoc'),
      fileName: '工程量清单.xlsx',
      status: 3,
      issueTime: world.time.day(-12, '09:00'),
    },
    tenderPriceControlVO: {
      id: recordId(bidSectionId, 'tenderPriceControl'),
      fileName: '最高投标限价.pdf',
      status: 3,
      issueTime: world.time.day(-8, '17:00'),
    },
  }),
  'GET /{p}/enquire/enquireInfoForBidWorkBench': (_, { world }) => ({
    enquireStartTime: world.time.day(-14, '09:00'),
    enquireEndTime: world.time.day(3, '17:00'),
    enquireAllCount: 4,
    enquireReplyCount: 3,
  }),
  'GET /{p}/dissent/dissentInfoForBidWorkBench': (_, { world }) => ({
    dissentStartTime: world.time.day(-14, '09:00'),
    dissentEndTime: world.time.day(4, '17:00'),
    makeDissentCount: 1,
    projectStatus: 1,
  }),
  'GET /tb/enquire/getEnquireBaseInfoForWorkBench': (_, { world }) => ({
    replyedEnquireCount: 3,
    myEnquireCount: 1,
    allEnquireCount: 4,
    clarifyEndTime: world.time.day(3, '17:00'),
  }),
  'GET /tb/surveyBidderResponse/getByBidSectionId': (_, { world }) => ({
    id: 'survey1',
    surveyNoticeTitle: '现场踏勘通知',
    status: 3,
    issueTime: world.time.day(-9, '10:00'),
  }),
  'GET /tb/surveyBidderResponse/getResponseByBidSectionId': () => null,
  'POST /tb/surveyBidderResponse/initSurveyBidderResponse': () => 'response1',
  'GET /{p}/bidPremeetNotice/findByBidSectionId': ({ bidSectionId }, { world }) => ({
    id: recordId(bidSectionId, 'premeetNoticeApply'),
    meetNoticeName: '投标预备会通知',
    publishTime: world.time.day(-8, '10:00'),
    responseStatus: 1,
    meetRecordFileId: 'attachments',
  }),
})
