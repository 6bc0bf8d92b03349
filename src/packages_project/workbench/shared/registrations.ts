import { time, type Row } from '@/records'

export interface Registrations {
  registrationStartTime?: number
  registrationEndTime?: number
  registeredNumber?: number
  qualifiedQuantity?: number
  unqualifiedQuantity?: number
}

/** The number of registered suppliers, and of those who may take part. */
export const registrationRows: Row<Registrations>[] = [
  ['报名开始时间', 'registrationStartTime', time],
  ['报名截止时间', 'registrationEndTime', time],
  ['报名家数', 'registeredNumber'],
  [
    '已审核',
    ({ qualifiedQuantity, unqualifiedQuantity }) => Number(qualifiedQuantity || 0) + Number(unqualifiedQuantity || 0),
  ],
  ['合格家数', 'qualifiedQuantity'],
  ['不合格家数', 'unqualifiedQuantity'],
]
