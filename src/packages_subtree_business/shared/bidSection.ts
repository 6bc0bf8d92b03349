import { chargeMethods } from '@/domain/services/fees'
import { codes } from '@/domain/codes'
import { getAllLeafNodePathValue } from '@/forms/trees'
import type { FormModel, FormOptions } from '@/forms/rules'
import type { DetailParams } from '@/records'
import { isOne } from '@/values'

/** How a section's qualification is examined, or that prices are bid against each other. */
export type Family = 'pre' | 'preToPost' | 'post' | 'compete'

/** What the project tells of a section besides the ids. */
export type SectionParams = DetailParams<
  | 'chargeType'
  | 'purchaseMethod'
  | 'purchasePatternCode'
  | 'purchaseProjectTypeName'
  | 'projectMethod'
  | 'projectMethodType'
  | 'prefix'
>

/** What the platform charges, as far as it has arrived. */
interface Charges {
  platform?: { havePlatformFee?: unknown }
  documents?: { feeRuleConfig?: number; repurchaseDocFeeRule?: unknown }
}

const BOND_KEYS = { value: 'id', label: 'name', children: 'childInfo', multiple: true }
const BOND = {
  bondHaveCost: [
    { label: '不需要缴纳', value: false },
    { label: '需要缴纳', value: true },
  ],
  bondPriceType: codes([1, '固定金额'], [2, '固定比例']),
}

const BY_SECTION = 1
const FIXED = 2

/** A bid section as its forms read it, and the options by which they do. Amounts stay cents. */
export function readSection(
  family: Family,
  section: FormModel,
  params: SectionParams,
  { platform = {}, documents = {} }: Charges,
): { model: FormModel; options: FormOptions } {
  const isSoldBySection = Number(params.chargeType) === BY_SECTION
  const fixed = family !== 'compete' && isSoldBySection && documents.feeRuleConfig === FIXED
  const filePrice = fixed ? Number(section.fixedAmount ?? NaN) : undefined
  const isFree = family === 'pre' && isSoldBySection && section.preDocGetMethod === 2
  // Where the platform leaves the fee to its sections, each tells its own.
  const isPlatforms = (family === 'pre' || family === 'compete') && (platform.havePlatformFee ?? 2) !== 2
  const isRepurchase = params.projectMethodType
  return {
    model: {
      ...section,
      ...(params.purchaseProjectTypeName && { purchaseProjectTypeName: params.purchaseProjectTypeName }),
      ...(isPlatforms && platform),
      ...(isFree && { sellPreDoc: false, preDocPrice: 0 }),
      ...(family === 'post' && Number.isInteger(filePrice) && { docPrice: filePrice }),
      ...(family !== 'pre' && { bidBondPayType: bondPaths(section.bidBondPayType) }),
      ...(family === 'compete' && rounds(section)),
    },
    options: {
      projectNumberWay: true,
      plateFormBase: family === 'preToPost' ? section : platform,
      platChargeMethod: chargeMethods(section),
      docFeeBase: {},
      docChargeUnitData: documents,
      filePrice: isFree ? undefined : filePrice,
      isChargeTypeByBid: isSoldBySection && (family === 'pre' || family === 'post'),
      bidBondBase: { ...BOND, bidBondPayMethod: section.bidBondPayMethod ?? section.bidBondPayType ?? [] },
      bidBondCascaderProps: BOND_KEYS,
      purchasePatternCode: params.purchasePatternCode,
      purchaseSubmitType: Number(params.purchaseMethod),
      // After a pre-qualification only those who passed are invited. Before it this is not settled.
      ...(family !== 'pre' && {
        purchaseSubmitTypeByPost: family === 'preToPost' ? 2 : Number(params.purchaseMethod),
      }),
      rePurchase: family === 'post' ? isRepurchase : isOne(isRepurchase),
      competeParams: {
        tradeDomainId: params.tradeDomainId,
        organizeFormId: params.organizeFormId,
        purchaseMethodId: params.purchaseMethodId,
        examinationType: params.qualificationExaminationType,
      },
    },
  }
}

/** The accepted ways to pay come as a tree; the form reads the way to each of its leaves. */
const bondPaths = (accepted: unknown) =>
  Array.isArray(accepted) && accepted.every((node) => node?.id)
    ? getAllLeafNodePathValue(BOND_KEYS, accepted)
    : accepted

/** Bidding in rounds keeps the length of the last one apart from the others. */
function rounds({ competeMode, competeRoundList, competeDuration, roundNum }: FormModel) {
  if (competeMode !== 3 && competeMode !== 4) return {}
  const last = { round: roundNum, duration: competeDuration }
  return { roundList: [...(competeRoundList ?? []), last], competeDuration: undefined }
}
