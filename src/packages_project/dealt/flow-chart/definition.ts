import type { InjectionKey } from 'vue'

/** How the approval of a business record runs, as the workflow service defines it. */
export interface ApprovalFlowDefinition {
  /** 1 a list of steps, 2 a tree of conditions and steps, 3 a diagram that the platform's own page draws. */
  definitionWay?: number
  nodeConfigs?: ApprovalNode[]
  treeDeployInfoVO?: { treeNodes?: FlowTreeNode[] }
}

/** A step at which somebody approves. */
export interface ApprovalNode {
  name?: string
  key?: string
  participantGroups?: { type: string; participants?: { name: string }[] | null }[]
}

/** A condition (type 1) or a step (type 2), with the level that follows it. */
export interface FlowTreeNode {
  name?: string
  key?: string
  type: number
  conditionNode?: FlowBranch
  nodeConfigDTO?: ApprovalNode
  subTreeNode?: FlowTreeNode[]
}

export interface FlowBranch {
  /** True for the branch that is taken if no other condition is met. */
  defaultSeq?: boolean
  matchCondition?: { flowConditions?: { varName: string; opType: string; value: string | number }[] }
}

/** The name of a kind of approver. */
export interface ApproverType {
  value: string
  label: string
}

/** Whether the process is only shown. The screen around a chart says so. */
export const processDisabled: InjectionKey<boolean> = Symbol('processDisabled')

/** Whether a level begins with conditions. Then no others can stand before them. */
export const isBranched = (level?: FlowTreeNode[]) => Number(level?.[0]?.type) === 1
