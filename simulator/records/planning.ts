import { workday } from '../facts/calendar'
import { contactOf, subjectOf } from '../facts/companies'
import { keyOfRecord, paper, recordId } from '../facts/ids'
import type { World } from '../world'
import { daysOf, deliveryOf, materialsOf } from '../world/materials'
import { siteOf, totalBudgetOf, type Section } from '../world/projects'
import { TAX_RATES } from './awards'
import { agreementNameOf } from './contracts'

const [WORKS, GOODS] = ['11', '12']
const DEPARTMENT = { id: '50101', name: '工程招标科' }
const DEPARTMENTS = [
  {
    nodeId: '5010',
    nodeName: '招标采购部',
    subNodeList: [
      { nodeId: DEPARTMENT.id, nodeName: DEPARTMENT.name, subNodeList: [] },
      { nodeId: '50102', nodeName: '物资采购科', subNodeList: [] },
    ],
  },
  { nodeId: '5011', nodeName: '工程管理部', subNodeList: [] },
]
export const departments = () => DEPARTMENTS

const column = (columnNameEn: string, columnNameCn: string, fieldType = 2, more = {}) => ({
  columnNameEn,
  columnNameCn,
  fieldType,
  showStatus: 1,
  ...more,
})

/** How the platform describes the materials of its plans and demands. */
export const MATERIAL_COLUMNS = [
  column('materialName', '物资名称'),
  column('catagoryId', '品类', 5),
  column('specification', '规格型号'),
  column('quantity', '数量', 1),
  column('reckonAmount', '预估金额', 1, { unit: '万元' }),
  column('deliveryDate', '要求到货日期', 3),
]

/** One chain from the need to the tender of a section: a demand, the plan that takes it up, its application and scheme. */
export function planningOf(section: Section, world: World) {
  const { purchaseProjectName: name, purchaseProjectType: projectType } = section
  const budget = totalBudgetOf(world.project(section.bidSectionId)!)
  const taxRate = TAX_RATES[section.tradeModeId]!
  const code = (kind: string) => `LC-${kind}-${section.purchaseProjectCode.slice(2)}`
  const planTime = section.noticeStartTime
  const isOfGoods = section.tradeModeId === GOODS
  const materials = materialsOf(section).map((material) => ({
    materialName: material.materialName,
    catagoryId: section.purchaseDirectory.split(',').at(-1),
    specification: material.materialAttribute,
    quantity: material.purchaseQuantity,
    reckonAmount: material.unitPrice(budget) * material.purchaseQuantity,
    deliveryDate: deliveryOf(section),
    extMap: {},
  }))
  const works = [{ order: 1, projectName: name, projectCode: code('XM'), projectType, budget }]
  const demand = {
    id: recordId(section.bidSectionId, 'purchaseDemand'),
    demandName: `${name}需求`,
    demandCode: code('XQ'),
    demandUnitName: section.tendererName,
    demandDepartmentId: DEPARTMENT.id,
    demandDepartmentName: DEPARTMENT.name,
    demandTypeName: section.tradeModeName,
    demandType: '8101',
    projectType: Number(section.tradeModeId) - 10,
    status: 3,
    estimatedPurchasesTotal: budget,
    deliveryTime: Math.max(...world.project(section.bidSectionId)!.sections.map(deliveryOf)),
    deliveryAddress: siteOf(section, world),
    demandOverview: section.projectOverview,
    haveDetail: isOfGoods,
    materialDetailId: '8201',
    inventoryList: materials,
    cancelReason: '所需物资改由储备调拨，本年度不再采购。',
  }
  const choices = {
    tendererId: section.tendererId,
    deptId: DEPARTMENT.id,
    transFieldId: section.tradeModeId,
    tenderOrganizeForm: section.tenderOrganizeFormId,
    organFormId: section.tenderOrganizeFormId,
    purchasePatternId: section.purchasePatternId,
    purchaseMode: section.purchaseModeId,
    projectType,
    templateId: '8102',
    formCodeId: '8201',
    isMaterial: true,
    materialType: isOfGoods ? 1 : 2,
    fileId: paper(section, '采购需求清单'),
    planTime,
    budget,
  }
  const yearly = {
    ...choices,
    id: recordId(section.bidSectionId, 'purchasePlanChange'),
    planName: `${name}${section.purchaseProjectCode.slice(2, 6)}年度计划`,
    planCode: code('ND'),
    remark: '按前期工作进度调整计划采购时间，预算不变。',
    planType: 3,
    planTypeName: '年度采购计划',
    relationDataType: 2,
    relationPlanPartList: [demand],
    sencondPlanPartList: [{ planName: name, planCode: code('JH'), planType: 1, projectType, budget, planTime }],
  }
  const plan = {
    ...choices,
    id: recordId(section.bidSectionId, 'purchasePlan'),
    planName: `${name}采购计划`,
    planCode: code('JH'),
    planType: 1,
    planTypeName: '自采计划',
    contactPerson: section.purchaseProjectManagerName,
    planEndTime: workday(planTime, 60, '17:30'),
    accordingLawTender: name,
    reminderStartTime: workday(planTime, -8, '09:00'),
    reminderEndTime: workday(planTime, -2, '09:00'),
    reminderFrequency: '2',
    relationDataType: 1,
    relationPlanPartList: [yearly],
  }
  const rule = (
    type: string,
    typeName: string,
    budgetMin: number | null,
    budgetMax: number | null,
    modes: string[],
  ) => ({
    projectType: type,
    projectTypeName: typeName,
    budgetMin,
    budgetMax,
    purchasePatternId: '41',
    fitPurchaseMode: modes,
    purchaseType: ['1', '2'],
  })
  return {
    demand,
    items: isOfGoods ? materials : works,
    /** A change is about the plan of the year. */
    planOf: (id: unknown) => (keyOfRecord(String(id)) === 'purchasePlanChange' ? yearly : plan),
    application: {
      ...choices,
      id: recordId(section.bidSectionId, 'purchaseApply'),
      applyFormName: `${name}采购申请`,
      applyFormCode: code('SQ'),
      projectName: name,
      tenderAgencyId: section.agencyId,
      handlerName: section.purchaseProjectManagerName,
      remark: '请按计划时间发布公告。',
      planId: plan.id,
    },
    strategy: {
      id: recordId(section.bidSectionId, 'purchaseStrategy'),
      strategyTitle: '工程与货物采购限额规则',
      appScope: '3',
      isAllowProjectConf: true,
      tradeMode: WORKS,
      tenderOrganizeForm: section.tenderOrganizeFormId,
      remark: '四百万元及以上的工程、二百万元及以上的工程材料须招标。',
      status: true,
      strategyItemList: [
        rule('A', '工程类', null, 399_990_000, ['34', '35']),
        rule('A', '工程类', 400_000_000, null, ['31', '32']),
        rule('B', '货物类', 200_000_000, null, ['31', '32']),
      ],
    },
    scheme: {
      id: recordId(section.bidSectionId, 'purchaseScheme'),
      templateId: '8103',
      /** What is bought under an agreement is shared out among its suppliers. */
      schemeType: section.purchasePatternCode === 3 ? 2 : 1,
      agreementName: agreementNameOf(section),
      agreementCode: `${section.bidSectionCode}-HT01`,
      bidSectionName: section.bidSectionName,
      bidSectionCode: section.bidSectionCode,
      bidSectionBudget: section.estimatePrice,
      currency: '1',
      unit: '3',
      tradeModeId: section.tradeModeId,
      tenderOrganizeFormId: section.tenderOrganizeFormId,
      projectType,
      purchasePatternId: section.purchasePatternId,
      purchaseModeId: section.purchaseModeId,
      changedPurchaseMode: false,
      publishingForm: section.purchaseType,
      centredPurchaseProject: true,
      frameworkProject: section.purchasePatternCode === 3,
      transPurchase: true,
      accordingLawTender: section.accordingLawTender,
      platformManagerName: section.purchaseProjectManagerName,
      judgingMethod: 2,
      judgingPrinciples: '71',
      judgingPrinciplesName: '综合评估法',
      commerceJudgingCriteria: '报价 40 分，工期 10 分',
      techJudgingCriteria: '实施方案 30 分，业绩 20 分',
      unionEnterprise: false,
      winBidderNumber: section.purchasePatternCode === 3 ? 2 : 1,
      manifestDetailType: 3,
      manifestDetailCurrency: '1',
      useStandardTemplate: true,
      purchaseFile: paper(section, '采购方案'),
      manifestDetailList: [
        {
          detailName: section.bidSectionName,
          briefIntroduction: section.projectOverview,
          quoteNumber: 1,
          unitPrice: Number((section.estimatePrice / 10_000 / (100 + taxRate)).toFixed(2)),
          unitPriceTax: section.estimatePrice / 1_000_000,
          unit: 3,
          taxRate,
          subtotal: section.estimatePrice / 1_000_000,
          cycle: `${daysOf(section)} 天`,
          remark: '',
        },
      ],
      inviteBidderList: section.bidders.map((id) => {
        const bidder = subjectOf(world.subjects, id)
        const { name: contactPerson, phone, email } = contactOf(bidder)
        return {
          bidderName: bidder.subjectName,
          creditCode: bidder.creditCode,
          foreignCompanies: 1,
          bidderType: 1,
          contactPerson,
          contactPhone: phone,
          contactEmail: email,
          contractAmount: Math.round(section.estimatePrice / section.bidders.length / 1_000_000),
          unit: 3,
          currency: 1,
        }
      }),
      purchaseProjectMemberList: [{ projectMemberName: section.purchaseProjectManagerName }],
      applyDepartmentId: '5010',
    },
  }
}
