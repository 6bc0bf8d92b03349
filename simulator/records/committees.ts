import { workday } from '../facts/calendar'
import { paper, recordId } from '../facts/ids'
import { tradeOf } from '../facts/trades'
import type { World } from '../world'
import { briefly, inWordsOf, type Section } from '../world/projects'
import { datesOf } from '../world/timeline'
import { neededAt } from '../world/workflow'
import { biddersOf } from './bidders'
import { hasCommittee } from './experts'
import { ABOUT_CANDIDATES, countDissents } from './questions'

/** What the committee asked the first bidders of a section, on its first day. Only whole bids raise questions. */
export function committeeQuestionsOf(section: Section, world: World) {
  const [question, answer] = tradeOf(section).ofCommittee
  if (!hasCommittee(section) || section.projectStage < 3 || section.twist === 'failed') return []
  return biddersOf(section, world)
    .slice(0, 2)
    .map(({ id, name }, index) => {
      const document = index ? '投标有效期确认' : '投标文件澄清'
      const sendTime = workday(datesOf(section).evaluation, 0, index ? '14:40' : '14:15')
      const replyTime = workday(sendTime, 0, index ? '15:55' : '15:30')
      const isReplied = replyTime <= world.time.now()
      return {
        messageId: recordId(section.bidSectionId, 'evaluationQuestion', index + 1),
        messageContent: index ? '请确认投标有效期自开标之日起不少于 90 天。' : question,
        creator: '评标委员会',
        tbrId: id,
        tbrName: name,
        sendTime,
        problemBeReplied: isReplied,
        endTimeStamp: workday(sendTime, 0, '16:30'),
        replyTime: isReplied ? replyTime : null,
        respondContent: isReplied ? (index ? '确认，投标有效期为 90 天。' : answer) : '',
        fileId: isReplied ? paper(section, document) : '',
        replyFileIdWithSign: isReplied ? paper(section, `${document}（签章）`) : '',
      }
    })
    .filter(({ sendTime }) => sendTime <= world.time.now())
}

/** A section is looked at once more after an objection to its candidates. */
export function reconsiderationOf(section: Section, world: World) {
  const startTime = neededAt(section, 'reconsiderApply')
  if (startTime > world.time.now() || !countDissents(section, world, ABOUT_CANDIDATES).all) return undefined
  return {
    ...briefly(section),
    id: recordId(section.bidSectionId, 'reconsiderApply'),
    reconsiderName: `${section.bidSectionName}复议申请`,
    reconsiderNum: 1,
    reconsiderReason: inWordsOf(section, '有供应商对第一中标候选人的业绩提出异议，申请由原评标委员会复核。'),
    fileId: paper(section, '复议申请书'),
    isRebuildCommittee: false,
    status: 1,
    startTime,
    endTime: workday(startTime, 0, '11:30'),
  }
}

/** Where offers may be improved, it is done on the second morning of the evaluation. */
export const quoteAgainBefore = (section: Section) => workday(datesOf(section).evaluated, 0, '11:00')
