import type { World } from '.'
import { recordId } from './ids'
import type { Section } from './projects'
import { settingsOf } from './settings'
import { hasCome } from './timeline'
import { paper } from './papers'

/** An application to return bonds that has passed and was confirmed. */
export const RETURNED = { status: 4, finalConfirmStatus: 1 }

/** An application to return the bonds of a section. */
export const returnOf = (id: string, { bidSectionId, bidSectionName }: Section) => ({
  id,
  title: `${bidSectionName}保证金退还`,
  returnType: 1,
  remark: '合同已签订，全部投标人的保证金本息一并退还。',
  fileId: paper({ bidSectionId }, '保证金退还申请'),
})

/** The applications of a section. */
export const returnsOf = (section: Section, world: World) =>
  settingsOf(section).needBidbond && hasCome(section, 'bondsReturned', world)
    ? [{ ...section, ...returnOf(recordId(section.bidSectionId, 'bidBondReturn'), section), ...RETURNED }]
    : []

/** An application to keep the bond of the first who paid one. */
export const keepingOf = (bonds: { id: string; bidderName: string }[]) => ({
  title: '保证金不予退还申请',
  remark: `${bonds[0]?.bidderName ?? ''}在中标通知书发出后无正当理由拒绝签订合同。`,
  fileId: '拒签合同的情况说明',
  confiscateReason: 0,
  bidBondIdList: bonds.slice(0, 1).map(({ id }) => id),
})
