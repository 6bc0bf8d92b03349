import { workday } from '../facts/calendar'
import { paper, recordId } from '../facts/ids'
import { tradeOf, type Asked } from '../facts/trades'
import type { World } from '../world'
import { briefly, inWordsOf, type Section } from '../world/projects'
import { settingsOf } from '../world/settings'
import { datesOf, hasCome, isByPrice, isInvited } from '../world/timeline'
import { biddersOf, clockOf } from './bidders'

const [OPEN, ANSWERED] = [1, 3]
/** What suppliers ask about. */
const [DOCUMENT, NOTICE, LETTER] = [1, 2, 3]
const ABOUT_NOTICE: Asked[] = [
  ['能否远程参加开标', '授权代表当天在外地，能否不到现场？', '可以，请在开标前完成数字证书的登录测试。'],
  ['外地单位是否需要备案', '注册地在外省，参加前是否要在本地备案？', '不需要，与本地单位同等参加。'],
  ['能否更换联系人', '报名时填写的联系人能否更换？', '可以，开标前在平台修改即可。'],
]
/** What suppliers ask before they are examined. */
const OF_EXAMINATION: Asked[] = [
  ['业绩的时间如何计算', '“近五年”以合同签订还是竣工验收的日期为准？', '以竣工验收日期为准。'],
  ['在建项目能否算作业绩', '主体已经完工、尚未验收的项目能否算作业绩？', '不能，业绩须附竣工验收文件。'],
]

const ABOUT_BILL: Asked = [
  '清单第 4.2.7 项单位有误',
  '该项单位为“米”，是否应为“平方米”？',
  '应为“平方米”，清单已随变更文件更正。',
]

/** Whether the bill of quantities of a section had a wrong unit at first. */
export const wasBillWrong = (section: Section) =>
  Boolean(settingsOf(section).haveBillOfQuantities) && Number(section.purchaseProjectId) % 5 === 1

/** What suppliers have asked in one part of the purchase of a section; where somebody says so, about one kind of paper only. */
export function questionsOf(section: Section, world: World, about?: unknown, isDrafted = false) {
  const { visitsAnnounced, changed, asked } = datesOf(section)
  const isEarly = section.projectStage < 3
  const turn = (Number(section.purchaseProjectId) * 7) % 11
  const [one, other] = byTurns(isEarly ? OF_EXAMINATION : tradeOf(section).questions, turn)
  const [first, second] = byTurns(biddersOf(section, world), turn)
  /** Nobody has a question where only prices count. */
  if (section.bidders.length < 2 || isByPrice(section)) return []
  const questions = [
    { by: first, type: DOCUMENT, question: one, from: 9 },
    { by: second, type: DOCUMENT, question: wasBillWrong(section) ? ABOUT_BILL : other, from: 14 },
    { by: first, type: isInvited(section) ? LETTER : NOTICE, question: byTurns(ABOUT_NOTICE, turn)[0], from: 15 },
  ]
  const isAnswered = isDrafted || hasCome(section, 'changed', world)
  return questions.flatMap(({ by, type, question, from }, index) => {
    if (!by || (about && type !== Number(about))) return []
    const [enquireTitle, content, answer] = question!
    const enquireTime = workday(visitsAnnounced, 1, clockOf(section.bidSectionId, by.id, from, from + 2))
    /** Whoever comes late has asked nothing. */
    if (enquireTime > world.time.now() || enquireTime < by.joinedAt) return []
    return {
      id: recordId(section.bidSectionId, 'question', index + 1),
      bidSectionName: section.bidSectionName,
      bidSectionCode: section.bidSectionCode,
      enquireTitle,
      content,
      enquireType: type,
      inquirerId: by.id,
      inquirerName: by.name,
      contactName: by.contact.name,
      contactPhone: by.contact.phone,
      fileId: '',
      tenderDocType: isEarly ? 1 : 2,
      enquireTime,
      enquireOverTime: asked,
      auditStatus: isAnswered ? ANSWERED : OPEN,
      answer: isAnswered ? answer : '',
      replyTime: isAnswered ? changed : null,
    }
  })
}

/** What an addendum answers. Whoever decides on it reads the answers before they are out. */
export const documentQuestions = (section: Section, world: World) => questionsOf(section, world, DOCUMENT, true)

const byTurns = <Value>(all: Value[], turn: number) => all.map((_, index) => all[(index + turn) % all.length]!)

export const [ABOUT_DOCUMENT, ABOUT_CANDIDATES] = [2, 3]
const [NORMAL, FAILED] = [1, 3]

/** What bidders object to in a section: few to its document, few to its candidates. All get an answer within three days. */
export function dissentsOf(section: Section, world: World) {
  const { registered, asked, candidates, candidatesEnd } = datesOf(section)
  const [first, second] = biddersOf(section, world).slice(1)
  const project = Number(section.purchaseProjectId)
  const [title, content, answer] = tradeOf(section).objection
  return [
    project % 3 === 1 &&
      first && {
        title,
        content,
        answer,
        sourceType: ABOUT_DOCUMENT,
        by: first,
        submitTime: workday(registered, 0, '15:40'),
      },
    project % 4 === 1 &&
      hasCome(section, 'candidates', world) &&
      settingsOf(section).haveWinBidCandidateAnnounce &&
      second && {
        title: inWordsOf(section, '对中标候选人业绩的异议'),
        content: inWordsOf(section, '第一中标候选人所报业绩的完成日期与公开信息不符，请予核实。'),
        answer: '经核实，完成日期以验收证明为准，业绩有效，维持原结果。',
        sourceType: ABOUT_CANDIDATES,
        by: second,
        submitTime: workday(candidates, 1, '09:50'),
      },
  ]
    .filter((dissent) => !!dissent)
    .filter(({ submitTime }) => submitTime <= world.time.now())
    .map(({ by, submitTime, title, content, answer, sourceType }, index) => {
      const replyTime = workday(submitTime, 2, '15:20')
      const isAnswered = replyTime <= world.time.now()
      return {
        ...briefly(section),
        id: recordId(section.bidSectionId, 'dissent', index + 1),
        title,
        content,
        sourceType,
        bidderName: by.name,
        contactPerson: by.contact.name,
        contactNumber: by.contact.phone,
        submitTime,
        endTime: sourceType === ABOUT_DOCUMENT ? asked : candidatesEnd,
        replyTime: isAnswered ? replyTime : null,
        replyStatus: isAnswered ? ANSWERED : OPEN,
        answer: isAnswered ? [title.replace('对', '关于').replace('异议', '答复'), answer] : ['', ''],
        bidStatus: section.twist === 'failed' ? FAILED : NORMAL,
        projectFileId: paper(section, title),
        fileId: '',
      }
    })
}

/** How many objections there are, of all kinds or of one, and how many have been answered. */
export const countDissents = (section: Section, world: World, kind?: number) => {
  const all = dissentsOf(section, world).filter(({ sourceType }) => !kind || sourceType === kind)
  return { all: all.length, answered: all.filter(({ replyStatus }) => replyStatus === ANSWERED).length }
}
