import { ofEachSection, ofSection, service } from '../../../service'
import type { World } from '../../../world'
import { biddersOf } from '../../../world/bidders'
import { recordId } from '../../../world/ids'
import { awardDates, briefly, inPart, type Section } from '../../../world/projects'
import { reached } from '../../../world/steps'

/** How the examination of the suppliers ended: the report, and the notice that goes to those who passed. */
function result(kind: 'Report' | 'Notice') {
  const key = `prequalification${kind}`
  return (section: Section, world: World) => {
    if (section.qualificationExaminationType !== 1 || !reached(section, 'qualification')) return null
    const bidders = biddersOf(section, world)
    const { evaluated } = awardDates(inPart(section, 1))
    const id = recordId(section.bidSectionId, key)
    return {
      ...briefly(section),
      id,
      [`${key}Id`]: id,
      name: `${section.bidSectionName}资格预审结果`,
      status: 3,
      bidderTotal: bidders.length + 1,
      qualifiedTotal: bidders.length,
      bidderNames: bidders.map(({ name }) => name).join('、'),
      reviewTime: evaluated,
      preEndTime: inPart(section, 1).bidEndTime,
      issueTime: evaluated + 2 * 86_400_000,
    }
  }
}

/** The card of the pre-qualification's result. */
export default service('/api/purchase-execute', {
  'GET /{p}/prequalificationReport/queryPrequalificationReportList': ofEachSection(result('Report')),
  'GET /{p}/prequalificationReport/queryReportByBidSectionId': ofSection(result('Report')),
  'GET /{p}/prequalificationNotice/queryPrequalificationNoticeList': ofEachSection(result('Notice')),
  'GET /{p}/prequalificationNotice/queryNoticeByBidSectionId': ofSection(result('Notice')),
})
