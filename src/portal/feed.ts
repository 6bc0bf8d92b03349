import { codes } from '@/domain/codes'
import { clock } from '@/kit'
import { lastDays, timestampToDate, type Time } from '@/values'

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

export const PERIODS = codes([99, '全部'], [1, '今天'], [2, '近三天'], [3, '近一周'], [4, '近一月'], [5, '近一年'])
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
export const FEED_TYPES: { code: number; name: string }[] = [
  { code: 1, name: '采购公告' },
  { code: 2, name: '变更公告' },
  { code: 15, name: '邀请函公告' },
  { code: 16, name: '邀请函变更公告' },
  { code: 6, name: '询价公告' },
  { code: 5, name: '异常公告' },
  { code: 3, name: '候选人公告' },
  { code: 8, name: '候选人变更公告' },
  { code: 4, name: '中标结果公告' },
  { code: 9, name: '中标结果变更公告' },
  { code: 10, name: '合同公示' },
]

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

/** Whether a notice is still open or has ended; undefined if it has no deadline. */
export function runOf({ noticeType, bidEndTime }: TradeNoticeRow, now: number): 'runs' | 'ended' | undefined {
  if (PUBLICITY.includes(noticeType) || noticeType === EXCEPTION) return undefined
  const end = Number(bidEndTime)
  if (end > now) return 'runs'
  return noticeType === OPENING || !end ? undefined : 'ended'
}

/** Whether a notice can be opened. Contracts only show in the list. */
export const isOpenable = ({ noticeType }: TradeNoticeRow) => noticeType !== CONTRACT
