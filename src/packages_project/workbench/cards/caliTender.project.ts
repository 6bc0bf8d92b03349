import { isFramework } from '@/domain/purchaseMode'
import { awardWord, dealWord } from '@/domain/words'
import { exactCode, time } from '@/records'
import { sectionNames, type NamedSection } from '@/records/business/sectionNames'
import { listAnyway } from '@/server/accepted'
import { purchaseCostApi } from '@/server/api/purchaseCostApi'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isOne } from '@/values'
import { listBlock } from '../blocks'
import type { ProjectStep } from '../facts'
import { details } from '../links'
import { CHOICE_STATUS, FEE_STATUS, RESULT_STATUS, takesServiceFee } from '../shared/awards'
import { AT_AWARD, certificates } from '../shared/certificates'

interface Released extends NamedSection {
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

/** The award of all sections, from the candidates to the notices. */
export default function caliTender(step: ProjectStep) {
  const { base, settings } = step
  const { purchaseProjectId } = base
  const chosen = awardWord(base, '成交')
  const awarded = awardWord(base, dealWord(base))
  return [
    listBlock('中标候选人公示', {
      when:
        settings.some(({ haveWinBidCandidateAnnounce }) => isOne(haveWinBidCandidateAnnounce)) && !isFramework(base),
      ask: () => listAnyway(purchaseExecuteApi.candidateannounceList<Candidates[]>({ purchaseProjectId })),
      rows: [
        ...sectionNames,
        ['公示状态', 'status', exactCode(CHOICE_STATUS)],
        ['公示开始时间', 'startTime', time],
        ['未答复/异议数', ({ unReplyNumber, objectionNumber }) => `${unReplyNumber || 0}/${objectionNumber || 0}`],
      ],
      links: (candidates) => details('winBidCandidate', candidates),
    }),
    listBlock(`确认${chosen}供应商`, {
      ask: () => listAnyway(purchaseExecuteApi.unnecessaryConfirmwinbidderList<Choice[]>({ purchaseProjectId })),
      rows: [
        ...sectionNames,
        ['状态', 'status', exactCode(CHOICE_STATUS)],
        ['确定时间', 'confirmTime', time],
        [`${chosen}家数`, 'dealNumber'],
        ['变更次数', 'changeTimes'],
      ],
      links: (choice) => details('dealingSupplier', choice),
    }),
    listBlock('服务费缴纳', {
      when: () => takesServiceFee(base),
      ask: () => listAnyway(purchaseCostApi.getServiceChargeListByProjectId<Released[]>({ purchaseProjectId })),
      rows: [...sectionNames, ['状态', 'status', exactCode(FEE_STATUS)], ['提交时间', 'issueTime', time]],
      links: (fee) => details('serviceCharge', fee),
    }),
    listBlock(`${awarded}结果公示`, {
      when: settings.some(({ haveWinBidResultAnnounce }) => isOne(haveWinBidResultAnnounce)),
      ask: () => listAnyway(purchaseExecuteApi.getAnnounceListForProjectWorkBench<Released[]>({ purchaseProjectId })),
      rows: [...sectionNames, ['公示状态', 'status', exactCode(RESULT_STATUS)], ['公示开始时间', 'startTime', time]],
      links: (result) => details('winBidResultAnnounce', result),
    }),
    certificates(AT_AWARD, step),
    listBlock(`${awarded}通知书`, {
      ask: () => listAnyway(purchaseExecuteApi.getWinNoticeListForProjectWorkBench<Notice[]>({ purchaseProjectId })),
      rows: [
        ...sectionNames,
        [`${awarded}单位`, 'bidderNames'],
        ['公示状态', 'status', exactCode(RESULT_STATUS)],
        ['发送时间', 'issueTime', time],
      ],
      links: (notice) => details('winBidResultNotice', notice),
    }),
  ]
}
