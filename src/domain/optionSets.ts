import deployment from '@deployment'
import type { CodeNameOption } from '@/values'
import { PUBLICATION_STEPS, TRADE_CERTIFICATE_STATUS } from './award'
import { approvals, codes, frozen, reviews } from './codes'
import { DISSENT_STEP } from './disputes'
import { TENDER_SIGNATURE_STATUS } from './documents'
import { CHOUQU_TYPE, COMMITTEE_NOTICE_TYPE, committeeStates } from './experts'
import { KP_STATUS, PAY_STATUS, PAY_WAY } from './fees'
import { SOLICITATION_STATUS } from './notices'
import { unreadSets } from './unread/optionSets'

// The names of codes, by the field that holds the code. Sets that no screen reads are in `unread/`.

const ofBoth = {
  organizationTypes: codes([1, '自行组织'], [2, '委托代理']),
  inventoryStatus: codes(
    ...reviews('审核通过/已发布'),
    [5, '签名中'],
    [6, '签名失败'],
    [7, '已签名'],
    [8, '已撤销签名'],
    ...approvals('采购人审结束'),
  ),
  tenderSignatureStatus: TENDER_SIGNATURE_STATUS,
  sourceType: DISSENT_STEP,
  tradeCertificateStatus: TRADE_CERTIFICATE_STATUS,

  // Evaluation committees
  noticeType: COMMITTEE_NOTICE_TYPE,
  attendType: codes(
    [-1, '未通知'],
    [0, '未接通'],
    [1, '不出席'],
    [2, '出席'],
    [3, '占线'],
    [4, '断线'],
    [5, '紧急请假'],
  ),

  // Fees
  feeMethod: codes(
    [1, '标准累进制(概算价)'],
    [2, '标准累进制(中标价)'],
    [3, '梯度收费(概算价)'],
    [4, '梯度收费(中标价)'],
    [5, '固定金额'],
    [6, '按比例'],
  ),
  payStatus: codes(
    [0, '未缴纳'],
    [1, '确认中'],
    [2, '确认不通过'],
    [3, '支付成功'],
    [4, '支付失败'],
    [5, '退还中'],
    [6, '退还成功'],
  ),
  bidDocPaymentReturnStatus: codes([3, '未退还'], [5, '退还中'], [6, '退还成功'], [7, '退还失败']),
}

const ofBusiness = {
  exceptionType: codes([0, '正常'], [1, '流标'], [2, '终止'], [6, '中止']),
  businessType: codes(
    [0, '平台维护人员'],
    [1, '自然人'],
    [2, '企业'],
    [4, '供应商'],
    [5, '采购商'],
    [6, '招标代理'],
    [7, '企业专属供应商'],
    [8, '自然人'],
  ),
  chouquType: codes([10, '随机抽取'], [30, '双随机抽取']),
  replyStatus: codes(
    ['', '全部'],
    [0, '未签收'],
    [1, '已受理'],
    [2, '审核中'],
    [3, '已答复'],
    [4, '审批不通过'],
    [5, '采购人审核撤回'],
    [6, '已签收'],
    [7, '不受理'],
  ),

  // Changes of the procurement documents
  tenderDocChangeType: codes([1, '招标文件变更'], [2, '澄清补遗'], [3, '招标文件变更及澄清补遗'], [4, '第一次发布']),
  tenderDocChangeStatus: codes(
    ...reviews('审核通过/待发布'),
    [5, '签名中'],
    [7, '已发布'],
    ...approvals('采购人审结束'),
  ),

  // Fees
  bidDocPayType: codes(
    ...PAY_WAY.slice(0, -2),
    [18, '招商银行聚合支付'],
    [19, '建设银行善付通'],
    [20, '建设银行聚合支付'],
    [21, '红塔E付'],
    [22, '广发银行聚合支付'],
    [23, '广发银行网关支付'],
    [24, '中金网关支付'],
    [30, '现金缴纳（对接银行来款）'],
    ...PAY_WAY.slice(-2),
    [101, '保证金划扣'],
    [200, '流标标段已缴纳，无需重新缴纳'],
  ),
  bidDocBillingStatus: codes(...KP_STATUS, [13, '无需开票']),
  expertFeeConfirmArr: PAY_STATUS,
}

const qualification = codes(
  [0, '已保存'],
  [1, '内部审批中'],
  [2, '已撤回'],
  [3, '审批通过/已发布'],
  [4, '审核不通过'],
  ...approvals('采购人审批结束'),
)
const candidate = codes(...PUBLICATION_STEPS, [4, '变更中'], ...approvals('采购人审批结束'))
const result = codes(...PUBLICATION_STEPS, [4, '撤回'], ...approvals('采购人审批结束'))

const ofSupervision = {
  announcementStatus: codes(
    [0, '已保存'],
    [1, '内部审批中'],
    [2, '审批不通过'],
    [3, '审批通过'],
    [4, '变更中'],
    [5, '已撤回'],
    [7, '待发布'],
    ...approvals('采购人审结束'),
  ),
  surveyType: codes([1, '采购人统一组织'], [2, '投标人自行踏勘']),
  solicitationResultAnnounceStatus: SOLICITATION_STATUS,
  replyStatus: codes([0, '未签收'], [1, '已签收'], [2, '审核中'], [3, '已答复'], [4, '审批不通过'], [5, '撤回']),

  // Meeting rooms and evaluation committees
  verifyStatus: codes([0, '未提交'], [1, '未受理'], [2, '未审核'], [3, '审核通过'], [4, '已分配'], [-1, '审核不通过']),
  chouquType: CHOUQU_TYPE,
  setUpType: committeeStates('抽取失败'),

  // Results
  qualiResStatus: qualification,
  qualiBookStatus: qualification,
  candidateStatus: candidate,
  supplierStatus: candidate,
  bidResultStatus: result,
  bidBookStatus: result,

  // After the award
  serviceStatus: codes([0, '草稿'], [1, '已确认'], [2, '已发布']),
  returnStatus: codes([1, '未退还'], [2, '未全部退还'], [3, '全部退还']),
  contractStatus: codes(
    [0, '已保存'],
    [1, '审核中'],
    [2, '审核不通过'],
    [3, '审核通过/已备案'],
    [4, '采购人签章中'],
    [5, '采购人签章中'],
    [6, '中标供应商签章中'],
    [7, '采购人与中标人签章完成'],
    [8, '采购人拒绝签章'],
  ),
  projectArchiveStatus: codes(...reviews('审核通过'), ...approvals('采购人审批结束')),
}

const usual = { ...unreadSets.both, ...unreadSets.business, ...ofBoth, ...ofBusiness }

declare module '@/server/deployment' {
  interface Deployment {
    /** Choices in this deployment's words. Each replaces a whole set, except for supervisors. */
    optionSets?: { [Name in keyof typeof usual]?: readonly CodeNameOption[] }
  }
}

/** For business screens. */
export const businessOptionSets = frozen({ ...usual, ...deployment.optionSets })

/** For the screens of the supervising bodies. */
export const supervisionOptionSets = frozen({
  ...unreadSets.both,
  ...unreadSets.supervision,
  ...ofBoth,
  ...ofSupervision,
})
