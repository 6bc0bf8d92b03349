import { h, type VNodeChild } from 'vue'
import QkCard from '@/components/rows/QkCard.vue'
import { TENDER_DOC_CHANGE_STATUS, TENDER_DOC_CHANGE_TYPE } from '@/domain/documents'
import { isYuShenStage, type PurchaseFacts } from '@/domain/purchaseMode'
import { code, time, type Row } from '@/records'
import { acceptedList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import type { TenderDocChange } from '@/server/api/purchaseExecuteReplies'
import { listBlock, type Block } from '../blocks'
import { details } from '../links'
import StepBlocks from '../StepBlocks'
import { DOCUMENT, LETTER, NOTICE, signatures } from './documents'

/** The business codes of changes. They also lead to the approval record. */
const CODES = {
  [DOCUMENT]: 'tenderDocChangeAddendum',
  [NOTICE]: 'tenderNoticeDocChangeAddendum',
  [LETTER]: 'bidInviteLetterChangeAddendum',
} as const
const CODES_OF_PRE_QUALIFICATION = {
  ...CODES,
  [DOCUMENT]: 'preTenderDocChangeAddendum',
  [NOTICE]: 'preTenderNoticeChangeAddendum',
} as const

const rows: Row<TenderDocChange>[] = [
  ['变更澄清标题', 'title'],
  ['发布时间', 'auditTime', time],
  ['变更澄清类型', 'type', code(TENDER_DOC_CHANGE_TYPE)],
  ['状态', 'status', code(TENDER_DOC_CHANGE_STATUS)],
]

const rowsOfDocument = ({ versionNumber }: TenderDocChange): Row<TenderDocChange>[] => [
  ['变更标题', 'title'],
  !!versionNumber && ['版本号', () => `第${versionNumber}次`],
  ['发布时间', 'auditTime', time],
  ['变更澄清类型', 'type', code(TENDER_DOC_CHANGE_TYPE)],
  ['文件状态', 'status', code(TENDER_DOC_CHANGE_STATUS)],
  ...signatures(),
]

/** The changes and clarifications of a document. `action` is a button beside the title. */
export function changes(
  base: PurchaseFacts,
  matterType: keyof typeof CODES,
  tenderDocId: string | null | undefined,
  action?: () => VNodeChild,
): Block {
  const title = '变更澄清'
  const busType = (isYuShenStage(base) ? CODES_OF_PRE_QUALIFICATION : CODES)[matterType]
  const list = listBlock('', {
    ask: async () =>
      tenderDocId ? acceptedList(purchaseExecuteApi.getProjectTenderDocChangeList({ matterType, tenderDocId })) : [],
    rows: matterType === DOCUMENT ? rowsOfDocument : rows,
    links: (change) => details(busType, change),
  })
  const show = () =>
    h(QkCard, { title, isCollapse: true }, { default: () => h(StepBlocks, { blocks: [list] }), end: action })
  return { title, ask: async () => true, show }
}
