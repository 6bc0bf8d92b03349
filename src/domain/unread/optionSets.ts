import deployment from '@deployment'
import { PUBLICATION_STEPS } from '../award'
import { BOND_METHOD, BOND_PAY_METHOD } from '../bonds'
import { approvals, codes, reviews } from '../codes'
import { MONEY_RATE_OPTIONS } from '../currencies'
import { YIYI_FLOW_STATUS } from '../disputes'
import { CLARIFY_QUESTION_AUDIT_STATUS, TENDER_DOC_CHANGE_TYPE, TENDER_DOC_CHARGE_TYPE } from '../documents'
import { COMPETE_FORM, COMPETE_MODE, COMPETE_MODE_OPTIONS, COMPETE_TYPE } from '../evaluation'
import { committeeStates } from '../experts'
import { KP_STATUS, PLAT_CHARGE_METHOD, REPURCHASE_DOC_FEE_RULE } from '../fees'
import { INQUIRE_DISCLOSURE_SCOPE, REGISTRATION_REVIEW_STATUS, SUPPLIER_REGISTRATION_STATUS } from '../notices'
import { PROJECT_TYPE, tradeMode, ZS_TYPE } from '../projects'
import { BUSUNESS_TYPE } from '../subjects'
import { BID_METHOD, PURCHASE_METHOD } from './codeTables'

// Whoever needs one of these sets for a screen moves it to `../optionSets`.

const publication = codes([1, '公开'], [2, '邀请'])

const ofBoth = {
  // Projects and notices
  projectType: PROJECT_TYPE.slice(1),
  projectAllType: codes([0, '不限'], [1, '工程'], [2, '货物'], [3, '服务']),
  purchaseType: codes([1, '公开招标'], [2, '邀请招标']),
  purchaseNotType: codes([5, '询价采购'], [4, '竞争性谈判'], [6, '单一来源'], [10, '竞价']),
  purchaseAllType: PURCHASE_METHOD.slice(1),
  zsType: ZS_TYPE,
  tradeMode,
  xbType: publication,
  jjType: publication,
  jtType: codes([2, '邀请']),
  authStatus: codes(['', '全部'], [-1, '审核不通过'], [0, '未提交'], [1, '未受理'], [2, '已受理'], [3, '审核通过']),

  // Documents
  tenderDocChargeType: TENDER_DOC_CHARGE_TYPE,
  clarifyQuestionAuditStatus: CLARIFY_QUESTION_AUDIT_STATUS,
  fileType: codes([1, '资格预审文件'], [2, '投标文件资格后审文件'], [3, '资审文件'], [4, '弃标函'], [5, '第二信封']),
  formWorkType: codes([1, '公告类模板'], [2, '采购文件模板'], [3, '资格预审文件模板']),

  // Bonds and fees
  bondMethod: BOND_METHOD,
  bondPayMethod: BOND_PAY_METHOD,
  bondAccountSupplierMethod: codes([3, '供应商点击缴纳']),
  platChargeMethod: PLAT_CHARGE_METHOD,
  authStatusCostArr: codes(['', '全部'], [0, '未缴纳'], [1, '审核中'], [2, '未通过'], [3, '已缴纳']),
  authStatusFinancialArr: codes(['', '全部'], [1, '未确认'], [2, '未通过'], [3, '已确认']),
  moneyRateOptions: MONEY_RATE_OPTIONS,

  // Evaluation
  bidMethod: BID_METHOD,
  allowUnionEnterprise: [
    { value: false, label: '不允许' },
    { value: true, label: '允许' },
  ],
  preReviewMethod: codes([1, '合格制'], [2, '有限数量制']),
  reviewPreMethod: codes([6, '合格制'], [7, '有限数量制']),
  reviewPostMethod: codes([1, '综合评估法']),
  illegalityReviewMethod: codes([1, '综合评估法'], [2, '经评审最低投标价法']),
  competeFormOptions: COMPETE_FORM,
  competeTypeOptions: COMPETE_TYPE,
  extractLibrary: codes([1, '平台库'], [2, '自采库'], [3, '共享库']),
  leaveReasonType: codes([5, '紧急请假']),

  // Objections
  dissentApprovalState: codes(
    [0, '未提交'],
    [1, '审核中'],
    [2, '已撤回'],
    [3, '审批通过'],
    [4, '审批不通过'],
    [999, '暂停'],
  ),
  yiyiFlowStatus: YIYI_FLOW_STATUS,
}

const candidate = codes(...PUBLICATION_STEPS, [4, '变更中'], ...approvals('采购人审结束'))
const result = codes(...PUBLICATION_STEPS, [4, '撤回'], [5, '变更中'], ...approvals('采购人审结束'))

const ofBusiness = {
  isNo: codes([0, '否'], [1, '是']),
  announcementStatus: codes(
    [0, '已保存'],
    [1, '内部审批中'],
    [2, '审批不通过'],
    [3, '已发布'],
    [4, '变更中'],
    [5, '已撤回'],
    [7, '审批通过/待发布'],
    ...approvals('采购人审批结束'),
  ),
  inquireDisclosureScope: codes(
    [1, '所有供应商'],
    [2, '所有本企业认证供应商'],
    [3, '仅限邀请供应商'],
    [4, '仅邀请本公司认证供应商'],
  ),
  supplierRegistAuditStatus: SUPPLIER_REGISTRATION_STATUS,

  // Documents
  tenderDocStatus: codes(...reviews('审核通过/待发布'), [5, '审核中断'], [7, '已发布'], ...approvals('采购人审批结束')),
  teamworkEditStatus: codes(...reviews('审核通过'), ...approvals('采购人审批结束')),
  inventoryType: codes([1, '清单变更'], [2, '控制价变更'], [3, '清单及控制价变更']),
  formType: codes([1, '数值'], [2, '文本'], [3, '日期']),
  formUnit: codes([1, '数值'], [2, '金额'], [3, '百分比']),

  // Bonds and fees
  bondAccountMethod: codes([1, '公告审核通过或邀请审核通过'], [2, '公告发布或邀请函发布'], [3, '供应商点击缴纳']),
  serviceStatus: codes(...reviews('审批通过/已发布'), ...approvals('采购人审结束')),
  invoiceStates: codes(
    [0, '未开票'],
    [1, '待开票'],
    [2, '开票中'],
    [3, '已开票'],
    [4, '开票失败'],
    [5, '红冲中'],
    [6, '已冲红'],
    [7, '红冲失败'],
    [8, '已拒开'],
    [9, '已开票待邮寄'],
    [10, '已开票已邮寄'],
    [11, '已开票待领取'],
    [12, '已开票已领取'],
    [13, '无需开票'],
  ),
  authStatusExpertFeeArr: codes(
    ['', '全部'],
    [0, '未提交'],
    [1, '内部审批中'],
    [2, '已撤回'],
    [3, '财务审核中'],
    [4, '审批不通过'],
    [31, '财务审核通过'],
    [32, '审批不通过'],
  ),
  repurchaseDocFeeRule: REPURCHASE_DOC_FEE_RULE,
  preRepurchaseDocFeeRule: REPURCHASE_DOC_FEE_RULE,

  // Evaluation and results
  competeModeOptions: COMPETE_MODE,
  representChouquType: codes([10, '随机抽取'], [30, '双随机抽取']),
  setUpType: committeeStates('等待换专业'),
  candidateStatus: candidate,
  supplierStatus: candidate,
  bidResultStatus: result,
  bidBookStatus: result,

  // Objections and warnings
  dissentProState: codes([0, '正常'], [1, '已暂停'], [2, '已暂停'], [3, '恢复正常'], [4, '恢复正常'], [5, '正常']),
  matterType: codes(...matters('文件发售持续时间', '投标文件截止时间'), [1018, '资格预审文件提交截止时间']),
}

const warnType = codes(
  [1, '登录时使用相同IP地址'],
  [2, '同一项目内的IP地址重复'],
  [3, '股权、董高监法人等关联关系'],
  [4, '报名联系方式重复'],
  [5, '供应商进行回标'],
  [6, '供应商进行回复澄清'],
  [7, '投标文件作者/最后编辑者'],
  [8, '澄清文件作者/最后编辑者'],
  [9, '工商注册和报名时间距离过近'],
)
const standing = codes([1, '正常'], [3, '冻结'], [4, '拉黑'])

const ofSupervision = {
  exceptionType: codes([0, '正常'], [1, '流标'], [2, '终止']),
  tradeModeOptions: codes(
    [0, '项目建项'],
    [1, '采购公告'],
    [2, '邀请函'],
    [3, '招标文件'],
    [4, '标签准备'],
    [5, '开标'],
    [6, '评标'],
    [8, '定标'],
    [9, '标后'],
  ),
  businessType: BUSUNESS_TYPE,
  inquireDisclosureScope: INQUIRE_DISCLOSURE_SCOPE,
  supplierRegistAuditStatus: REGISTRATION_REVIEW_STATUS,
  competeModeOptions: COMPETE_MODE_OPTIONS,

  // Documents
  tenderDocStatus: codes([0, '未提交'], [1, '审核中'], [2, '已撤回'], [3, '审核通过/已发布'], [4, '审核不通过']),
  tenderDocChangeType: TENDER_DOC_CHANGE_TYPE,
  tenderDocChangeStatus: codes([0, '未提交'], [1, '审核中'], [2, '已撤回'], [3, '审核通过/已发布'], [4, '审核不通过']),

  // Bonds and fees
  bondAccountMethod: codes([1, '公告审核通过或邀请审核通过'], [2, '公告发布'], [3, '供应商点击缴纳']),
  bidDocPayType: codes(
    [1, '支付宝'],
    [2, '微信'],
    [3, '中国工商银行'],
    [4, deployment.customerTexts.financeSystem],
    [5, '中信银行'],
    [6, '中信银行支付宝'],
    [7, '中信银行微信'],
    [8, '支付宝（MD5跳转支付台）'],
    [10, '通联支付支付宝'],
    [11, '通联支付微信'],
    [12, ' 通联支付B2B'],
    [13, '通联支付B2C'],
    [99, '线下支付'],
  ),
  bidDocBillingStatus: KP_STATUS,

  // Objections, complaints and warnings
  complaintAcceptStatus: codes([0, '未受理'], [1, '已受理'], [2, '已拒绝'], [3, '建档']),
  complaintFormStatus: codes(
    [0, '未提交'],
    [1, '已提交'],
    [2, '调查中'],
    [3, '审核中'],
    [4, '复核中'],
    [5, '待沟通'],
    [6, '已关闭'],
    [7, '已提交到廉政部门'],
  ),
  warnType,
  windInvestigationType: codes(['', '全部'], ...warnType),
  windInvestigationStatus: codes([1, '未认领'], [2, '处理中'], [3, '审批中'], [4, '审批不通过'], [5, '已完成']),
  freezeStatus: standing,
  processResult: standing,
  matterType: matters('文件发售时间', '采购公告时间'),
}

function matters(sale: string, deadline: string) {
  return codes(
    [1001, sale],
    [1002, deadline],
    [1003, '资格预审文件变更澄清'],
    [1004, '招标文件变更澄清'],
    [1005, '参与投标人数'],
    [1006, '资格审查结果通知书发布'],
    [1007, '邀请投标单位人数'],
    [1008, '变更投标邀请函'],
    [1009, '开标时间'],
    [1010, '中标候选人公示变更'],
    [1011, '中标候选人公示'],
    [1012, '确定中标人'],
    [1013, '中标合同备案'],
    [1014, '异议处理及时性'],
    [1015, '招标失败消息提醒'],
    [1016, '成交结果公示期'],
    [1017, '成交结果公示'],
  )
}

export const unreadSets = { both: ofBoth, business: ofBusiness, supervision: ofSupervision }
