import { h } from 'vue'
import { codes } from '@/domain/codes'
import { isCompete } from '@/domain/purchaseMode'
import { evaluationWord } from '@/domain/words'
import { card, code, time, yuanUnit } from '@/records'
import { ifAccepted, listIfAccepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { saasPingbiaoApi } from '@/server/api/saasPingbiaoApi'
import { session } from '@/session'
import { ofSection } from '../asking'
import { counted, linksOf, one } from '../blocks'
import { atDesk } from '../links'
import { given, recordOf } from '../replies'
import PriceDetails from '../PriceDetails.vue'
import { supplierCard } from '../stepCard'

interface Evaluation {
  clarifyNum?: number
  clarifiedNum?: number
  bidEvaluationStartTime?: number
  proposeQuestionTime?: number
}

interface Bidding {
  status?: number
  /** 1 for the section as a whole, 2 line by line. */
  competeType?: number
  quote?: number
  startTime?: number
  endTime?: number
}

interface Round {
  backBidDto?: { backBidRound?: number; deadline?: string | number }
}

const BIDDING_STATUS = codes([1, '未开始'], [2, '竞价中'], [3, '竞价结束'], [4, '竞价失败'])
const BY_QUOTATION = 2
const [AS_WHOLE, BY_LINE] = [1, 2]

/** The evaluation as a supplier follows it, or the online bidding in which the supplier takes part. */
export default supplierCard(
  {
    bidding: ofSection(given<Bidding>, purchaseExecuteApi.getCompeteInfo, ({ base }) => isCompete(base)),
    async evaluation({ base, settings }) {
      if (isCompete(base) || (await settings).evaluationMode === BY_QUOTATION) return undefined
      const { bidSectionId, projectStage } = base
      return recordOf(purchaseExecuteApi.getEvaluationInfo<Evaluation>({ bidSectionId, projectStage }))
    },
    async rounds({ base, settings }) {
      const tbrId = session.user.get()?.subjectInfo?.id
      if (!tbrId || !(await settings).backBidStatus) return undefined
      const asked = { zbStage: base.qualificationExaminationType, ptBdId: base.bidSectionId }
      const evaluated = await ifAccepted(saasPingbiaoApi.findBdByPtBdId<{ id: string }>(asked))
      return evaluated && listIfAccepted(saasPingbiaoApi.findTbrBackBidByTbrId<Round[]>({ tbrId, bdId: evaluated.id }))
    },
  },
  ({ bidding, evaluation, rounds }, { base, settings: { evaluationMode, backBidStatus } }) => {
    if (evaluationMode === BY_QUOTATION) return card('报价大厅', linksOf(atDesk('在线报价')))
    const word = evaluationWord(base)
    const { competeType, quote } = bidding ?? {}
    return [
      isCompete(base)
        ? one(
            word,
            bidding,
            [
              [`${word}开始时间`, 'startTime', time],
              ['竞价状态', 'status', code(BIDDING_STATUS)],
              ['我的报价', () => competeType === AS_WHOLE && !!quote && yuanUnit(quote)],
              [`${word}结束时间`, 'endTime', time],
            ],
            competeType === BY_LINE && h(PriceDetails, { bidSectionId: base.bidSectionId }),
          )
        : one(word, evaluation, [
            ['待澄清问题', 'clarifyNum', counted(' 个')],
            ['已澄清问题', 'clarifiedNum', counted(' 个')],
            [`${word}开始时间`, 'bidEvaluationStartTime', time],
            ['最新答疑提出时间', 'proposeQuestionTime', time],
          ]),
      !!backBidStatus &&
        card(
          '竞价',
          rounds?.map(({ backBidDto }) =>
            one('', backBidDto, [
              ['二次回标次数', 'backBidRound'],
              ['二次回标截止时间', 'deadline', (until) => (Number(until) ? time(until) : until)],
            ]),
          ),
        ),
    ]
  },
)
