import type { ChartOf } from '@/components/charts/chart'

const STATES = [
  { code: '1', name: '未处理' },
  { code: '2', name: '已处理' },
]
export const stateOf = (code: unknown) => STATES.find((state) => state.code === String(code))?.name ?? code

export const FILTER = [{ code: undefined, name: '全部' }, ...STATES]

/** Something in a company's trade that its supervisor should look into. */
export interface TradeWarningRecord {
  bidSectionName?: string
  pubBidAnncTime?: string
  warningLevel?: string
  improvementStatus?: string
  warningName?: string
  purchaseMode?: string
  purchaserName?: string
  purchaseType?: string
  /** Both amounts are in 万元. */
  bidSectionBudget?: number
  winBidAmount?: number
}
export const levelOf = ({ warningLevel }: TradeWarningRecord) => (warningLevel === '红色' ? '红色预警' : '黄色预警')

/** The number of warnings, and how many of them are settled: for high (red) and middle (yellow) ones. */
export type WarningSummary = Partial<
  Record<'highNum' | 'middleNum' | `${'high' | 'middle'}${'Processed' | 'Unprocessed'}Count`, number>
>
export const LEVELS = [
  { key: 'high', name: '红色预警:', level: '红色' },
  { key: 'middle', name: '黄色预警:', level: '黄色' },
] as const

export interface WarningMatterCount {
  warningName?: string
  ct?: number | string
  warningLevel?: string
}
export const MATTERS: ChartOf<WarningMatterCount> = { kind: 'ring', category: 'warningName', series: [{ value: 'ct' }] }

export interface GroupWarningCount {
  entGroupName?: string
  highNum?: number | string
  middleNum?: number | string
}
export const GROUPS: ChartOf<GroupWarningCount> = {
  kind: 'column',
  category: 'entGroupName',
  stacked: true,
  colours: ['#ff2126', '#f5da6d'],
  longest: 6,
  series: [
    { name: '红色预警', value: 'highNum' },
    { name: '黄色预警', value: 'middleNum' },
  ],
}
