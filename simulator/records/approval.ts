import type { Step, Task } from '../world/workflow'

/** How a business record's approval goes, and went: the flow for the chart, who has it now, every submission. */
export const approvalOf = (task: Task, before: Task[]) => ({
  approvalProcessVO: {
    procDefInfoVO: definition(task),
    currentTaskDTOList: task.steps
      .slice(task.turn, task.turn + 1)
      .map(({ name, persons }) => ({ taskName: name, participantList: persons })),
  },
  approvalRecordVOList: [task, ...before].map((each, index) => submission(each, index < before.length)),
})

const submission = ({ applicant, createTime, decisions, refused, turn, steps }: Task, isRepeated: boolean) => ({
  executionRecordVO: {
    starterName: applicant.name,
    createAt: createTime,
    reasonForEnding: refused ? '审批不通过' : turn < steps.length ? '' : '审批通过',
    opinion: isRepeated ? '已按审批意见核实，请重新审批。' : '请审批。',
    pathId: '审批意见附件',
  },
  taskRecordVOList: decisions,
})

type Flow = Pick<Task, 'busType' | 'steps'>

/** Publications are drawn as a tree (2), contracts as a diagram (3), the rest as a list (1). */
const wayOf = ({ busType }: Flow) => (busType.startsWith('winBid') ? 2 : busType.startsWith('contract') ? 3 : 1)

function definition(flow: Flow) {
  const [first, ...rest] = flow.steps as [Step, ...Step[]]
  return {
    name: '标准审批流程',
    definitionWay: wayOf(flow),
    nodeConfigs: flow.steps.map(approver),
    treeDeployInfoVO: {
      treeNodes: [
        {
          ...node(2, first.name),
          nodeConfigDTO: approver(first),
          subTreeNode: rest.some(({ isForLarge }) => isForLarge)
            ? [
                { ...branch('采购金额较大', [LARGE]), subTreeNode: chain(rest) },
                { ...branch('其他情况'), subTreeNode: chain(rest.filter(({ isForLarge }) => !isForLarge)) },
              ]
            : chain(rest),
        },
      ],
    },
  }
}

const node = (type: 1 | 2, name: string) => ({ type, name, key: `${type}-${name}` })

const approver = ({ name, persons }: Step) => ({
  name,
  key: name,
  byWay: 1,
  participantGroups: [{ type: 'person', participants: persons }],
})

const LARGE = { varName: '采购金额', opType: 'GE', value: '1000万元' }

const branch = (name: string, flowConditions?: (typeof LARGE)[]) => ({
  ...node(1, name),
  conditionNode: {
    name,
    defaultSeq: !flowConditions,
    matchCondition: flowConditions ? { conditionConnectType: 'and', flowConditions } : {},
  },
})

const chain = ([step, ...rest]: Step[]): object[] =>
  step ? [{ ...node(2, step.name), nodeConfigDTO: approver(step), subTreeNode: chain(rest) }] : []
