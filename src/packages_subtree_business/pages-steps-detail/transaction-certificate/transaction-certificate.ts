import { listFiles } from '@/components/files/listFiles'
import { replaceScreen, topScreen } from '@/kit'
import { nothing, pdf, pdfPage, recordScreen, type DetailPageParams } from '@/records'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { openViewer } from '@/session'

/**
 * Opens the signed certificate of a section in place of this screen. Inside another screen it shows the certificate. If
 * there is none, it says so.
 */
export default recordScreen({
  approval: 'none',
  record: async ({ bidSectionId, businessType, isComponent }: DetailPageParams<'businessType' | 'isComponent'>) => {
    const here = topScreen()
    const pathId = await accepted(purchaseExecuteApi.getCertificate<string>({ bidSectionId, businessType }))
    const [certificate] = pathId ? await listFiles({ pathId }) : []
    // Whoever has left meanwhile may be deciding on something else.
    const isLeading = !isComponent && topScreen() === here
    if (certificate && isLeading) openViewer(pdfPage(certificate.downLoadUrl), {}, replaceScreen)
    return { address: certificate?.downLoadUrl }
  },
  view: ({ address }) => pdf(address) || nothing('暂无数据'),
})
