import { recordId } from '../../../facts/ids'
import { biddersOf, UNQUALIFIED } from '../../../records/bidders'
import { ofEachSection, ofSection, service } from '../../../service'
import type { World } from '../../../world'
import { briefly, type Section } from '../../../world/projects'
import { datesOf, hasCome } from '../../../world/timeline'

/** How the examination of the suppliers ended: the report, and the notice that goes to those who passed. */
export function examined(kind: 'Report' | 'Notice') {
  const key = `prequalification${kind}`
  return (section: Section, world: World) => {
    if (section.projectStage === 3 || !hasCome(section, 'candidates', world)) return null
    const bidders = biddersOf(section, world)
    const qualified = bidders.filter(({ id }) => id !== UNQUALIFIED)
    const { evaluation, opened, candidates } = datesOf(section)
    const id = recordId(section.bidSectionId, key)
    return {
      ...briefly(section),
      id,
      [`${key}Id`]: id,
      name: `${section.bidSectionName}资格预审结果`,
      status: 3,
      bidderTotal: bidders.length,
      qualifiedTotal: qualified.length,
      bidderNames: qualified.map(({ name }) => name).join('、'),
      reviewTime: evaluation,
      preEndTime: opened,
      issueTime: candidates,
    }
  }
}

/** The card of the pre-qualification's result. */
export default service('/api/purchase-execute', {
  'GET /{p}/prequalificationReport/queryPrequalificationReportList': ofEachSection(examined('Report')),
  'GET /{p}/prequalificationReport/queryReportByBidSectionId': ofSection(examined('Report')),
  'GET /{p}/prequalificationNotice/queryPrequalificationNoticeList': ofEachSection(examined('Notice')),
  'GET /{p}/prequalificationNotice/queryNoticeByBidSectionId': ofSection(examined('Notice')),
})
