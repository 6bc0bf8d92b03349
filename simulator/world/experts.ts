import type { World } from '.'
import { recordId } from './ids'
import type { Section } from './projects'
import { hasCome } from './timeline'
import { PROJECT_TYPES } from './trades'

const NAMES = ['范仲凯', '俞静姝', '霍启明', '冉若飞']
const EMPLOYERS = ['岚川市建筑设计研究院', '岚川理工大学', '岚川市建设工程造价协会', '退休']

/** Who evaluates a section. */
export const expertsOf = (section: Section) =>
  NAMES.map((name, index) => ({
    name,
    phone: `138000${section.bidSectionId}${index}`,
    certNo: `42909919${68 + index * 4}0612${1030 + index}`,
    speciality: PROJECT_TYPES[section.purchaseProjectTypeName]!.specialities[index],
    employer: EMPLOYERS[index],
    account: `6222 0231 0000 77${section.bidSectionId.slice(2)} ${index}`,
  }))

const [BEING_DRAWN, COMPLETE] = [12, 90]

/** How far the committee of a section has come. It is set up in the week before the opening, where several bid. */
export function committeeStateOf(section: Section, world: World): number | undefined {
  if (section.bidders.length < 2 || !hasCome(section, 'asked', world)) return undefined
  return world.workflow.isWaiting(recordId(section.bidSectionId, 'setBidEvaluationCommittee')) ? BEING_DRAWN : COMPLETE
}
