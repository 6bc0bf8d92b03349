import { omitBy } from 'es-toolkit'
import { businessRoute, type BusinessKey } from '@/domain/businessRoutes'
import { getDefaultDealtData, paramsOfRecord, type ProjectRecord } from '@/domain/stepParams'
import { choose, openScreen } from '@/kit'
import { isEmpty } from '@/values'

/** Screens that need other ids than that of the record. */
const OWN_IDS: Record<string, (record: any) => object> = {
  fileSaleDetailDoc: ({ id, tenderDocId }) => ({ tenderDocId: tenderDocId ?? id }),
  bidInviteLetterChangeAddendum: () => ({ matterType: 3 }),
  tenderNoticeDocChangeAddendum: () => ({ matterType: 2 }),
  inventoryTenderPriceControl: ({ inventoryDocVO, tenderPriceControlVO }) => ({
    inventoryId: inventoryDocVO?.id,
    priceControlId: tenderPriceControlVO?.id,
  }),
  setBidEvaluationCommittee: ({ xiangMuGuid }) => ({ businessId: xiangMuGuid, xiangMuGuid }),
}

/** Opens the screen that belongs to a business code, with a record of a purchaser's card. */
export function openDetail(base: ProjectRecord, code: string, record: any): void {
  const { path, title, idKey = 'id', prefix } = businessRoute(code) ?? {}
  if (!path) return
  openScreen(path, {
    // On the workbench of a whole project, a record can belong to several sections.
    ...(record.bidSectionIds && { bidSectionId: String(record.bidSectionIds).split(',')[0] }),
    ...omitBy(getDefaultDealtData(base), isEmpty),
    businessId: record[idKey] ?? record.id,
    editType: 'checkout',
    busType: code,
    detailTitle: title,
    ...(prefix && { prefix }),
    // The record's values replace those of the workbench.
    ...omitBy(paramsOfRecord(record), isEmpty),
    ...OWN_IDS[code]?.(record),
  })
}

/** The same for several codes, of which the person chooses one by its title. No card has more than one yet. */
export async function popIntoDetials(base: ProjectRecord, codes: BusinessKey[], record: object): Promise<void> {
  const chosen = codes.length > 1 ? await choose(codes.map((code) => businessRoute(code)!.title)) : 0
  if (chosen !== undefined) openDetail(base, codes[chosen]!, record)
}
