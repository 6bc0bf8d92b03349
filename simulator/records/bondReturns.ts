import { paper, recordId } from '../facts/ids'
import type { World } from '../world'
import type { Section } from '../world/projects'
import { settingsOf } from '../world/settings'
import { hasCome } from '../world/timeline'
import { winnersOf } from './bidders'
import { bondPayments, isRecalled } from './bids'

const [OPEN, KEPT, BACK] = [0, 1, 2]

/** The bonds of a section after its award. The last one is kept where an application for that has passed. */
export function settledBonds(section: Section, world: World) {
  const winners = winnersOf(section, world).map(({ id }) => id)
  const isOneKept = isRecalled(section, world)
  return bondPayments(section, world).map((bond, index, all) => ({
    ...bond,
    winStatus: winners.includes(bond.bidderId) ? 1 : 2,
    returnStatus: isOneKept && index === all.length - 1 ? KEPT : hasCome(section, 'bondsReturned', world) ? BACK : OPEN,
  }))
}

/** An application to return bonds that has passed and was confirmed. */
export const RETURNED = { status: 4, finalConfirmStatus: 1 }

/** An application to return the bonds of a section. */
export const returnOf = (id: string, { bidSectionId, bidSectionName }: Section) => ({
  id,
  title: `${bidSectionName}保证金退还`,
  returnType: 1,
  remark: '合同签订后，应退的保证金本息一并退还。',
  fileId: paper({ bidSectionId }, '保证金退还申请'),
})

/** The applications of a section. */
export const returnsOf = (section: Section, world: World) =>
  settingsOf(section).needBidbond && hasCome(section, 'bondsReturned', world)
    ? [{ ...section, ...returnOf(recordId(section.bidSectionId, 'bidBondReturn'), section), ...RETURNED }]
    : []

/** An application to keep the last bond. */
export const keepingOf = (section: Section, bonds: { id: string; bidderName: string }[]) => ({
  title: '保证金不予退还申请',
  remark: `${bonds.at(-1)?.bidderName ?? ''}在候选人公示期满后撤销投标文件，按招标文件的约定不予退还。`,
  fileId: paper(section, '撤标函'),
  confiscateReason: 0,
  bidBondIdList: bonds.slice(-1).map(({ id }) => id),
})
