import { approvals, codes } from './codes'

// Announcements and invitation letters
export const ANNOUNCEMENT_STATUS = codes(
  [0, '已保存'],
  [1, '审核中'],
  [2, '审核不通过'],
  [3, '审核通过'],
  [4, '变更中'],
  [5, '已撤回'],
  [7, '审批通过/待发布'],
  ...approvals('采购人审批结束'),
)
export const NOTICE_TYPE_ALL = codes(
  ['', '全部'],
  [1, '采购公告'],
  [2, '变更公告'],
  [3, '候选人公告'],
  [4, '中标结果公告'],
  [5, '异常公告'],
  [6, '询价公告'],
  [7, '开标结果公告'],
  [8, '候选人变更公告'],
  [9, '中标结果变更公告'],
  [10, '合同公示'],
  [15, '邀请函公告'],
  [16, '邀请函变更公告'],
)
/** How a purchase has ended without an award. */
export const EX_FLOW_STATUS = codes([1, '流标'], [2, '终止招标'])
export const RELEASE_FORM_DEFAULT_OPTIONS = codes([1, '网页模板'], [2, '自定义模板'])

// Enquiries, registrations and site surveys
export const INQUIRE_DISCLOSURE_SCOPE = codes([1, '所有供应商'], [2, '仅限邀请供应商'], [3, '仅邀请本公司认证供应商'])
export const SUPPLIER_REGISTRATION_STATUS = codes(
  [0, '未提交'],
  [1, '已提交'],
  [2, '审批不通过'],
  [3, '审批通过'],
  [4, '撤回'],
)
/** The states of a registration, as those who review it read them. */
export const REGISTRATION_REVIEW_STATUS = codes(
  [0, '未提交'],
  [1, '审核中'],
  [2, '审批不通过'],
  [3, '审批通过'],
  [4, '撤回'],
)
/** How far the records of a collection of suppliers are (征集). */
export const SOLICITATION_STATUS = codes(
  [0, '未提交'],
  [1, '已提交'],
  [2, '审核不通过'],
  [3, '审核通过'],
  [4, '撤回'],
  ...approvals('采购人审批结束'),
)
export const SURVEY_STATUS = codes(
  ['-1', '初始化未保存'],
  [0, '已保存'],
  [1, '已提交'],
  [2, '审核不通过'],
  [3, '已发布'],
  [4, '撤回'],
  ...approvals('采购人审批结束'),
)
