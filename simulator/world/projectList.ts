import type { Step } from './steps'

/** A project in short; `projects` makes its whole record. */
interface Outline {
  id: string
  name: string
  /** Names and estimates in 万元 of its sections, and how they differ from the project. */
  sections: [name: string, estimate: number, more?: { step?: Step; solicitationStage?: 1 | 2 }][]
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
  /** The step on which its sections stand. Their dates follow from it. */
  step: Step
  /** How far it has come itself: 0 saved, 1 confirmed, 2 withdrawn, 3 under review, 4 refused. */
  status?: 0 | 1 | 2 | 3 | 4
  platformId?: string
}

export const PROJECTS: Outline[] = [
  {
    id: '901',
    name: '滨江新城综合管廊工程',
    sections: [
      ['施工一标段', 18650],
      ['施工二标段', 15420, { step: 'tender' }],
    ],
    type: '市政公用工程',
    industry: 'E48',
    overview: '新建干线综合管廊 3.62 公里，双舱矩形断面，随滨江大道同步实施，入廊管线包括给水、电力、通信与热力。',
    domain: '11',
    mode: 1,
    purchaser: '501',
    agency: '503',
    step: 'after',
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
    step: 'tender',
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
    step: 'award',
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
    step: 'after',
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
    step: 'document',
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
    step: 'notice',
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
    step: 'after',
  },
  {
    id: '908',
    name: '工程检测服务供应商征集',
    sections: [
      ['检测服务', 700, { solicitationStage: 1 }],
      ['监测服务', 420, { solicitationStage: 2 }],
    ],
    type: '工程咨询服务',
    industry: 'M74',
    overview: '征集地基基础、主体结构与材料检测服务供应商，入围后按项目委托。',
    domain: '13',
    mode: 22,
    purchaser: '501',
    step: 'after',
  },
  {
    id: '909',
    name: '高新区污水处理厂提标改造及再生水回用工程成套设备采购',
    sections: [
      ['膜处理设备', 4280],
      ['鼓风与曝气设备', 1960],
    ],
    type: '机电设备',
    industry: 'C34',
    overview: '日处理能力 8 万吨，出水提升至地表水准Ⅳ类，设备随土建分两批交付。',
    domain: '12',
    mode: 1,
    purchaser: '501',
    agency: '503',
    step: 'notice',
  },
  {
    id: '910',
    name: '滨江大道照明节能改造',
    sections: [['灯具及控制系统', 730]],
    type: '市政公用工程',
    industry: 'E49',
    overview: '更换 2,140 盏高压钠灯为智能 LED 路灯，接入城市照明平台。',
    domain: '11',
    mode: 4,
    purchaser: '502',
    step: 'award',
  },
  {
    id: '911',
    name: '城投大厦物业服务',
    sections: [['三年期物业服务', 1080]],
    type: '工程咨询服务',
    industry: 'M74',
    overview: '保洁、安保、设备值守与会议服务，每年考核后续签。',
    domain: '13',
    mode: 5,
    purchaser: '501',
    step: 'plan',
    status: 3,
  },
  {
    id: '912',
    name: '工程档案数字化加工',
    sections: [['扫描与著录', 64]],
    type: '信息技术服务',
    industry: 'I65',
    overview: '1998 年至 2015 年竣工档案约 42 万页的扫描、著录与质检。',
    domain: '13',
    mode: 6,
    purchaser: '501',
    step: 'plan',
    status: 0,
  },
  {
    id: '913',
    name: '云麓县游客中心装修工程',
    sections: [['室内装修', 890]],
    type: '房屋建筑工程',
    industry: 'E50',
    overview: '建筑面积 3,600 平方米，含展陈基础与无障碍设施。',
    domain: '11',
    mode: 2,
    access: 2,
    purchaser: '501',
    step: 'plan',
    status: 4,
  },
  {
    id: '914',
    name: '防汛物资询价采购',
    sections: [['编织袋与抽水泵', 52]],
    type: '建筑材料',
    industry: 'F51',
    overview: '汛期前补齐三个仓库的储备定额。',
    domain: '12',
    mode: 7,
    purchaser: '501',
    step: 'plan',
    status: 2,
  },
  {
    id: '915',
    name: '岚川第二水厂深度处理工程',
    sections: [['土建及设备安装', 12600]],
    type: '市政公用工程',
    industry: 'E48',
    overview: '新建臭氧接触池与活性炭滤池，处理能力每日 20 万吨，施工期间水厂不停产。',
    domain: '11',
    mode: 1,
    examination: 1,
    purchaser: '501',
    agency: '503',
    step: 'after',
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
    step: 'document',
    platformId: '1002',
  },
]
