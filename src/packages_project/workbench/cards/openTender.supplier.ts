import { OPEN_STATUS } from '@/domain/evaluation'
import { openingWord } from '@/domain/words'
import { code, time } from '@/records'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { one } from '../blocks'
import { given } from '../replies'
import { supplierCard } from '../stepCard'

interface Opening {
  noticeName?: string
  purchaseProjectTypeName?: string
  purchaseModeName?: string
  status?: number
  bidOpenTime?: number
  /** The envelope that is being opened. */
  bidOpenStage?: number
}

const BY_QUOTATION = 2

/** The opening as a supplier follows it. */
export default supplierCard(
  {
    opening: ({ base: { bidSectionId, projectStage } }) =>
      given(purchaseExecuteApi.getOpenBidInfo<Opening>({ bidSectionId, projectStage })),
  },
  ({ opening }, { base, settings: { evaluationMode, doubleEnvelope } }) => {
    const word = openingWord(base, '开启')
    const isOpened = evaluationMode !== BY_QUOTATION
    return one(word, opening, [
      ['公告名称', 'noticeName'],
      ['项目类型', 'purchaseProjectTypeName'],
      ['采购方式', 'purchaseModeName'],
      isOpened && [`${word}状态`, 'status', code(OPEN_STATUS)],
      isOpened && [`${word}时间`, 'bidOpenTime', time],
      !!doubleEnvelope && ['当前状态', 'bidOpenStage', (envelope) => (envelope === 1 ? '第一信封' : '第二信封')],
    ])
  },
)
