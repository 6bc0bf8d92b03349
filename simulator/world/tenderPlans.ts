import type { Project } from './projects'
import { datesOf, inPart } from './timeline'

/** How many days each step up to the award is to take. Whether the experts are asked is still open. */
const DAYS = {
  procurementApprovalTime: 7,
  receivedApprovalTime: 0.5,
  receivedDocTime: 3,
  sendExpertApprovalTime: null,
  expertApprovalCompleteTime: null,
  receivedDocFinalTime: 3,
  docSellTime: 20,
  bidEndTime: 1,
  bidEvaluationTime: 5,
  bidEvaluationReportCompleteTime: 5,
  bidEvaluationReportApprovalTime: 5,
  bidEvaluationResult: 3,
  bidWinningNoticeSendTime: 1,
}

export const tenderPlanOf = ({ purchaseProjectName, sections }: Project) => ({
  projectPlanName: `${purchaseProjectName}招标计划`,
  projectDealTime: datesOf(inPart(sections[0]!, 1)).planned,
  ...DAYS,
  totalDays: Object.values(DAYS).reduce((sum: number, days) => sum + (days ?? 0), 0),
  bidSectionInfoList: sections.map(({ bidSectionName, bidSectionCode }) => ({ bidSectionName, bidSectionCode })),
})
