import { replaceScreen } from '@/kit'
import { firstPage, nothing, recordScreen, type DetailParams } from '@/records'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { openViewer } from '@/session'

/** Leads on to the signed certificate of a section; only where there is none the screen stays, and says so. */
export default recordScreen({
  approval: 'none',
  record: async ({ bidSectionId, businessType }: DetailParams<'businessType'>) => {
    const group = await accepted(purchaseExecuteApi.getCertificate<string>({ bidSectionId, businessType }))
    const page = await firstPage(group)
    if (page) openViewer(page, {}, replaceScreen)
    return {}
  },
  view: () => nothing('暂无数据'),
})
