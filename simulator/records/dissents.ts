import { workday } from '../facts/calendar'
import { paper, recordId } from '../facts/ids'
import { tradeOf } from '../facts/trades'
import type { World } from '../world'
import { briefly, type Section } from '../world/projects'
import { settingsOf } from '../world/settings'
import { datesOf } from '../world/timeline'
import { biddersOf } from './bidders'

export const [ABOUT_DOCUMENT, ABOUT_CANDIDATES] = [2, 3]
const [RECEIVED, ANSWERED] = [1, 3]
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
      section.twist !== 'failed' &&
      settingsOf(section).haveWinBidCandidateAnnounce &&
      second && {
        title: '对中标候选人业绩的异议',
        content: '第一中标候选人所报业绩的完成日期与公开信息不符，请予核实。',
        answer: '经核实，完成日期以验收证明为准，业绩有效，维持原结果。',
        sourceType: ABOUT_CANDIDATES,
        by: second,
        submitTime: workday(candidates, 1, '09:50'),
      },
  ]
    .filter((dissent) => !!dissent)
    .filter(({ submitTime }) => submitTime <= world.time.now())
    .map(({ by, submitTime, title, content, answer, sourceType }, index) => {
      const replyTime = workday(submitTime, 3, '15:20')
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
        replyStatus: isAnswered ? ANSWERED : RECEIVED,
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
