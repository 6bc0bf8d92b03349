import { refuse } from '../refusal'
import { MEMBERS, numbersOf, people, type Person } from './people'

/** A company or a natural person for whom somebody works. */
export interface Subject {
  subjectId: string
  subjectName: string
  creditCode: string
  /** 1 natural person, 2 company. */
  subjectType: 1 | 2
  /** The subject supervises other enterprises. */
  regulatoryEnterprisesStatus: boolean
  legalPerson: string
  /** Registered capital in cents. */
  registerAmount: number
  address: string
  business: string
  /** What was filled in when it was certified. */
  contact?: { name: string; phone: string; certNo: string; email: string }
  bank?: { accountName: string; bankAccount: string; accountBankName: string }
}

/** A person acting for one subject, or for nobody yet. A login always has one current account. */
export interface Account {
  accId: string
  /** 1 natural person, 2 company, 7 supervising authority. */
  accType: number
  admin: boolean
  person: Person
  subject?: Subject
}

/** Id, name, credit code, legal person, registered capital in 万元, address in the city, and business. */
const COMPANIES = `
501 岚川城建投资集团有限公司 91429099MA7334018P 罗景行 800000 滨江大道88号城投大厦 城市基础设施投资、建设与运营
502 岚川轨道交通建设有限公司 91429099MA7365885H 贺兰舟 300000 滨江大道88号城投大厦12层 轨道交通项目建设管理
503 岚川衡正招标咨询有限公司 91429099MA7397756H 方砚秋 1000 文汇路16号科创中心B座 招标代理、工程造价咨询
504 岚川远岫机电设备有限公司 91429099MA7429623A 陈牧野 5000 高新区望岳路201号 机电设备销售、安装与维护
505 青禾云图智能科技有限公司 91429099MA7461498T 叶知秋 3000 高新区创智街9号 智能化系统集成、软件开发
506 岚川磐石建筑工程有限公司 91429099MA7493369T 石敬川 32000 江北区建设路77号 房屋建筑与市政工程施工
507 岚川安澜市政工程有限公司 91429099MA7525236K 江予安 40000 江北区长堤路5号 市政公用工程施工、管网养护
508 岚川市国有资本运营有限公司 91429099MA7557107K 沈秋白 500000 市民中心3号楼 国有资本运营与监督管理
509 岚川易采信息技术有限公司 91429099MA7588974D 宋怀瑾 2000 高新区创智街1号 电子采购平台运营
510 岚川水务集团有限公司 91429099MA7620813Q 秦望舒 260000 滨江区清源路18号 自来水生产供应、污水处理与水环境治理
511 岚川交通投资集团有限公司 91429099MA7652699X 路明川 420000 江北区通衢路1号 公路与桥梁投资、建设和养护
512 岚川能源集团有限公司 91429099MA76845612 温庭远 380000 高新区新能路66号 供热、燃气与新能源
513 岚川文化旅游发展集团有限公司 91429099MA77164301 柳望山 150000 云麓县听松路2号 景区开发与运营
514 岚川港务集团有限公司 91429099MA77483011 梅镇海 220000 江北区码头路9号 港口装卸、仓储与物流
515 岚川农业发展集团有限公司 91429099MA7780177L 何春生 90000 云麓县田园路15号 农产品种植、收购与加工
516 岚川公共交通集团有限公司 91429099MA7812043A 赵行远 110000 滨江区站前路30号 城市公共客运
517 岚川产业投资控股有限公司 91429099MA78439188 金以恒 200000 高新区创智街20号 产业园区投资与运营
518 岚川环境科技集团有限公司 91429099MA7875784D 林清源 80000 滨江区清源路20号 固体废物处理与环境监测
519 岚川粮食储备有限公司 91429099MA79076503 顾丰年 60000 江北区丰收路8号 粮食收购、储备与轮换
520 岚川高新技术产业开发区建设投资集团有限责任公司 91429099MA79395226 高屹川 300000 高新区望岳路1号 开发区基础设施建设
521 岚川长虹路桥工程有限公司 91429099MA7971393A 乔卫东 26000 江北区通衢路41号 公路、桥梁与市政工程施工
522 岚川广厦建设有限公司 91429099MA8003264U 夏安邦 30000 滨江区建设路12号 房屋建筑工程施工
523 岚川筑源装饰工程有限公司 91429099MA8035135U 苏半夏 4000 文汇路120号 建筑装饰装修工程
524 澄江恒拓机电工程有限公司 91429001MA8067006W 洪志刚 8000 高新区望岳路88号 机电安装工程、电梯安装维修
525 澄江动力设备有限公司 91429001MA80988773 严守成 6000 高新区新能路31号 发电机组、水泵与风机
526 岚川宏基建材有限公司 91429099MA8130748N 洪国栋 9000 江北区矿山路3号 预拌混凝土与砂浆
527 岚川东屿建材有限公司 91429099MA8162619N 余晓东 5000 江北区码头路52号 预拌混凝土、钢材与防水材料
528 澄江石桥新材料有限公司 91429001MA8194490E 石建军 7000 江北区矿山路19号 砂浆、管材与砌块
529 岚川方寸办公设备有限公司 91429099MA8226361J 方丽娟 1200 文汇路66号 办公设备销售与维护
530 澄江博远科技有限公司 91429001MA8258232K 柏志远 2600 高新区创智街33号 计算机及外设、系统集成
531 岚川数澜信息技术有限公司 91429099MA82901032 舒敏 1800 高新区创智街45号 软件开发与运行维护
532 岚川工程质量检测中心有限公司 91429099MA8321974D 程学文 3000 滨江区建设路8号 工程检测与监测
533 澄江建科检测认证有限公司 91429001MA8353845E 简安平 2500 高新区望岳路9号 工程检测、勘察与咨询
534 岚川正信工程咨询有限公司 91429099MA8385716D 郑国强 1500 文汇路28号 工程咨询、设计与造价
535 岚川家和物业服务有限公司 91429099MA84175877 何家安 1000 文汇路9号 物业管理、保洁与安保
536 澄江广宁物业管理有限公司 91429001MA84494588 宁志勇 2000 滨江区建设路20号 物业管理、设备值守
537 岚川安居后勤服务有限公司 91429099MA8481329N 安卫东 800 江北区建设路33号 后勤保障、餐饮与会务
538 岚川绿源环保科技有限公司 91429099MA8513204A 叶清扬 600 高新区新能路8号 环保设备销售与维护
539 岚川晨曦照明工程有限公司 91429099MA8545079B 晨若曦 900 江北区通衢路17号 城市照明工程施工
540 岚川长青园林有限公司 91429099MA85769538 常青山 700 滨江区清源路61号 园林绿化与养护
541 岚川通衢市政建设有限公司 91429099MA86088201 魏明远 18000 江北区通衢路56号 道路、排水与市政设施施工
542 澄江河清管网工程有限公司 91429001MA8640687P 何立群 9000 高新区创智街62号 给排水管网施工与修复
543 岚川安泰建筑工程有限公司 91429099MA8672554A 汪志成 22000 滨江区建设路45号 房屋建筑工程施工
544 澄江匠成装饰工程有限公司 91429001MA87044214 蒋文杰 3500 文汇路73号 建筑装饰装修与修缮
545 岚川恒信机电安装有限公司 91429099MA87362889 邢建国 6500 江北区建设路91号 机电设备安装、消防与通风工程
546 澄江华淼机电工程有限公司 91429001MA8768155X 陆少华 5200 高新区望岳路130号 给排水、热力与自控系统安装
547 岚川泰岳机械设备有限公司 91429099MA88000225 岳海涛 4800 高新区新能路70号 起重、输送与水处理设备
548 澄江蓝川流体设备有限公司 91429001MA8831889X 郭振宇 3600 江北区码头路27号 水泵、阀门与风机
549 岚川金石建材有限公司 91429099MA8863756G 金国平 6200 江北区矿山路40号 沥青、防水材料与管材
550 澄江文联办公设备有限公司 91429001MA88956235 曾丽华 900 文汇路91号 办公设备与耗材
551 澄江云阶信息技术有限公司 91429001MA8927490J 吕志强 2200 高新区创智街18号 系统集成与运行维护
552 岚川市勘测规划设计院有限公司 91429099MA89593573 康建平 4000 滨江区建设路3号 工程勘察、测绘与设计
553 澄江和光物业服务有限公司 91429001MA89912247 冯玉兰 1100 滨江区清源路35号 物业管理、会务与餐饮`

/** They supervise others, or are supervised and may see their own figures. */
const WITH_BOARD = ['508', '510']

export const subjects = (): Subject[] => [
  ...COMPANIES.trim()
    .split('\n')
    .map((line): Subject => {
      const [subjectId, subjectName, creditCode, legalPerson, capital, address, business] = line.split(' ') as [
        ...[string, string, string, string, string, string, string],
      ]
      return {
        subjectId,
        subjectName,
        creditCode,
        subjectType: 2,
        regulatoryEnterprisesStatus: WITH_BOARD.includes(subjectId),
        legalPerson,
        registerAmount: Number(capital) * 1_000_000,
        address: `${subjectName.startsWith('澄江') ? '澄江' : '岚川'}市${address}`,
        business,
      }
    }),
  {
    subjectId: '606',
    subjectName: '顾清和',
    creditCode: numbersOf('206').certNo,
    subjectType: 1,
    regulatoryEnterprisesStatus: false,
    legalPerson: '顾清和',
    registerAmount: 0,
    address: '岚川市文汇路3号院2单元501',
    business: '室内设计、技术咨询',
  },
]

/** The company that supervises all others. */
export const SUPERVISOR = '508'

/** The enterprise groups under supervision, the largest first. */
export const GROUPS = ['501', '502', ...Array.from({ length: 11 }, (_, index) => String(510 + index))]

/** A trading platform. Its `path` stands in front of every address that belongs to it. */
export interface Platform {
  path: string
  platformId: string
  platformName: string
  platformType: number
  subjectId: string
  /** It keeps its users itself, and asks more kinds of persons for their real name. */
  ownUserCentre?: boolean
}

export const platforms: [Platform, ...Platform[]] = [
  { path: 'p1', platformId: '1001', platformName: '岚川城投电子采购平台', platformType: 2, subjectId: '509' },
  {
    path: 'p2',
    platformId: '1002',
    platformName: '岚川市公共资源交易平台',
    platformType: 1,
    subjectId: '509',
    ownUserCentre: true,
  },
]

export const platformName = (id: string) => platforms.find(({ platformId }) => platformId === id)?.platformName ?? ''

export const subjectOf = (subjects: Subject[], id: string): Subject =>
  subjects.find(({ subjectId }) => subjectId === id) ?? refuse('主体不存在')

const ACCOUNTS = people()

/** Whom to ask at a company: whoever it has named, who has an account to try there, else its legal person. */
export function contactOf({ subjectId, legalPerson, contact }: Subject) {
  const [personId] = MEMBERS.find((member) => member[2] === subjectId) ?? []
  const account = ACCOUNTS.find(({ id }) => id === personId)
  const { phone, certNo } = account ?? numbersOf(`${subjectId}10`)
  return { name: account?.name ?? legalPerson, phone, certNo, email: `bid@${subjectId}.example`, ...contact }
}

const BANKS = ['岚川商业银行滨江支行', '云溪农商银行江北支行', '岚江银行高新支行']

/** The basic account of a company, from which its bonds have to come. */
export const bankOf = ({ subjectName, subjectId, bank }: Subject) => ({
  accountName: subjectName,
  bankAccount: `8110${Number(subjectId) * 27_644_437_301}`,
  accountBankName: subjectName.startsWith('澄江') ? '云溪银行澄江分行' : BANKS[Number(subjectId) % BANKS.length]!,
  ...bank,
})

/** Whom suppliers deal with: the agency, where there is one. */
export const officeOf = (subjects: Subject[], { agencyId, tendererId }: { agencyId: string; tendererId: string }) =>
  contactOf(subjectOf(subjects, agencyId || tendererId))
