import { neededProcessSettings, type ProcessSettings } from '@/domain/services/processControl'
import { clock } from '@/kit'
import { acceptedList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { once } from '@/values'

/** The ids of all sections of a project, for whoever asks about them. */
export const sectionsOf = (purchaseProjectId: string) =>
  once(async () => {
    const sections = await acceptedList(purchaseExecuteApi.getWorkbenchBid<{ id: string }[]>({ purchaseProjectId }))
    return sections.map(({ id }) => id)
  })

export const settingsOfSection = ({ bidSectionId }: Record<string, string>) => neededProcessSettings(bidSectionId)

/** Whether the bidders of a section may be shown already, which its settings decide. */
export const showsBidders = ({ showPotentialBidder }: ProcessSettings, bidEndTime?: number | string | null): boolean =>
  showPotentialBidder !== null &&
  ((!!bidEndTime && Number(bidEndTime) < clock.now()) || String(showPotentialBidder) === '1')
