import { blocks, code, files, recordScreen, type DetailPageParams } from '@/records'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { EMPTY, getSolicitation, solicitationCard, SOLICITED } from '../../shared/solicitation'

interface SolicitationResultEntry {
  detailVOList?: { bidderName?: string; enterStatus?: number | null; fileId?: string }[] | null
}

const NOT_TAKEN = 3

export default recordScreen({
  record: ({ bidSectionId }: DetailPageParams) =>
    accepted(purchaseExecuteApi.fetchSupplierSolicitationResultEnterInfo<SolicitationResultEntry>({ bidSectionId })),
  more: { solicitation: getSolicitation },
  view: (entry, { solicitation }) => [
    solicitationCard(solicitation),
    blocks(
      '供应商征集结果',
      entry.detailVOList ?? [],
      [
        ['供应商名称', 'bidderName'],
        ['征集结果', ({ enterStatus }) => code(SOLICITED)(enterStatus || NOT_TAKEN)],
        ['附件', 'fileId', files],
      ],
      EMPTY,
    ),
  ],
})
