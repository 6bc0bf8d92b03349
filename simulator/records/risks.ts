import { recordId } from '../facts/ids'
import type { Moment } from '../facts/moments'
import type { World } from '../world'
import type { Section } from '../world/projects'
import { settingsOf } from '../world/settings'
import { datesOf, hasCome } from '../world/timeline'
import { biddersOf } from './bidders'

const [MIDDLE, HIGH] = [2, 3]
const BIDDING = 10

/** They have a shareholder in common. */
const RELATED = ['532', '534']

/** Whether several bid, and chance has it. */
const some = (rhythm: number, rest: number) => (section: Section) =>
  section.bidders.length > 2 && Number(section.bidSectionId) % rhythm === rest

type Bidder = ReturnType<typeof biddersOf>[number]

interface Watched {
  name: string
  level: number
  content: string
  /** When it is found. */
  moment: Moment
  isIn: (section: Section) => boolean
  concerns: (bidder: Bidder, section: Section) => boolean
}

const HIGH_PERCENT = 95.5
const isHigh = ({ price }: Bidder, { estimatePrice }: Section) => price * 100 > HIGH_PERCENT * estimatePrice
const isNextBest = ({ rank }: Bidder) => rank === 2 || rank === 3

/** What the platform watches for, by the law that asks for it. */
const WATCHED: Record<string, Watched> = {
  '《招标投标法实施条例》第三十四条': {
    name: '投标单位存在关联关系',
    level: HIGH,
    content: '两家投标单位有共同的参股股东，持股均不足 5%，请核实是否存在管理关系。',
    moment: 'evaluation',
    isIn: ({ bidders }) => RELATED.every((id) => bidders.includes(id)),
    concerns: ({ id }) => RELATED.includes(id),
  },
  '《招标投标法实施条例》第四十条': {
    name: '投标文件硬件特征码一致',
    level: HIGH,
    content: '两份投标文件的附件出自同一台计算机，请核实是否为同一检测机构的报告。',
    moment: 'evaluation',
    isIn: (section) => section.purchaseMode !== BIDDING && some(11, 4)(section),
    concerns: isNextBest,
  },
  '《招标投标法实施条例》第四十四条': {
    name: '投标单位不足三家',
    level: MIDDLE,
    content: '递交投标文件的供应商不足三家。',
    moment: 'opened',
    isIn: ({ twist }) => twist === 'failed',
    concerns: () => true,
  },
  '《招标投标法实施条例》第二十七条': {
    name: '投标报价接近控制价',
    level: MIDDLE,
    content: '最高报价为最高投标限价的 {share}%，请关注竞争是否充分。',
    moment: 'evaluated',
    isIn: (section) => Boolean(settingsOf(section).needControlPrice),
    concerns: isHigh,
  },
}
const RISKS = Object.entries(WATCHED).map(([basis, watched], index) => ({ ...watched, basis, code: `W0${index + 1}` }))

export const matters = RISKS.map(({ code: matterCode, name: matterName }) => ({ matterCode, matterName }))

/** What was found in a section by now, with the bidders whom it concerns. */
export const warningsOf = (section: Section, world: World) =>
  RISKS.filter(({ isIn, moment }) => isIn(section) && hasCome(section, moment, world))
    .map((warning) => ({
      ...warning,
      concerned: biddersOf(section, world).filter((bidder) => warning.concerns(bidder, section)),
    }))
    .filter(({ concerned }) => concerned.length)

/** Warnings about sections of all companies, the newest first. Those from before the award have been dealt with. */
export const risksOf = (world: World) =>
  world.sections
    .flatMap((section) =>
      warningsOf(section, world).map(({ code, name, level, content, basis, moment, concerned }) => ({
        ...section,
        id: recordId(section.bidSectionId, `risk${code}`),
        riskLevel: level,
        isSettled: hasCome(section, 'confirmed', world) || section.twist === 'failed',
        warnType: code,
        warningName: name,
        content: content.replace('{share}', () => ((concerned.at(-1)!.price / section.estimatePrice) * 100).toFixed(1)),
        legalbasis: basis,
        tenderName: section.tendererName,
        warnGenerateTime: datesOf(section)[moment],
        tenderOrganizeFormName: section.agencyId ? '委托代理' : '自行组织',
        projectResponsibleName: section.purchaseProjectManagerName,
        supervisionObject: section.tendererName,
        remindObject: section.purchaseProjectManagerName,
        riskBidders: concerned.map(({ name: bidderName, code: bidderCode, contact }) => ({
          bidderName,
          bidderCode,
          contactPerson: contact.name,
          contactNumber: contact.phone,
        })),
      })),
    )
    .sort((one, other) => other.warnGenerateTime - one.warnGenerateTime)
