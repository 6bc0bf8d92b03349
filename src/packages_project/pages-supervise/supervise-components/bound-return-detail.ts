import { BONDS_RETURNED } from '@/domain/bonds'
import { businessRoute } from '@/domain/businessRoutes'
import { code, figure, link, recordScreen, rows, type DetailPageParams } from '@/records'
import { acceptedAnyway } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'

interface BondReturnSummary {
  id?: string
  returnStatus?: number
  returnAllCount?: number
  returnedCount?: number
}

/** How many suppliers of a section have their bid bond back. */
export default recordScreen({
  approval: 'none',
  record: ({ bidSectionId }) =>
    acceptedAnyway(purchaseExecuteApi.returnGetBidBondReturnForSupervision<BondReturnSummary>({ bidSectionId })),
  view: (returned: BondReturnSummary, _, { bidSectionId, prefix }: DetailPageParams<'prefix'>) =>
    rows('保证金退还', returned, [
      ['状态', 'returnStatus', code(BONDS_RETURNED)],
      ['供应商家数', 'returnAllCount', figure],
      ['退还家数', 'returnedCount', figure],
      [
        '保证金退还',
        ({ id: businessId }) =>
          link('查看', businessRoute('bidBondReturnList')!.path!, {
            ...{ businessId, bidSectionId, prefix },
            detailTitle: '保证金退还列表',
          }),
      ],
    ]),
})
