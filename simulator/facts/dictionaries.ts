/** An entry of a dictionary tree, under all the names that its readers use. */
export interface Entry {
  id: string
  dictId: string
  dictCode: string
  dictName: string
  code: string
  name: string
  children?: Entry[]
}

/** "代码 名称" a line; what is indented lies below the line before. */
function tree(text: string): Entry[] {
  const top: Entry[] = []
  for (const line of text.trim().split('\n')) {
    const [code = '', name = ''] = line.trim().split(' ')
    const entry: Entry = { id: code, dictId: code, dictCode: code, dictName: name, code, name }
    const depth = line.search(/\S/) / 2
    let level = top
    for (let step = 0; step < depth; step++) level = level.at(-1)!.children ??= []
    level.push(entry)
  }
  return top
}

const industries = tree(`
C 制造业
  C30 非金属矿物制品业
  C34 通用设备制造业
  C38 电气机械和器材制造业
  C39 计算机、通信和其他电子设备制造业
E 建筑业
  E47 房屋建筑业
  E48 土木工程建筑业
  E49 建筑安装业
  E50 建筑装饰、装修和其他建筑业
F 批发和零售业
  F51 批发业
  F52 零售业
K 房地产业
  K70 物业管理
I 信息传输、软件和信息技术服务业
  I64 互联网和相关服务
  I65 软件和信息技术服务业
M 科学研究和技术服务业
  M73 研究和试验发展
  M74 专业技术服务业`)

const DICTIONARIES: Record<string, Entry[]> = {
  industry_category: industries,
  classify_category: industries,
  specialty_category: tree(`
A 工程类
  A01 房屋建筑工程
  A02 市政公用工程
  A03 机电安装工程
B 货物类
  B01 机电设备
  B02 建筑材料
  B03 办公设备
C 服务类
  C01 工程咨询服务
  C02 信息技术服务
  C03 物业服务`),
  dornhal_puchase_type: tree('1 工程建设\n2 物资采购\n3 服务采购'),
  section_classification: tree('1 施工\n2 货物\n3 服务'),
  sasac_procurement_catalogue: tree('01 工程\n02 货物\n03 服务'),
  trade_center_directory: tree('1 岚川市公共资源交易中心'),
  no_platform_remark: tree('1 金额未达限额\n2 涉密项目\n3 应急采购'),
  change_purchase_type_reason: tree('1 响应供应商不足\n2 技术需求调整'),
  contract_class_type: tree('P 采购类\n  P1 建设工程施工合同\n  P2 物资采购合同\nS 服务类\n  S1 咨询服务合同'),
  currency_type: tree('1 人民币\n  1 元\n  2 千元\n  3 万元\n2 美元\n  1 美元\n3 欧元\n  1 欧元'),
  credentials_type: tree('1 注册建造师\n2 注册造价工程师\n3 注册监理工程师'),
  person_qualification_specialty: tree('1 市政公用工程\n2 建筑工程\n3 机电工程'),
  person_qualification_level: tree('1 一级\n2 二级'),
}

export const dictionary = (type: string): Entry[] | undefined => DICTIONARIES[type]

export const districts = tree(`
429900 岚川市
  429901 滨江区
  429902 高新区
  429903 江北区
  429904 云麓县
429800 青屿市
  429801 海湾区
  429802 临港区
429700 松原州
  429701 州府市
  429702 石桥县`)

/** The district of the platform's own city that an address names, if only in short, or else the first one. */
export function districtOf(address: string): string {
  const own = districts[0]!.children!
  return (own.find(({ name }) => address.includes(name.slice(0, -1))) ?? own[0]!).code
}

/** Goods and services that suppliers offer, as the category store names them. */
export const supplierCategories = [
  category(1, '建筑材料', [category(11, '混凝土'), category(12, '钢材'), category(13, '防水材料')]),
  category(2, '机电设备', [
    category(21, '电梯'),
    category(22, '发电机组'),
    category(23, '水泵'),
    category(24, '成套设备'),
  ]),
  category(3, '信息化', [category(31, '计算机及外设'), category(32, '软件与运维')]),
  category(4, '工程施工', [category(41, '市政公用'), category(42, '房屋建筑'), category(43, '机电安装')]),
  category(5, '专业服务', [category(51, '检测、勘察与咨询'), category(52, '物业管理')]),
]

interface Category {
  value: number
  label: string
  dictCode: string
  dictName: string
  children?: Category[]
}

function category(value: number, label: string, children?: Category[]): Category {
  return { value, label, dictCode: String(value), dictName: label, children }
}
