import { OPEN_STATUS, quotesOnline } from '@/domain/evaluation'
import { openingWord } from '@/domain/words'
import { code, time } from '@/records'
import { recordAnyway } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isOne, isPresent } from '@/values'
import { recordBlock } from '../blocks'
import type { SupplierStep } from '../facts'

interface Opening {
  noticeName?: string
  purchaseProjectTypeName?: string
  purchaseModeName?: string
  status?: number
  bidOpenTime?: number
  /** The number of the envelope that is being opened. */
  bidOpenStage?: number
}

/** The opening as a supplier follows it. */
export default function openTender({ base, settings }: SupplierStep) {
  const { bidSectionId, projectStage } = base
  const word = openingWord(base, '开启')
  const isOpened = !quotesOnline(base, settings)
  return [
    recordBlock(word, {
      ask: () => recordAnyway(purchaseExecuteApi.getOpenBidInfo<Opening>({ bidSectionId, projectStage })),
      rows: [
        ['公告名称', 'noticeName'],
        ['项目类型', 'purchaseProjectTypeName'],
        ['采购方式', 'purchaseModeName'],
        isOpened && [`${word}状态`, 'status', code(OPEN_STATUS)],
        isOpened && [`${word}时间`, 'bidOpenTime', time],
        isOne(settings.doubleEnvelope) && [
          '当前状态',
          'bidOpenStage',
          (envelope) => isPresent(envelope) && (isOne(envelope) ? '第一信封' : '第二信封'),
        ],
      ],
    }),
  ]
}
