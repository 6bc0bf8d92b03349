import type { ProcessSettings } from '@/domain/services/processControl'
import { blocks, card, files, recordScreen, yuan, type DetailPageParams } from '@/records'
import { acceptedList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isOne } from '@/values'
import { lastPrice, quotedMaterialRows, quoteState, type QuotedMaterial } from '../../quotedMaterials'

interface OnlineQuotation {
  bidderName?: string
  finalPrice?: number
  quoteRemark?: string
  technicalBidId?: string
  quotedPrice?: number
  attachmentId?: string
  matterInfoList?: QuotedMaterial[] | null
}

const materials = ({ matterInfoList }: OnlineQuotation) =>
  card('物料明细', blocks('', matterInfoList ?? [], quotedMaterialRows))

/** What suppliers have quoted online for a section. */
export default recordScreen({
  approval: 'none',
  record: ({ bidSectionId, prefix }: DetailPageParams<'prefix'>) =>
    acceptedList(purchaseExecuteApi.getOpenBidDocInfo<OnlineQuotation[]>({ bidSectionId }, { identity: prefix })),
  view: (quotations, _, { isShowNode }: DetailPageParams<{ isShowNode: ProcessSettings }>) =>
    blocks(
      '',
      quotations,
      [
        ['供应商名称', 'bidderName'],
        ['总报价(元)', (quote) => yuan(lastPrice(quote))],
        ['报价说明', 'quoteRemark'],
        ['报价文件', 'technicalBidId', files],
        quoteState,
        ['附件', 'attachmentId', files],
      ],
      {
        details: isOne(isShowNode?.haveProjectDetail)
          ? { text: '查看详情', title: '物料明细', view: materials }
          : undefined,
      },
    ),
})
