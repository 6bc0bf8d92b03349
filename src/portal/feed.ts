import { codes } from '@/domain/codes'
import { NOTICE_TYPE_ALL } from '@/domain/notices'
import { clock } from '@/kit'
import { lastDays, optionName, timestampToDate, type Time } from '@/values'

/** The query of the public search. All keys are sent, empty ones too. */
interface NoticeSearchForm {
  businessName: string
  noticeType: number | null
  purchaseMode: string | null
  purchasePatternId: string
  purchaseProjectType: string | null
  releaseStartTime: number | ''
  releaseEndTime: number | ''
  tradePattern: string | null
  companyCodes: string[]
  /** The chosen period of the filter; undefined if single days were picked. */
  piblishTime?: number | ''
}

export const newSearch = (): NoticeSearchForm => ({
  businessName: '',
  noticeType: 1,
  purchaseMode: null,
  purchasePatternId: '',
  purchaseProjectType: null,
  releaseStartTime: '',
  releaseEndTime: '',
  tradePattern: null,
  companyCodes: [],
})

export const shortcutDateList = codes(
  [99, '全部'],
  [1, '今天'],
  [2, '近三天'],
  [3, '近一周'],
  [4, '近一月'],
  [5, '近一年'],
)
const DAYS: Record<number, number> = { 1: 0, 2: 3, 3: 7, 4: 30, 5: 365 }

/** The dates of a period in the filter. */
export function releasedWithin(code: number) {
  const [releaseStartTime, releaseEndTime] = lastDays(DAYS[code], clock.now())
  return { releaseStartTime, releaseEndTime }
}

export interface TradeNoticeRow {
  id: string
  noticeType: number
  businessName: string
  tendererId?: string
  bidEndTime?: Time
  announceStartTime?: Time
  announceEndTime?: Time
  releaseTime?: Time
  regionAddress?: string
  purchaseProjectType?: string
}

/** The types of notice, in the order in which the feed offers them. */
export const niticeTypeOption = [1, 2, 15, 16, 6, 5, 3, 8, 4, 9, 10].map((code) => ({
  code,
  name: optionName(code, NOTICE_TYPE_ALL),
}))

const PUBLICITY = [3, 4, 8, 9]
const EXCEPTION = 5
const OPENING = 7
const CONTRACT = 10

/** The dates that a notice shows. In the lists of announcements and their changes, that is the deadline. */
export function timesOf(row: TradeNoticeRow, listType: number | null): [label: string, time: string][] {
  if (listType === 1 || listType === 2) return [['截标/开标时间：', timestampToDate(row.bidEndTime)]]
  if (!PUBLICITY.includes(row.noticeType)) return [['发布时间：', timestampToDate(row.releaseTime)]]
  return [
    ['开始时间：', timestampToDate(row.announceStartTime)],
    ['结束时间：', timestampToDate(row.announceEndTime)],
  ]
}

/** Whether a notice still runs, or how it has ended; undefined if it has no deadline. */
export function runOf({ noticeType, bidEndTime }: TradeNoticeRow, now: number) {
  if (noticeType === CONTRACT) return '已公示'
  if (PUBLICITY.includes(noticeType) || noticeType === EXCEPTION) return undefined
  const end = Number(bidEndTime)
  if (end > now) return 'runs'
  return noticeType === OPENING || !end ? undefined : '已截标'
}

/** Whether a notice can be opened. Contracts only show in the list. */
export const isOpenable = ({ noticeType }: TradeNoticeRow) => noticeType !== CONTRACT
