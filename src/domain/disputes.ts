import { codes, editions } from './codes'

// Objections
export const DISSENT_STEP = codes(
  [1, '资格预审文件'],
  [2, '招标文件'],
  [3, '中标候选人'],
  [4, '开标'],
  [5, '入围结果公示'],
  [6, '框架协议文件'],
)
export const YIYI_FLOW_STATUS = codes([1, '进行中'], [2, '暂停'], [3, '流标'])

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

const matters = (sale: string, deadline: string) =>
  codes(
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

export const disputeSets = editions({
  both: {
    sourceType: DISSENT_STEP,
    dissentApprovalState: codes(
      [0, '未提交'],
      [1, '审核中'],
      [2, '已撤回'],
      [3, '审批通过'],
      [4, '审批不通过'],
      [999, '暂停'],
    ),
    yiyiFlowStatus: YIYI_FLOW_STATUS,
  },
  supervision: {
    replyStatus: codes([0, '未签收'], [1, '已签收'], [2, '审核中'], [3, '已答复'], [4, '审批不通过'], [5, '撤回']),

    // Complaints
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

    // Risk warnings
    warnType,
    windInvestigationType: codes(['', '全部'], ...warnType),
    windInvestigationStatus: codes([1, '未认领'], [2, '处理中'], [3, '审批中'], [4, '审批不通过'], [5, '已完成']),
    freezeStatus: standing,
    processResult: standing,
    matterType: matters('文件发售时间', '采购公告时间'),
  },
  business: {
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
    dissentProState: codes([0, '正常'], [1, '已暂停'], [2, '已暂停'], [3, '恢复正常'], [4, '恢复正常'], [5, '正常']),
    matterType: codes(...matters('文件发售持续时间', '投标文件截止时间'), [1018, '资格预审文件提交截止时间']),
  },
})
