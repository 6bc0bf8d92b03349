import { ofSection, service } from '../service'
import { quoteAgainBefore } from '../world/committees'
import { settingsOf } from '../world/settings'

export default service('/api/saas-pingbiao', {
  /** The evaluation service keeps sections of its own, under ids of its own. */
  'POST /bideval/hall/findBdByPtBdId': ({ ptBdId }) => ({ id: `${ptBdId}-evaluation` }),
  /** Rounds in which a supplier may quote once more. */
  'GET /backBid/findTbrBackBidByTbrId': ofSection((section) =>
    settingsOf(section).backBidStatus ? [{ backBidDto: { backBidRound: 1, deadline: quoteAgainBefore(section) } }] : [],
  ),
  /** A report of the evaluation, with what goes along with it. */
  'POST /file/bd/ptFileCheck': (_, { origin }) => ({
    fileId: 'attachments',
    downLoadUrl: `${origin}/api/file/content/document/${encodeURIComponent('招标文件.pdf')}`,
  }),
})
