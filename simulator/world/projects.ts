import type { Calendar } from './calendar'
import type { Subject } from './companies'
import { organizeForms, purchasePatterns, purchasingMethods, tradeDomains } from './rules'

/** One project as it was planned; see `projects` for what becomes of it. */
interface Plan {
  id: string
  name: string
  /** Names and estimates in 万元 of its sections. */
  sections: [name: string, estimate: number][]
  type: string
  industry: string
  overview: string
  domain: '11' | '12' | '13'
  mode: number
  /** 2 for those that only invited suppliers may join. */
  access?: 1 | 2
  pattern?: 1 | 2 | 3
  /** 1 examines the suppliers before they bid, 2 afterwards. */
  examination?: 1 | 2
  /** 1 and 2 while suppliers are examined first, 3 from the bidding on. */
  stage?: 1 | 2 | 3
  purchaser: string
  agency?: string
  /** How many days ago the announcement was published. */
  age: number
  /** The step on which the sections stand, as an index into its steps. */
  step: number
  platformId?: string
}

const PLANS: Plan[] = [
  {
    id: '901',
    name: '滨江新城综合管廊工程',
    sections: [
      ['施工一标段', 18650],
      ['施工二标段', 15420],
    ],
    type: '市政公用工程',
    industry: 'E48',
    overview: '新建干线综合管廊 3.62 公里，双舱矩形断面，随滨江大道同步实施，入廊管线包括给水、电力、通信与热力。',
    domain: '11',
    mode: 1,
    purchaser: '501',
    agency: '503',
    age: 16,
    step: 3,
  },
  {
    id: '902',
    name: '轨道交通3号线机电安装工程',
    sections: [['机电安装标段', 26800]],
    type: '机电安装工程',
    industry: 'E49',
    overview: '全线 18 座车站及区间的供电、通风空调、给排水与消防系统安装、调试及联动试验。',
    domain: '11',
    mode: 1,
    examination: 1,
    stage: 2,
    purchaser: '502',
    agency: '503',
    age: 9,
    step: 3,
  },
  {
    id: '903',
    name: '集团办公电脑及外设集中采购',
    sections: [['台式电脑与显示器', 386]],
    type: '办公设备',
    industry: 'C39',
    overview: '为集团本部及 14 家子公司更新办公终端，含安装、数据迁移与五年质保。',
    domain: '12',
    mode: 10,
    purchaser: '501',
    age: 6,
    step: 2,
  },
  {
    id: '904',
    name: '年度工程物资框架协议采购',
    sections: [['混凝土及砂浆', 5200]],
    type: '建筑材料',
    industry: 'F51',
    overview: '确定年度混凝土及砂浆供应商，各在建项目按框架协议下单。',
    domain: '12',
    mode: 5,
    pattern: 3,
    purchaser: '501',
    agency: '503',
    age: 34,
    step: 6,
  },
  {
    id: '905',
    name: '城投大厦电梯更新改造',
    sections: [['电梯设备及安装', 960]],
    type: '机电设备',
    industry: 'C34',
    overview: '更换城投大厦 12 部客梯，施工期间保证不少于半数电梯正常运行。',
    domain: '12',
    mode: 2,
    access: 2,
    purchaser: '501',
    agency: '503',
    age: 12,
    step: 2,
  },
  {
    id: '906',
    name: '应急发电机组询价采购',
    sections: [['800kW 柴油发电机组', 148]],
    type: '机电设备',
    industry: 'C38',
    overview: '为滨江泵站配置备用电源，含运输、吊装与并网调试。',
    domain: '12',
    mode: 7,
    purchaser: '501',
    age: 4,
    step: 1,
  },
  {
    id: '907',
    name: '智慧工地平台运维服务',
    sections: [['年度运维服务', 86]],
    type: '信息技术服务',
    industry: 'I65',
    overview: '32 个在建工地的视频、扬尘与人员管理平台的年度运行维护。',
    domain: '13',
    mode: 21,
    access: 2,
    purchaser: '501',
    age: 20,
    step: 4,
  },
  {
    id: '908',
    name: '工程检测服务供应商征集',
    sections: [['检测服务', 700]],
    type: '工程咨询服务',
    industry: 'M74',
    overview: '征集地基基础、主体结构与材料检测服务供应商，入围后按项目委托。',
    domain: '13',
    mode: 22,
    purchaser: '502',
    age: 25,
    step: 5,
  },
  {
    id: '921',
    name: '江北区老旧小区排水改造工程',
    sections: [['施工总承包', 7340]],
    type: '市政公用工程',
    industry: 'E48',
    overview: '改造 21 个小区的雨污管网约 46 公里，并恢复路面与绿化。',
    domain: '11',
    mode: 1,
    purchaser: '501',
    agency: '503',
    age: 8,
    step: 2,
    platformId: '1002',
  },
]

const WAN = 1_000_000

export function projects(time: Calendar, subjects: Subject[]) {
  const nameOf = (id?: string) => subjects.find(({ subjectId }) => subjectId === id)?.subjectName ?? ''
  const year = new Date(time.now()).getFullYear()
  return PLANS.map((plan) => {
    const { mode, domain, pattern = 1, examination = 2, stage = 3, access = 1, agency } = plan
    const method = purchasingMethods.find(({ dictNodeCode }) => dictNodeCode === mode)!
    const { id: patternId, name: patternName } = purchasePatterns.find(({ code }) => code === pattern)!
    const project = {
      purchaseProjectId: plan.id,
      purchaseProjectName: plan.name,
      purchaseProjectCode: `LC${year}-${plan.id}`,
      purchaseProjectTypeName: plan.type,
      industrySort: plan.industry,
      projectOverview: plan.overview,
      platformId: plan.platformId ?? '1001',
      status: 1,
      tradeMode: 1,
      tradeModeId: domain,
      tradeModeName: tradeDomains.find(({ id }) => id === domain)!.tradeDomainName,
      tenderOrganizeForm: agency ? 2 : 1,
      tenderOrganizeFormId: organizeForms[agency ? 1 : 0].id,
      purchaseMode: mode,
      purchaseModeId: method.id,
      purchaseModeName: method.purchasingMethodName,
      purchaseType: access,
      purchasePatternCode: pattern,
      purchasePatternId: patternId,
      purchasePatternName: patternName,
      qualificationExaminationType: examination,
      projectStage: stage,
      tendererId: plan.purchaser,
      tendererName: nameOf(plan.purchaser),
      tenderName: nameOf(plan.purchaser),
      agencyId: agency ?? '',
      tenderAgencyName: nameOf(agency),
      purchaseProjectManagerName: '林知夏',
      purchaseProjectManagerPhone: '13900000001',
      contactNumber: '13900000001',
      createTime: time.day(-plan.age - 14, '09:40'),
    }
    const sections = plan.sections.map(([name, estimate], index) => ({
      ...project,
      bidSectionId: `${plan.id}${index + 1}`,
      bidSectionName: `${plan.name}${name}`,
      bidSectionCode: `${project.purchaseProjectCode}-0${index + 1}`,
      /** Cents. */
      estimatePrice: estimate * WAN,
      noticeStartTime: time.day(-plan.age, '10:00'),
      noticeEndTime: time.day(5 - plan.age, '17:00'),
      bidEndTime: time.day(20 - plan.age, '09:30'),
      bidOpenTime: time.day(20 - plan.age, '09:30'),
      /** Companies that take part. */
      bidders: ['504', '506', '507'],
      step: plan.step,
    }))
    return { ...project, sections }
  })
}

export type Project = ReturnType<typeof projects>[number]
/** A section knows its project's fields too. */
export type Section = Project['sections'][number]
