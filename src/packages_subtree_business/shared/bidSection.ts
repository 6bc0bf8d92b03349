import { codes } from '@/domain/codes'
import { BIDDING_BY_MATERIAL } from '@/domain/evaluation'
import { isDirectEntrust, isSupplierSolicitation } from '@/domain/purchaseMode'
import { chargeMethods } from '@/domain/services/fees'
import type { FormModel, FormOptions } from '@/forms/rules'
import { getAllLeafNodePathValue } from '@/forms/trees'
import { wayOf } from '@/records'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isOne } from '@/values'
import * as load from './bidSectionParts'
import type { SectionParams } from './bidSectionParts'

/** Kinds of bid sections: by when their bidders are examined, and those of online bidding. */
export type Family = 'pre' | 'preToPost' | 'post' | 'compete'

/** What the platform and the documents cost, as far as that has arrived. */
interface Charges {
  platform?: { havePlatformFee?: unknown }
  documents?: { feeRuleConfig?: number; repurchaseDocFeeRule?: unknown }
}

interface SectionFamily {
  /** The address that tells the section. */
  ask: typeof purchaseExecuteApi.getBidCompeteById
  /** The forms that it fills. */
  cards: (params: SectionParams) => { title: string; formCode: string; stage: number }[]
  /** What these need besides the section, by the option that they read. */
  parts: Partial<typeof ALL_PARTS>
  /** What they read otherwise than the section tells it. */
  model: (section: FormModel, params: SectionParams, charges: Charges) => FormModel
  /** The options in which they differ from the others. */
  options?: (section: FormModel, params: SectionParams, charges: Charges) => FormOptions
  hasMaterials?: (section: FormModel) => boolean
}

export const ALL_PARTS = {
  reviewPreMethod: load.evaluationMethods(),
  reviewPostMethod: load.evaluationMethods(),
  billOptions: load.billKinds,
  virtualAccountOpenWayList: load.accountRules,
  platform: load.platformCharges,
  documents: load.documentCharges,
  columns: load.materialColumns,
  version: load.billVersion,
  platformFee: load.platformFee,
}

/** `qualificationExaminationType`: suppliers are examined along with their bids. */
const EXAMINED_WITH_BIDS = 2
const INVITED = 2
const OFFLINE = 2

const EARLY = [
  { title: '标段/包信息-资格预审阶段', formCode: 'CG-003', stage: 1 },
  { title: '配置信息', formCode: 'CG-004', stage: 1 },
]

export const FAMILIES: Record<Family, SectionFamily> = {
  /** A section before its pre-qualification. Who is invited after it is not settled yet. */
  pre: {
    ask: purchaseExecuteApi.bidSectionGetPreById,
    cards: () => EARLY,
    parts: {
      reviewPreMethod: load.evaluationMethods(),
      platform: load.platformCharges,
      documents: load.documentCharges,
    },
    model: (section, params, { platform }) => ({
      ...feeOfPlatform(platform),
      ...(isFree(section, params) && { sellPreDoc: false, preDocPrice: 0 }),
    }),
    options: (section, params, { documents }) => ({
      filePrice: isFree(section, params) ? undefined : fixedPrice(section, params, documents),
      isChargeTypeByBid: isSoldBySection(params),
      purchaseSubmitTypeByPost: undefined,
    }),
  },

  /** A section after its pre-qualification, with what both stages settled. Only those who passed are invited. */
  preToPost: {
    ask: purchaseExecuteApi.bidSectionGetPrePostById,
    cards: () => [
      ...EARLY,
      { title: '标段/包信息-资格后审阶段', formCode: 'CG-005', stage: 2 },
      { title: '配置信息', formCode: 'CG-0041', stage: 2 },
    ],
    parts: {
      reviewPreMethod: load.evaluationMethods(),
      reviewPostMethod: load.evaluationMethods(EXAMINED_WITH_BIDS),
      billOptions: load.billKinds,
      virtualAccountOpenWayList: load.accountRules,
      documents: load.documentCharges,
      columns: load.materialColumns,
      version: load.billVersion,
    },
    model: (section) => ({ bidBondPayType: bondPaths(section.bidBondPayType) }),
    options: (section, params, { documents }) => ({
      plateFormBase: section,
      filePrice: fixedPrice(section, params, documents),
      purchaseSubmitTypeByPost: INVITED,
    }),
    hasMaterials: () => true,
  },

  /** A section whose bidders are examined along with their bids, or not at all. */
  post: {
    ask: purchaseExecuteApi.bidSectionGetById,
    cards: (params) => [
      { title: '标段/包信息', formCode: `CG-005${variantOf(params)}`, stage: 3 },
      { title: '配置信息', formCode: `CG-006${variantOf(params)}`, stage: 3 },
    ],
    parts: {
      reviewPostMethod: load.evaluationMethods(),
      billOptions: load.billKinds,
      virtualAccountOpenWayList: load.accountRules,
      platform: load.platformCharges,
      documents: load.documentCharges,
    },
    model(section, params, { documents }) {
      const docPrice = fixedPrice(section, params, documents)
      return {
        ...(Number.isInteger(docPrice) && { docPrice }),
        bidBondPayType: bondPaths(section.bidBondPayType),
      }
    },
    options: (section, params, { documents }) => ({
      filePrice: fixedPrice(section, params, documents),
      isChargeTypeByBid: isSoldBySection(params),
      // Here every way of purchasing again counts.
      rePurchase: params.projectMethodType,
    }),
  },

  /** A section whose suppliers bid against each other online. */
  compete: {
    ask: purchaseExecuteApi.getBidCompeteById,
    cards: () => [
      { title: '标段/包信息-竞价', formCode: 'CG-0053', stage: 3 },
      { title: '配置信息', formCode: 'CG-0063', stage: 3 },
    ],
    parts: {
      reviewPostMethod: load.evaluationMethods(),
      virtualAccountOpenWayList: load.accountRules,
      platform: load.platformCharges,
      columns: load.materialColumns,
      platformFee: load.platformFee,
    },
    model: (section, _, { platform }) => ({
      ...feeOfPlatform(platform),
      bidBondPayType: bondPaths(section.bidBondPayType),
      ...rounds(section),
    }),
    hasMaterials: ({ competeType }) => competeType === BIDDING_BY_MATERIAL,
  },
}

const BOND_KEYS = { value: 'id', label: 'name', children: 'childInfo', multiple: true }
const BOND = {
  bondHaveCost: [
    { label: '不需要缴纳', value: false },
    { label: '需要缴纳', value: true },
  ],
  bondPriceType: codes([1, '固定金额'], [2, '固定比例']),
}

/** A bid section as its forms read it, and the options by which they do. Amounts stay cents. */
export function readSection(
  family: Family,
  section: FormModel,
  params: SectionParams,
  charges: Charges,
): { model: FormModel; options: FormOptions } {
  const { model, options } = FAMILIES[family]
  const { purchaseProjectTypeName } = params
  return {
    model: {
      ...section,
      ...(purchaseProjectTypeName && { purchaseProjectTypeName }),
      ...model(section, params, charges),
    },
    options: {
      projectNumberWay: true,
      platChargeMethod: chargeMethods(section),
      docFeeBase: {},
      docChargeUnitData: charges.documents ?? {},
      plateFormBase: charges.platform ?? {},
      isChargeTypeByBid: false,
      bidBondBase: { ...BOND, bidBondPayMethod: section.bidBondPayMethod ?? section.bidBondPayType ?? [] },
      bidBondCascaderProps: BOND_KEYS,
      purchasePatternCode: params.purchasePatternCode,
      purchaseSubmitType: Number(params.purchaseMethod),
      purchaseSubmitTypeByPost: Number(params.purchaseMethod),
      rePurchase: isOne(params.projectMethodType),
      competeParams: { ...wayOf(params), examinationType: params.qualificationExaminationType },
      ...options?.(section, params, charges),
    },
  }
}

/** Collections of suppliers and direct awards have forms of their own. */
function variantOf(params: SectionParams): string {
  if (isSupplierSolicitation(params)) return '1'
  return isDirectEntrust(params) ? '2' : ''
}

const BY_SECTION = 1
const isSoldBySection = ({ chargeType }: SectionParams) => Number(chargeType) === BY_SECTION

/** Documents that can only be had offline are not sold. */
const isFree = ({ preDocGetMethod }: FormModel, params: SectionParams) =>
  isSoldBySection(params) && preDocGetMethod === OFFLINE

const FIXED = 2
/** What the documents of each section cost where the platform has fixed that. Without a price it is no number. */
const fixedPrice = ({ fixedAmount }: FormModel, params: SectionParams, documents: Charges['documents']) =>
  isSoldBySection(params) && documents?.feeRuleConfig === FIXED ? Number(fixedAmount ?? NaN) : undefined

const LEFT_TO_SECTIONS = 2
/** The platform's fee in place of the section's, unless the platform leaves it to each section. */
const feeOfPlatform = (platform: Charges['platform']) =>
  (platform?.havePlatformFee ?? LEFT_TO_SECTIONS) === LEFT_TO_SECTIONS ? {} : platform

/** The accepted ways to pay come as a tree; the form reads the way to each of its leaves. */
const bondPaths = (accepted: unknown) =>
  Array.isArray(accepted) && accepted.every((node) => node?.id)
    ? getAllLeafNodePathValue(BOND_KEYS, accepted)
    : accepted

const IN_ROUNDS = [3, 4]
/** Bidding in rounds keeps the length of the last one apart from the others. */
function rounds({ competeMode, competeRoundList, competeDuration, roundNum }: FormModel) {
  if (!IN_ROUNDS.includes(competeMode)) return {}
  const last = { round: roundNum, duration: competeDuration }
  return { roundList: [...(competeRoundList ?? []), last], competeDuration: undefined }
}
