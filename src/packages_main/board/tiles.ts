import type { BlockCode } from '@/board/blocks'

export const RANKING = 'jiaoYiXiangMuQingKuangConfig'

/** What a tap on a tile opens: a chart with one of its figures, or the ranking of the companies. */
export interface Tile {
  name: string
  code: BlockCode | typeof RANKING
  title: string
  choice: number
  /** Compares companies, so it only shows for all companies together. */
  isForAll: boolean
}

const tile = (name: string, code: Tile['code'], { title = name, choice = 0, isForAll = false } = {}): Tile => ({
  name,
  code,
  title,
  choice,
  isForAll,
})

const published = [
  tile('各采购方式项目发布数量', 'comprehensiveSummaryNumberConfig', { title: '各采购方式项目发布数量表' }),
  tile('各采购方式项目发布金额', 'comprehensiveSummaryMoneyConfig', { title: '各采购方式项目发布金额表' }),
  tile('项目发布数量', 'supervisionProjectNumberConfig', { title: '项目数量表', isForAll: true }),
  tile('项目发布金额', 'supervisionProjectMoneyConfig', { title: '项目金额表', isForAll: true }),
  tile('发布项目组织形式表', 'supervisionProjectOrganizationalConfig'),
]
const dealt = [
  tile('各采购方式项目交易数量', 'comprehensiveSummaryNumberConfig', { title: '各采购方式项目交易数量表', choice: 1 }),
  tile('各采购方式项目交易金额', 'comprehensiveSummaryMoneyConfig', { title: '各采购方式项目交易金额表', choice: 1 }),
  tile('项目交易数量', 'supervisionProjectNumberConfig', { title: '项目数量表', choice: 1, isForAll: true }),
  tile('项目交易金额', 'supervisionProjectMoneyConfig', { title: '项目金额表', choice: 1, isForAll: true }),
  tile('综合服务平台交易项目情况', 'comprehensivePlatformNumberConfig'),
  tile('综合服务平台交易金额情况', 'comprehensivePlatformMoneyConfig'),
  tile('各类型项目交易数量与交易金额', 'dealProjectTypesConfig', { title: '成交项目各类型数量与金额汇总表' }),
  tile('交易项目情况（数据报表）', RANKING, { isForAll: true }),
]

export const TYPES = [
  { code: 1, name: '发布项目情况', tiles: published },
  { code: 2, name: '成交项目情况', tiles: dealt },
]

/** The charts of the printed report, in its order, each with its figure. */
export const REPORT_CHARTS: [code: BlockCode, choice: number][] = [
  ['comprehensiveSummaryNumberConfig', 0],
  ['comprehensiveSummaryMoneyConfig', 0],
  ['comprehensiveSummaryNumberConfig', 1],
  ['comprehensiveSummaryMoneyConfig', 1],
  ['dealProjectTypesConfig', 0],
  ['dealProjectTypesConfig', 1],
  ['supervisionProjectNumberConfig', 0],
  ['supervisionProjectMoneyConfig', 0],
  ['supervisionProjectNumberConfig', 1],
  ['supervisionProjectMoneyConfig', 1],
]
