import { clock } from '@/kit'
import { lastDays, timestampToSecond } from '@/values'

/** Something about a project that its supervisor should look into. */
export interface RiskInfo {
  id: string
  purchaseProjectName?: string
  purchaseProjectCode?: string
  bidSectionName?: string
  bidSectionCode?: string
  riskLevel?: number
  /** The code of its subject. */
  warnType?: string
  content?: string
  tenderName?: string
  warnGenerateTime?: number
  purchaseProjectTypeName?: string
  tenderOrganizeFormName?: string
  purchaseModeName?: string
  purchasePatternName?: string
  purchaseProjectManagerName?: string
  projectResponsibleName?: string
  supervisionObject?: string
  remindObject?: string
  legalbasis?: string
  riskBidders?: RiskBidder[] | null
}

/** A company that a warning is about. */
interface RiskBidder {
  bidderName?: string
  bidderCode?: string
  contactPerson?: string
  contactNumber?: string
}

export interface WarnMatter {
  matterCode: string
  matterName: string
}

const ALL = { code: '', name: '全部' } as const
/** `StateTag` knows their colours by these names. */
export const LEVELS = [
  { code: 1, name: '低风险' },
  { code: 2, name: '中风险' },
  { code: 3, name: '高风险' },
] as const
export const LEVEL_CHOICES = [ALL, ...LEVELS]

export const CUSTOM = 4
export const PERIODS = [
  ALL,
  { code: 1, name: '最近一周' },
  { code: 2, name: '最近一月' },
  { code: 3, name: '最近三月' },
  { code: CUSTOM, name: '自定义' },
] as const
const DAYS: Record<string, number> = { 1: 7, 2: 30, 3: 90 }

type Moment = number | ''

/** The filter of the warnings. An empty field asks for all. */
export const emptyFilter = () => ({
  bidSectionName: '',
  bidSectionCode: '',
  purchaseProjectType: '',
  purchaseMode: '',
  tenderOrganizeForm: '' as number | '',
  riskLevel: '' as number | '',
  period: '' as (typeof PERIODS)[number]['code'],
  startTime: '' as Moment,
  endTime: '' as Moment,
})
export type RiskWarningFilter = ReturnType<typeof emptyFilter>

/** The filter as it is sent. A period ends now, however long ago it was chosen; picked moments go as texts. */
export function queryOf({ period, startTime, endTime, ...others }: RiskWarningFilter) {
  const moment = (time: Moment) => time && timestampToSecond(time)
  const [start, end] = period === CUSTOM ? [moment(startTime), moment(endTime)] : lastDays(DAYS[period], clock.now())
  return { ...others, startTime: start, endTime: end, warnGenerateTime: '' }
}
