import { recordId } from './ids'
import type { Section } from './projects'

const [ONLINE, OFFLINE] = [1, 2]

/** An application to return the bonds of a section. Later ones of the same section are settled outside the platform. */
export const returnOf = (id: string, { bidSectionName }: Section) => ({
  id,
  title: `${bidSectionName}保证金退还`,
  returnType: id.endsWith('-1') ? OFFLINE : ONLINE,
  remark: '定标公示期已满且无异议，未中标单位的保证金本息一并退还。',
  fileId: 'document',
})

/** The applications of a section, in different states. */
export function returnsOf(section: Section) {
  const id = recordId(section.bidSectionId, 'bidBondReturn')
  return [
    { id, status: 1 },
    { id: recordId(section.bidSectionId, 'bidBondReturn', 1), status: 4, finalConfirmStatus: 2 },
  ].map((state) => ({ ...section, ...returnOf(state.id, section), ...state }))
}

/** An application to keep the bond of the first who paid one. */
export const keepingOf = (bonds: { id: string; bidderName: string }[]) => ({
  title: '保证金不予退还申请',
  remark: `${bonds[0]?.bidderName ?? ''}在中标通知书发出后无正当理由拒绝签订合同。`,
  fileId: 'photo',
  confiscateReason: 0,
  bidBondIdList: bonds.slice(0, 1).map(({ id }) => id),
})
