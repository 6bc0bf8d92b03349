import type { ProcessSettings } from '@/domain/services/processControl'
import type { BidBaseInfo, ProjectBaseInfo, TenderBidBaseInfo } from '@/domain/services/project'
import type { Block } from './blocks'

/** The steps of a purchase, by the platform's codes. */
export const STEPS = {
  1: 'notice',
  2: 'invitation',
  3: 'document',
  4: 'tender',
  5: 'opening',
  6: 'evaluation',
  7: 'qualification',
  8: 'award',
  9: 'afterAward',
  10: 'collection',
  11: 'plan',
  // Some platforms tell suppliers of the award in parts.
  81: 'partOfAward',
  83: 'partOfAward',
  84: 'partOfAward',
} as const
export type StepName = (typeof STEPS)[keyof typeof STEPS]

/** Whether a section has come to a step, for purchasers, suppliers and supervisors alike. */
export const isReached = ({ status }: { status: number }): boolean => [1, 2].includes(Number(status))
/** Whether a step lies behind the present one. */
export const hasEnded = ({ status }: { status: number }): boolean => Number(status) === 2

/** The data that the card of a step gets. */
export interface StepFacts<Base, Settings> {
  base: Base
  /** Empty until they have loaded. A block asks only once, so one whose `ask` needs them waits for them by its `when`. */
  settings: Settings
  steps: { code: number; status: number }[]
}

/** Makes the blocks of a step's card. Entries that are false are left out. */
export type Card<Facts> = (step: Facts) => (Block | false)[]

/** Each workbench names the card of every step, or says that it has none. */
export type Cards<Facts> = Record<StepName, Card<Facts> | undefined>

/** A project's cards know the settings of all its sections. */
export type ProjectStep = StepFacts<ProjectBase, ProcessSettings[]>
export type BiddingStep = StepFacts<BiddingBase, ProcessSettings>
export type SupplierStep = StepFacts<SupplierBase, ProcessSettings>

export interface ProjectBase extends ProjectBaseInfo {
  purchaseProjectName?: string
}

interface SectionBase {
  purchaseProjectTypeName?: string
  purchaseModeName?: string
  /** Only for solicitations: 1 while suppliers are on trial, 2 once they are chosen. */
  solicitationStage?: number
}

export interface BiddingBase extends BidBaseInfo, SectionBase {
  bidEndTime?: number
  viewSupplierInfo?: unknown
}

export interface SupplierBase extends TenderBidBaseInfo, SectionBase {
  showTrialInfo?: boolean
  freePlatformFee?: unknown
}
