import type { ProcessControlInfo } from '@/domain/services/processControl'
import type { BidBaseInfo, ProjectBaseInfo, TenderBidBaseInfo } from '@/domain/services/project'
import type { Step } from './steps'

/** What a workbench gives the card of the chosen step. Whoever reads the settings waits for them. */
interface Given<Base, Chosen> {
  base: Base
  settings: Promise<Chosen>
  steps: Pick<Step, 'code' | 'status'>[]
}

/** What was chosen for the process of a section. Nothing is chosen until it is known. */
export type Settings = Partial<ProcessControlInfo>

/** A project's cards know the settings of all its sections. */
export type ProjectStep = Given<ProjectFacts, Settings[]>
export type BiddingStep = Given<BiddingFacts, Settings>
export type SupplierStep = Given<SupplierFacts, Settings>

export interface ProjectFacts extends ProjectBaseInfo {
  purchaseProjectName?: string
}

interface SectionFacts {
  purchaseProjectTypeName?: string
  purchaseModeName?: string
  /** Of a solicitation: 1 while suppliers are on trial, 2 once they are chosen. */
  solicitationStage?: number
}

export interface BiddingFacts extends BidBaseInfo, SectionFacts {
  bidEndTime?: number
  viewSupplierInfo?: unknown
}

export interface SupplierFacts extends TenderBidBaseInfo, SectionFacts {
  showTrialInfo?: boolean
  freePlatformFee?: unknown
}

export const any = (settings: Settings | Settings[], test: (section: Settings) => boolean): boolean =>
  [settings].flat().some(test)

/** A code may come as a number or as its text. */
export const isOne = (value: unknown): boolean => Number(value) === 1

let cards = 0

/** What a new card gets. It waits for the settings itself, and asks again for those that failed. */
export const give = (base: object, steps: object[], settings: () => Promise<unknown>) => ({
  key: ++cards,
  base,
  steps,
  get settings() {
    return settings()
  },
})
