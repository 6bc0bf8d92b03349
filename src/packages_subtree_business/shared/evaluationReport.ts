import { files, pdf, recordScreen } from '@/records'
import { ifAccepted } from '@/server/accepted'
import { saasPingbiaoApi } from '@/server/api/saasPingbiaoApi'

const ATTACHMENTS = 28

interface Document {
  /** The id of the group of attachments. */
  fileId?: string
  /** The address of the report. */
  downLoadUrl?: string
}

/** An evaluation report: the document itself, and its attachments. Either is a report. */
export const evaluationReport = recordScreen({
  atOnce: 'all',
  async record({ businessId: fileId }) {
    // For a file that a report doesn't have, the platform can refuse the check. The other one is still there to read.
    const ask = (fileType: number | '') =>
      ifAccepted(saasPingbiaoApi.ptFileCheck<Document | null>({ fileId, fileType }))
    const [attachments, document] = await Promise.all([ask(ATTACHMENTS), ask('')])
    const report = { group: attachments?.fileId, address: document?.downLoadUrl }
    return report.group || report.address ? report : undefined
  },
  view: ({ group, address }) => [group && files(group), pdf(address)],
})
