import { ofEachSection, ofSection, service } from '../../../service'
import type { World } from '../../../world'
import { biddersOf } from '../../../world/bidders'
import { recordId } from '../../../world/ids'
import { briefly, type Section } from '../../../world/projects'
import { datesOf, hasCome, inPart } from '../../../world/timeline'

/** How the examination of the suppliers ended: the report, and the notice that goes to those who passed. */
function result(kind: 'Report' | 'Notice') {
  const key = `prequalification${kind}`
  return (section: Section, world: World) => {
    const early = inPart(section, 1)
    if (section.qualificationExaminationType !== 1 || !hasCome(early, 'candidates', world)) return null
    const bidders = biddersOf(early, world)
    const { evaluated, opened, candidates } = datesOf(early)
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
      preEndTime: opened,
      issueTime: candidates,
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
