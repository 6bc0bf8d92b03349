import { recordId } from '../../../facts/ids'
import { biddersOf, ownOf } from '../../../records/bidders'
import { drafted, released } from '../../../records/drafts'
import { premeetingOf, surveyOf } from '../../../records/visits'
import { ofEachSection, ofSection, service, type Call } from '../../../service'
import type { Section } from '../../../world/projects'

export const surveyNotice = drafted('issued', 'visitsAnnounced', 'surveyNoticeApply', (section, _, isOver, status) => ({
  ...surveyOf(section),
  status,
  ...(!isOver && { issueTime: null }),
}))

const [OPEN, ANSWERED] = [1, 2]
/** Whoever takes part in a section comes to its visits too. */
const isComing = (section: Section, { world, account }: Call) => Boolean(ownOf(biddersOf(section, world), account))

const meetingNotice = drafted('issued', 'visitsAnnounced', 'premeetNoticeApply', (section, world, isOver, status) => ({
  ...premeetingOf(section, world),
  noticeStatus: status,
  ...(!isOver && { publishTime: null }),
}))

/** Site surveys and meetings before the bidding. */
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
})
