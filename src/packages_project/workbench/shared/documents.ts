import { TENDER_SIGNATURE_STATUS } from '@/domain/documents'
import { isYuShenStage, type PurchaseFacts } from '@/domain/purchaseMode'
import { code, type Row } from '@/records'

/** The business code of the procurement document. It also leads to the approval record. */
export const docCode = (base: PurchaseFacts) => (isYuShenStage(base) ? 'preTenderDoc' : 'tenderDoc')

/** The kinds of document that suppliers ask about, and that can be changed. */
export const DOCUMENT = 1
export const NOTICE = 2
export const LETTER = 3

export interface Signed {
  signatureStatus?: number
  tenderSignatureStatus?: number
  /** Why the purchaser refused to sign. */
  remark?: string | null
}

const REFUSED = 4

/** The rows about the signature of a document. `withReason`: also why the purchaser refused to sign. */
export const signatures = ({ withReason = false } = {}): Row<Signed>[] => [
  ['代理签章状态', 'signatureStatus', code(TENDER_SIGNATURE_STATUS)],
  [
    '采购人签章状态',
    ({ tenderSignatureStatus: status, remark }) =>
      withReason && Number(status) === REFUSED && remark
        ? `采购单位拒绝签章 （${remark}）`
        : code(TENDER_SIGNATURE_STATUS)(status),
  ],
]
