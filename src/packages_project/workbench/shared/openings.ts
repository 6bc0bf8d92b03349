import { codes } from '@/domain/codes'

export interface Opening {
  bidOpenTime?: number
  status?: number
  /** Bids handed in, and suppliers who took part in the opening. */
  bidderNum?: number
  bidOpenBidderNum?: number
  dissentNum?: number
  dissentReplyNum?: number
  /** The files of the summary. */
  bidOpenTableId?: string
}

export const openingStates = (word: string) =>
  codes([1, `未${word}`], [2, `${word}中`], [3, `${word}结束`], [4, '已流标'])
