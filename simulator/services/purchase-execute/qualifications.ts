import { paper, recordId } from '../../facts/ids'
import { biddersOf, UNQUALIFIED } from '../../records/bidders'
import { ofEachSection, ofSection, service, type Params } from '../../service'
import type { World } from '../../world'
import { briefly, type Section } from '../../world/projects'
import { datesOf, hasCome } from '../../world/timeline'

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

/** The companies that were examined, and why one of them failed. */
const examinedOf = (section: Section, world: World) =>
  biddersOf(section, world).map(({ id, name, code }) => {
    const qualified = id !== UNQUALIFIED
    const unqualifiedReason = qualified ? '' : '缺少同类工程业绩证明'
    return {
      qualified,
      unqualifiedReason,
      bidderName: name,
      bidderCode: code,
      hasEdit: true,
      content: `<h3>资格预审结果通知书</h3><p>${name}：</p><p>贵单位关于“${section.bidSectionName}”的资格预审申请${
        qualified ? '已通过，请按邀请函要求参加投标。' : `未通过，原因：${unqualifiedReason}。`
      }</p>`,
    }
  })

const record = (section: Section, world: World, { id }: Params) => ({
  ...section,
  id,
  reviewTime: datesOf(section).evaluation,
  bidEvaluationTime: datesOf(section).evaluated,
  fileId: [paper(section, '资格评审报告')],
  resultInfoVOS: examinedOf(section, world),
  detailVOS: examinedOf(section, world),
})

/** Results of pre-qualifications, and the letters that tell them. */
export default service('/api/purchase-execute', {
  'GET /{p}/prequalificationReport/queryPrequalificationReportList': ofEachSection(examined('Report')),
  'GET /{p}/prequalificationReport/queryReportByBidSectionId': ofSection(examined('Report')),
  'GET /{p}/prequalificationNotice/queryPrequalificationNoticeList': ofEachSection(examined('Notice')),
  'GET /{p}/prequalificationNotice/queryNoticeByBidSectionId': ofSection(examined('Notice')),

  /** Whoever has applied gets the letter alone. */
  'GET /tb/prequalificationReport/queryReportInfoById': ofSection((section) => ({
    ...section,
    reviewTime: datesOf(section).evaluation,
    fileId: [paper(section, '资格预审结果通知书')],
  })),
  'GET /{p}/prequalificationReport/queryReportInfoById': ofSection(record),
  'GET /{p}/prequalificationNotice/queryNoticeInfoById': ofSection(record),
})
