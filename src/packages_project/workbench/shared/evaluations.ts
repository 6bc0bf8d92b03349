import type { VNodeChild } from 'vue'
import { COMPETE_FORM_OPTIONS, COMPETE_MODE_OPTIONS, COMPETE_TYPE_OPTIONS } from '@/domain/evaluation'
import { isCompete, type PurchaseFacts } from '@/domain/purchaseMode'
import { evaluationWord } from '@/domain/words'
import { code, type Row } from '@/records'
import { timeNow } from '@/server/api/serverTime'

/** An evaluation or an online bidding. */
export interface Timed {
  status?: number
  startTime?: number
  endTime?: number
}

const AHEAD = 1
const ENDED = 3
/** Only for online bidding. */
const FAILED = 4

/** The state by the platform's time, if the record is late; undefined if the record is right. */
export function stateBy(
  now: number | undefined,
  { startTime, endTime, ...record }: Timed,
  base: PurchaseFacts,
  word = evaluationWord(base),
) {
  const status = Number(record.status)
  if (isCompete(base) && status === FAILED) return '竞价失败'
  if (now && endTime && endTime <= now && status !== ENDED) return `${word}结束`
  if (now && startTime && startTime <= now && status === AHEAD) return `${word}中`
  return undefined
}

/** An online bidding with its state by the platform's time. `states` names those of a record that is right. */
export async function withBiddingState<Data extends Timed>(
  record: Promise<Data>,
  base: PurchaseFacts,
  states: (status: unknown) => VNodeChild,
) {
  const [bidding, now] = await Promise.all([record, timeNow()])
  return { ...bidding, state: stateBy(now, bidding, base, '竞价') ?? states(bidding.status) }
}

export interface Bidding extends Timed {
  competeForm?: number
  competeMode?: number
  competeType?: number
  participateNum?: number
}

/** The first two labels mean each other's fields in announcements and letters. The platform words it so. */
export const onlineBiddingRows: Row<Bidding>[] = [
  ['竞价方式', 'competeForm', code(COMPETE_FORM_OPTIONS)],
  ['竞价形式', 'competeMode', code(COMPETE_MODE_OPTIONS)],
  ['竞价类型', 'competeType', code(COMPETE_TYPE_OPTIONS)],
]
