import { h } from 'vue'
import { codes } from '@/domain/codes'
import { BIDDING_BY_MATERIAL, quotesOnline } from '@/domain/evaluation'
import { isCompete } from '@/domain/purchaseMode'
import { evaluationWord } from '@/domain/words'
import { code, time, yuanUnit } from '@/records'
import { accepted, acceptedList, acceptedRecord, recordAnyway } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { saasPingbiaoApi } from '@/server/api/saasPingbiaoApi'
import { session } from '@/session'
import { isOne } from '@/values'
import { block, counted, recordBlock, rowsOf } from '../blocks'
import type { SupplierStep } from '../facts'
import { atDesk } from '../links'
import PriceDetails from '../PriceDetails.vue'
import { withBiddingState } from '../shared/evaluations'

interface Evaluation {
  clarifyNum?: number
  clarifiedNum?: number
  bidEvaluationStartTime?: number
  proposeQuestionTime?: number
}

interface Bidding {
  status?: number
  /** 1: for the whole section; 2: for each material. */
  competeType?: number
  quote?: number
  startTime?: number
  endTime?: number
}

interface Round {
  backBidDto?: { backBidRound?: number; deadline?: string | number }
}

const BIDDING_STATUS = codes([1, '未开始'], [2, '竞价中'], [3, '竞价结束'], [4, '竞价失败'])

/** The evaluation as a supplier follows it, or the online bidding in which the supplier takes part. */
export default function evalTender({ base, settings }: SupplierStep) {
  if (quotesOnline(base, settings))
    return [block('报价大厅', { ask: async () => ({}), links: () => atDesk('在线报价') })]

  const { bidSectionId, projectStage, qualificationExaminationType } = base
  const word = evaluationWord(base)
  return [
    recordBlock(word, {
      when: isCompete(base),
      ask: () => {
        const bidding = recordAnyway(purchaseExecuteApi.getCompeteInfo<Bidding>({ bidSectionId }))
        return withBiddingState(bidding, base, code(BIDDING_STATUS))
      },
      rows: [
        [`${word}开始时间`, 'startTime', time],
        ['竞价状态', 'state'],
        ['我的报价', ({ competeType, quote }) => isOne(competeType) && !!quote && yuanUnit(quote)],
        [`${word}结束时间`, 'endTime', time],
      ],
      links: ({ competeType }) => Number(competeType) === BIDDING_BY_MATERIAL && h(PriceDetails, { bidSectionId }),
    }),
    recordBlock(word, {
      when: !isCompete(base),
      ask: () => acceptedRecord(purchaseExecuteApi.getEvaluationInfo<Evaluation>({ bidSectionId, projectStage })),
      rows: [
        ['待澄清问题', 'clarifyNum', counted(' 个')],
        ['已澄清问题', 'clarifiedNum', counted(' 个')],
        [`${word}开始时间`, 'bidEvaluationStartTime', time],
        ['最新答疑提出时间', 'proposeQuestionTime', time],
      ],
    }),
    block('竞价', {
      when: !!Number(settings.backBidStatus),
      ask: async () => {
        const tbrId = session.user.get()?.subjectInfo?.id
        const query = { zbStage: qualificationExaminationType, ptBdId: bidSectionId }
        const section = tbrId && (await accepted(saasPingbiaoApi.findBdByPtBdId(query)))
        if (!section) return []
        return acceptedList(saasPingbiaoApi.findTbrBackBidByTbrId<Round[]>({ tbrId, bdId: section.id }))
      },
      show: (rounds) =>
        rounds.map(({ backBidDto }) =>
          rowsOf(backBidDto ?? {}, [
            ['二次回标次数', 'backBidRound'],
            ['二次回标截止时间', 'deadline', (until) => (Number(until) ? time(until) : until)],
          ]),
        ),
    }),
  ]
}
