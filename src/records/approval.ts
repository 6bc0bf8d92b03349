/**
 * What a record offers of its approval. Unless told otherwise: the buttons, to whoever holds its task, and "审批记录" where
 * it has a `busType`.
 */
export type Approval =
  /** Neither: a list, a letter, what a supplier looks at. */
  | 'none'
  /** The buttons alone. */
  | 'unrecorded'
  /** "审批记录" alone. */
  | 'recorded'
  /** Both. "审批记录" is there at any time, and is looked up by the whole `busType`. */
  | 'wholeBusType'

export const hasDecision = (approval?: Approval) => approval !== 'none' && approval !== 'recorded'
