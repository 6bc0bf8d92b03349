import { codes } from '@/domain/codes'
import { blocks, code, files, recordScreen, type DetailPageParams } from '@/records'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { timestampToDate } from '@/values'
import { EMPTY, getSolicitation, solicitationCard } from '../../shared/solicitation'

interface Result {
  bidderName?: string
  trialStatus?: number
  actualTrialEndTime?: number
  remark?: string
  fileId?: string
}

const RESULTS = codes([1, '入围'], [3, '未入围'])

export default recordScreen({
  record: ({ bidSectionId }: DetailPageParams) =>
    accepted(
      purchaseExecuteApi.fetchSupplierSolicitationTrailResultInfo<{ detailDtos?: Result[] | null }>({ bidSectionId }),
    ),
  more: { solicitation: getSolicitation },
  view: ({ detailDtos }, { solicitation }) => [
    solicitationCard(solicitation),
    blocks(
      '试用结果',
      detailDtos ?? [],
      [
        ['供应商名称', 'bidderName'],
        ['试用结果', 'trialStatus', code(RESULTS)],
        ['实际使用截止时间', 'actualTrialEndTime', timestampToDate],
        ['备注', 'remark'],
        ['附件', 'fileId', files],
      ],
      EMPTY,
    ),
  ],
})
