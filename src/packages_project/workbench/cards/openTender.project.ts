import { openingWord } from '@/domain/words'
import { exactCode, files, time } from '@/records'
import { listIfAccepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { each, section, unanswered, type OfSection } from '../blocks'
import { openingStates, type Opening } from '../shared/openings'
import { partOf } from '../shared/stage'
import { projectCard } from '../stepCard'

/** The opening of the bids of all sections. */
export default projectCard(
  {
    openings: ({ base }) =>
      listIfAccepted(
        purchaseExecuteApi.projectConsoleOpenBidInfo<(Opening & OfSection)[]>({
          purchaseProjectId: base.purchaseProjectId,
          ...partOf(base),
        }),
      ),
  },
  ({ openings }, { base }) => {
    const word = openingWord(base)
    return each(word, openings, [
      ...section,
      [`${word}时间`, 'bidOpenTime', time],
      [`参与${word}家数`, 'bidOpenBidderNum'],
      [`${word}状态`, 'status', exactCode(openingStates(word))],
      ['未答复/异议数', ({ dissentNum, dissentReplyNum }) => unanswered(dissentReplyNum, dissentNum, ' / ')],
      ['开标一览表', 'bidOpenTableId', files],
    ])
  },
)
