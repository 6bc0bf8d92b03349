/** The persons who can log in. */
export interface Person {
  id: string
  name: string
  phone: string
  /** What this account is good to try for. */
  about: string
  password: string
  certNo: string
  /** Codes of the app rights, one text a role. */
  rights: string[]
  avatarId: string
  /** An account of a supervising authority. */
  regulator?: boolean
}

export const DEMO_PASSWORD = 'Tarvel@2026'

/** The phone and the identity card of an employee by id. Those who can log in have shorter ids. */
export function numbersOf(id: string) {
  const born = new Date(Date.UTC(1964, 0, 1 + ((Number(id) * 4271) % 10_800))).toISOString()
  return {
    phone: id.length === 3 ? `139000000${id.slice(1)}` : `138000${id}`,
    certNo: `429099${born.slice(0, 10).replaceAll('-', '')}${id.slice(-4).padStart(4, '0')}`,
  }
}

const person = (
  id: string,
  name: string,
  about: string,
  more: Pick<Partial<Person>, 'rights' | 'avatarId' | 'regulator'> = {},
): Person => ({
  id,
  name,
  about,
  ...numbersOf(id),
  password: DEMO_PASSWORD,
  rights: [',3'],
  avatarId: '',
  ...more,
})

export const people = (): Person[] => [
  person('201', '林知夏', '采购人：审批待办、跟踪项目；两家企业、两个交易平台', { avatarId: 'avatar' }),
  person('202', '周以宁', '招标代理：替采购人办理项目'),
  person('203', '陈牧野', '供应商：投标项目、通知与结果'),
  person('204', '沈秋白', '监督企业：项目监督、预警与数据看板', { rights: [',1,2', ',3,4'] }),
  person('205', '许望舒', '监管部门：登录后直达首页', { rights: [',1'], regulator: true }),
  person('206', '顾清和', '自然人：没有企业，登录后直达首页'),
  person('207', '', '新用户：从实名认证开始'),
  person('208', '韩暮云', '实名认证被退回：在“我的”里查看原因'),
  person('209', '宋怀瑾', '平台运营商：受理企业的开通申请'),
  person('210', '秦望舒', '受监管企业：数据看板只看本企业', { rights: [',1,2', ',3,4'] }),
]

/** Who acts for which subject from the beginning. */
export const MEMBERS = [
  ['201', 'corp', '501'],
  ['201', 'join', '502'],
  ['202', 'corp', '503'],
  ['203', 'corp', '504'],
  ['204', 'corp', '508'],
  ['205', 'join', '508'],
  ['206', 'human', '606'],
  ['209', 'corp', '509'],
  ['210', 'corp', '510'],
] as const
