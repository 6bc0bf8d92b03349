import type { Moment } from './moments'

const [PLANNING, ORDERS, CONTRACTS] = ['采购计划', '订单管理', '合同管理']

/**
 * What is decided on: business key, name, a section for which it was, and the moment before which it has to be. Matters
 * that lie outside a project have a first-level type of their own.
 */
export const MATTERS: [key: string, name: string, sectionId: string, before: Moment, firstClass?: string][] = [
  ['tenderNotice', '采购公告', '9011', 'announced'],
  ['coordinationedit', '协同审批-采购公告', '9611', 'announced'],
  ['bidInviteLetter', '邀请函', '9151', 'announced'],
  ['preTenderDoc', '资格预审文件', '9151', 'announced'],
  ['tenderDoc', '招标文件', '9011', 'issued'],
  ['tenderDocTeamworkEdit', '招标文件', '9621', 'announced'],
  ['tenderNoticeAndDoc', '公告与文件', '9641', 'announced'],
  ['bidInviteLetterAndDoc', '邀请函与文件', '9051', 'announced'],
  ['inventoryTenderPriceControlChange', '工程清单/招标控制价变更', '9011', 'changed'],
  ['inventoryTenderPriceControl', '工程清单/招标控制价', '9011', 'announced'],
  ['preTenderDocChangeAddendum', '资格预审变更澄清', '9151', 'changed'],
  ['tenderDocChangeAddendum', '招标文件变更澄清', '9011', 'changed'],
  ['tenderDocChangeAddendumTeamworkEdit', '文件变更澄清', '9621', 'changed'],
  ['tenderPriceControl', '招标控制价', '9611', 'announced'],
  ['inventoryDoc', '工程清单', '9611', 'announced'],
  ['winBidResultAnnounce', '中标/入围结果公示', '9041', 'result'],
  ['winBidCandidate', '中标候选人公示', '9011', 'candidates'],
  ['confirmWinBidder', '确认中标人', '9611', 'confirmed'],
  ['dealingSupplier', '确认成交/入围供应商', '9041', 'confirmed'],
  ['winContract', '合同结果备案', '9011', 'filed'],
  ['prequalificationReport', '资格预审结果', '9151', 'candidates'],
  ['prequalificationNotice', '资格预审通知书', '9151', 'candidates'],
  ['dataArchive', '项目资料归档', '9011', 'archived'],
  ['winBidResultNotice', '中标结果/入围通知书', '9041', 'notified'],
  ['serviceCharge', '服务费', '9011', 'notified'],
  ['processRecovery', '流程恢复', '9151', 'evaluated'],
  ['expertServiceCharge', '专家费在线支付', '9011', 'evaluated'],
  ['purchaseDemand', '采购需求', '9011', 'approved', PLANNING],
  ['purchaseCancelDemand', '采购需求取消', '9141', 'approved', PLANNING],
  ['tenderException', '招标异常', '9641', 'evaluated'],
  ['dissentReply', '异议回复', '9011', 'registered'],
  ['bidBondReturn', '保证金退还申请提交', '9011', 'bondsReturned'],
  ['bidBondReturnList', '保证金退还申请列表', '9151', 'bondsReturned'],
  ['setBidEvaluationCommittee', '组建评标委员会', '9011', 'opened'],
  ['reconsiderApply', '复议申请', '9011', 'candidates'],
  ['purchaseProjectInquiryPrice', '询价公告', '9061', 'announced'],
  ['bondPayment', '保证金递交', '9611', 'opened'],
  ['bidFileSubmit', '投标文件递交', '9611', 'opened'],
  ['bidOpenEvalDetail', '会议预约', '9011', 'opened'],
  ['stopDecrypt', '暂停解密', '9151', 'evaluation'],
  ['surveyNoticeApply', '勘探通知', '9011', 'visitsAnnounced'],
  ['premeetNoticeApply', '预备会通知', '9011', 'visitsAnnounced'],
  ['projectApproval', '项目立项', '9071', 'approved'],
  ['bidBondConfiscate', '保证金不予退还申请', '9621', 'bondsReturned'],
  ['frameAgreement', '框架协议', '9891', 'contracted'],
  ['bidReturnRequirement', '回标要求', '9101', 'evaluated'],
  ['technicalBidEvaluationReport', '技术标评标报告', '9621', 'evaluated'],
  ['commercialBidEvaluationReport', '商务标评标报告', '9621', 'candidates'],
  ['qualificationExamination', '资格审查评标报告', '9151', 'candidates'],
  ['bidEvaluationReport', '所有评标报告', '9011', 'candidates'],
  ['ensureWorkOrder', '兜底修改', '9011', 'changed'],
  ['preTenderNoticeChangeAddendum', '预审公告补遗澄清详情', '9151', 'changed'],
  ['tenderNoticeDocChangeAddendum', '采购公告补遗澄清详情', '9891', 'visitsAnnounced'],
  ['bidInviteLetterChangeAddendum', '邀请函补遗澄清详情', '9151', 'visitsAnnounced'],
  ['continueBidOpen', '未满足家数继续开标申请', '9641', 'evaluation'],
  ['transactionCertificate', '交易证明书', '9011', 'notified'],
  ['projectPlan', '招标项目计划', '9011', 'planned'],
  ['supplierSolicitationResultEnter', '征集结果录入', '9081', 'confirmed'],
  ['supplierSolicitationResultTrail', '试用情况', '9081', 'archived'],
  ['supplierSolicitationResultAnnounce', '征集结果公示', '9081', 'result'],
  ['supplierSolicitationResultTrailResult', '试用结果', '9081', 'archived'],
  ['purchaseScheme', '采购方案', '9011', 'approved', PLANNING],
  ['purchaseApply', '采购申请', '9011', 'approved', PLANNING],
  ['purchasePlan', '采购计划', '9011', 'approved', PLANNING],
  ['purchasePlanChange', '采购计划变更', '9011', 'approved', PLANNING],
  ['purchaseStrategy', '采购策略', '9011', 'approved', PLANNING],
  ['finalRoundQuotation', '最后一轮报价', '9101', 'evaluated'],
  ['secondStageBidOpening', '第二信封开启', '9621', 'evaluated'],
  ['inquirePublish', '询单发布', '9061', 'announced', ORDERS],
  ['orderPublish', '订单发布', '9621', 'archived', ORDERS],
  ['contractTemplate', '合同模板', '9011', 'approved', CONTRACTS],
  ['contractCreation', '合同起草', '9011', 'contracted', CONTRACTS],
  ['contractChange', '合同变更', '9621', 'bondsReturned', CONTRACTS],
  ['contractTermination', '合同终止', '9661', 'archived', CONTRACTS],
]

/** What brings its moment about as soon as it has passed. All else only has to be settled before. */
export const BRINGING =
  /^(projectApproval|projectPlan|tenderNotice|bidInviteLetter|tenderDoc|surveyNoticeApply|premeetNoticeApply|tenderDocChangeAddendum|winBid(Candidate|Result\w+)|confirmWinBidder|dealingSupplier|contractCreation|frameAgreement|winContract|bidBondReturn|dataArchive)$/

/** What suppliers decide on among themselves. */
export const OF_SUPPLIERS = ['bondPayment', 'bidFileSubmit', 'finalRoundQuotation']

/** Some are needed a few working days after their moment, others that much before it. */
export const DAYS_OFF: Record<string, number> = {
  purchaseStrategy: -30,
  purchaseDemand: -24,
  purchaseCancelDemand: -4,
  purchasePlan: -18,
  purchasePlanChange: -15,
  purchaseApply: -9,
  purchaseScheme: -7,
  projectPlan: 1,
  coordinationedit: -1,
  bondPayment: -3,
  bidFileSubmit: -1,
  dissentReply: 2,
  reconsiderApply: 3,
  contractCreation: -1,
  expertServiceCharge: 1,
  bidBondConfiscate: -1,
  contractChange: 8,
  contractTermination: 60,
  qualificationExamination: -1,
  commercialBidEvaluationReport: -1,
  bidEvaluationReport: -1,
}

/** The same decision under the name that another card has for it. */
export const ALIKE: Record<string, string> = {
  bidBondReturnList: 'bidBondReturn',
  dealingSupplier: 'confirmWinBidder',
  surveyNoticeApply: 'premeetNoticeApply',
  frameAgreement: 'contractCreation',
  inventoryDoc: 'inventoryTenderPriceControl',
  tenderPriceControl: 'inventoryTenderPriceControl',
  tenderDocTeamworkEdit: 'tenderDoc',
  tenderDocChangeAddendumTeamworkEdit: 'tenderDocChangeAddendum',
}

/** The prices stay closed until the report on all else has passed. */
export const MINUTES_LATER: Record<string, number> = { secondStageBidOpening: 75 }

/** What waits for a decision: who has it, for which company, about which section, and for how many working days. */
export const WAITING: [personIds: string, companyId: string, sectionId: string, key: string, days: number][] = [
  ['201', '501', '9111', 'tenderNotice', 2],
  ['201', '501', '9013', 'tenderNotice', 1],
  ['201', '501', '9031', 'dealingSupplier', 1],
  ['201', '501', '9171', 'winBidCandidate', 1],
  ['201', '501', '9181', 'winBidResultNotice', 1],
  ['201', '501', '9041', 'contractCreation', 1],
  ['201', '501', '9091', 'premeetNoticeApply', 1],
  ['201', '501', '9151', 'dataArchive', 1],
  ['201', '501', '9161', 'projectApproval', 3],
  ['201', '501', '9012', 'setBidEvaluationCommittee', 2],
  ['201', '501', '9013', 'tenderDoc', 2],
  ['201', '501', '9212', 'tenderNotice', 1],
  ['201', '501', '9211', 'setBidEvaluationCommittee', 2],

  ['201', '502', '9101', 'winBidResultAnnounce', 1],
  ['201', '502', '9241', 'winBidResultNotice', 1],
  ['201', '502', '9231', 'tenderNotice', 2],
  ['201', '502', '9021', 'bidOpenEvalDetail', 1],

  ['202', '503', '9251', 'winBidCandidate', 1],
  ['202', '503', '9181', 'serviceCharge', 1],
  ['202', '503', '9092', 'surveyNoticeApply', 1],
  ['202', '503', '9021', 'setBidEvaluationCommittee', 1],
  ['202', '503', '9012', 'bidOpenEvalDetail', 2],
  ['202', '503', '9421', 'bidOpenEvalDetail', 2],
  ['202', '503', '9501', 'setBidEvaluationCommittee', 1],
  ['202', '503', '9013', 'inventoryTenderPriceControl', 3],
  ['202', '503', '9211', 'bidOpenEvalDetail', 2],

  ['203', '504', '9021', 'bidFileSubmit', 1],
  ['203', '504', '9061', 'bidFileSubmit', 1],
  ['203', '504', '9051', 'bondPayment', 1],
  ['203', '504', '9051', 'bidFileSubmit', 1],
  ['203', '504', '9561', 'bondPayment', 1],
  ['203', '504', '9091', 'bondPayment', 1],
  ['203', '504', '9561', 'bidFileSubmit', 1],
  ['203', '504', '9481', 'bondPayment', 1],

  ['204 205', '508', '9521', 'winBidCandidate', 1],
  ['204 205', '508', '9451', 'winBidResultAnnounce', 1],
  ['204 205', '508', '9511', 'winBidResultAnnounce', 1],
  ['204 205', '508', '9491', 'winBidResultNotice', 1],
  ['204 205', '508', '9471', 'dealingSupplier', 1],
  ['204 205', '508', '9481', 'tenderDocChangeAddendum', 1],
  ['204 205', '508', '9421', 'setBidEvaluationCommittee', 2],
  ['204 205', '508', '9501', 'bidOpenEvalDetail', 1],

  ['210', '510', '9411', 'winBidCandidate', 1],
  ['210', '510', '9431', 'dealingSupplier', 1],
  ['210', '510', '9531', 'serviceCharge', 1],
  ['210', '510', '9531', 'winBidResultNotice', 1],
  ['210', '510', '9541', 'winBidResultAnnounce', 1],
  ['210', '510', '9551', 'contractCreation', 1],
  ['210', '510', '9441', 'tenderNotice', 2],
  ['210', '510', '9441', 'tenderDoc', 2],
]

/** What others have decided on before. The first purchaser has had one matter of each kind. */
export const DECIDED: [personIds: string, companyId: string, sectionIds: string[], keys: string[]][] = [
  ['201', '501', ['9011'], ['confirmWinBidder', 'winBidResultAnnounce', 'winBidResultNotice']],
  ['201', '502', ['9651', '9661'], ['tenderNotice', 'confirmWinBidder']],
  ['202', '503', ['9831', '9671', '9691'], ['tenderDoc', 'winBidCandidate', 'serviceCharge']],
  ['203', '504', ['9621', '9651', '9711'], ['bondPayment', 'bidFileSubmit']],
  ['204 205', '508', ['9671', '9691', '9851'], ['winBidCandidate', 'winBidResultAnnounce']],
  ['210', '510', ['9671', '9681'], ['tenderNotice', 'dealingSupplier']],
]
