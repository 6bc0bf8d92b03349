/** Enterprise groups under supervision, the largest first, with their own credit codes. */
const GROUPS = [
  ['岚川城建投资集团有限公司', '91429099MA7334018P'],
  ['岚川轨道交通建设有限公司', '91429099MA7365885H'],
  ['岚川水务集团有限公司', '91429099MA7620813P'],
  ['岚川交通投资集团有限公司', '91429099MA7652699L'],
  ['岚川能源集团有限公司', '91429099MA7684561X'],
  ['岚川文化旅游发展集团有限公司', '91429099MA7716430C'],
  ['岚川港务集团有限公司', '91429099MA7748301N'],
  ['岚川农业发展集团有限公司', '91429099MA7780177E'],
  ['岚川公共交通集团有限公司', '91429099MA7812043W'],
  ['岚川产业投资控股有限公司', '91429099MA7843918Q'],
  ['岚川环境科技集团有限公司', '91429099MA7875784D'],
  ['岚川粮食储备有限公司', '91429099MA7907650T'],
  ['岚川高新技术产业开发区建设投资集团有限责任公司', '91429099MA7939522B'],
] as const

export interface Group {
  companyName: string
  code: string
  /** How much of the trade is its own. */
  size: number
  high: number
  middle: number
}

export const groups: Group[] = GROUPS.map(([companyName, code], index) => ({
  companyName,
  code,
  size: 1 / (index + 1.6),
  high: Math.max(0, 5 - index),
  middle: 9 - (index % 5),
}))

/** Who supervises them, and asks about all. */
const SUPERVISOR = '91429099MA7557107K'

/** The groups that a caller asks about: by credit code, or all. */
export const groupsOf = (codes: unknown): Group[] => {
  const wanted = [codes ?? []].flat().filter(Boolean)
  return wanted.length && !wanted.includes(SUPERVISOR) ? groups.filter(({ code }) => wanted.includes(code)) : groups
}

const MATTERS = ['公告期短于规定时限', '异议超期未答复', '合同超期未备案', '投标单位存在关联关系']

/** Warnings about the trade of a group, red ones first; every third is settled. */
export const warningsOf = ({ companyName, high, middle }: Group) =>
  Array.from({ length: high + middle }, (_, index) => ({
    id: `${companyName}${index}`,
    bidSectionName: `${companyName.slice(2, 4)}项目 ${index + 1} 标段`,
    pubBidAnncTime: `2026-0${1 + (index % 9)}-1${index % 10}`,
    warningLevel: index < high ? '红色' : '黄色',
    improvementStatus: index % 3 ? '1' : '2',
    warningName: MATTERS[index % MATTERS.length]!,
    purchaseMode: index % 2 ? '询比采购' : '公开招标',
    purchaseType: index % 2 ? '货物' : '工程',
    purchaserName: companyName,
    bidSectionBudget: 860 + index * 45,
    winBidAmount: 812 + index * 41,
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
