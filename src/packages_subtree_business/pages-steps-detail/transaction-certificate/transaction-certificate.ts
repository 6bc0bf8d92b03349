import { listFiles } from '@/components/files/listFiles'
import { replaceScreen } from '@/kit'
import { nothing, pdf, pdfPage, recordScreen, type DetailParams } from '@/records'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { openViewer } from '@/session'

/**
 * Leads on to the signed certificate of a section. Inside another screen it shows it; where there is none it stays, and
 * says so.
 */
export default recordScreen({
  approval: 'none',
  record: async ({ bidSectionId, businessType, isComponent }: DetailParams<'businessType' | 'isComponent'>) => {
    const pathId = await accepted(purchaseExecuteApi.getCertificate<string>({ bidSectionId, businessType }))
    const [certificate] = pathId ? await listFiles({ pathId }) : []
    if (certificate && !isComponent) openViewer(pdfPage(certificate.downLoadUrl), {}, replaceScreen)
    return { address: certificate?.downLoadUrl }
  },
  view: ({ address }) => pdf(address) || nothing('暂无数据'),
})
