/** Something that waits for a person, or that a person is told. */
export interface TodoMessage {
  id?: string
  messageTitle: string
  /** 1 to do, 2 done, 3 unread, 4 read, 5 to be accepted, 6 accepted. */
  messageStatus: number
  /** A route key with a suffix, or a bare number for what has to be accepted first. */
  busType: string
  businessId: string
  taskId?: string
  /** 0: its workflow can only be handled on a PC. */
  workFlowMessage?: number
  /** The system that raised it. */
  systemCode?: string
  /** `isApproveReceive`: its record opens whatever the status. */
  extendInfo?: { isApproveReceive?: boolean }
  businessName?: string
  firstClassBusinessName?: string
  createTime?: number
}
