import { timeOf } from '../facts/calendar'
import { matters, risksOf } from '../records/risks'
import { paged, refuse, seenBy, service } from '../service'

/** Filters of a list of warnings, and the field that each of them tests. */
const EXACT = {
  riskLevel: 'riskLevel',
  warnType: 'warnType',
  tradeModeId: 'tradeModeId',
  purchasePatternId: 'purchasePatternId',
  purchaseMode: 'purchaseModeId',
  purchaseProjectType: 'purchaseProjectType',
  tenderOrganizeForm: 'tenderOrganizeForm',
} as const

/** Warnings about projects. */
export default service('/api/purchase-risk', {
  'GET /jd/risk/getWarnMatterList': () => matters,
  'POST /jd/risk/getAllRiskInfo': (query, call) =>
    paged(
      risksOf(seenBy(call)).filter(
        (risk) =>
          Object.entries(EXACT).every(
            ([asked, field]) => !query[asked] || String(risk[field as keyof typeof risk]) === String(query[asked]),
          ) &&
          risk.bidSectionName.includes(query.bidSectionName ?? '') &&
          risk.bidSectionCode.includes(query.bidSectionCode ?? '') &&
          (!query.startTime || risk.warnGenerateTime >= timeOf(query.startTime)) &&
          (!query.endTime || risk.warnGenerateTime <= timeOf(query.endTime)),
      ),
    ),
  'GET /jd/risk/getRiskInfoDetail': ({ id }, call) =>
    risksOf(seenBy(call)).find((risk) => risk.id === id) ?? refuse('预警记录不存在'),
})
