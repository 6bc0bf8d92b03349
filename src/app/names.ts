/**
 * Every screen of the app by its folder, with the title that its title bar shows. An empty title is the caller's own
 * (`detailTitle`), or the screen makes one. A new screen is open to links from outside where `OPEN_TO_LINKS` below has
 * its folder.
 */
export const SCREENS = {
  pages: {
    index: '',
  },
  'packages_main/pages/tabbar': {
    index: '首页',
    dealt: '消息',
    'dealt-more': '',
    info: '我的',
    project: '项目',
    'project-other': '',
    nformation: '平台资讯',
    'data-statistics': '数据看板',
    'eisk-early-warning': '交易预警',
  },
  'packages_main/pages/worker': {
    todo: '待办',
    'worker-dealt': '待办',
    'worker-detail': '',
  },
  'packages_info/pages/user-login': {
    login: '',
    'company-introduction': '公司介绍',
    regist: '注册',
    'regist-result': '实名认证',
    forgot: '重置密码',
    'change-password': '修改密码',
    about: '关于我们',
    policy: '隐私政策',
    agreement: 'Tarvel应用用户协议',
    userAgreement: '',
  },
  'packages_info/pages/certification': {
    certification: '实名认证',
    'certification-info': '实名认证',
    'certification-result': '',
    'certification-choise': '实名认证',
  },
  'packages_info/pages': {
    'login-info': '账号管理',
  },
  'packages_info/pages/user-setting': {
    setting: '设置',
    logout: '注销须知',
    'replace-picture': '修改头像',
    'person-qing-dan': '个人信息收集清单',
    'person-qing-dan-touxiang': '头像收集情况',
    'person-qing-dan-name': '名字收集情况',
    'person-qing-dan-phone': '手机号码收集情况',
    'third-qing-dan': '第三方信息共享清单',
  },
  'packages_info/pages/business-info': {
    'business-info': '开通业务申请',
    'business-info-detail': '申请详情',
    'business-choise': '开通业务申请',
  },
  'packages_info/pages/subject-info': {
    'authentication-choise': '主体信息管理',
    'authentication-info': '企业信息',
    'authentication-into': '主体认证',
    'authentication-join': '申请加入企业',
    'authentication-join-result': '申请加入企业',
    'authentication-natural-person': '自然人信息',
    'authentication-result': '基础信息填写',
    'authentication-into-join': '申请加入企业',
  },
  'packages_info/pages/subject-manage': {
    'subject-manage': '主体管理',
    'certified-join-record': '认证加入记录',
  },
  'packages_info/pages/platform-manage': {
    'platform-manage': '平台管理',
    'platform-into': '平台管理',
    'platform-manage-add': '添加交易平台',
    'platform-join-record': '认证加入记录',
  },
  'packages_info/pages/identity-manage': {
    'identity-manage': '身份管理',
  },
  'packages_info/pages/service-open': {
    'service-open': '业务开通',
  },
  'packages_info/pages/info-list': {
    'info-list': '消息中心',
  },
  'packages_info/pages/third-scan': {
    index: '专家签名',
  },
  'packages_certificate/pages': {
    'ca-login': 'CA登录',
    'ca-manage': '',
    'ca-use': '',
    'ca-other-use': '',
    'ca-install': '',
  },
  'packages_certificate/pages/QK-TW-CA/user-manage': {
    'ca-user-administrators': '管理员信息',
    'ca-add-administrators': '添加管理员',
    'ca-user-manage': '证书管理',
    'ca-change-company': '切换公司',
    'ca-not-manage': '未安装证书',
    'ca-have-manage': '已安装证书',
    'ca-certificate-details': '证书安装',
    'ca-certificate-not-install-details': '证书安装',
  },
  'packages_certificate/pages/QK-TW-CA/ca-manage': {
    'ca-change-password': '修改证书密码',
    'ca-electronic-signature': '电子签章',
    'ca-forget-password': '填写验证码',
    'ca-reset-password': '修改证书密码',
  },
  'packages_certificate/pages/QK-TW-CA/ca-log': {
    'ca-log-list': '证书日志',
    'ca-log-only-list': '证书日志',
    'ca-log-details': '证书日志',
  },
  'packages_certificate/pages/QK-TW-CA': {
    'QKTW-details': '证书安装',
  },
  'packages_nformation/pages/index': {
    search: '',
    'official-notice': '',
  },
  'packages_nformation/pages/notice': {
    'notice-children-pages': '通知',
  },
  'packages_nformation/pages/nformation': {
    'nformation-children-pages': '专业资讯',
    'nformation-children-details': '专业资讯-详情',
  },
  'packages_nformation/pages/help-center': {
    'help-children-pages': '帮助中心',
    'help-center-details': '帮助中心-详情',
  },
  'packages_nformation/pages/knowledge': {
    'knowledge-base': '政策知识库详情',
    'knowledge-list': '',
  },
  'packages_project/pages-dealt': {
    'message-detail': '消息提醒',
    'message-detail-all': '消息提醒',
    'approval-detail': '审批记录',
  },
  'packages_project/pages-dealt/referral-page': {
    'referral-page': '',
    'after-countersign': '',
    'before-countersign': '前加签',
  },
  'packages_project/pages-dealt/pass-page': {
    'pass-page': '审批意见',
  },
  'packages_project/pages-database': {
    'data-statistics': '数据看板',
    'database-work': '数据统计',
    'data-query': '数据查询',
    'data-report': '数据报表',
    'quick-template': '',
  },
  'packages_project/pages-supervise': {
    'bid-supervise': '',
    'project-supervise': '',
    'supervise-detail': '项目监督',
    'step-bd-detail': '项目监督',
    'project-warning': '项目预警',
    'project-warning-detail': '预警详情',
    'transaction-witness': '',
  },
  'packages_project/pages-supervise/supervise-components': {
    meetingAppointment: '',
    formationOfJury: '',
    'bound-return-detail': '',
    'online-price-list': '',
  },
  'packages_project/pages': {
    'project-worker': '项目详情',
    'bidding-worker': '标段详情',
    'supplier-bidding-worker': '标段详情',
  },
  'packages_project/pages/staps-bid': {
    'open-tender': '',
    'eval-tender': '',
  },
  'packages_project/pages/staps-supplier-bid-detials': {
    'go-bid-detail': '',
    'clarify-question-detail': '澄清答疑',
  },
  'packages_subtree_business/pages/announcement-detail': {
    'tender-notice': '',
    'registration-detail': '',
    'supplier-regist-detail': '',
    'announcement-clarify-detail': '',
    'audit-supplier-regist-detail': '',
  },
  'packages_subtree_business/pages/bond-not-return': {
    'bond-not-return-apply-detail': '',
  },
  'packages_subtree_business/pages/bond-return': {
    'bid-bond-return-list': '',
    'bond-back': '',
    'bid-bond-return': '',
  },
  'packages_subtree_business/pages/dissent-manage': {
    'dissent-manage-list': '',
    'dissent-manage-details': '',
  },
  'packages_subtree_business/pages/inquire-detail': {
    'inquiry-notice': '询价公告',
    'inquire-edit-detail': '',
  },
  'packages_subtree_business/pages/project-approval': {
    'bid-details': '',
    'project-approval-detail': '采购项目信息',
    'project-approval-component': '',
    'pre-post-bid': '',
    'pre-bid-detail': '',
    'compete-bid-detail': '',
    'bid-information-detail': '',
  },
  'packages_subtree_business/pages/project-direct-entrust-detail': {
    'direct-entrust-bid-detail': '',
    'direct-entrust-edit-detail': '',
  },
  'packages_subtree_business/pages/purchase': {
    'purchase-apply-detail': '',
    'purchase-plan-detail': '',
    purchaseDemandDetail: '',
  },
  'packages_subtree_business/pages/purchase-fail': {
    'tender-exception': '',
  },
  'packages_subtree_business/pages/purchase-strategy': {
    'strategy-detail': '',
  },
  'packages_subtree_business/pages/supplier-apply': {
    'natural-apply': '',
    'supplier-apply': '',
  },
  'packages_subtree_business/pages/survey-components': {
    'survey-notice-detail': '',
  },
  'packages_subtree_business/pages/venue-booking': {
    'bid-open-eval-detail': '',
  },
  'packages_subtree_business/pages/financial-management': {
    'expert-fee-pay-deatail': '',
  },
  'packages_subtree_business/pages/premeet-components': {
    'premeet-notice-detail': '',
    'premeet-record-detail': '',
    'premeet-accept-detail': '',
  },
  'packages_subtree_business/pages/purchase-programme': {
    'purchase-programme-detail': '',
  },
  'packages_subtree_business/pages-steps-detail/steps-plan-detail': {
    'steps-plan-detail': '',
  },
  'packages_subtree_business/pages-steps-detail/back-bid': {
    'technic-report': '',
    bidEvaluationReport: '',
    qualificationExamination: '',
    'add-back-bid': '',
    finalRoundOffer: '',
  },
  'packages_subtree_business/pages-steps-detail/bid-result': {
    'service-charge': '',
    'win-bid-result-announce': '',
    'win-bid-result-notice': '',
  },
  'packages_subtree_business/pages-steps-detail/calibration-deal': {
    'win-bid-candidate': '',
  },
  'packages_subtree_business/pages-steps-detail/confirm-bidder': {
    'dealing-supplier': '',
    'confirm-win-bidder': '',
    'confirm-suppiler-detail': '',
  },
  'packages_subtree_business/pages-steps-detail/continue-tender-detail': {
    'continue-tender-detail': '',
  },
  'packages_subtree_business/pages-steps-detail/contract-manage': {
    'win-contract': '',
    'data-archive': '',
    'contract-manage-detail': '',
  },
  'packages_subtree_business/pages-steps-detail/framework-agreement': {
    'framework-agreement-detail': '',
  },
  'packages_subtree_business/pages-steps-detail/inventory': {
    'clarify-question-list': '澄清问题列表',
    'inventory-clarify': '',
    'inventory-detail': '',
  },
  'packages_subtree_business/pages-steps-detail/invitation-letter-detail': {
    'bid-invite-letter': '',
  },
  'packages_subtree_business/pages-steps-detail/pause-decode': {
    'pause-decode-details': '',
  },
  'packages_subtree_business/pages-steps-detail/prepare-before-bid': {
    'bid-file-submit': '',
    'bond-payment': '',
    'set-bid-evaluation-committee': '',
    'bid-rejection-letter': '',
  },
  'packages_subtree_business/pages-steps-detail/purchase-file': {
    'change-clarify-list': '',
    'clarify-question-details': '',
    'clarify-question-list': '',
    'file-clarify': '',
    'file-sale-detail-bid': '',
    'file-sale-detail-doc': '',
    'purchase-file': '',
  },
  'packages_subtree_business/pages-steps-detail/qualification-result': {
    'prequalification-notice': '',
    'prequalification-report': '',
    'qualification-notice-detail': '',
  },
  'packages_subtree_business/pages-steps-detail/reconsider': {
    'reconsider-detail': '',
    'reconsider-list': '',
  },
  'packages_subtree_business/pages-steps-detail/resume-process': {
    'resume-process-detail': '',
  },
  'packages_subtree_business/pages-steps-detail/supplier-collect': {
    'result-entry': '',
    'result-notice': '',
    'trial-result': '',
    'trial-situation': '',
  },
  'packages_subtree_business/pages-steps-detail/tender-control-price-detail': {
    'tender-control-price-detail': '',
  },
  'packages_subtree_business/pages-steps-detail/transaction-certificate': {
    'transaction-certificate': '',
    'transaction-certificate-detail': '',
    'transaction-certificate-dialog': '',
  },
  'packages_subtree_business/pages-steps-detail/bid-opening-application-form': {
    'bid-opening-application-form': '',
  },
  'packages_subtree_business/pages-transaction/contract-library': {
    'contract-sign': '',
    'contract-draft': '',
    'contract-templete': '',
  },
  'packages_subtree_business/pages-transaction/bp-question': {
    'pb-querstion-list': '',
  },
  'packages_subtree_business/pages-steps-detail/announcement-file-together': {
    'invitation-file-together-approve': '',
    'announcement-file-together-approve': '',
  },
  'packages_subtree_business/pages-order/order-management': {
    'order-detail': '',
  },
  'packages_subtree_business/pages-order/enquiry-manage': {
    check: '',
  },
} as const satisfies Record<string, Record<string, string>>

/**
 * The screens that a link from outside may open: tabs, records, notices, the data screens, what supervisors read, and
 * what todos, messages and legal notes lead to. All others change something or show any web page, and are only opened
 * from within the app.
 */
export const OPEN_TO_LINKS = new RegExp(
  `^(${[
    'packages_main/pages/(?!worker/worker-detail)',
    'packages_nformation/',
    'packages_subtree_business/',
    'packages_project/pages/(?!staps-supplier)',
    'packages_project/pages-database/',
    'packages_project/pages-supervise/(?!supervise-components)',
    'packages_project/pages-dealt/message-detail',
    'packages_info/pages/user-login/(agreement|policy)$',
    'gallery$',
  ].join('|')})`,
)

type Table = typeof SCREENS
/** Every address of the app. */
type ScreenAddress = { [Folder in keyof Table]: `/${Folder}/${keyof Table[Folder] & string}` }[keyof Table]

declare module '@/kit/screens' {
  interface App {
    address: ScreenAddress
  }
}
