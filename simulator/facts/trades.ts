/** What belongs to a kind of project: its field of trade, who bids for it, and who can judge it. */
interface ProjectType {
  domain: string
  /** Its code among the specialities. */
  category: string
  /** Its path in the catalogue of what suppliers offer. */
  catalogue: string
  industry: string
  /** Companies of that line. Each purchase ranks them anew. */
  bidders: string[]
  specialities: string[]
  requirement: string
}

/** A type a line, with the facts of `ProjectType` in their order. */
const TYPES = `
市政公用工程 11 A02 4,41 E48 507,506,521,541,542 市政工程,结构工程,工程造价,岩土工程 具备市政公用工程施工总承包二级及以上资质和有效的安全生产许可证。
房屋建筑工程 11 A01 4,42 E47 522,523,506,543,544 建筑工程,结构工程,工程造价,装饰装修 具备建筑工程施工总承包二级及以上资质和有效的安全生产许可证。
机电安装工程 11 A03 4,43 E49 504,524,525,545,546 机电工程,电气工程,工程造价,自动化控制 具备机电工程施工总承包二级及以上资质和有效的安全生产许可证。
机电设备 12 B01 2 C34 504,525,547,548,524 机电设备,电气工程,设备监理,工程造价 制造商或其授权的经销商，近三年有三项以上同类设备的供货业绩。
建筑材料 12 B02 1 F51 526,527,528,549 建筑材料,混凝土工程,质量检测,工程造价 产品检验合格，日供货能力不低于计划用量的1.5倍。
办公设备 12 B03 3,31 C39 530,529,505,550 计算机设备,网络工程,办公设备,采购管理 原厂商或其授权的经销商。
信息技术服务 13 C02 3,32 I65 505,531,530,551 软件工程,信息安全,网络工程,采购管理 通过信息技术服务标准三级及以上评估，有五人以上的驻场团队。
工程咨询服务 13 C01 5,51 M74 532,533,534,552 工程检测,结构工程,岩土工程,工程咨询 具备与服务内容相应的资质，项目负责人有高级职称。
物业服务 13 C03 5,52 K70 535,536,537,553 物业管理,消防设施,机电设备,采购管理 近三年有两个以上单体三万平方米的办公楼服务业绩。`

export const PROJECT_TYPES: Record<string, ProjectType> = Object.fromEntries(
  TYPES.trim()
    .split('\n')
    .map((line) => {
      const [name, domain, category, catalogue, industry, bidders, specialities, requirement] = line.split(' ')
      const type = { domain, category, catalogue, industry, requirement } as ProjectType
      return [name!, { ...type, bidders: bidders!.split(','), specialities: specialities!.split(',') }]
    }),
)

export type Asked = [title: string, content: string, answer: string]

/** What is bought, asked, objected to and agreed on in a field of trade. */
interface Trade {
  /** Of goods, what goes along with those that are listed. */
  scope: string
  /** Some rows of the bill of quantities, which only works have. */
  bill?: string[]
  /** Two of them are asked in each purchase. */
  questions: Asked[]
  objection: Asked
  ofCommittee: [question: string, answer: string]
  terms: string
  /** For how many days a contract runs; of works that depends on their size. */
  days?: number
}

const TRADES: Record<string, Trade> = {
  11: {
    scope: '图纸范围内的施工、材料供应、安装、调试与竣工验收，以工程量清单为准。',
    questions: [
      [
        '图纸与采购文件不一致',
        '主要材料文件列出三个品牌，图纸写“同等档次”，按哪一项报价？',
        '按“同等档次”报价，并注明所选的品牌。',
      ],
      ['施工水电如何接用', '现场是否有水电接口，费用由谁承担？', '现场有接口，装表计量，费用由承包人承担。'],
      ['材料涨价能否调整合同价', '主要材料价格波动较大时，合同价是否调整？', '涨跌超过 5% 的部分，按当月信息价调整。'],
      ['能否安排夜间施工', '工期较紧，夜间能否施工？', '办理夜间施工手续后可以，并遵守噪声限值。'],
    ],
    objection: ['对资质要求的异议', '要求的资质等级超出本标段所需，建议降低。', '与规模和技术难度相应，维持原要求。'],
    ofCommittee: ['请说明关键线路的工期依据。', '按两班作业编制，附网络计划。'],
    terms: '合同价款按月进度支付 80%，竣工验收后付至 97%，余款作为质量保证金。',
  },
  12: {
    scope: '，含运输、安装与质保。',
    questions: [
      ['技术参数能否正偏离', '参数优于要求的，是否视为完全响应？', '视为完全响应，请在偏离表中逐项说明。'],
      ['备件是否计入总价', '质保期内的备件是否计入总价？', '计入总价，并在报价明细中单列。'],
      ['能否分批到货', '现场场地有限，能否分两批到货？', '可以，最后一批不晚于约定的交货日期。'],
    ],
    objection: [
      '对供货业绩要求的异议',
      '三年三项业绩难以满足，建议放宽至五年。',
      '业绩与质量稳定直接相关，维持原要求。',
    ],
    ofCommittee: ['请说明主要部件的产地。', '均为国内生产，厂家见随附清单。'],
    terms: '货到安装并验收合格后 30 日内支付 95%，余款在质保期满后无息退还。',
    days: 365,
  },
  13: {
    scope: '合同期内的全部服务，人员按需配备，每季度考核一次。',
    questions: [
      ['项目负责人能否兼任', '合同期内能否兼任同一采购人的其他项目？', '不得兼任，其他人员经采购人同意后可以调剂。'],
      ['服务量是否有保底', '实际服务量低于预计较多时，单价是否调整？', '不设保底，服务期内单价不调整。'],
      ['驻场人员能否轮换', '合同期内驻场人员能否轮换？', '可以，提前一周报采购人同意。'],
    ],
    objection: ['对评分标准的异议', '本地服务机构一项分值偏高，建议降低。', '外地单位承诺设点同样得分，维持原标准。'],
    ofCommittee: ['请说明如何保证响应时限。', '本地团队驻场，两小时内到场处理。'],
    terms: '服务费按季度考核后支付，低于 80 分的按比例扣减。',
    days: 365,
  },
}

/** Where a kind of project differs from the rest of its field. */
const OF_TYPE: Record<string, Partial<Trade>> = {
  市政公用工程: {
    bill: ['4.1.1 围挡与临时交通：1 项。', '4.2.7 路面铺装：3 860 米。', '4.3.2 余土外运：2 140 立方米。'],
  },
  房屋建筑工程: { bill: ['4.1.1 脚手架与运输：1 项。', '4.2.7 地面铺装：1 920 米。', '4.3.2 垃圾外运：316 立方米。'] },
  机电安装工程: { bill: ['4.1.1 设备基础与支架：1 项。', '4.2.7 防腐涂装：860 米。', '4.3.2 设备安装与调试：1 项。'] },
  建筑材料: {
    scope: '，含运输与卸货。',
    questions: [
      ['每车是否有最低数量', '零星供货时，不足一车的怎么计？', '不足一车的按一车计，提前一天通知。'],
      ['检测费由谁承担', '进场复检的费用是否含在单价内？', '首次复检由采购人承担，不合格的由供应商承担。'],
    ],
    ofCommittee: ['请说明日供货能力的依据。', '有两条生产线，日产能见随附证明。'],
    objection: ['对供货能力要求的异议', '日供货能力的要求偏高，建议降低。', '现场不能断供，维持原要求。'],
    terms: '价款按各批订单的实际供应量计算；货到验收后 30 日内支付 95%，余款在质保期满后无息退还。',
  },
  办公设备: {
    objection: ['对授权要求的异议', '只接受原厂授权过严，建议接受二级经销商。', '授权保证正品与质保，维持原要求。'],
  },
  工程咨询服务: {
    scope: '现场调查、分析与成果文件编制，并配合审查和验收。',
    questions: [
      ['既有资料能否查阅', '已有的图纸和勘察资料能否在报价前查阅？', '可以，请在工作日与项目负责人联系。'],
      ['成果文件交几套', '成果报告要交几套纸质文件？', '纸质文件六套，另交一份电子版。'],
    ],
    ofCommittee: ['请说明现场工作量的依据。', '按现行规范和项目规模测算，附工作量计算表。'],
    terms: '成果报告经审查合格后支付 90%，余款在项目验收后结清。',
    days: 60,
  },
}

export const tradeOf = ({ trade }: { trade: string }): Trade => ({
  ...TRADES[PROJECT_TYPES[trade]!.domain]!,
  ...OF_TYPE[trade],
})
