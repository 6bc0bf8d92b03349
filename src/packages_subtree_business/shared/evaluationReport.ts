import { files, nothing, pdf, recordScreen } from '@/records'
import { accepted } from '@/server/accepted'
import { saasPingbiaoApi } from '@/server/api/saasPingbiaoApi'

const ATTACHMENTS = 28

interface Document {
  /** The group of the attachments. */
  fileId?: string
  /** Where the report itself lies. */
  downLoadUrl?: string
}

const part =
  (fileType: number | '') =>
  async ({ businessId }: { businessId?: string }) =>
    (await accepted(saasPingbiaoApi.ptFileCheck<Document | null>({ fileId: businessId, fileType }))) ?? {}

/** A report of the evaluation: its attachments, and the document itself in the page. */
export const evaluationReport = recordScreen({
  atOnce: 'all',
  more: { attachments: part(ATTACHMENTS), report: part('') },
  view: (_, { attachments, report }) => [
    attachments?.fileId && files(attachments.fileId),
    pdf(report?.downLoadUrl),
    attachments && report && !attachments.fileId && !report.downLoadUrl && nothing(),
  ],
})
