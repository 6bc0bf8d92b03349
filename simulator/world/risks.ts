import type { World } from '.'
import { biddersOf } from './bidders'
import { recordId } from './ids'
import type { Section } from './projects'
import { datesOf, hasCome, type Moment } from './timeline'

const [LOW, MIDDLE, HIGH] = [1, 2, 3]

/** Whether several bid, and chance has it. */
const some = (rhythm: number, rest: number) => (section: Section) =>
  section.bidders.length > 2 && Number(section.bidSectionId) % rhythm === rest

type Watched = [name: string, level: number, content: string, moment: Moment, concerns: (section: Section) => boolean]

/** What the platform watches for, by article of the regulations: when it is found, and in which sections. */
const WATCHED: Record<string, Watched> = {
  第三十四条: ['投标单位存在关联关系', HIGH, '两家投标单位的主要股东相同，持股均超过 20%。', 'evaluation', some(7, 2)],
  第四十条: ['投标文件硬件特征码一致', HIGH, '两份投标文件由同一台计算机编制。', 'evaluation', some(11, 4)],
  第十六条: [
    '公告期短于二十日',
    LOW,
    '请确认该采购不属于依法必须招标的项目。',
    'announced',
    (one) => one.purchaseMode > 2,
  ],
  第四十四条: ['投标单位不足三家', MIDDLE, '递交投标文件的供应商不足三家。', 'opened', (one) => one.twist === 'failed'],
  第二十七条: [
    '投标报价接近控制价',
    MIDDLE,
    '有报价超过最高投标限价的 94%，请关注竞争是否充分。',
    'evaluated',
    some(3, 1),
  ],
}
const RISKS = Object.entries(WATCHED).map(([article, [name, level, content, moment, concerns]], index) => {
  const [code, basis] = [`W0${index + 1}`, `《招标投标法实施条例》${article}`]
  return { code, basis, name, level, content, moment, concerns }
})

export const matters = RISKS.map(({ code: matterCode, name: matterName }) => ({ matterCode, matterName }))

/** Warnings about sections of all companies, the newest first. Those from before the award have been dealt with. */
export const risksOf = (world: World) =>
  world.sections
    .flatMap((section) =>
      RISKS.filter(({ concerns, moment }) => concerns(section) && hasCome(section, moment, world)).map(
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
