import { workday } from '../../facts/calendar'
import { paper, recordId } from '../../facts/ids'
import { knownBidders, ownOf } from '../../records/bidders'
import { drafted, released } from '../../records/drafts'
import { MEETING_PLACE, premeetingOf } from '../../records/meetings'
import { ofEachSection, ofSection, paged, service, type Call } from '../../service'
import type { World } from '../../world'
import { briefly, siteOf, type Section } from '../../world/projects'
import { datesOf } from '../../world/timeline'

/** The survey of the site to which suppliers are invited. */
function surveyOf(section: Section) {
  const { visitsAnnounced: issueTime, visited: surveyStartTime } = datesOf(section)
  return {
    surveyNoticeTitle: `${section.bidSectionName}现场踏勘通知`,
    issueTime,
    surveyStartTime,
    surveyEndTime: workday(surveyStartTime, 0, '11:00'),
    surveyType: 1,
  }
}

export const surveyNotice = drafted('issued', 'visitsAnnounced', 'surveyNoticeApply', (section, _, since) => ({
  ...surveyOf(section),
  issueTime: since,
}))

const [OPEN, ANSWERED] = [1, 2]
/** Whoever takes part in a section comes to its visits too, which nobody knows before. */
const comersTo = (section: Section, world: World) => knownBidders(section, world, 'visited')
const isComing = (section: Section, { world, account }: Call) => Boolean(ownOf(comersTo(section, world), account))

const meetingNotice = drafted('issued', 'visitsAnnounced', 'premeetNoticeApply', (section, world, since, status) => ({
  ...premeetingOf(section, world),
  noticeStatus: status,
  publishTime: since,
}))

/** A meeting names the choices on which the forms of each section depend. */
const sectionRow = (section: Section) => ({
  ...briefly(section),
  id: section.bidSectionId,
  tradeDomainId: section.tradeModeId,
  organizeFormId: section.tenderOrganizeFormId,
  purchaseMethodId: section.purchaseModeId,
  projectStage: section.projectStage,
})

/** Surveys of the site and meetings before the bidding. */
export default service('/api/purchase-execute', {
  'GET /{p}/surveyNotice/getSurveyNoticeListByPurchaseProjectId': ofEachSection(surveyNotice),
  'GET /{p}/surveyNotice/getByBidSectionId': ofSection(surveyNotice),
  'GET /tb/surveyBidderResponse/getByBidSectionId': ofSection(released(surveyNotice)),
  'GET /tb/surveyBidderResponse/getResponseByBidSectionId': ofSection(
    (section, { saved }, _, call) =>
      saved.get(recordId(section.bidSectionId, 'surveyResponse')) ?? (isComing(section, call) ? { status: 1 } : null),
  ),
  'POST /tb/surveyBidderResponse/initSurveyBidderResponse': ofSection((section, { saved }) => {
    const id = recordId(section.bidSectionId, 'surveyResponse')
    saved.set(id, { id, status: 0, ...saved.get(id) })
    return id
  }),
  'GET /{p}/bidPremeetNotice/findByProjectId': ofEachSection(meetingNotice),
  'GET /{p}/bidPremeetNotice/findByBidSectionId': ofSection(meetingNotice),
  'GET /tb/bidPremeetNotice/findByBidSectionId': ofSection((section, world, _, call) => {
    const notice = released(meetingNotice)(section, world)
    return notice && { ...notice, responseStatus: isComing(section, call) ? ANSWERED : OPEN }
  }),

  'GET /{p}/surveyNotice/getById': ofSection((section, world, { id }) => ({
    ...surveyOf(section),
    id,
    contactPerson: section.purchaseProjectManagerName,
    contactNumber: section.purchaseProjectManagerPhone,
    surveyAddr: `${siteOf(section, world)}现场`,
    surveyContent: '请自备安全帽与反光背心，每家单位不超过两人；踏勘中提出的问题以书面答复为准。',
    detailVOList: [briefly(section)],
  })),
  'GET /{p}/bidPremeetNotice/getById': ofSection((section, world, { id }) => ({
    ...premeetingOf(section, world),
    id,
    meetAddress: MEETING_PLACE,
    meetOrganizeForm: 1,
    meetContent: '介绍项目概况与招标文件要点，并解答踏勘中提出的问题。',
    attachmentFileId: paper(section, '投标预备会通知'),
    bidSectionDTOList: [sectionRow(section)],
  })),
  'POST /{p}/bidPremeetNotice/meetAccedingPage': ofSection((section, world) =>
    paged([{ ...sectionRow(section), accedingNumber: comersTo(section, world).length }]),
  ),
  'POST /{p}/bidPremeetNotice/viewAccedingPage': ofSection((section, world) =>
    paged(comersTo(section, world).map(({ id, name, code }) => ({ id, subjectName: name, bidderCode: code }))),
  ),
})
