import { recordScreen, rows, viewGroup } from '@/records'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'

/** The certificate can change at any time, so each tap loads it. */
export default recordScreen({
  approval: 'none',
  view: (_, __, { bidSectionId }) =>
    rows('', {}, [
      [
        '交易证明书',
        () =>
          viewGroup('查看交易证明书', async () => {
            const call = purchaseExecuteApi.getTransactionCertificateInfo({ bidSectionId })
            return (await accepted(call))?.certFileId
          }),
      ],
    ]),
})
