import { files, nothing, pdf, recordScreen } from '@/records'
import { accepted } from '@/server/accepted'
import { saasPingbiaoApi } from '@/server/api/saasPingbiaoApi'

const ATTACHMENTS = 28

interface Document {
  /** The id of the group of attachments. */
  fileId?: string
  /** The address of the report. */
  downLoadUrl?: string
}

const part =
  (fileType: number | '') =>
  async ({ businessId }: { businessId?: string }) =>
    (await accepted(saasPingbiaoApi.ptFileCheck<Document | null>({ fileId: businessId, fileType }))) ?? {}

/** An evaluation report: the document itself, and its attachments. */
export const evaluationReport = recordScreen({
  atOnce: 'all',
  more: { attachments: part(ATTACHMENTS), report: part('') },
  view: (_, { attachments, report }) => [
    attachments?.fileId && files(attachments.fileId),
    pdf(report?.downLoadUrl),
    attachments && report && !attachments.fileId && !report.downLoadUrl && nothing(),
  ],
})
