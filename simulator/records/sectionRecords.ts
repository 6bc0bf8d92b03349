import { contactOf, subjectOf } from '../facts/companies'
import { paper } from '../facts/ids'
import type { World } from '../world'
import { daysOf, listedMaterials, materialsOf } from '../world/materials'
import { forBids, type Section } from '../world/projects'
import { settingsOf } from '../world/settings'
import { inPart, isByPrice, isShortlist } from '../world/timeline'
import { bondOf } from './bids'
import { PLATFORM_FEE } from './fees'
import { openingPlaceOf } from './meetings'
import { announced, competition } from './notices'

/** Choices that nobody's cards depend on, as most sections have them. */
const FURTHER_SETTINGS = {
  signUpBidderNotEnoughBidStatus: 3,
  processControl: 1,
  tenderDocGetMethod: 1,
  docUploadStep: 1,
  viewBidderInfo: 1,
  viewSupplierInfo: 1,
  havePlanStage: 1,
  haveProjectPlan: 1,
  bidForm: 1,
  needEncrypt: true,
  haveBidOpenStep: 1,
  bidOpenPublicQuote: 1,
  publicBidderWhenBidOpen: 1,
  isContinueBidOpen: 1,
  bidderManualConfirmQuote: 0,
  bidEvaluationType: 1,
  isAllowRepeatedlyWinBid: 1,
  haveWinBidNotice: 1,
  hideQuoteForPurchaser: 0,
}

/** The first part of a pre-qualification has settings of its own, most of them under the same names. */
const earlySettings = (settings: object, docPrice: number | null) => ({
  ...Object.fromEntries(
    Object.entries({ ...settings, ...FURTHER_SETTINGS }).map(([key, value]) => [
      `pre${key[0]!.toUpperCase()}${key.slice(1)}`,
      value,
    ]),
  ),
  preDocGetMethod: 1,
  preOpenMethod: 1,
  preEvaluationForm: 1,
  preEvaluationMethodId: '73',
  sellPreDoc: docPrice !== null,
  preDocPrice: docPrice,
  preRepurchaseDocFeeRule: 1,
  preProtocolTerm: 365,
})

/** Everything that was filled in for a section when its project was approved. */
export function sectionRecord(section: Section, world: World) {
  const settings = settingsOf({ ...forBids(section, world), projectStage: 3 })
  const { bidSectionId, purchaseMode, industrySort } = section
  const { docPrice } = announced(section)
  const bond = bondOf(section)
  const trade = { 11: '1', 12: '2', 13: '3' }[section.tradeModeId]
  return {
    ...section,
    ...FURTHER_SETTINGS,
    ...earlySettings(settingsOf(inPart(section, 1)), docPrice),
    ...settings,
    isAllowMultipleWinBidder: Number(isShortlist(section)),
    needControlPrice: Boolean(settings.needControlPrice),
    ...(purchaseMode === 10 && { ...competition(section), roundNum: 3, setLastEliminate: false, setStartPrice: false }),
    ...(purchaseMode === 21 && { haveProjectDetail: 1, processControl: 2 }),
    id: bidSectionId,
    formalId: bidSectionId,
    purchaseProjectCategory: trade,
    bidSectionType: trade,
    industryCategory: `${industrySort[0]},${industrySort}`,
    reckonPrice: section.estimatePrice,
    evaluationMethodId: isByPrice(section) ? '72' : '71',
    constructionPeriod: daysOf(section),
    projectDescription: section.projectOverview,
    qualificationLevel: section.qualificationRequirement,
    projectManagerMinimumRequirements: '负责过同类项目，合同期内不得更换。',
    useSingleSourceReason: purchaseMode === 6 ? '原系统由该单位独家研发，更换将无法兼容既有数据。' : '',
    tradeAddress: openingPlaceOf(section),
    allowUnionEnterprise: false,
    purchaseCommissionDetailsFileId: paper(section, '采购委托书'),
    prePurchaseCommissionDetailsFileId: paper(section, '采购委托书'),
    projectAgencyAgreementFileId: section.agencyId ? paper(section, '代理委托协议') : '',
    preProjectAgencyAgreementFileId: section.agencyId ? paper(section, '代理委托协议') : '',
    otherMaterialFileId: paper(section, '其他资料'),
    protocolTerm: 365,

    hasDocFee: 2,
    sellDoc: docPrice !== null,
    docPrice,
    fixedAmount: docPrice,
    repurchaseDocFeeRule: 2,
    havePlatformFee: 1,
    platformFee: PLATFORM_FEE,
    platformFeePayType: 3,
    platformFeeChargeUnitId: '509',
    platformFeeChargeUnit: subjectOf(world.subjects, '509').subjectName,
    platformFeeFree: false,
    allowModifyFee: false,

    /** A ratio is told as its percentage, times ten thousand. */
    bidBond: bond.type === 2 ? bond.percent * 10_000 : bond.amount,
    bidBondChargeType: bond.type,
    bidBondChargeUnit: section.tendererName,
    bidBondPayType: BOND_PAYMENTS,
    bidBondPayMethod: BOND_PAYMENTS,
    virtualAccountCreateNode: 2,

    billOfQuantitiesType: 1,
    billOfQuantitiesVersionId: '2024',
    /** After a pre-qualification it has to be asked for. */
    ...(section.qualificationExaminationType === 2 && {
      billOfQuantitiesVersionName: '建设工程工程量清单计价标准 2024 版',
    }),
    materialDetailDefinitionId: materialsOf(section).length ? '1' : '0',
    materialDetailList: listedMaterials(section).map(({ grade, category, ...material }, index) => ({
      ...material,
      id: `${bidSectionId}-material-${index}`,
      extMap: { grade, category },
    })),
    unitList:
      section.purchaseType === 2
        ? section.bidders
            .map((id) => subjectOf(world.subjects, id))
            .map((subject) => ({
              enterpriseName: subject.subjectName,
              enterpriseCode: subject.creditCode,
              businessType: '供应商',
              subjectType: 4,
              tagName: '优质合作单位',
              contactPerson: contactOf(subject).name,
              contactNumber: contactOf(subject).phone,
            }))
        : [],
  }
}

const BOND_PAYMENTS = [
  {
    id: 1,
    name: '现金',
    childInfo: [
      { id: 103, name: '现金缴纳(上传附件形式)' },
      { id: 106, name: '现金缴纳(对接银行来款)' },
    ],
  },
  { id: 2, name: '保函', childInfo: [{ id: 104, name: '电子保函' }] },
]
