import { recordId } from '../../../facts/ids'
import { biddersOf, ownOf } from '../../../records/bidders'
import { isAnnounced, premeetingOf, surveyOf } from '../../../records/visits'
import { ofEachSection, ofSection, service, type Call } from '../../../service'
import type { World } from '../../../world'
import { briefly, type Section } from '../../../world/projects'

export const surveyNotice = (section: Section, world: World) =>
  isAnnounced(section, world) ? { ...briefly(section), ...surveyOf(section) } : null

const [OPEN, ANSWERED] = [1, 2]
/** Whoever takes part in a section comes to its visits too. */
const isComing = (section: Section, { world, account }: Call) => Boolean(ownOf(biddersOf(section, world), account))

const meetingNotice = (section: Section, world: World, _: unknown, call: Call) =>
  isAnnounced(section, world)
    ? {
        ...briefly(section),
        ...premeetingOf(section, world),
        noticeStatus: 3,
        responseStatus: isComing(section, call) ? ANSWERED : OPEN,
      }
    : null

/** Site surveys and meetings before the bidding. */
export default service('/api/purchase-execute', {
  'GET /{p}/surveyNotice/getSurveyNoticeListByPurchaseProjectId': ofEachSection(surveyNotice),
  'GET /{p}/surveyNotice/getByBidSectionId': ofSection(surveyNotice),
  'GET /tb/surveyBidderResponse/getByBidSectionId': ofSection(surveyNotice),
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
})
