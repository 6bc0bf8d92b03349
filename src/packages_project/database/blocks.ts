import { BLOCKS, DEALT, figuresFrom, type ChartBlockConfig, type Figures } from '@/board/blocks'
import type { ChartOf } from '@/components/charts/chart'
import { dataStatisticsApi } from '@/server/api/dataStatisticsApi'
import type { Call } from '@/server/endpoints'

/** A chart of the database area, under the code by which a person hides it. */
export interface DatabaseBlock {
  code: string
  title: string
  chart: ChartBlockConfig
  breakdown?: Breakdown
}

/** What a slice of a catalogue consists of. `own` names the slice that a row belongs to. */
export interface Breakdown {
  own: 'sasacFirstName' | 'tradingFirstName'
  chart: Omit<ChartOf<SecondFigures>, 'series'>
  /** Counts, then amounts. */
  figures: [value: keyof SecondFigures, ask: Call][]
}

/** A slice that was tapped: which figure it shows, and how much of it. */
export interface Slice {
  choice: number
  name: string
  value: number
  unit?: string
}

export interface SecondFigures extends Figures {
  sasacsecondname?: string
  sasacsecondnum?: number
  sasacsecondprice?: number
  tradingsecondname?: string
  tradingsecondnum?: number
  tradingsecondprice?: number
}

const { dealProjectTypesConfig: byType } = BLOCKS
const asColumns = (block: ChartBlockConfig): ChartBlockConfig => ({ ...block, kind: 'column', height: undefined })

export const FLOW = 'supervisionProjectMoneyFlowConfig'
export const OVERVIEW = 'tradingOverview'

export const DATABASE_BLOCKS: DatabaseBlock[] = [
  {
    code: 'comprehensiveSummaryNumberConfig',
    title: '综合服务平台项目数量汇总表',
    chart: BLOCKS.comprehensiveSummaryNumberConfig,
  },
  {
    code: 'comprehensiveSummaryMoneyConfig',
    title: '综合服务平台项目金额汇总表',
    chart: { ...BLOCKS.comprehensiveSummaryMoneyConfig, longest: Infinity },
  },
  {
    code: 'supervisionProjectNumberConfig',
    title: '监管企业项目数量表',
    chart: { ...asColumns(BLOCKS.supervisionProjectNumberConfig), wraps: true },
  },
  {
    code: 'supervisionProjectMoneyConfig',
    title: '监管企业项目金额表',
    chart: asColumns(BLOCKS.supervisionProjectMoneyConfig),
  },
  {
    code: 'comprehensivePlatformNumberConfig',
    title: '综合服务平台交易项目情况',
    chart: BLOCKS.comprehensivePlatformNumberConfig,
  },
  {
    code: 'comprehensivePlatformMoneyConfig',
    title: '综合服务平台交易金额情况',
    chart: BLOCKS.comprehensivePlatformMoneyConfig,
  },
  {
    code: 'supervisionProjectOrganizationalConfig',
    title: '监管企业启动项目组织形式表',
    chart: BLOCKS.supervisionProjectOrganizationalConfig,
  },
  { code: 'dealProjectTypesConfig', title: '成交项目各类型数量与金额汇总表', chart: byType },
  {
    code: 'gzwProjectCatalogConfig',
    title: '国资委采购目录数量与金额汇总',
    chart: {
      ...byType,
      list: 'gzwcgmlslyjehzList',
      category: 'sasacFirstName',
      choices: figuresFrom(DEALT, ['gzwProjectCatalogAmount'], ['gzwProjectCatalogMoney']),
    },
    breakdown: {
      own: 'sasacFirstName',
      chart: { kind: 'ring', category: 'sasacsecondname' },
      figures: [
        ['sasacsecondnum', dataStatisticsApi.secondGzwProjectCatalogAmount],
        ['sasacsecondprice', dataStatisticsApi.secondGzwProjectCatalogMoney],
      ],
    },
  },
  {
    code: 'tradingCenterCatalogConfig',
    title: '交易中心目录数量与金额汇总',
    chart: {
      ...byType,
      list: 'jyzxmlslyjehzList',
      category: 'tradingFirstName',
      choices: figuresFrom(DEALT, ['tradingCenterCatalogAmount'], ['tradingCenterCatalogMoney']),
    },
    breakdown: {
      own: 'tradingFirstName',
      chart: { kind: 'ring', category: 'tradingsecondname' },
      figures: [
        ['tradingsecondnum', dataStatisticsApi.secondTradingCenterCatalogAmount],
        ['tradingsecondprice', dataStatisticsApi.secondTradingCenterCatalogMoney],
      ],
    },
  },
  {
    code: FLOW,
    title: '监管企业交易项目成交金额流向图',
    chart: {
      list: 'jgqyjyxmcjjelxList',
      kind: 'column',
      category: 'companyName',
      choices: [
        {
          name: '成交金额',
          unit: '万元',
          series: [
            { name: '省内', value: 'bargainAmountSn' },
            { name: '省外', value: 'bargainAmountSw' },
          ],
          serviceName: 'supervisionProjectMoneyFlow',
          otherParams: { orderBy: 'companyNameDesc' },
        },
      ],
    },
  },
]
