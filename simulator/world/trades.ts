/** What belongs to a kind of project: its field of trade, codes, who bids for it, and who can judge it. */
interface ProjectType {
  domain: '11' | '12' | '13'
  /** Its code among the specialities. */
  category: string
  industry: string
  /** Companies of that line. Each purchase ranks them anew. */
  bidders: string[]
  requirement: string
  specialities: [string, string, string, string]
}

export const PROJECT_TYPES: Record<string, ProjectType> = {
  市政公用工程: {
    domain: '11',
    category: 'A02',
    industry: 'E48',
    bidders: ['507', '506', '521'],
    requirement: '具备市政公用工程施工总承包二级及以上资质和有效的安全生产许可证。',
    specialities: ['市政工程', '结构工程', '工程造价', '岩土工程'],
  },
  房屋建筑工程: {
    domain: '11',
    category: 'A01',
    industry: 'E47',
    bidders: ['522', '523', '506'],
    requirement: '具备建筑工程施工总承包二级及以上资质和有效的安全生产许可证。',
    specialities: ['建筑工程', '结构工程', '工程造价', '装饰装修'],
  },
  机电安装工程: {
    domain: '11',
    category: 'A03',
    industry: 'E49',
    bidders: ['504', '524', '525'],
    requirement: '具备机电工程施工总承包二级及以上资质和有效的安全生产许可证。',
    specialities: ['机电工程', '电气工程', '工程造价', '自动化控制'],
  },
  机电设备: {
    domain: '12',
    category: 'B01',
    industry: 'C34',
    bidders: ['504', '525', '524'],
    requirement: '制造商或其授权的经销商，近三年有三项以上同类设备的供货业绩。',
    specialities: ['机电设备', '电气工程', '设备监理', '工程造价'],
  },
  建筑材料: {
    domain: '12',
    category: 'B02',
    industry: 'F51',
    bidders: ['526', '527', '528'],
    requirement: '产品检验合格，日供货能力不低于计划用量的 1.5 倍。',
    specialities: ['建筑材料', '混凝土工程', '质量检测', '工程造价'],
  },
  办公设备: {
    domain: '12',
    category: 'B03',
    industry: 'C39',
    bidders: ['530', '529', '505'],
    requirement: '原厂商或其授权的经销商。',
    specialities: ['计算机设备', '网络工程', '办公设备', '采购管理'],
  },
  信息技术服务: {
    domain: '13',
    category: 'C02',
    industry: 'I65',
    bidders: ['505', '531', '530'],
    requirement: '通过信息技术服务标准三级及以上评估，有五人以上的驻场团队。',
    specialities: ['软件工程', '信息安全', '网络工程', '采购管理'],
  },
  工程咨询服务: {
    domain: '13',
    category: 'C01',
    industry: 'M74',
    bidders: ['532', '533', '534'],
    requirement: '具备与服务内容相应的资质，项目负责人有高级职称。',
    specialities: ['工程检测', '结构工程', '岩土工程', '工程咨询'],
  },
  物业服务: {
    domain: '13',
    category: 'C03',
    industry: 'K70',
    bidders: ['535', '536', '537'],
    requirement: '近三年有两个以上单体三万平方米的办公楼服务业绩。',
    specialities: ['物业管理', '消防设施', '机电设备', '采购管理'],
  },
}

type Text = [title: string, content: string, answer: string]

/** What people ask, object to and agree on in each field of trade. */
export const TRADES: Record<
  string,
  {
    questions: [Text, Text]
    objection: Text
    ofCommittee: [question: string, answer: string]
    terms: string
    days: number
  }
> = {
  11: {
    questions: [
      [
        '图纸与招标文件的做法不一致',
        '招标文件第三章要求主体防水等级为一级，图纸 S-02 的设计说明为二级。两者造价相差较大，请明确按哪一项报价。',
        '按二级执行，图纸说明以随变更文件发布的版本为准。',
      ],
      [
        '工程量清单第 4.2.7 项单位是否有误',
        '该项单位为“米”，数量与图纸体积相符，是否应为“立方米”？',
        '应为“立方米”，清单已随变更文件更正。',
      ],
    ],
    objection: [
      '对业绩要求的异议',
      '文件要求的单项合同额超出本标段规模所需，建议相应降低。',
      '业绩要求依据项目规模与技术难度设定，未超出合理范围，维持原要求。',
    ],
    ofCommittee: [
      '请说明施工组织设计中关键线路的工期依据，并确认措施费是否已包含在总价内。',
      '关键线路按两班作业编制，附网络计划；措施费已包含在总价内。',
    ],
    terms: '合同价款按月进度支付 80%，竣工验收后付至 97%，余款作为质量保证金。',
    days: 540,
  },
  12: {
    questions: [
      [
        '技术参数是否允许正偏离',
        '技术规格书中带“*”的参数，所投产品优于要求的，是否视为完全响应？',
        '优于要求的视为完全响应，请在偏离表中逐项说明。',
      ],
      [
        '到货地点能否提前确认',
        '各批次的到货地点和卸货条件影响运费，能否在截标前明确？',
        '到货地点见随变更文件发布的清单，均具备卸货条件。',
      ],
    ],
    objection: [
      '对供货业绩要求的异议',
      '要求近三年三项同类供货业绩，新进入本市的厂商难以满足，建议放宽至五年。',
      '同类供货业绩与质量稳定直接相关，维持原要求。',
    ],
    ofCommittee: [
      '请确认报价已包含运输、安装和税费，并说明主要部件的产地。',
      '报价已包含上述全部费用，主要部件产地见随附清单。',
    ],
    terms: '合同价款按实际供应量据实结算；货到验收后 30 日内支付 95%，余款作为质量保证金，质保期满后无息退还。',
    days: 365,
  },
  13: {
    questions: [
      [
        '驻场人员能否兼任其他项目',
        '文件要求项目负责人常驻，其在合同期内能否兼任同一采购人的其他项目？',
        '项目负责人不得兼任，其他人员经采购人同意后可以调剂。',
      ],
      [
        '服务量是否有保底',
        '文件只给出预计服务量，实际低于预计较多时，单价是否调整？',
        '不设保底，单价在服务期内不调整，请综合考虑后报价。',
      ],
    ],
    objection: [
      '对评分标准的异议',
      '本地服务机构一项分值偏高，建议降低。',
      '响应时限是服务质量的重要部分，外地单位承诺设点同样得分，维持原标准。',
    ],
    ofCommittee: [
      '请说明响应时限如何保证，并确认报价包含全部驻场费用。',
      '由本地团队两小时内到场，报价已包含全部驻场费用。',
    ],
    terms: '服务费按季度考核后支付，考核结果低于 80 分的按比例扣减；服务期满一次结清。',
    days: 365,
  },
}
