import { businessOptionSets } from '@/domain/optionSets'
import { blocks, exactCode, recordScreen, time } from '@/records'
import { accepted, wholeList } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import inventoryClarify from './inventory-clarify'

interface Change {
  id: string
  title?: string
  issueTime?: number
  /** Holds "1" when the bill of quantities changed, "2" when the control price did, and "3" for the base price. */
  type?: string | number
  status?: number
}

const DOCUMENTS = ['工程量清单', '控制价文件', '标底文件']
const changed = (type: unknown) =>
  DOCUMENTS.filter((_, index) => String(type ?? '').includes(String(index + 1))).join('、')

export default recordScreen({
  approval: 'none',
  record: ({ bidSectionId }) =>
    accepted(
      wholeList(purchaseExecuteApi.getInventoryControlChangeByBidSectionId<{ list?: Change[] }>, { bidSectionId }),
    ),
  view: ({ list }) =>
    blocks(
      '',
      list ?? [],
      [
        ['变更澄清标题', 'title'],
        ['发布时间', 'issueTime', time],
        ['变更澄清类型', 'type', changed],
        ['状态', 'status', exactCode(businessOptionSets.inventoryStatus)],
      ],
      {
        empty: '暂无数据',
        details: {
          text: '查看',
          title: '变更澄清详情',
          screen: inventoryClarify,
          props: ({ id }) => ({ businessId: id }),
        },
      },
    ),
})
