import type { ChartOf, Series } from '@/components/charts/chart'
import type { dataStatisticsApi } from '@/server/api/dataStatisticsApi'

/** A row of any of the board's lists. */
export interface Figures {
  purchaseModeName?: string
  companyName?: string
  month?: string
  projectTypeName?: string
  publishNumber?: number
  publishAmount?: number
  bargainNumber?: number
  bargainAmount?: number
  selfPurchaseRate?: number
  agentPurchaseRate?: number
  /** The first level of two purchase catalogues. */
  sasacFirstName?: string
  tradingFirstName?: string
  /** What was dealt within the province and beyond it. */
  bargainAmountSn?: number
  bargainAmountSw?: number
}

type ListName =
  | 'zhfwptxmslList'
  | 'zhfwptxmjeList'
  | 'jgqyxmslList'
  | 'jgqyxmjeList'
  | 'zhfwptjyxmqkList'
  | 'zhfwptjyjeqkList'
  | 'jgqyqdxmzzxsList'
  | 'cjxmglxslyjehzList'
  | 'zhfwptjyxmpmqkList'
  | 'gzwcgmlslyjehzList'
  | 'jyzxmlslyjehzList'
  | 'jgqyjyxmcjjelxList'

/** The figures of a period: totals, and a list for each chart. */
export type DashboardData = Figures & Partial<Record<ListName, Figures[]>>

/** One of the figures that a chart can show. */
export interface ChartSeriesChoice extends Figure {
  /** The call that answers this figure alone, and its parameters. The boards ask for all figures at once instead. */
  serviceName: keyof typeof dataStatisticsApi
  otherParams?: { orderBy: string }
}

interface Figure {
  name: string
  unit?: string
  series: Series<Figures>[]
}

export interface ChartBlockConfig extends Pick<
  ChartOf<Figures>,
  'kind' | 'category' | 'stacked' | 'longest' | 'wraps'
> {
  list: ListName
  choices: ChartSeriesChoice[]
  height?: number
}

/**
 * The unit of all amounts on the boards. `packages_project/database` shows them as its service sends them, in this unit:
 * for another one, each of its charts, totals and tables has to convert them too.
 */
const WAN = '万元'
const figure = (name: string, value: Series<Figures>['value'], unit?: string): Figure => ({
  name,
  unit,
  series: [{ value }],
})
/** What was started, then what was dealt: the tiles and the printed report name them by this place. */
const COUNTS = [figure('项目启动数量', 'publishNumber'), figure('项目交易数量', 'bargainNumber')]
const AMOUNTS = [figure('项目启动金额', 'publishAmount', WAN), figure('项目交易金额', 'bargainAmount', WAN)]
export const DEALT = [COUNTS[1]!, AMOUNTS[1]!]

type Source = [serviceName: ChartSeriesChoice['serviceName'], orderBy?: string]
/** Adds to each of the figures the call that answers it. */
export const figuresFrom = (figures: Figure[], ...sources: Source[]): ChartSeriesChoice[] =>
  sources.map(([serviceName, orderBy], at) => ({
    ...figures[at]!,
    serviceName,
    otherParams: orderBy ? { orderBy } : undefined,
  }))

/** The charts of the boards, by the codes under which a person hides them. */
export const BLOCKS = {
  comprehensiveSummaryNumberConfig: {
    list: 'zhfwptxmslList',
    kind: 'ring',
    category: 'purchaseModeName',
    choices: figuresFrom(COUNTS, ['comprehensiveAmountStart'], ['comprehensiveAmountTransaction']),
  },
  comprehensiveSummaryMoneyConfig: {
    list: 'zhfwptxmjeList',
    kind: 'column',
    category: 'purchaseModeName',
    choices: figuresFrom(AMOUNTS, ['comprehensiveMoneyStart'], ['comprehensiveMoneyTransaction']),
  },
  supervisionProjectNumberConfig: {
    list: 'jgqyxmslList',
    kind: 'bar',
    category: 'companyName',
    choices: figuresFrom(
      COUNTS,
      ['supervisionAmountStart', 'projectnumDesc'],
      ['supervisionAmountTransaction', 'transactionnumDesc'],
    ),
    height: 500,
  },
  supervisionProjectMoneyConfig: {
    list: 'jgqyxmjeList',
    kind: 'bar',
    category: 'companyName',
    choices: figuresFrom(
      AMOUNTS,
      ['supervisionMoneyStart', 'reckonpriceDesc'],
      ['supervisionMoneyTransaction', 'transactionpriceDesc'],
    ),
    height: 500,
  },
  comprehensivePlatformNumberConfig: {
    list: 'zhfwptjyxmqkList',
    kind: 'column',
    category: 'month',
    longest: Infinity,
    choices: [
      {
        name: '项目数量',
        series: [
          { name: '启动数量', value: 'publishNumber' },
          { name: '交易数量', value: 'bargainNumber' },
        ],
        serviceName: 'comprehensivePlatformNumber',
        otherParams: { orderBy: 'daysAsc' },
      },
    ],
  },
  comprehensivePlatformMoneyConfig: {
    list: 'zhfwptjyjeqkList',
    kind: 'column',
    category: 'month',
    longest: Infinity,
    choices: [
      {
        name: '项目金额',
        unit: WAN,
        series: [
          { name: '启动金额', value: 'publishAmount' },
          { name: '交易金额', value: 'bargainAmount' },
        ],
        serviceName: 'comprehensivePlatformMoney',
        otherParams: { orderBy: 'daysAsc' },
      },
    ],
  },
  supervisionProjectOrganizationalConfig: {
    list: 'jgqyqdxmzzxsList',
    kind: 'column',
    category: 'companyName',
    stacked: true,
    choices: [
      {
        name: '组织形式',
        unit: '%',
        series: [
          { name: '自行采购率', value: 'selfPurchaseRate' },
          { name: '委托采购率', value: 'agentPurchaseRate' },
        ],
        serviceName: 'supervisionProjectOrganizational',
        otherParams: { orderBy: 'companyNameDesc' },
      },
    ],
  },
  dealProjectTypesConfig: {
    list: 'cjxmglxslyjehzList',
    kind: 'ring',
    category: 'projectTypeName',
    choices: figuresFrom(DEALT, ['dealProjectTypesAndAmount'], ['dealProjectTypesAndMoney']),
    height: 160,
  },
} satisfies Record<string, ChartBlockConfig>
export type BlockCode = keyof typeof BLOCKS

export const isAmount = ({ unit }: ChartSeriesChoice) => unit === WAN

/** Some services tell amounts in yuan, others in the unit that is shown: `divisor` leads from one to the other. */
export const chartOf = (block: ChartBlockConfig, choice: ChartSeriesChoice, divisor: number): ChartOf<Figures> => ({
  ...block,
  series: choice.series,
  unit: choice.unit,
  divisor: isAmount(choice) ? divisor : 1,
})
