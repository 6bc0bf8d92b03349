import { ofEachSection, ofSection, service } from '../../../service'
import type { World } from '../../../world'
import { recordId } from '../../../world/ids'
import { briefly, type Section } from '../../../world/projects'
import { isAnnounced, premeetingOf, surveyOf } from '../../../world/visits'

export const surveyNotice = (section: Section, world: World) =>
  isAnnounced(section, world) ? { ...briefly(section), ...surveyOf(section) } : null

const meetingNotice = (section: Section, world: World) =>
  isAnnounced(section, world)
    ? { ...briefly(section), ...premeetingOf(section, world), noticeStatus: 3, responseStatus: 1 }
    : null

/** Site surveys and meetings before the bidding. */
export default service('/api/purchase-execute', {
  'GET /{p}/surveyNotice/getSurveyNoticeListByPurchaseProjectId': ofEachSection(surveyNotice),
  'GET /{p}/surveyNotice/getByBidSectionId': ofSection(surveyNotice),
  'GET /tb/surveyBidderResponse/getByBidSectionId': ofSection(surveyNotice),
  'GET /tb/surveyBidderResponse/getResponseByBidSectionId': ofSection(
    (section, { saved }) => saved.get(recordId(section.bidSectionId, 'surveyResponse')) ?? null,
  ),
  'POST /tb/surveyBidderResponse/initSurveyBidderResponse': ofSection((section, { saved }) => {
    const id = recordId(section.bidSectionId, 'surveyResponse')
    saved.set(id, { id, status: 0, ...saved.get(id) })
    return id
  }),
  'GET /{p}/bidPremeetNotice/findByProjectId': ofEachSection(meetingNotice),
  'GET /{p}/bidPremeetNotice/findByBidSectionId': ofSection(meetingNotice),
})
