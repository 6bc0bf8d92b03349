/** What several screens read of the replies of `purchaseExecuteApi`. Each of them sees only some of it. */

/** A procurement document, or one of a pre-qualification. */
export interface TenderDoc {
  id?: string
  fileName?: string
  useBraidTool?: boolean
  braidFileName?: string
  status?: number
  sellDoc?: boolean
  docPrice?: number
  docGetStartTime?: number
  docGetEndTime?: number
  changeTotal?: number
  purchaseTotal?: number
  downloadNum?: number
  purchaseProjectTypeName?: string
  /** Of the supplier who asks. */
  payStatus?: number
  signatureStatus?: number
  tenderSignatureStatus?: number
  /** Why the purchaser refused to sign. */
  remark?: string | null
}

/** A change or an answer to questions that was published after the document. */
export interface TenderDocChange {
  id: string
  title?: string
  versionNumber?: number
  auditTime?: number
  type?: number
  status?: number
  signatureStatus?: number
  tenderSignatureStatus?: number
  /** Why the purchaser refused to sign. */
  remark?: string | null
}

export interface Inventory {
  id?: string
  fileName?: string
  status?: number
  issueTime?: number
}

/** The bill of quantities of a section, and the price that no bid may exceed. */
export interface Inventories {
  inventoryDocVO?: Inventory
  tenderPriceControlVO?: Inventory
}

/** The invitation to a meeting before the bids. */
export interface Premeet {
  id?: string
  meetNoticeName?: string
  publishTime?: number
  noticeStatus?: number
  /** Whether the supplier who asks has answered. */
  responseStatus?: number
  meetRecordFileId?: string
}

/** What the platform certifies of a trade. */
export interface TransactionCertificate {
  id?: string
  bidSectionName?: string
  bidSectionCode?: string
  status?: number
  startTime?: number
  issueTime?: number
  certFileId?: string
}

/** What became of something that a supplier has handed in. */
export interface Review {
  submitter?: string
  submitTime?: number
  confirmor?: string
  confirmResult?: number
  confirmTime?: number
  confirmRemark?: string
}

/** How far a section has come whose suppliers are collected first. */
export interface Solicitation {
  id?: string
  enterCount?: number
  enterStatus?: number
  announceStatus?: number
  announceStartTime?: number
  announceEndTime?: number
  hasTrail?: boolean
  trailBidderNum?: number
}
