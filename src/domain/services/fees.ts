import { pick } from 'es-toolkit'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { codes } from '../codes'
import { portFailure } from './purchaseRules'

interface DocFee {
  /** 0 documents are free, 1 they are sold, 2 either. */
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

/** 0 leaves only the no, 1 only the yes, 2 both. */
function noOrYes(allowed: unknown, no: string, yes: string) {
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

/** What the platform charges for a project or section. Screens that only show a record need just the first field. */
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

/** Fees are worked out from the estimated price (1), the price agreed on (2), or from what is not settled yet. */
const CALCULATED_FROM = new Map([
  [1, '(概算价)'],
  [2, '(成交价)'],
  [null, ''],
])

/** The ways to pay a fee, as a record tells how it is worked out. */
export function chargeMethods({ platformFeePayType, platformFeeCalcType }: PlatformFee) {
  const fixed = [3, '固定金额'] as const
  const from = CALCULATED_FROM.get(platformFeeCalcType)
  if (platformFeePayType === 3) return codes(fixed)
  return from === undefined ? [] : codes([1, `标准累进制${from}`], [2, `梯度收费${from}`], fixed)
}

interface BondFee {
  bidBondChargeUnitId?: string
  bidBondChargeUnitName?: string
  bidBondChargeUnitType?: number
  /** 0 no bond, 1 a bond, 2 either. */
  haveCost?: number
  bidBondPayType?: unknown
  /** Codes with commas: 1 an amount, 2 a ratio. */
  bidBondChargeType?: string | number | null
}

const BOND_PRICES: Record<string, string> = { 1: '固定金额', 2: '固定比例' }

/** How a bond can be asked for on the platform. */
export async function getBidBondFeeInfo() {
  const { data } = await purchaseExecuteApi.getBidBondFeeInfo<BondFee>()
  return data && getBindBondFeeInfoByData(data)
}

/** The same as a record tells it. */
export function getBindBondFeeInfoByData(fee: BondFee) {
  const { bidBondChargeType: types } = fee
  const prices = typeof types === 'string' && types ? types.split(',') : []
  return {
    ...pick(fee, ['bidBondChargeUnitId', 'bidBondChargeUnitType']),
    bidBondChargeUnit: fee.bidBondChargeUnitName,
    hasBondCost: fee.haveCost,
    bondHaveCost: noOrYes(fee.haveCost, '不需要缴纳', '需要缴纳'),
    bidBondPayMethod: fee.bidBondPayType,
    bondPriceType: prices.map((type) => ({ code: Number(type), name: BOND_PRICES[type] })),
    ...(prices.length < 2 && { bidBondChargeType: Number(types) }),
  }
}
