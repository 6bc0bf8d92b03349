import { recordId } from '../facts/ids'
import { numbersOf } from '../facts/people'
import { isOfOne } from '../facts/steps'
import { PROJECT_TYPES } from '../facts/trades'
import type { World } from '../world'
import type { Section } from '../world/projects'
import { hasCome, isByPrice } from '../world/timeline'

const NAMES =
  '范仲凯 俞静姝 霍启明 冉若飞 段思成 闵秋实 柴文渊 路向北 翁知礼 詹世杰 祝长风 聂怀远 齐思远 尚云深 辛明哲 焦若水 巴清风 池望舒 鲍文博 丘立言 宁致和 柯景行 车远山 米知秋'.split(
    ' ',
  )
const SPECIALITIES = [...new Set(Object.values(PROJECT_TYPES).flatMap(({ specialities }) => specialities))]
const EMPLOYERS = ['岚川市建筑设计研究院', '岚川理工大学', '岚川市建设工程造价协会', '岚川市交通规划院']

/** Who evaluates a section, one of each speciality: the same for those of a project that are opened on the same day. */
export const expertsOf = (section: Section) =>
  PROJECT_TYPES[section.trade]!.specialities.map((speciality) => {
    const place = SPECIALITIES.indexOf(speciality)
    const drawn = (Number(section.purchaseProjectId) + Math.floor(section.bidEndTime / 86_400_000)) % 23
    const [surname, name] = [drawn, 2 * drawn].map((more) => NAMES[(place + more) % NAMES.length]!)
    const id = String(90_000 + place * 100 + drawn)
    return {
      name: surname![0]! + name!.slice(1),
      ...numbersOf(id),
      speciality,
      code: `A${10 + place}`,
      available: 18 + ((place * 5) % 14),
      employer: EMPLOYERS[(place + drawn) % EMPLOYERS.length],
      account: `6222 0231 000${id[0]} ${id.slice(1)}`,
    }
  })

/** How many sit in its committee: besides the experts somebody of the purchaser. */
export const judgesOf = (section: Section) => expertsOf(section).length + 1

/** While it is decided on, after that was refused, and once it is complete. */
export const [NOT_DRAWN, REFUSED, COMPLETE] = [10, 7, 90]

/** Whether a committee compares the bids for a section, and the document that tells how they were compared. */
export const hasCommittee = (section: Section) => section.bidders.length > 1 && !isByPrice(section)
export const reportNameOf = (section: Section) =>
  isByPrice(section) ? `${section.purchaseModeName}结果表` : isOfOne(section) ? '协商记录' : '评标报告'

/** How far the committee of a section has come. It is set up in the week before the opening. */
export function committeeStateOf(section: Section, world: World): number | undefined {
  if (!hasCommittee(section) || !hasCome(section, 'asked', world)) return undefined
  const status = world.workflow.statusOf(recordId(section.bidSectionId, 'setBidEvaluationCommittee'))
  return [COMPLETE, NOT_DRAWN, REFUSED, COMPLETE][status]
}
