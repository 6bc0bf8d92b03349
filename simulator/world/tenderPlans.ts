import type { World } from '.'
import type { Project } from './projects'

/** How many days each step up to the award is to take. Whether the experts are asked is still open. */
export const tenderPlanOf = ({ purchaseProjectName, sections }: Project, { time }: World) => ({
  projectPlanName: `${purchaseProjectName}招标计划`,
  projectDealTime: time.day(-34, '09:00'),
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
  bidSectionInfoList: sections.map(({ bidSectionName, bidSectionCode }) => ({ bidSectionName, bidSectionCode })),
})
