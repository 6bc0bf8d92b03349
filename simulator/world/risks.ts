import type { World } from '.'
import { biddersOf } from './bidders'
import { recordId } from './ids'
import type { Section } from './projects'
import { datesOf, hasCome, type Moment } from './timeline'

const [LOW, MIDDLE, HIGH] = [1, 2, 3]

interface Watched {
  code: string
  name: string
  level: number
  content: string
  basis: string
  /** When it is found, and in which sections. */
  moment: Moment
  concerns: (section: Section) => boolean
}

const every = (rhythm: number, rest: number) => (section: Section) =>
  section.bidders.length > 2 && Number(section.bidSectionId) % rhythm === rest

/** What the platform watches for. */
const WATCHED: Watched[] = [
  {
    code: 'W01',
    name: '投标单位存在关联关系',
    level: HIGH,
    content: '两家投标单位的主要股东相同，持股均超过 20%。',
    basis: '《招标投标法实施条例》第三十四条',
    moment: 'evaluation',
    concerns: every(7, 2),
  },
  {
    code: 'W02',
    name: '投标文件硬件特征码一致',
    level: HIGH,
    content: '两份投标文件由同一台计算机编制。',
    basis: '《招标投标法实施条例》第四十条',
    moment: 'evaluation',
    concerns: every(11, 4),
  },
  {
    code: 'W03',
    name: '公告期短于二十日',
    level: LOW,
    content: '公告发布至截标不足二十日，请确认该采购不属于依法必须招标的项目。',
    basis: '《招标投标法》第二十四条',
    moment: 'announced',
    concerns: ({ purchaseMode }) => purchaseMode > 2,
  },
  {
    code: 'W04',
    name: '投标单位不足三家',
    level: MIDDLE,
    content: '截至投标截止时间，递交投标文件的供应商不足三家。',
    basis: '《招标投标法》第二十八条',
    moment: 'opened',
    concerns: ({ twist }) => twist === 'failed',
  },
  {
    code: 'W05',
    name: '投标报价接近控制价',
    level: MIDDLE,
    content: '有投标报价超过最高投标限价的 94%，请关注竞争是否充分。',
    basis: '《招标投标法实施条例》第二十七条',
    moment: 'evaluated',
    concerns: every(3, 1),
  },
]

export const matters = WATCHED.map(({ code: matterCode, name: matterName }) => ({ matterCode, matterName }))

/** Warnings about sections of all companies, the newest first. Those from before the award have been dealt with. */
export const risksOf = (world: World) =>
  world.sections
    .flatMap((section) =>
      WATCHED.filter(({ concerns, moment }) => concerns(section) && hasCome(section, moment, world)).map(
        ({ code, name, level, content, basis, moment }) => ({
          ...section,
          id: recordId(section.bidSectionId, `risk${code}`),
          riskLevel: level,
          isSettled: hasCome(section, 'confirmed', world) || section.twist === 'failed',
          warnType: code,
          warningName: name,
          content,
          legalbasis: basis,
          tenderName: section.tendererName,
          warnGenerateTime: datesOf(section)[moment],
          tenderOrganizeFormName: section.agencyId ? '委托代理' : '自行组织',
          projectResponsibleName: section.purchaseProjectManagerName,
          supervisionObject: section.tendererName,
          remindObject: section.purchaseProjectManagerName,
          riskBidders: biddersOf(section, world)
            .slice(0, 2)
            .map(({ name: bidderName, code: bidderCode, contact }) => ({
              bidderName,
              bidderCode,
              contactPerson: contact.name,
              contactNumber: contact.phone,
            })),
        }),
      ),
    )
    .sort((one, other) => other.warnGenerateTime - one.warnGenerateTime)
