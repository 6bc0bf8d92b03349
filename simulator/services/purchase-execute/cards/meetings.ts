import { ofEachSection, ofSection, service } from '../../../service'
import type { World } from '../../../world'
import { recordId } from '../../../world/ids'
import { briefly, type Section } from '../../../world/projects'

const surveyNotice = (section: Section) => ({
  ...briefly(section),
  id: recordId(section.bidSectionId, 'surveyNoticeApply'),
  surveyNoticeTitle: `${section.bidSectionName}现场踏勘通知`,
  issueTime: section.noticeStartTime + 30 * 3_600_000,
  status: 3,
})

/** The record of the meeting is filed a day after it. */
function meetingNotice(section: Section, { time }: World) {
  const publishTime = section.noticeStartTime + 54 * 3_600_000
  return {
    ...briefly(section),
    id: recordId(section.bidSectionId, 'premeetNoticeApply'),
    meetNoticeName: `${section.bidSectionName}投标预备会通知`,
    publishTime,
    noticeStatus: 3,
    responseStatus: 1,
    meetRecordFileId: time.now() > publishTime + 6 * 86_400_000 ? 'attachments' : '',
  }
}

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
