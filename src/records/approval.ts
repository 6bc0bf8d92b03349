/**
 * Which parts of its approval a record shows. By default: the buttons for a decision, if the person has its task, and
 * the link "审批记录", if it has a `busType`.
 */
export type Approval =
  /** Neither, as for lists, letters, and all screens of suppliers. */
  | 'none'
  /** Only the buttons. */
  | 'unrecorded'
  /** Only "审批记录". */
  | 'recorded'
  /** Both. "审批记录" always shows, and uses the whole `busType`, not only its first part. */
  | 'wholeBusType'

/** Whether the screen has the buttons for a decision, so that a task can be settled here. */
export const offersDecision = (approval?: Approval) => approval !== 'none' && approval !== 'recorded'
