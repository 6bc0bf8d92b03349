const options = <Value>(...rows: [value: Value, label: string][]) => rows.map(([value, label]) => ({ value, label }))

/** The words for the codes of a process. The charts read those for approvers and branches, and no screen the others. */
export const approvalFlowOptions = {
  byWayList: options([1, '或签-任意用户同意即可'], [2, '会签-须所有用户组同意'], [3, '依次审批-按用户组顺序审批']),
  reminderConfigurationOptions: options([2, '使用短信提醒节点负责人、抄送人']),
  approverTypeList: options(
    ['person', '用户'],
    ['orgHead', '部门负责人'],
    ['role', '角色'],
    ['trendsOrgHead', '动态部门负责人'],
  ),
  autoSubmitRuleOptions: options([1, '不启用'], [2, '负责人处理过该流程']),
  taskTimeoutDealTypeOptions: options([1, '直接通过'], [2, '直接驳回']),
  conditionNumberList: options(
    ['EQ', '等于'],
    ['GE', '大于等于'],
    ['GT', '大于'],
    ['LE', '小于等于'],
    ['LT', '小于'],
    ['NE', '不等于'],
  ),
  otherConditionList: options(
    ['EQ', '等于'],
    ['NE', '不等于'],
    ['EQANY', '包含'],
    ['NEANY', '不包含'],
    ['NOT_EMPTY', '不为空'],
  ),
  taskTimeoutMinutesOptions: options(
    ...[1, 2, 3, 4, 5, 6, 7, 8, 9, 10].map((many): [number, string] => [many, `${many}`]),
  ),
  taskTimeoutMinutesUnitOptions: options([1, '天'], [2, '周']),
  defaultSeqOptions: options([false, '使用自定义流转条件（if）'], [true, '不满足其他条件时执行此条件（else）']),
  conditionConnectTypeOptions: options(['and', '匹配以下全部条件'], ['or', '匹配以下任意条件']),
}
