import type { ScreenPath } from '@/kit'

/** The screen that shows a kind of record. The todo list, the titles and the workbenches all read this table. */
interface BusinessRoute {
  key: string
  title: string
  /** Address of the screen. A work order has none: the server tells which record it stands for. */
  path?: ScreenPath
  /** The field of a workbench's record that holds the business id, where that is not `id`. */
  idKey?: string
  /** The identity that the screen acts for, whatever the person has chosen. */
  prefix?: string
}

type Below<Path> = Path extends `/packages_subtree_business/${infer Rest}` ? Rest : never

type Row = readonly [key: string, title: string, path?: Below<ScreenPath>, idKey?: string]

/**
 * The addresses are below /packages_subtree_business/. Where another service than the execution service tells a record's
 * project or keeps its approval, `TOLD_BY` in `services/project.ts` and `OWNERS` in `packages_project/dealt/approval.ts`
 * name it.
 */
// prettier-ignore
const busTypeRouteTable = [
  ['tenderNotice', '采购公告', 'pages/announcement-detail/tender-notice'],
  ['coordinationedit', '协同审批-采购公告', 'pages/announcement-detail/tender-notice'],
  ['tenderControlPriceDetail', '控制价文件', 'pages-steps-detail/tender-control-price-detail/tender-control-price-detail'],
  ['registrationDetail', '报名情况', 'pages/announcement-detail/registration-detail'],
  ['bidInviteLetter', '邀请函', 'pages-steps-detail/invitation-letter-detail/bid-invite-letter'],
  ['preTenderDoc', '资格预审文件', 'pages-steps-detail/purchase-file/purchase-file', 'tenderDocId'],
  ['tenderDoc', '招标文件', 'pages-steps-detail/purchase-file/purchase-file', 'tenderDocId'],
  ['tenderDocTeamworkEdit', '招标文件', 'pages-steps-detail/purchase-file/purchase-file'],
  ['tenderNoticeAndDoc', '公告与文件', 'pages-steps-detail/announcement-file-together/announcement-file-together-approve'],
  ['bidInviteLetterAndDoc', '邀请函与文件', 'pages-steps-detail/announcement-file-together/invitation-file-together-approve'],
  ['inventoryTenderPriceControlChange', '工程清单/招标控制价变更', 'pages-steps-detail/inventory/inventory-clarify'],
  ['inventoryTenderPriceControl', '工程清单/招标控制价', 'pages-steps-detail/inventory/inventory-detail'],
  ['preTenderDocChangeAddendum', '资格预审变更澄清', 'pages-steps-detail/purchase-file/file-clarify'],
  ['tenderDocChangeAddendum', '招标文件变更澄清', 'pages-steps-detail/purchase-file/file-clarify'],
  ['tenderDocChangeAddendumTeamworkEdit', '文件变更澄清', 'pages-steps-detail/purchase-file/file-clarify'],
  ['tenderPriceControl', '招标控制价', 'pages-steps-detail/inventory/inventory-detail'],
  ['inventoryDoc', '工程清单', 'pages-steps-detail/inventory/inventory-detail'],
  ['winBidResultAnnounce', '中标/入围结果公示', 'pages-steps-detail/bid-result/win-bid-result-announce'],
  ['winBidCandidate', '中标候选人公示', 'pages-steps-detail/calibration-deal/win-bid-candidate'],
  ['confirmWinBidder', '确认中标人', 'pages-steps-detail/confirm-bidder/confirm-win-bidder'],
  ['dealingSupplier', '确认成交/入围供应商', 'pages-steps-detail/confirm-bidder/dealing-supplier'],
  ['winContract', '合同结果备案', 'pages-steps-detail/contract-manage/win-contract'],
  ['prequalificationReport', '资格预审结果', 'pages-steps-detail/qualification-result/prequalification-report', 'prequalificationReportId'],
  ['prequalificationNotice', '资格预审通知书', 'pages-steps-detail/qualification-result/prequalification-notice', 'prequalificationNoticeId'],
  ['dataArchive', '项目资料归档', 'pages-steps-detail/contract-manage/data-archive'],
  ['winBidResultNotice', '中标结果/入围通知书', 'pages-steps-detail/bid-result/win-bid-result-notice'],
  ['serviceCharge', '服务费', 'pages-steps-detail/bid-result/service-charge'],
  ['processRecovery', '流程恢复', 'pages-steps-detail/resume-process/resume-process-detail'],
  ['expertServiceCharge', '专家费在线支付', 'pages/financial-management/expert-fee-pay-deatail'],
  ['purchaseDemand', '采购需求', 'pages/purchase/purchaseDemandDetail'],
  ['purchaseCancelDemand', '采购需求取消', 'pages/purchase/purchaseDemandDetail'],
  ['tenderException', '招标异常', 'pages/purchase-fail/tender-exception'],
  ['dissentReply', '异议回复', 'pages/dissent-manage/dissent-manage-details'],
  ['bidBondReturn', '保证金退还申请提交', 'pages/bond-return/bid-bond-return'],
  ['bidBondReturnList', '保证金退还申请列表', 'pages/bond-return/bid-bond-return-list'],
  ['setBidEvaluationCommittee', '组建评标委员会', 'pages-steps-detail/prepare-before-bid/set-bid-evaluation-committee'],
  ['reconsiderApply', '复议申请', 'pages-steps-detail/reconsider/reconsider-detail'],
  ['purchaseProjectInquiryPrice', '询价公告', 'pages/inquire-detail/inquire-edit-detail'],
  ['bondPayment', '保证金递交', 'pages-steps-detail/prepare-before-bid/bond-payment'],
  ['bidFileSubmit', '投标文件递交', 'pages-steps-detail/prepare-before-bid/bid-file-submit'],
  ['bidOpenEvalDetail', '会议预约', 'pages/venue-booking/bid-open-eval-detail'],
  ['stopDecrypt', '暂停解密', 'pages-steps-detail/pause-decode/pause-decode-details'],
  ['surveyNoticeApply', '勘探通知', 'pages/survey-components/survey-notice-detail'],
  ['premeetNoticeApply', '预备会通知', 'pages/premeet-components/premeet-notice-detail'],
  ['projectApproval', '项目立项', 'pages/project-approval/project-approval-component'],
  ['bidBondConfiscate', '保证金不予退还申请', 'pages/bond-not-return/bond-not-return-apply-detail'],
  ['frameAgreement', '框架协议', 'pages-steps-detail/framework-agreement/framework-agreement-detail'],
  ['bidReturnRequirement', '回标要求', 'pages-steps-detail/back-bid/add-back-bid'],
  ['technicalBidEvaluationReport', '技术标评标报告', 'pages-steps-detail/back-bid/technic-report'],
  ['commercialBidEvaluationReport', '商务标评标报告', 'pages-steps-detail/back-bid/technic-report'],
  ['qualificationExamination', '资格审查评标报告', 'pages-steps-detail/back-bid/qualificationExamination'],
  ['bidEvaluationReport', '所有评标报告', 'pages-steps-detail/back-bid/bidEvaluationReport'],
  ['ensureWorkOrder', '兜底修改'],
  ['preTenderNoticeChangeAddendum', '预审公告补遗澄清详情', 'pages/announcement-detail/announcement-clarify-detail'],
  ['tenderNoticeDocChangeAddendum', '采购公告补遗澄清详情', 'pages/announcement-detail/announcement-clarify-detail'],
  ['bidInviteLetterChangeAddendum', '邀请函补遗澄清详情', 'pages/announcement-detail/announcement-clarify-detail'],
  ['continueBidOpen', '未满足家数继续开标申请', 'pages-steps-detail/continue-tender-detail/continue-tender-detail'],
  ['transactionCertificate', '交易证明书', 'pages-steps-detail/transaction-certificate/transaction-certificate-detail'],
  ['projectPlan', '招标项目计划', 'pages-steps-detail/steps-plan-detail/steps-plan-detail'],
  ['supplierSolicitationResultEnter', '征集结果录入', 'pages-steps-detail/supplier-collect/result-entry'],
  ['supplierSolicitationResultTrail', '试用情况', 'pages-steps-detail/supplier-collect/trial-situation'],
  ['supplierSolicitationResultAnnounce', '征集结果公示', 'pages-steps-detail/supplier-collect/result-notice'],
  ['supplierSolicitationResultTrailResult', '试用结果', 'pages-steps-detail/supplier-collect/trial-result'],
  ['purchaseScheme', '采购方案', 'pages/purchase-programme/purchase-programme-detail'],
  ['purchaseApply', '采购申请', 'pages/purchase/purchase-apply-detail'],
  ['purchasePlan', '采购计划', 'pages/purchase/purchase-plan-detail'],
  ['purchasePlanChange', '采购计划变更', 'pages/purchase/purchase-plan-detail'],
  ['purchaseStrategy', '采购策略', 'pages/purchase-strategy/strategy-detail'],
  ['finalRoundQuotation', '最后一轮报价', 'pages-steps-detail/back-bid/finalRoundOffer'],
  ['secondStageBidOpening', '第二信封开启', 'pages-steps-detail/bid-opening-application-form/bid-opening-application-form'],
  ['inquirePublish', '询单发布', 'pages-order/enquiry-manage/check'],
  ['orderPublish', '订单发布', 'pages-order/order-management/order-detail'],
  ['contractTemplate', '合同模板', 'pages-transaction/contract-library/contract-templete'],
  ['contractCreation', '合同起草', 'pages-transaction/contract-library/contract-draft'],
  ['contractChange', '合同变更', 'pages-transaction/contract-library/contract-sign'],
  ['contractTermination', '合同终止', 'pages-transaction/contract-library/contract-sign'],
] as const satisfies Row[]

/** Screens that only workbenches and supervisors open. No todo leads to them. */
// prettier-ignore
const NO_TODO = [
  ['fileSaleDetailDoc', '文件发售情况', 'pages-steps-detail/purchase-file/file-sale-detail-doc'],
  ['premeetRecordApply', '投标预备会记录', 'pages/premeet-components/premeet-record-detail'],
  ['premeetAcceptApply', '预备会参与情况', 'pages/premeet-components/premeet-accept-detail'],
  ['clarifyQuestionList', '答疑澄清', 'pages-steps-detail/purchase-file/clarify-question-list'],
  ['bidRejectionLetter', '弃标情况', 'pages-steps-detail/prepare-before-bid/bid-rejection-letter'],
  ['dissentManageList', '查看异议', 'pages/dissent-manage/dissent-manage-list'],
  ['contract', '成交合同备案', 'pages-steps-detail/contract-manage/contract-manage-detail'],
  ['registrationReview', '报名情况', 'pages/announcement-detail/audit-supplier-regist-detail'],
  ['inventoryChanges', '工程/控制价清单变更补遗', 'pages-steps-detail/inventory/clarify-question-list'],
  ['tenderDocChanges', '招标文件变更补遗', 'pages-steps-detail/purchase-file/change-clarify-list'],
  ['confirmedSuppliers', '确认中标人', 'pages-steps-detail/confirm-bidder/confirm-suppiler-detail'],
  ['reconsiderList', '查看复议', 'pages-steps-detail/reconsider/reconsider-list'],
  ['evaluationQuestions', '评标问题', 'pages-transaction/bp-question/pb-querstion-list'],
  ['issuedCertificate', '交易证明书', 'pages-steps-detail/transaction-certificate/transaction-certificate'],
  ['certificateOnDemand', '交易证明书', 'pages-steps-detail/transaction-certificate/transaction-certificate-dialog'],
] as const satisfies Row[]

/** A kind of record, as the app's own links name it. The platform may name others. */
export type BusinessKey = (typeof busTypeRouteTable | typeof NO_TODO)[number][0]

/** Contracts, orders and enquiries are approved in the contract system. */
const OF_CONTRACTS = /^pages-(order|transaction\/contract-library)\//

const stepDetailRouteTable: ReadonlyMap<string, BusinessRoute> = new Map(
  [...busTypeRouteTable, ...NO_TODO].map(([key, title, path, idKey]: Row) => [
    key,
    {
      key,
      title,
      path: path && `/packages_subtree_business/${path}`,
      idKey,
      prefix: path && OF_CONTRACTS.test(path) ? 'contractSystem' : undefined,
    },
  ]),
)

export const businessRoute = (key: string): BusinessRoute | undefined => stepDetailRouteTable.get(key)

/** The same, but only for kinds of records to which todos lead. */
export const todoRoute = (key: string): BusinessRoute | undefined =>
  NO_TODO.some(([only]) => only === key) ? undefined : stepDetailRouteTable.get(key)

/**
 * The screen and parameters that show a todo's record. For a work order, the caller gives the key of the record behind
 * it.
 */
export function todoAddress(
  { businessId, taskId, busType = '' }: { businessId?: string; taskId?: string; busType?: string },
  key = routeKey(busType),
) {
  const route = todoRoute(key)
  if (!route?.path) return undefined
  const { path, title: detailTitle, prefix } = route
  return { path, params: { businessId, taskId, busType, detailTitle, ...(prefix && { prefix }) } }
}

/** Titles of records that are shown inside another screen, where they differ from those of the table. */
const TITLES: Record<string, string | undefined> = {
  projectApproval: '项目立项-直接委托',
  preTenderNoticeChangeAddendum: '预审公告变更澄清',
  tenderNoticeDocChangeAddendum: '采购公告变更澄清',
  bidInviteLetterChangeAddendum: '邀请函变更澄清',
  purchaseApplyUnion: '集采申请',
  purchaseProject: '采购立项',
  coordinationedit: undefined,
}

export const businessTitle = (key: string): string | undefined =>
  Object.hasOwn(TITLES, key) ? TITLES[key] : stepDetailRouteTable.get(key)?.title

/** The business key in a `busType`, which ends with the last "-". */
export const routeKey = (busType: string): string => /^(.*)-/.exec(busType)?.[1] ?? ''
