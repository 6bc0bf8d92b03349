import { openingStates } from '@/domain/evaluation'
import { openingWord } from '@/domain/words'
import { exactCode, files, time } from '@/records'
import { sectionNames, type NamedSection } from '@/records/business/sectionNames'
import { acceptedList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { listBlock, unanswered } from '../blocks'
import type { ProjectStep } from '../facts'
import type { Opening } from '../shared/openings'
import { stageOf } from '../shared/stage'

/** The opening of the bids of all sections. */
export default function openTender({ base }: ProjectStep) {
  const word = openingWord(base)
  const query = { purchaseProjectId: base.purchaseProjectId, ...stageOf(base) }
  return [
    listBlock(word, {
      ask: () => acceptedList(purchaseExecuteApi.projectConsoleOpenBidInfo<(Opening & NamedSection)[]>(query)),
      rows: [
        ...sectionNames,
        [`${word}时间`, 'bidOpenTime', time],
        [`参与${word}家数`, 'bidOpenBidderNum'],
        [`${word}状态`, 'status', exactCode(openingStates(word))],
        ['未答复/异议数', ({ dissentNum, dissentReplyNum }) => unanswered(dissentReplyNum, dissentNum, ' / ')],
        ['开标一览表', 'bidOpenTableId', files],
      ],
    }),
  ]
}
