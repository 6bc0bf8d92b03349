import type { World } from '.'
import { winnersOf } from './bidders'
import { timeText } from './calendar'
import { GROUPS, subjectOf, subjects, SUPERVISOR } from './companies'
import { risksOf } from './risks'

export interface Group {
  companyName: string
  code: string
  /** How much of the trade is its own. */
  size: number
}

const companies = subjects()

export const groups: Group[] = GROUPS.map((id, index) => {
  const { subjectName, creditCode } = subjectOf(companies, id)
  return { companyName: subjectName, code: creditCode, size: 1 / (index + 1.6) }
})

/** The groups that a caller asks about: by credit code, or all. */
export const groupsOf = (codes: unknown): Group[] => {
  const wanted = [codes ?? []].flat().filter(Boolean)
  const isAboutAll = !wanted.length || wanted.includes(subjectOf(companies, SUPERVISOR).creditCode)
  return isAboutAll ? groups : groups.filter(({ code }) => wanted.includes(code))
}

const HIGH = 3
const WAN = 1_000_000

/** Warnings about the trade of one company or of all. They are red or yellow here. */
export const warningsOf = (world: World, companyName?: string) =>
  risksOf(world)
    .filter((risk) => !companyName || risk.tendererName === companyName)
    .map((risk) => ({
      id: risk.id,
      bidSectionName: risk.bidSectionName,
      pubBidAnncTime: timeText(risk.noticeStartTime).slice(0, 10),
      warningLevel: risk.riskLevel === HIGH ? '红色' : '黄色',
      improvementStatus: risk.isSettled ? '2' : '1',
      warningName: risk.warningName,
      purchaseMode: risk.purchaseModeName,
      purchaseType: risk.tradeModeName.slice(0, 2),
      purchaserName: risk.tendererName,
      bidSectionBudget: risk.estimatePrice / WAN,
      winBidAmount: (winnersOf(risk, world)[0]?.price ?? 0) / WAN || null,
    }))

/** A share of the year's trade, with its amounts in tens of thousands. */
export const figures = (share: number) => ({
  publishNumber: Math.round(share * 420),
  publishAmount: Math.round(share * 1_865_000),
  bargainNumber: Math.round(share * 310),
  bargainAmount: Math.round(share * 1_543_000),
})

/** Parts that get smaller and make up the whole. */
export function shares(names: string[], whole: number) {
  const sum = names.reduce((total, _name, index) => total + 1 / (index + 1), 0)
  return names.map((name, index) => ({ name, share: whole / (index + 1) / sum }))
}

/** What is bought, in two levels. */
export const CATALOGUE: Record<string, string[]> = {
  工程: ['市政工程', '房屋建筑', '机电安装'],
  货物: ['建筑材料', '机电设备', '办公设备'],
  服务: ['咨询', '物业', '运维'],
}
