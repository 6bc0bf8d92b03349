import { pick } from 'es-toolkit'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { codes } from '../codes'
import { portFailure } from './purchaseRules'

interface DocFee {
  /** 0: documents are free; 1: they are sold; 2: the purchaser chooses. */
  hasDocFee: number
  fixedAmount?: number
  preFixedAmount?: number
  feeUpperLimit?: number
  feeLowerLimit?: number
}

/** What a project's documents may cost. */
export async function getFeeData(purchaseProjectId: string, tenderDocChargeType: unknown) {
  const call = purchaseExecuteApi.getDocFeeInfo<DocFee | undefined>({ purchaseProjectId, tenderDocChargeType })
  const fee = await accepted(call, portFailure('getDocFeeInfo'))
  return fee && { ...fee, docFeeOption: noOrYes(fee.hasDocFee, '不出售', '出售') }
}

/** The choices that are allowed: 0 only no, 1 only yes, 2 both. */
export function noOrYes(allowed: unknown, no: string, yes: string) {
  const both = [
    { label: no, value: false },
    { label: yes, value: true },
  ]
  return allowed === 2 ? both : both.filter((_, index) => index === allowed)
}

const PLATFORM_FEE = [
  'platformFee',
  'platformFeeCalcType',
  'platformFeeChargeUnitId',
  'platformFeeChargeUnitType',
  'platformFeePayType',
  'platformFeePayTypeName',
  'platformFeeFree',
  'havePlatformFee',
  'allowModifyFee',
] as const

type PlatformFee = Partial<Record<(typeof PLATFORM_FEE)[number] | 'platformFeeChargeUnitName', any>>

/**
 * What the platform charges for a project or section. With "checkout", for screens that only read, just its first
 * field.
 */
export async function getPlatformFeeInfo(purchaseProjectId: string, bidSectionId = '', editType = 'checkout') {
  const { data: fee } = await purchaseExecuteApi.getPlatformFeeInfo<PlatformFee | null>({
    purchaseProjectId,
    bidSectionId,
  })
  if (!fee) return undefined
  if (editType === 'checkout') return pick(fee, ['havePlatformFee'])
  return {
    ...pick(fee, PLATFORM_FEE),
    platformFeeChargeUnit: fee.platformFeeChargeUnitName,
    platChargeMethod: chargeMethods(fee),
  }
}

/**
 * What a fee is calculated from, by `platformFeeCalcType`: the estimated price, the agreed price, or not decided yet.
 */
const CALCULATED_FROM = new Map([
  [1, '(概算价)'],
  [2, '(成交价)'],
  [null, ''],
])

/** The ways to calculate a fee that a record allows. */
export function chargeMethods({ platformFeePayType, platformFeeCalcType }: PlatformFee) {
  const fixed = [3, '固定金额'] as const
  const from = CALCULATED_FROM.get(platformFeeCalcType)
  if (platformFeePayType === 3) return codes(fixed)
  return from === undefined ? [] : codes([1, `标准累进制${from}`], [2, `梯度收费${from}`], fixed)
}
