import { h, type VNodeChild } from 'vue'
import QkCard from '@/components/rows/QkCard.vue'
import { TENDER_DOC_CHANGE_STATUS, TENDER_DOC_CHANGE_TYPE } from '@/domain/documents'
import { code, nothing, time, type Row } from '@/records'
import { listIfAccepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { each } from '../blocks'
import { fetched } from '../fetched'
import { details } from '../links'
import { DOCUMENT, LETTER, NOTICE, signatures, type Signed } from './documents'

interface Change extends Signed {
  id: string
  title?: string
  versionNumber?: number
  auditTime?: number
  type?: number
  status?: number
}

const CODES = {
  [DOCUMENT]: 'tenderDocChangeAddendum',
  [NOTICE]: 'tenderNoticeDocChangeAddendum',
  [LETTER]: 'bidInviteLetterChangeAddendum',
}

const list = fetched(
  (asked: { matterType: keyof typeof CODES; tenderDocId: string }) =>
    listIfAccepted(purchaseExecuteApi.getProjectTenderDocChangeList<Change[]>(asked)),
  (changes, { matterType }) =>
    each('', changes, matterType === DOCUMENT ? rowsOfDocument : rows, (change) => details(CODES[matterType], change)),
)

const rows: Row<Change>[] = [
  ['变更澄清标题', 'title'],
  ['发布时间', 'auditTime', time],
  ['变更澄清类型', 'type', code(TENDER_DOC_CHANGE_TYPE)],
  ['状态', 'status', code(TENDER_DOC_CHANGE_STATUS)],
]

const rowsOfDocument = ({ versionNumber }: Change): Row<Change>[] => [
  ['变更标题', 'title'],
  !!versionNumber && ['版本号', () => `第${versionNumber}次`],
  ['发布时间', 'auditTime', time],
  ['变更澄清类型', 'type', code(TENDER_DOC_CHANGE_TYPE)],
  ['文件状态', 'status', code(TENDER_DOC_CHANGE_STATUS)],
  ...signatures(),
]

/** The changes and clarifications of a document: null where there is none. `action` stands beside the title. */
export const changesOf = (
  matterType: keyof typeof CODES,
  tenderDocId: string | null | undefined,
  action?: VNodeChild,
): VNodeChild =>
  h(
    QkCard,
    { title: '变更澄清', isCollapse: true },
    {
      default: () => (tenderDocId ? list({ matterType, tenderDocId }) : tenderDocId === null && nothing('暂无数据')),
      end: () => action,
    },
  )
