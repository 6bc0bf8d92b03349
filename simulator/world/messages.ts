import { timeText, type Calendar } from './calendar'
import { SUPERVISOR } from './companies'
import { recordId } from './ids'
import { MEMBERS } from './memberships'
import type { Section } from './projects'
import { datesOf, type Moment } from './timeline'

/** Something that a person is told, for one company or for all of theirs. */
export interface Notice {
  id: string
  personId: string
  subjectId?: string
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

type Dates = Record<Moment, number>
type News = [
  moment: Moment,
  title: string,
  key: string,
  text: (name: string, dates: Dates, isWinner: boolean) => string,
]

/** What whoever purchases, runs or supervises a section is told of it. */
const OF_PURCHASE: News[] = [
  [
    'announced',
    '采购公告已发布',
    'tenderNotice',
    (name, { registered }) => `${name}的采购公告已发布，报名于 ${timeText(registered)} 截止。`,
  ],
  ['opened', '开标完成', 'bidFileSubmit', (name) => `${name}已按时开标，投标文件全部解密。`],
  [
    'candidates',
    '中标候选人公示已发布',
    'winBidCandidate',
    (name, { candidatesEnd }) => `${name}的中标候选人公示已发布，公示至 ${timeText(candidatesEnd)}。`,
  ],
  ['contracted', '合同已签订', 'winContract', (name) => `${name}的合同已签订，请按时完成备案。`],
]

/** What whoever bids for it is told. */
const OF_BID: News[] = [
  [
    'announced',
    '新的采购公告',
    'tenderNotice',
    (name, { registered }) => `${name}已发布采购公告，请于 ${timeText(registered)} 前报名。`,
  ],
  ['changed', '澄清答疑已发布', 'tenderDoc', (name) => `${name}的采购单位已答复供应商提问，请查看后再编制投标文件。`],
  [
    'asked',
    '开标时间提醒',
    'tenderNotice',
    (name, { opened }) => `${name}将于 ${timeText(opened)} 开标，请提前准备数字证书。`,
  ],
  [
    'notified',
    '采购结果通知',
    'winBidResultNotice',
    (name, _, isWinner) =>
      isWinner ? `贵单位已中标${name}，请及时领取通知书并签订合同。` : `${name}的采购已结束，贵单位未中标，感谢参与。`,
  ],
]

const ACCEPTANCES: [busType: string, title: string][] = [
  ['5007', '岚川绿源环保科技有限公司申请主体认证'],
  ['4000', '滨江新城综合管廊工程评标室预约'],
  ['4001', '滨江新城综合管廊工程远程异地评标预约'],
  ['4100', '滨江新城综合管廊工程公告发布申请'],
]

const OPERATOR = '509'
const KEPT = 25

export function messages(time: Calendar, sections: Section[]) {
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
      createTime: time.now(),
      ...more,
    })

  /** What the members of a company are told of a section, by its dates. */
  const newsFor = (subjectId: string, section: Section) => {
    const rank = section.bidders.indexOf(subjectId)
    const isTold = subjectId === SUPERVISOR || [section.tendererId, section.agencyId].includes(subjectId)
    const dates = datesOf(section)
    return (rank >= 0 ? OF_BID : isTold ? OF_PURCHASE : []).map(([moment, title, key, text]) => ({
      subjectId,
      messageTitle: `${title}：${section.bidSectionName}`,
      messageContent: text(section.bidSectionName, dates, rank === 0),
      busType: `${key}-view`,
      businessId: recordId(section.bidSectionId, key),
      /** Within the hour. */
      createTime: dates[moment] + 1_260_000,
    }))
  }

  for (const [personId, , subjectId] of MEMBERS) {
    sections
      .filter((section) => section.status === 1 && !section.twist)
      .flatMap((section) => newsFor(subjectId, section))
      .filter(({ createTime }) => createTime <= time.now())
      .sort((one, other) => one.createTime - other.createTime)
      .slice(-KEPT)
      .forEach((notice) =>
        notify(personId, notice.messageTitle, {
          ...notice,
          messageStatus: notice.createTime > time.workday(-5, '09:00') ? 3 : 4,
        }),
      )
  }

  /** Tells all whom a section concerns that it has just been announced. */
  function announce(section: Section): void {
    for (const [personId, , subjectId] of MEMBERS) {
      const [first] = newsFor(subjectId, section)
      if (first) notify(personId, first.messageTitle, { ...first, createTime: time.now() })
    }
  }

  const acceptances: Acceptance[] = ACCEPTANCES.map(([busType, messageTitle], index) => ({
    personId: MEMBERS.find(([, , subjectId]) => subjectId === OPERATOR)![0],
    busType,
    messageTitle,
    businessId: `accept${busType}`,
    accepted: false,
    createTime: time.workday(-1 - (index >> 1), index % 2 ? '15:40' : '10:25'),
  }))
  return { notices, notify, announce, acceptances }
}
