import type { ProcessControlInfo } from '@/domain/services/processControl'
import type { BidBaseInfo, ProjectBaseInfo, TenderBidBaseInfo } from '@/domain/services/project'
import type { Block } from './blocks'

/** What the card of a step is told. */
export interface StepFacts<Base, Chosen> {
  base: Base
  settings: Chosen
  steps: { code: number; status: number }[]
}

/** The card of a step: its blocks in their order. What is false is left out. */
export type Card<Facts> = (step: Facts) => (Block | false)[]

/** What was chosen for the process of a section. */
export type Settings = Partial<ProcessControlInfo>

/** A project's cards know the settings of all its sections. */
export type ProjectStep = StepFacts<ProjectFacts, Settings[]>
export type BiddingStep = StepFacts<BiddingFacts, Settings>
export type SupplierStep = StepFacts<SupplierFacts, Settings>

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

/** A code may come as a number or as its text. */
export const isOne = (value: unknown): boolean => Number(value) === 1
