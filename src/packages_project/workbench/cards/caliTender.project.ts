import { isFramework } from '@/domain/purchaseMode'
import { awardWord, dealWord } from '@/domain/words'
import { time } from '@/records'
import { purchaseCostApi } from '@/server/api/purchaseCostApi'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { ofProject } from '../asking'
import { each, section, type OfSection } from '../blocks'
import { any, type Settings } from '../facts'
import { details } from '../links'
import { givenList } from '../replies'
import { approvalOf, CHOICE_STATUS, FEE_STATUS, RESULT_STATUS, takesServiceFee } from '../shared/awards'
import { AT_AWARD, certificateList, certificatesAt } from '../shared/certificates'
import { projectCard } from '../stepCard'

interface Released extends OfSection {
  id: string
  status?: number
  startTime?: number
  issueTime?: number
}

interface Candidates extends Released {
  unReplyNumber?: number
  objectionNumber?: number
}

interface Choice extends Released {
  confirmTime?: number
  dealNumber?: number
  changeTimes?: number
}

interface Notice extends Released {
  /** Who won. */
  bidderNames?: string
}

const hasCandidates = (settings: Settings[]) =>
  any(settings, ({ haveWinBidCandidateAnnounce }) => haveWinBidCandidateAnnounce === 1)
const hasResults = (settings: Settings[]) =>
  any(settings, ({ haveWinBidResultAnnounce }) => haveWinBidResultAnnounce === 1)

/** The award of all sections, from the candidates to the notices. */
export default projectCard(
  {
    candidates: ofProject(
      givenList<Candidates>,
      purchaseExecuteApi.candidateannounceList,
      async ({ base, settings }) => hasCandidates(await settings) && !isFramework(base),
    ),
    choices: ofProject(givenList<Choice>, purchaseExecuteApi.unnecessaryConfirmwinbidderList),
    fees: ofProject(givenList<Released>, purchaseCostApi.getServiceChargeListByProjectId, takesServiceFee),
    results: ofProject(
      givenList<Released>,
      purchaseExecuteApi.getAnnounceListForProjectWorkBench,
      async ({ settings }) => hasResults(await settings),
    ),
    certificates: certificatesAt(AT_AWARD),
    notices: ofProject(givenList<Notice>, purchaseExecuteApi.getWinNoticeListForProjectWorkBench),
  },
  ({ candidates, choices, fees, results, certificates, notices }, { base, settings }) => {
    const chosen = awardWord(base, '成交')
    const awarded = awardWord(base, dealWord(base))
    return [
      hasCandidates(settings) &&
        !isFramework(base) &&
        each(
          '中标候选人公示',
          candidates,
          [
            ...section,
            ['公示状态', 'status', approvalOf(CHOICE_STATUS)],
            ['公示开始时间', 'startTime', time],
            ['未答复/异议数', ({ unReplyNumber, objectionNumber }) => `${unReplyNumber || 0}/${objectionNumber || 0}`],
          ],
          (record) => details('winBidCandidate', record),
        ),
      each(
        `确认${chosen}供应商`,
        choices,
        [
          ...section,
          ['状态', 'status', approvalOf(CHOICE_STATUS)],
          ['确定时间', 'confirmTime', time],
          [`${chosen}家数`, 'dealNumber'],
          ['变更次数', 'changeTimes'],
        ],
        (record) => details('dealingSupplier', record),
      ),
      fees &&
        each(
          '服务费缴纳',
          fees,
          [...section, ['状态', 'status', approvalOf(FEE_STATUS)], ['提交时间', 'issueTime', time]],
          (record) => details('serviceCharge', record),
        ),
      hasResults(settings) &&
        each(
          `${awarded}结果公示`,
          results,
          [...section, ['公示状态', 'status', approvalOf(RESULT_STATUS)], ['公示开始时间', 'startTime', time]],
          (record) => details('winBidResultAnnounce', record),
        ),
      certificateList(certificates),
      each(
        `${awarded}通知书`,
        notices,
        [
          ...section,
          [`${awarded}单位`, 'bidderNames'],
          ['公示状态', 'status', approvalOf(RESULT_STATUS)],
          ['发送时间', 'issueTime', time],
        ],
        (record) => details('winBidResultNotice', record),
      ),
    ]
  },
)
