import type { Moment } from '../facts/moments'
import type { Project } from '../world/projects'
import { datesOf, firstTold, inPart } from '../world/timeline'

const DAY = 86_400_000

export function tenderPlanOf({ purchaseProjectName, sections }: Project) {
  const first = inPart(sections[0]!, 1)
  const dates = datesOf(first)
  const between = (from: Moment, to: Moment) => Math.round((dates[to] - dates[from]) / DAY)
  /** How many days each step up to the award is to take. Whether the experts are asked is still open. */
  const days = {
    procurementApprovalTime: 3,
    receivedApprovalTime: 0.5,
    receivedDocTime: 2,
    sendExpertApprovalTime: null,
    expertApprovalCompleteTime: null,
    receivedDocFinalTime: 2,
    docSellTime: between('announced', 'registered'),
    bidEndTime: Math.round((firstTold(first).bidEndTime - dates.registered) / DAY),
    bidEvaluationTime: between('opened', 'evaluated'),
    bidEvaluationReportCompleteTime: 1,
    bidEvaluationReportApprovalTime: between('evaluated', 'candidates'),
    bidEvaluationResult: between('candidates', 'resultEnd'),
    bidWinningNoticeSendTime: between('resultEnd', 'notified'),
  }
  return {
    projectPlanName: `${purchaseProjectName}招标计划`,
    projectDealTime: dates.planned,
    ...days,
    totalDays: Object.values(days).reduce((sum: number, each) => sum + (each ?? 0), 0),
    bidSectionInfoList: sections.map(({ bidSectionName, bidSectionCode }) => ({ bidSectionName, bidSectionCode })),
  }
}
