import { BOND_METHOD } from '@/domain/bonds'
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

/** The kinds of bid sections: before a pre-qualification, after it, without one, and for online bidding. */
export type Family = 'pre' | 'preToPost' | 'post' | 'compete'

/** The fees for the platform and for the documents. Those that have not loaded are missing. */
interface Charges {
  platform?: { havePlatformFee?: unknown }
  documents?: { feeRuleConfig?: number; repurchaseDocFeeRule?: unknown }
}

interface SectionFamily {
  /** The call that loads the section. */
  ask: typeof purchaseExecuteApi.getBidCompeteById
  /** The forms that show it. */
  cards: (params: SectionParams) => { title: string; formCode: string; stage: number }[]
  /** Further data that the forms need, by the name of the option. */
  parts: Partial<typeof ALL_PARTS>
  /** Values that differ from those of the loaded section. */
  model: (section: FormModel, params: SectionParams, charges: Charges) => FormModel
  /** Options that differ from those of the other kinds. */
  options?: (section: FormModel, params: SectionParams, charges: Charges) => FormOptions
  hasMaterials?: (section: FormModel) => boolean
}

export const ALL_PARTS = {
  reviewPreMethod: load.evaluationMethods(),
  reviewPostMethod: load.evaluationMethods(),
  billOptions: load.getNationalSetting,
  virtualAccountOpenWayList: load.accountRules,
  platform: load.platformCharges,
  documents: load.documentCharges,
  columns: load.materialColumns,
  version: load.billVersion,
  platformFee: load.getPlatformFee,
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
      billOptions: load.getNationalSetting,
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
      billOptions: load.getNationalSetting,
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
      // For this kind, the form needs the code itself, not only whether it is 1.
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
      platformFee: load.getPlatformFee,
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
  bondPriceType: BOND_METHOD,
}

/** The values and options for the forms of a bid section. Amounts stay in cents. */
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
      bidBondBase: {
        ...BOND,
        bidBondPayMethod: isTree(section.bidBondPayType) ? section.bidBondPayType : section.bidBondPayMethod,
      },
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

/** The last digit of the form's code. Solicitations and direct awards have their own forms. */
function variantOf(params: SectionParams): string {
  if (isSupplierSolicitation(params)) return '1'
  return isDirectEntrust(params) ? '2' : ''
}

const BY_SECTION = 1
const isSoldBySection = ({ chargeType }: SectionParams) => Number(chargeType) === BY_SECTION

/** Whether the documents are free, because they are handed out offline. */
const isFree = ({ preDocGetMethod }: FormModel, params: SectionParams) =>
  isSoldBySection(params) && preDocGetMethod === OFFLINE

const FIXED = 2
/** The price of a section's documents, if the platform has fixed it. NaN if it is missing. */
const fixedPrice = ({ fixedAmount }: FormModel, params: SectionParams, documents: Charges['documents']) =>
  isSoldBySection(params) && documents?.feeRuleConfig === FIXED ? Number(fixedAmount ?? NaN) : undefined

const LEFT_TO_SECTIONS = 2
/** The platform's fee. It replaces that of the section, unless each section decides. */
const feeOfPlatform = (platform: Charges['platform']) =>
  (platform?.havePlatformFee ?? LEFT_TO_SECTIONS) === LEFT_TO_SECTIONS ? {} : platform

/** The ways to pay a bond. They come as a tree, which names them, and the form needs the path to each leaf. */
const isTree = (accepted: unknown): accepted is object[] =>
  Array.isArray(accepted) && accepted.every((node) => node?.id)
const bondPaths = (accepted: unknown) => (isTree(accepted) ? getAllLeafNodePathValue(BOND_KEYS, accepted) : accepted)

const IN_ROUNDS = [3, 4]
/** The rounds of an online bidding. The record has the last round in separate fields. */
function rounds({ competeMode, competeRoundList, competeDuration, roundNum }: FormModel) {
  if (!IN_ROUNDS.includes(competeMode)) return {}
  const last = { round: roundNum, duration: competeDuration }
  return { roundList: [...(competeRoundList ?? []), last], competeDuration: undefined }
}
