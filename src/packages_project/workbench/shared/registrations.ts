import { time, type Row } from '@/records'

export interface Registrations {
  registrationStartTime?: number
  registrationEndTime?: number
  registeredNumber?: number
  qualifiedQuantity?: number
  unqualifiedQuantity?: number
}

/** How many suppliers have registered, and how many of them may take part. */
export const registrationRows: Row<Registrations>[] = [
  ['报名开始时间', 'registrationStartTime', time],
  ['报名截止时间', 'registrationEndTime', time],
  ['报名家数', 'registeredNumber'],
  ['已审核', ({ qualifiedQuantity, unqualifiedQuantity }) => (qualifiedQuantity || 0) + (unqualifiedQuantity || 0)],
  ['合格家数', 'qualifiedQuantity'],
  ['不合格家数', 'unqualifiedQuantity'],
]
