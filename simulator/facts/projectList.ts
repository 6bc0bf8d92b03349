import type { Moment } from './moments'

/** How a purchase went otherwise than planned, once it was announced. */
type Twist = 'failed' | 'changed' | 'candidateChanged' | 'resultChanged'

/** A project in short; `projects` makes its whole record. */
interface Outline {
  id: string
  name: string
  /** A kind of `PROJECT_TYPES`, on which its trade depends. */
  type: string
  overview?: string
  sections: SectionOutline[]
  /** The code of its way of purchase. */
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
  /** How far it has come itself: 0 saved, 1 confirmed, 2 withdrawn, 3 under review, 4 refused. */
  status?: 0 | 1 | 2 | 3 | 4
  platformId?: string
}

/** Its estimate is in 万元. A moment of its timeline comes in some working days, or came some ago; all else follows. */
type SectionOutline = [
  name: string,
  estimate: number,
  moment: Moment,
  days: number,
  more?: { type?: string; bidders?: string[]; twist?: Twist; solicitationStage?: 1 | 2 },
]

const [OPEN, INVITED, NEGOTIATED, COMPARED, SINGLE, ENQUIRED, COMPETED, DIRECT, COLLECTED] = [
  1, 2, 4, 5, 6, 7, 10, 21, 22,
]
const AGENCY = '503'
/** One of them is a person. */
const CONSULTANTS = { bidders: ['606', '534', '552'] }

/** A project of one section, which has its name. Tenders are run by the agency. */
const single = (
  [id, purchaser, mode, type]: [id: string, purchaser: string, mode: number, type: string],
  name: string,
  [estimate, moment, days]: [estimate: number, moment: Moment, days: number],
  { bidders, twist, ...others }: Partial<Outline> & SectionOutline[4] = {},
): Outline => ({
  id,
  name,
  type,
  mode,
  purchaser,
  access: mode === INVITED || mode === SINGLE || mode === DIRECT ? 2 : 1,
  agency: mode <= INVITED ? AGENCY : undefined,
  sections: [['', estimate, moment, days, { bidders, twist }]],
  ...others,
})

export const PROJECTS: Outline[] = [
  {
    id: '901',
    name: '滨江新城综合管廊工程',
    sections: [
      ['施工一标段', 18650, 'archived', -2],
      ['施工二标段', 15420, 'opened', 4],
      ['机电安装标段', 6480, 'announced', 2, { type: '机电安装工程' }],
    ],
    type: '市政公用工程',
    overview: '新建干线综合管廊 3.62 公里，双舱矩形断面，随滨江大道同步实施，入廊管线包括给水、电力、通信与热力。',
    mode: OPEN,
    purchaser: '501',
    agency: AGENCY,
  },
  single(['902', '502', OPEN, '机电安装工程'], '轨道交通3号线机电安装工程', [26800, 'changed', -4], {
    overview: '全线 18 座车站及区间的供电、通风空调、给排水与消防系统安装、调试及联动试验。',
    examination: 1,
    stage: 2,
  }),
  single(['903', '501', COMPETED, '办公设备'], '集团办公电脑及外设集中采购', [386, 'confirmed', 1], {
    overview: '为集团本部及 14 家子公司更新办公终端，含安装、数据迁移与五年质保。',
  }),
  single(['904', '501', OPEN, '建筑材料'], '混凝土及砂浆框架协议采购', [5200, 'contracted', 2], {
    overview: '确定年度混凝土及砂浆供应商，各在建项目按框架协议下单。',
    pattern: 3,
  }),
  single(['905', '501', INVITED, '机电设备'], '城投大厦电梯更新改造', [960, 'asked', 1], {
    overview: '更换城投大厦 12 部客梯，施工期间保证不少于半数电梯正常运行。',
  }),
  single(['906', '501', ENQUIRED, '机电设备'], '应急发电机组询价采购', [148, 'registered', 1], {
    overview: '为滨江泵站配置备用电源，含运输、吊装与并网调试。',
  }),
  single(['907', '501', DIRECT, '信息技术服务'], '智慧工地平台运维服务', [86, 'archived', -6], {
    overview: '32 个在建工地的视频、扬尘与人员管理平台的年度运行维护。',
  }),
  {
    id: '908',
    name: '工程检测服务供应商征集',
    sections: [
      ['检测包', 700, 'archived', -4, { solicitationStage: 1, bidders: ['532', '533', '534'] }],
      ['监测包', 420, 'archived', -4, { solicitationStage: 2, bidders: ['533', '532', '534'] }],
    ],
    type: '工程咨询服务',
    overview: '征集地基基础、主体结构与材料的检测和监测服务供应商，入围后按项目委托。',
    mode: COLLECTED,
    purchaser: '501',
  },
  {
    id: '909',
    name: '高新区污水处理厂提标改造工程',
    sections: [
      ['膜处理设备', 4280, 'visitsAnnounced', 1],
      ['鼓风与曝气设备', 1960, 'visitsAnnounced', 1],
    ],
    type: '机电设备',
    overview: '日处理能力 8 万吨，出水提升至地表水准Ⅳ类，设备随土建分两批交付。',
    mode: OPEN,
    purchaser: '501',
    agency: AGENCY,
  },
  single(['910', '502', NEGOTIATED, '机电安装工程'], '滨江大道照明节能改造', [365, 'result', 1], {
    overview: '更换 1,040 盏高压钠灯为智能 LED 路灯，接入城市照明平台。',
  }),
  single(['911', '501', COMPARED, '物业服务'], '城投大厦物业服务', [980, 'announced', 2], {
    overview: '保洁、安保、设备值守与会议服务，为期一年，考核合格的可以续签。',
  }),
  single(['912', '501', SINGLE, '信息技术服务'], '工程档案数字化加工', [64, 'approved', 2], { status: 0 }),
  single(['913', '501', INVITED, '房屋建筑工程'], '云麓县游客中心装修工程', [890, 'approved', 1], { status: 4 }),
  single(['914', '501', ENQUIRED, '建筑材料'], '防汛物资询价采购', [52, 'approved', 2], { status: 2 }),
  single(['915', '501', OPEN, '市政公用工程'], '岚川第二水厂深度处理工程', [12600, 'archived', 1], {
    overview: '新建臭氧接触池与活性炭滤池，处理能力每日 20 万吨，施工期间水厂不停产。',
    examination: 1,
  }),
  single(['916', '501', OPEN, '房屋建筑工程'], '江北人才公寓装修工程', [2140, 'approved', 1], { status: 3 }),
  {
    id: '921',
    name: '江北区老旧小区排水改造工程',
    sections: [
      ['施工总承包', 7340, 'opened', 4],
      ['智能监测系统', 860, 'announced', 2, { type: '机电安装工程' }],
    ],
    type: '市政公用工程',
    overview: '改造 21 个小区的雨污管网约 46 公里，并恢复路面与绿化。',
    mode: OPEN,
    purchaser: '501',
    agency: AGENCY,
    platformId: '1002',
  },

  single(['917', '501', OPEN, '市政公用工程'], '望岳路雨污分流改造工程', [5360, 'candidates', 1]),
  single(['918', '501', OPEN, '房屋建筑工程'], '江滨公园驿站及配套用房工程', [1720, 'notified', 1]),
  single(['919', '501', COMPARED, '工程咨询服务'], '城投大厦大堂改造设计咨询', [38, 'opened', 2], CONSULTANTS),
  single(['925', '501', OPEN, '市政公用工程'], '文汇路人行天桥工程', [1180, 'candidates', 1]),
  single(['922', '502', OPEN, '机电安装工程'], '2号线车辆段通风空调改造工程', [2980, 'candidatesEnd', 2]),
  single(['923', '502', COMPARED, '信息技术服务'], '轨道交通票务系统运维服务', [460, 'announced', 1]),
  single(['924', '502', ENQUIRED, '建筑材料'], '车站防水材料询价采购', [118, 'notified', 1]),

  single(['941', '510', OPEN, '机电设备'], '城北净水厂加药系统改造', [1860, 'candidates', 1]),
  single(['942', '510', OPEN, '市政公用工程'], '清源湖水环境治理工程', [9600, 'opened', 4]),
  single(['943', '510', COMPARED, '工程咨询服务'], '供水管网漏损检测服务', [240, 'confirmed', 1]),
  single(['944', '510', COMPETED, '办公设备'], '营业厅自助终端采购', [165, 'announced', 2]),
  single(['953', '510', OPEN, '市政公用工程'], '西区供水管网更新工程', [2280, 'notified', 1]),
  single(['954', '510', COMPARED, '信息技术服务'], '智慧水务平台运维服务', [130, 'result', 1]),
  single(['955', '510', ENQUIRED, '机电设备'], '加药泵备件询价采购', [48, 'contracted', 2]),
  single(['945', '511', OPEN, '市政公用工程'], '岚江大桥桥面铺装维修工程', [4280, 'result', 1]),
  single(['946', '512', OPEN, '机电安装工程'], '西郊热源厂锅炉脱硝改造工程', [3350, 'candidatesEnd', 1]),
  single(['956', '512', OPEN, '机电安装工程'], '城东热力泵站改造工程', [2460, 'asked', 1]),
  single(['947', '513', INVITED, '房屋建筑工程'], '听松山景区游客步道修缮工程', [680, 'confirmed', 1]),
  single(['948', '514', OPEN, '机电设备'], '三号泊位门座起重机采购', [5600, 'changed', 1]),
  single(['949', '516', COMPARED, '信息技术服务'], '新能源公交充电平台运维服务', [380, 'notified', 1]),
  single(['950', '517', OPEN, '房屋建筑工程'], '创智园二期厂房工程', [16800, 'opened', 5]),
  single(['951', '518', NEGOTIATED, '工程咨询服务'], '固废填埋场环境监测服务', [175, 'result', 1]),
  single(['952', '520', OPEN, '市政公用工程'], '科创路道路及管线工程', [12800, 'candidates', 1]),

  single(['961', '501', OPEN, '机电安装工程'], '城投大厦中央空调更新工程', [1380, 'archived', -12], {
    bidders: ['504', '545', '524', '546'],
  }),
  single(['962', '501', OPEN, '机电设备'], '滨江泵站水泵更新采购', [620, 'archived', -31], {
    bidders: ['525', '504', '548'],
  }),
  single(['963', '501', COMPARED, '工程咨询服务'], '江北人才公寓室内设计咨询', [46, 'archived', -45], CONSULTANTS),
  single(['964', '501', OPEN, '房屋建筑工程'], '云麓县文化馆新建工程', [6200, 'archived', -140], { twist: 'failed' }),
  single(['965', '502', OPEN, '机电设备'], '3号线车站自动扶梯采购', [8900, 'archived', -22], {
    twist: 'resultChanged',
  }),
  single(['966', '502', COMPARED, '物业服务'], '轨道控制中心物业服务', [540, 'archived', -112]),
  single(['967', '510', OPEN, '市政公用工程'], '东区二次供水泵房改造工程', [3160, 'archived', -8]),
  single(['968', '510', ENQUIRED, '机电设备'], '应急供水车询价采购', [210, 'archived', -65]),
  single(['969', '511', OPEN, '市政公用工程'], '岚云公路路面大修工程', [11800, 'archived', -17], {
    twist: 'candidateChanged',
  }),
  single(['970', '511', COMPARED, '信息技术服务'], '高速公路收费系统运维服务', [290, 'archived', -122]),
  single(['971', '512', OPEN, '机电安装工程'], '高新区供热管网换热站工程', [4700, 'archived', -46]),
  single(['972', '512', ENQUIRED, '机电设备'], '燃气调压设备询价采购', [96, 'archived', -91]),
  single(['973', '513', INVITED, '房屋建筑工程'], '古城游客中心修缮工程', [720, 'archived', -35], { twist: 'changed' }),
  single(['974', '513', COMPARED, '物业服务'], '听松山景区保洁服务', [310, 'archived', -158]),
  single(['975', '514', OPEN, '市政公用工程'], '二号堆场地坪改造工程', [2650, 'archived', -58], { twist: 'failed' }),
  single(['976', '514', COMPETED, '办公设备'], '港区移动终端采购', [88, 'archived', -105]),
  single(['977', '515', OPEN, '房屋建筑工程'], '田园路冷链仓库工程', [3900, 'archived', -26]),
  single(['978', '515', OPEN, '建筑材料'], '高标准农田管材采购', [560, 'archived', -131]),
  single(['979', '516', OPEN, '机电安装工程'], '站前路充电站建设工程', [2480, 'archived', -49]),
  single(['980', '516', DIRECT, '信息技术服务'], '公交调度平台升级服务', [78, 'archived', -84]),
  single(['981', '517', COMPARED, '工程咨询服务'], '创智园地质勘察服务', [78, 'archived', -72]),
  single(['982', '517', OPEN, '市政公用工程'], '创智园一期室外管网工程', [1950, 'archived', -175]),
  single(['983', '518', OPEN, '机电设备'], '渗滤液处理设备采购', [1240, 'archived', -42]),
  single(['984', '518', SINGLE, '信息技术服务'], '在线监测平台续保服务', [42, 'archived', -98]),
  single(['985', '519', OPEN, '房屋建筑工程'], '丰收路粮库维修工程', [1680, 'archived', -61]),
  single(['986', '519', ENQUIRED, '机电设备'], '粮情测控设备询价采购', [74, 'archived', -116]),
  single(['987', '520', OPEN, '市政公用工程'], '望岳路景观绿化工程', [2900, 'archived', -33], { twist: 'changed' }),
  single(['989', '501', OPEN, '建筑材料'], '市政沥青框架协议采购', [3800, 'archived', -88], {
    pattern: 3,
    twist: 'changed',
  }),
]

/** The first purchase of a company that is new on a platform, by its role there, and what it has to decide on. */
export const FIRST_PURCHASES: Record<number, [key: string, draw: (id: string, own: string) => Outline]> = {
  4: [
    'bondPayment',
    (id, own) =>
      single([id, '501', NEGOTIATED, '机电安装工程'], '城投大厦给排水设备检修', [64, 'registered', 1], {
        access: 2,
        bidders: [own, '545', '546'],
      }),
  ],
  5: ['tenderNotice', (id, own) => single([id, own, COMPARED, '物业服务'], '办公楼保洁服务', [36, 'announced', 2])],
  6: [
    'tenderNotice',
    (id, agency) =>
      single([id, '501', OPEN, '房屋建筑工程'], '江滨公园管理用房修缮工程', [460, 'announced', 2], { agency }),
  ],
}

const UNDERGROUND =
  '具备市政公用工程施工总承包二级及以上资质和有效的安全生产许可证；近五年完成过单项合同额不低于 1 亿元的管廊、隧道或地下工程。'

/** What some sections ask for: their content, and who may take part where not all of the line may. */
export const TERMS: Record<string, [scope: string, qualification?: string]> = {
  9011: [
    'K0+000 至 K1+980 土建及附属工程，含基坑支护、主体结构、防水、管廊附属设施与路面恢复，以招标图纸和工程量清单为准。',
    UNDERGROUND,
  ],
  9012: ['K1+980 至 K3+620 土建及附属工程。', UNDERGROUND],
  9013: ['全线供电、照明、通风、排水与火灾报警系统的安装、调试及联动试验。'],
  9161: ['128 套人才公寓与公共走廊的精装修，含水电改造、固定家具与消防设施。'],
  9212: ['21 个小区排水管网的液位、流量监测设备与监测平台，含安装、调试及联网。'],
  9231: ['1号线、2号线 41 座车站自动售检票系统的巡检、抢修与软件升级，为期一年。'],
}
