import { timeText, type Calendar } from '../facts/calendar'
import { SUPERVISOR } from '../facts/companies'
import { recordId } from '../facts/ids'
import { MOMENTS, type Moment } from '../facts/moments'
import { MEMBERS } from '../facts/people'
import { isOfOne } from '../facts/steps'
import { awardWordOf, fileNameOf, noticeWordOf, type Section } from './projects'
import { settingsOf } from './settings'
import { datesOf, isCompetition, isInvited } from './timeline'

/** Something that a person is told, for one company or for all of theirs. */
export interface Notice {
  id: string
  personId: string
  subjectId?: string
  messageTitle: string
  messageContent: string
  /** 3 unread, 4 read. */
  messageStatus: 3 | 4
  /** What it belongs to, unless that is a purchase. */
  firstClassBusinessName?: string
  busType: string
  businessId: string
  createTime: number
}

/** Something that has to be accepted before it can be reviewed. */
interface Acceptance {
  personId: string
  busType: string
  businessId: string
  messageTitle: string
  accepted: boolean
  createTime: number
}

/** When something is told, under which title, which record it leads to, and the text; all name facts in braces. */
type News = [moment: Moment, title: string, key: string, text: string]

const CANDIDATES: News = [
  'candidates',
  '{award}候选人公示已发布',
  'winBidCandidate',
  '{name}的{award}候选人公示至 {candidatesEnd}。',
]

/** What whoever purchases, runs or supervises a section is told of it. */
const OF_PURCHASE: News[] = [
  ['announced', '{notice}已发布', '{call}', '{name}的{notice}已发布，{reply}于 {registered} 截止。'],
  ['evaluation', '开标完成', 'bidFileSubmit', '{name}的开标已完成，投标文件全部解密。'],
  CANDIDATES,
  ['contracted', '合同已签订', 'winContract', '{name}的合同已签订，请按时完成备案。'],
]

/** What whoever bids for it is told. */
const OF_BID: News[] = [
  ['announced', '新的{notice}', '{call}', '{name}已发布{notice}，请于 {registered} 前{reply}。'],
  ['issued', '{file}已发布', '{document}', '{name}的{file}已发布，请于 {registered} 前获取。'],
  [
    'visitsAnnounced',
    '踏勘与预备会通知',
    'premeetNoticeApply',
    '{name}将于 {visited} 组织现场踏勘，当天下午召开投标预备会。',
  ],
  ['changed', '澄清答疑已发布', '{document}ChangeAddendum', '{name}已答复供应商提问，请查看后再编制投标文件。'],
  ['asked', '开标时间提醒', '{call}', '{name}将于 {opened} 开标，请提前准备数字证书。'],
  CANDIDATES,
  ['notified', '采购结果通知', 'winBidResultNotice', '{name}的采购已结束，贵单位{outcome}{award}，请查看通知书。'],
  ['contracted', '合同已签订', 'winContract', '{name}的合同已由双方签订，自 {effective} 起生效。'],
]

const filled = (text: string, facts: Record<string, string>) => text.replace(/\{(\w+)\}/g, (_, name) => facts[name]!)

const ACCEPTANCES: [busType: string, title: string][] = [
  ['5007', '岚川云帆仓储有限公司申请主体认证'],
  ['4000', '滨江新城综合管廊工程评标室预约'],
  ['4001', '滨江新城综合管廊工程远程异地评标预约'],
  ['4100', '岚川水务集团有限公司公告发布申请'],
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
  const newsFor = (subjectId: string, section: Section, moments = MOMENTS) => {
    const { bidSectionId, bidSectionName: name, purchasePatternCode, tendererId, agencyId } = section
    const rank = section.bidders.indexOf(subjectId)
    const isTold = subjectId === SUPERVISOR || [tendererId, agencyId].includes(subjectId)
    const dates = datesOf(section)
    const hasWon = rank < (purchasePatternCode === 3 ? 2 : 1)
    const facts = {
      ...Object.fromEntries(Object.entries(dates).map(([moment, date]) => [moment, timeText(date)])),
      name,
      notice: isInvited(section) ? '邀请函' : noticeWordOf(section),
      reply: isInvited(section) ? '答复' : '报名',
      call: isInvited(section) ? 'bidInviteLetter' : 'tenderNotice',
      file: fileNameOf(section),
      document: section.projectStage < 3 ? 'preTenderDoc' : 'tenderDoc',
      award: awardWordOf(section),
      outcome: hasWon ? '已' : '未',
    }
    return (rank >= 0 ? OF_BID : isTold ? OF_PURCHASE : [])
      .filter(([moment]) => moments.includes(moment))
      .filter(([moment]) => moment !== 'candidates' || settingsOf(section).haveWinBidCandidateAnnounce)
      .filter(([moment]) => moment !== 'evaluation' || !(isCompetition(section) || isOfOne(section)))
      .filter(([moment]) => moment !== 'contracted' || (hasWon && settingsOf(section).haveContractRecord))
      .filter(([moment]) => moment !== 'changed' || (section.bidders.length > 1 && section.purchaseMode <= 2))
      .filter(([moment]) => moment !== 'issued' || dates.issued > dates.announced)
      .filter(([moment]) => moment !== 'visitsAnnounced' || settingsOf(section).publishBidPremeetNotice)
      .map(([moment, title, key, text]) => ({
        subjectId,
        messageTitle: `${filled(title, facts)}：${name}`,
        messageContent: filled(text, facts),
        busType: `${filled(key, facts)}-view`,
        businessId: recordId(bidSectionId, filled(key, facts)),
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

  /** Tells all whom a section concerns what has just happened there. Whoever was told so is returned. */
  const tell = (section: Section, moment: Moment): string[] =>
    MEMBERS.flatMap(([personId, , subjectId]) =>
      newsFor(subjectId, section, [moment]).map((news) => {
        notify(personId, news.messageTitle, { ...news, createTime: time.now() })
        return personId
      }),
    )

  const acceptances: Acceptance[] = ACCEPTANCES.map(([busType, messageTitle], index) => ({
    personId: MEMBERS.find(([, , subjectId]) => subjectId === OPERATOR)![0],
    busType,
    messageTitle,
    businessId: `accept${busType}`,
    accepted: false,
    createTime: time.workday(-1 - (index >> 1), index % 2 ? '15:40' : '10:25'),
  }))
  return { notices, notify, tell, acceptances }
}
