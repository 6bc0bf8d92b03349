/** Types for replies of `purchaseExecuteApi` that several screens use. Each screen reads some of the fields. */

/** The basic facts of a project. The reply has further fields, which the project's form shows. */
export interface BasicInfo {
  purchaseProjectName?: string
  purchaseProjectCode?: string
  purchaseProjectTypeName?: string
  purchaseModeName?: string
  tendererName?: string
  tendererCode?: string
  /** 1: the purchaser organises the tender; 2: an agency does. */
  tenderOrganizeForm?: number
}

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
  /** The state of the supplier who is logged in. */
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

/** A certificate of the platform about a trade. */
export interface TransactionCertificate {
  id?: string
  bidSectionName?: string
  bidSectionCode?: string
  status?: number
  startTime?: number
  issueTime?: number
  certFileId?: string
}

/** The review of something that a supplier has handed in. */
export interface Review {
  submitter?: string
  submitTime?: number
  confirmor?: string
  confirmResult?: number
  confirmTime?: number
  confirmRemark?: string
}

/** The state of a solicitation, which collects suppliers before a purchase. */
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
