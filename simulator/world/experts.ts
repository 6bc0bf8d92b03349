import type { World } from '.'
import { recordId } from './ids'
import type { Section } from './projects'
import { hasCome, isCompetition } from './timeline'
import { PROJECT_TYPES } from './trades'

/** One for each speciality, in their order. */
const NAMES =
  '范仲凯 俞静姝 霍启明 冉若飞 段思成 闵秋实 柴文渊 路向北 翁知礼 詹世杰 祝长风 聂怀远 齐思远 尚云深 辛明哲 焦若水 巴清风 池望舒 鲍文博 丘立言 宁致和 柯景行 车远山 米知秋'.split(
    ' ',
  )
const SPECIALITIES = [...new Set(Object.values(PROJECT_TYPES).flatMap(({ specialities }) => specialities))]
const EMPLOYERS = ['岚川市建筑设计研究院', '岚川理工大学', '岚川市建设工程造价协会', '退休']

/** Who evaluates a section. */
export const expertsOf = (section: Section) =>
  PROJECT_TYPES[section.trade]!.specialities.map((speciality) => {
    const place = SPECIALITIES.indexOf(speciality)
    return {
      name: NAMES[place]!,
      phone: `138000900${10 + place}`,
      certNo: `42909919${66 + place}06121${110 + place}`,
      speciality,
      employer: EMPLOYERS[place % EMPLOYERS.length],
      account: `6222 0231 0000 77${10 + place}`,
    }
  })

const [NOT_DRAWN, COMPLETE] = [10, 90]

/** Whether a committee compares the bids for a section, and the document that tells how they were compared. */
export const hasCommittee = (section: Section) => section.bidders.length > 1 && !isCompetition(section)
export const reportNameOf = (section: Section) => (isCompetition(section) ? '竞价结果表' : '评标报告')

/** How far the committee of a section has come. It is set up in the week before the opening. */
export function committeeStateOf(section: Section, world: World): number | undefined {
  if (!hasCommittee(section) || !hasCome(section, 'asked', world)) return undefined
  return world.workflow.isWaiting(recordId(section.bidSectionId, 'setBidEvaluationCommittee')) ? NOT_DRAWN : COMPLETE
}
