import { keyOfRecord, paper } from '../facts/ids'
import { reportNameOf } from '../records/experts'
import { addressOf } from '../records/papers'
import { ofSection, service } from '../service'

/** Where the prices lie in an envelope of their own, each has its report. */
const REPORTS: Record<string, string> = {
  technicalBidEvaluationReport: '技术标评标报告',
  commercialBidEvaluationReport: '商务标评标报告',
}

export default service('/api/saas-pingbiao', {
  /** The evaluation service keeps sections of its own, under ids of its own. */
  'POST /bideval/hall/findBdByPtBdId': ({ ptBdId }) => ({ id: `${ptBdId}-evaluation` }),
  /** Rounds in which a supplier may quote once more. Here they belong to the negotiation. */
  'GET /backBid/findTbrBackBidByTbrId': () => [],
  /** A report of the evaluation, with what goes along with it. */
  'POST /file/bd/ptFileCheck': ofSection((section, world, { fileId: asked }, { origin }) => {
    const name = REPORTS[keyOfRecord(asked)] ?? reportNameOf(section)
    const fileId = paper(section, name)
    return { fileId, downLoadUrl: addressOf(fileId, world, origin) }
  }),
})
