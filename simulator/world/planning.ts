import type { Calendar } from './calendar'
import type { Subject } from './companies'
import { contactOf, subjectOf } from './companies'
import { keyOfRecord, ownerOfRecord } from './ids'

const DEPARTMENTS = [
  {
    nodeId: '5010',
    nodeName: '招标采购部',
    subNodeList: [
      { nodeId: '50101', nodeName: '工程招标科', subNodeList: [] },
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
  column('quantity', '数量', 1, { unit: '台' }),
  column('reckonAmount', '预估金额', 1, { unit: '万元' }),
  column('deliveryDate', '要求到货日期', 3),
  column('urgency', '紧急程度', 4, {
    extMap: {
      options: [
        { code: '1', name: '一般' },
        { code: '2', name: '紧急' },
      ],
    },
  }),
  column('innerCode', '内部编码', 2, { showStatus: 0 }),
]

/** One chain from the need to the tender: a demand, the plan that takes it up, the application and its programme. */
export function planning({ day }: Calendar, subjects: Subject[]) {
  const unit = subjectOf(subjects, '501')
  const materials = [
    {
      materialName: '潜水排污泵',
      catagoryId: '23',
      specification: 'WQ200-15-22，流量 200 m³/h',
      quantity: 12,
      reckonAmount: 168_000_00,
      deliveryDate: day(60),
      urgency: '2',
      innerCode: 'P-0023',
      extMap: { specification: 'WQ200-15-22，流量 200 m³/h，扬程 15 m' },
    },
    { materialName: '柴油发电机组', catagoryId: '22', quantity: 2, reckonAmount: 760_000_00, urgency: '1' },
  ]
  const works = [
    { order: 1, projectName: '滨江路泵站改造', projectCode: 'LC-XM-2026-017', projectType: 'A', budget: 5_600_000_00 },
    {
      order: 2,
      projectName: '滨江路雨水管网清淤',
      projectCode: 'LC-XM-2026-018',
      projectType: 'C',
      budget: 380_000_00,
    },
  ]
  const demand = {
    id: '7101',
    demandName: '汛期排涝设备补充',
    demandCode: 'LC-XQ-2026-031',
    demandUnitName: unit.subjectName,
    demandDepartmentId: '50102',
    demandDepartmentName: '物资采购科',
    demandTypeName: '设备物资',
    demandType: '8101',
    projectType: 2,
    status: 3,
    estimatedPurchasesTotal: 928_000_00,
    deliveryTime: day(60),
    deliveryAddress: '岚川市滨江区滨江路 18 号泵站',
    demandOverview: '现有六台排污泵已运行十五年，去年汛期两次停机，须在下一汛期前更换并备足备用电源。',
    haveDetail: true,
    materialDetailId: '8201',
    inventoryList: materials,
    cancelReason: '设备改由市防汛物资储备调拨，本年度不再采购。',
  }
  const own = {
    tendererId: unit.subjectId,
    deptId: '50101',
    transFieldId: '11',
    tenderOrganizeForm: '21',
    organFormId: '21',
    purchasePatternId: '41',
    purchaseMode: '31',
    projectType: 'A',
    templateId: '8102',
    formCodeId: '8201',
    inventory: '23',
    fileId: '采购需求清单',
    planTime: day(30),
  }
  const overYear = { id: '7202', planName: '2027 年度市政设施采购计划', planCode: 'LC-JH-2027-001' }
  const plan = {
    ...own,
    id: '7201',
    planName: '防汛能力提升采购计划',
    planCode: 'LC-JH-2026-012',
    planType: 1,
    planTypeName: '自采计划',
    budget: 6_908_000_00,
    contactPerson: '罗景行',
    planEndTime: day(150),
    accordingLawTender: '泵站土建、机电设备及管网清淤',
    reminderStartTime: day(20),
    reminderEndTime: day(28),
    reminderFrequency: '2',
    isMaterial: true,
    materialType: 2,
    relationDataType: 1,
    relationPlanPartList: [
      { ...overYear, planTypeName: '年度采购计划', projectType: 1, budget: 6_908_000_00, planTime: day(30) },
    ],
  }
  const child = (planName: string, planCode: string, budget: number) => ({
    planName,
    planCode,
    planType: 1,
    projectType: 1,
    budget,
    planTime: day(45),
  })
  const yearly = {
    ...plan,
    ...overYear,
    planType: 3,
    planTypeName: '年度采购计划',
    materialType: 1,
    relationDataType: 2,
    relationPlanPartList: [demand],
    sencondPlanPartList: [
      child('泵站改造', 'LC-JH-2027-001-1', 5_600_000_00),
      child('路灯节能改造', 'LC-JH-2027-001-2', 1_200_000_00),
    ],
  }
  const application = {
    ...own,
    id: '7301',
    applyFormName: '泵站改造采购申请',
    applyFormCode: 'LC-SQ-2026-044',
    projectName: '滨江路泵站改造',
    budget: 5_600_000_00,
    tenderAgencyId: '503',
    handlerName: '高敏言',
    remark: '须在五月一日前具备排涝条件。',
    isMaterial: true,
    materialType: 2,
    planId: plan.id,
  }
  const rule = (
    projectType: string,
    projectTypeName: string,
    limits: [number | null, number | null],
    modes: string[],
  ) => ({
    projectType,
    projectTypeName,
    cataId: '23,22',
    budgetMin: limits[0],
    budgetMax: limits[1],
    purchasePatternId: '41',
    fitPurchaseMode: modes,
    purchaseType: ['1', '2'],
  })
  const strategy = {
    id: '7401',
    strategyTitle: '工程与货物采购限额规则',
    appScope: '3',
    isAllowProjectConf: true,
    tradeMode: '11',
    tenderOrganizeForm: '21',
    remark: '四百万元及以上的工程须公开招标。',
    status: true,
    strategyItemList: [
      rule('A', '工程类', [null, 3_999_999_99], ['34', '35']),
      rule('A', '工程类', [4_000_000_00, null], ['31']),
      rule('B', '货物类', [2_000_000_00, null], ['31', '32']),
    ],
  }
  const programme = {
    id: '7501',
    templateId: '8103',
    schemeType: 1,
    bidSectionName: '滨江路泵站改造',
    bidSectionCode: 'LC-FA-2026-009',
    bidSectionBudget: 5_600_000_00,
    currency: '1',
    unit: '3',
    tradeModeId: '11',
    tenderOrganizeFormId: '21',
    projectType: 'A',
    purchasePatternId: '41',
    purchaseModeId: '35',
    changedPurchaseMode: true,
    purchaseModeChangeReason: '1',
    additionalNotes: '汛期临近，招标周期不能满足工期。',
    publishingForm: 2,
    centredPurchaseProject: true,
    frameworkProject: false,
    transPurchase: false,
    notOnPlatformReason: '1',
    judgingMethod: 2,
    judgingPrinciples: '71',
    judgingPrinciplesName: '综合评审法',
    commerceJudgingCriteria: '报价 40 分，工期 10 分',
    techJudgingCriteria: '施工方案 30 分，业绩 20 分',
    unionEnterprise: false,
    winBidderNumber: 1,
    manifestDetailType: 3,
    manifestDetailCurrency: '1',
    useStandardTemplate: true,
    purchaseFile: '采购方案',
    manifestDetailList: [
      {
        detailName: '泵站土建',
        briefIntroduction: '进水间、泵房及出水池改造',
        quoteNumber: 1,
        unitPrice: 320,
        unitPriceTax: 348.8,
        unit: 3,
        taxRate: 9,
        subtotal: 348.8,
        cycle: '90 天',
        remark: '',
      },
    ],
    inviteBidderList: [
      ['506', 1],
      ['507', 2],
    ].map(([id, bidderType]) => {
      const bidder = subjectOf(subjects, String(id))
      const { name, phone, email } = contactOf(bidder)
      return {
        bidderName: bidder.subjectName,
        creditCode: bidder.creditCode,
        foreignCompanies: 1,
        bidderType,
        contactPerson: name,
        contactPhone: phone,
        contactEmail: email,
      }
    }),
    purchaseProjectMemberList: [{ projectMemberName: '林知夏' }, { projectMemberName: '高敏言' }],
    applyDepartmentId: '5010',
  }
  /** What is bought under an agreement is shared out among its suppliers. */
  const underAgreement = {
    ...programme,
    schemeType: 2,
    agreementName: '年度工程物资框架协议',
    agreementCode: 'LC-KJ-2026-004',
    inviteBidderList: programme.inviteBidderList.map((bidder, index) => ({
      ...bidder,
      contractAmount: [320, 240][index],
      unit: 3,
      currency: 1,
    })),
  }
  return {
    demand,
    application,
    strategy,
    programmeOf: (id: unknown) => (ownerOfRecord(id) === '9041' ? underAgreement : programme),
    materials,
    works,
    /** A change is about the plan of the year. */
    planOf: (id: unknown) => (keyOfRecord(String(id)) === 'purchasePlanChange' || id === yearly.id ? yearly : plan),
  }
}
