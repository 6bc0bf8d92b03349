/** The name of a business type, by the whole of its `busType`. */
export interface BusTypeOption {
  key: string
  value: string
}

/** A todo or a notice. */
export interface TodoMessage {
  id?: string
  messageTitle: string
  /** 1 to do, 2 done, 3 unread, 4 read, 5 to be accepted, 6 accepted. */
  messageStatus: number
  /** A route key with a suffix, or a bare number for what has to be accepted first. */
  busType: string
  businessId: string
  taskId?: string
  /** 0: it can only be handled on a PC. */
  workFlowMessage?: number
  /** The system that raised it. */
  systemCode?: string
  /** `isApproveReceive`: its record can be opened in any state. */
  extendInfo?: { isApproveReceive?: boolean }
  businessName?: string
  firstClassBusinessName?: string
  createTime?: number
}
