import type { Calendar } from './calendar'
import { recordId } from './ids'

/** Something that a person is told. */
export interface Notice {
  id: string
  personId: string
  messageTitle: string
  messageContent: string
  /** 3 unread, 4 read. */
  messageStatus: 3 | 4
  busType: string
  businessId: string
  createTime: number
}

/** Something that has to be accepted before it can be reviewed. */
export interface Acceptance {
  personId: string
  busType: string
  businessId: string
  messageTitle: string
  accepted: boolean
  createTime: number
}

const NEWS: [title: string, key: string, sectionId: string, text: string][] = [
  ['招标公告已发布', 'tenderNotice', '9011', '滨江新城综合管廊工程施工一标段的招标公告已发布，可在平台查看。'],
  [
    '招标文件已变更',
    'tenderDocChangeAddendum',
    '9011',
    '滨江新城综合管廊工程施工一标段发布了第1次变更澄清，请及时下载。',
  ],
  ['保证金到账提醒', 'bondPayment', '9011', '施工一标段收到一笔投标保证金 800,000.00 元。'],
  ['开标时间提醒', 'bidOpenEvalDetail', '9011', '施工一标段将于4天后开标，请提前准备数字证书。'],
  ['中标候选人公示', 'winBidCandidate', '9041', '年度工程物资框架协议采购的中标候选人公示已发布，公示期3天。'],
]

const ACCEPTANCES: [personId: string, busType: string, title: string][] = [
  ['209', '5001', '岚川水务集团有限公司申请成为平台采购商'],
  ['209', '5002', '岚川锦程物资有限公司申请成为供应商'],
  ['209', '5003', '岚川信达工程咨询有限公司申请成为招标代理'],
  ['209', '5007', '岚川绿源环保科技有限公司申请主体认证'],
  ['201', '4000', '滨江新城综合管廊工程评标室预约'],
  ['201', '4001', '滨江新城综合管廊工程远程异地评标预约'],
  ['201', '4100', '滨江新城综合管廊工程公告发布申请'],
]

export function messages({ now, ago }: Calendar) {
  const notices: Notice[] = []
  const notify = (personId: string, title: string, more: Partial<Notice> = {}) =>
    notices.unshift({
      id: String(80_000 + notices.length),
      personId,
      messageTitle: title,
      messageContent: title,
      messageStatus: 3,
      busType: '',
      businessId: '',
      createTime: now(),
      ...more,
    })
  for (const personId of ['201', '202', '203', '204', '205', '209']) {
    for (let age = 24; age >= 0; age--) {
      const [title, key, sectionId, messageContent] = NEWS[age % NEWS.length]!
      const messageStatus = age > 11 ? 4 : 3
      notify(personId, title, {
        messageContent,
        messageStatus,
        busType: `${key}-view`,
        businessId: recordId(sectionId, key),
        createTime: ago(2 + age * 23),
      })
    }
  }
  const acceptances: Acceptance[] = ACCEPTANCES.map(([personId, busType, messageTitle], index) => ({
    personId,
    busType,
    messageTitle,
    businessId: `accept${busType}`,
    accepted: false,
    createTime: ago(5 + index * 9),
  }))
  return { notices, notify, acceptances }
}
