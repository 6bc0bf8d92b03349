import { files, nothing, pdf, recordScreen } from '@/records'
import { accepted, ifAccepted } from '@/server/accepted'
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
  atOnce: 'record',
  async record({ businessId: fileId }) {
    const check = (fileType: number | '') => saasPingbiaoApi.ptFileCheck<Document | null>({ fileId, fileType })
    const ofDocument = check('')
    // For a file that a report doesn't have, the platform can refuse the check. The other one is still there to read.
    const [attachments, document] = await Promise.all([ifAccepted(check(ATTACHMENTS)), ifAccepted(ofDocument)])
    const report = { group: attachments?.fileId, address: document?.downLoadUrl }
    // A refusal says why there is nothing to read.
    if (!report.group && !report.address) await accepted(ofDocument)
    return report
  },
  view: ({ group, address }) => (group || address ? [group && files(group), pdf(address)] : nothing()),
})
