import { refuse } from '../service'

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
}

const WAN = 1_000_000

const company = (
  subjectId: string,
  subjectName: string,
  creditCode: string,
  legalPerson: string,
  capital: number,
  address: string,
  business: string,
): Subject => ({
  subjectId,
  subjectName,
  creditCode,
  subjectType: 2,
  regulatoryEnterprisesStatus: false,
  legalPerson,
  registerAmount: capital * WAN,
  address: `岚川市${address}`,
  business,
})

export const subjects = (): Subject[] => [
  company(
    '501',
    '岚川城建投资集团有限公司',
    '91429099MA7334018P',
    '罗景行',
    800000,
    '滨江大道88号城投大厦',
    '城市基础设施投资、建设与运营',
  ),
  company(
    '502',
    '岚川轨道交通建设有限公司',
    '91429099MA7365885H',
    '贺兰舟',
    300000,
    '滨江大道88号城投大厦12层',
    '轨道交通项目建设管理',
  ),
  company(
    '503',
    '岚川衡正招标咨询有限公司',
    '91429099MA7397756H',
    '方砚秋',
    1000,
    '文汇路16号科创中心B座',
    '招标代理、工程造价咨询',
  ),
  company(
    '504',
    '岚川远岫机电设备有限公司',
    '91429099MA7429623A',
    '陈牧野',
    5000,
    '高新区望岳路201号',
    '机电设备销售、安装与维护',
  ),
  company(
    '505',
    '青禾云图智能科技有限公司',
    '91429099MA7461498T',
    '叶知秋',
    3000,
    '高新区创智街9号',
    '智能化系统集成、软件开发',
  ),
  company(
    '506',
    '岚川磐石建筑工程有限公司',
    '91429099MA7493369T',
    '石敬川',
    12000,
    '江北区建设路77号',
    '房屋建筑与市政工程施工',
  ),
  company(
    '507',
    '岚川安澜市政工程有限公司',
    '91429099MA7525236K',
    '江予安',
    20000,
    '江北区长堤路5号',
    '市政公用工程施工、管网养护',
  ),
  {
    ...company(
      '508',
      '岚川市国有资本运营有限公司',
      '91429099MA7557107K',
      '沈秋白',
      500000,
      '市民中心3号楼',
      '国有资本运营与监督管理',
    ),
    regulatoryEnterprisesStatus: true,
  },
  company(
    '509',
    '岚川易采信息技术有限公司',
    '91429099MA7588974D',
    '宋怀瑾',
    2000,
    '高新区创智街1号',
    '电子采购平台运营',
  ),
  {
    ...company(
      '510',
      '岚川水务集团有限公司',
      '91429099MA7620813P',
      '秦望舒',
      260000,
      '滨江区清源路18号',
      '自来水生产供应、污水处理与水环境治理',
    ),
    regulatoryEnterprisesStatus: true,
  },
  {
    ...company('606', '顾清和', '429099198805120647', '顾清和', 0, '文汇路3号院2单元501', '室内设计、技术咨询'),
    subjectType: 1,
  },
]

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

export const subjectOf = (subjects: Subject[], id: string): Subject =>
  subjects.find(({ subjectId }) => subjectId === id) ?? refuse('主体不存在')

/** Whom to ask at a company. */
export const contactOf = ({ subjectId, legalPerson }: Subject) => ({
  name: legalPerson,
  phone: `138000${subjectId}66`,
  email: `bid@${subjectId}.example`,
})
