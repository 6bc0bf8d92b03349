import { getProcessControlInfo } from '@/domain/services/processControl'
import { acceptedList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { askedOnce } from '../askedOnce'
import type { BiddingFacts, ProjectFacts, Settings } from '../facts'

/** The ids of the sections that a card is about. */
export const everySection = askedOnce(async ({ purchaseProjectId }: ProjectFacts) => {
  const sections = await acceptedList(purchaseExecuteApi.getWorkbenchBid<{ id: string }[]>({ purchaseProjectId }))
  return sections.map(({ id }) => id)
})
export const thisSection = async ({ bidSectionId }: BiddingFacts) => [bidSectionId]

export const settingsOfSection = async ({ bidSectionId }: Record<string, string>): Promise<Settings> =>
  (await getProcessControlInfo(bidSectionId!)) ?? {}
