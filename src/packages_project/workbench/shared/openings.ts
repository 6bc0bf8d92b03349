export interface Opening {
  bidOpenTime?: number
  status?: number
  /** The number of bids, and of suppliers who took part in the opening. */
  bidderNum?: number
  bidOpenBidderNum?: number
  dissentNum?: number
  dissentReplyNum?: number
  /** The files of the summary. */
  bidOpenTableId?: string
}
