import { blocks, files, minute, recordScreen, rows, type DetailPageParams } from '@/records'
import { acceptedAnyway, wholeListAnyway } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { isOne, lookUp } from '@/values'
import { getSection, sectionCard } from './section'

interface Document {
  fileId?: string
}

interface Change {
  /** 1 the bill of quantities, 2 the control price. Where both have changed, it can hold both codes, as in "1,2". */
  type?: number | string
  inventoryFileId?: string
  controlPriceFileId?: string
  issuetime?: number
}

type Params = DetailPageParams<'fileType'>

const { getInventoryDocById, getTenderPriceControlById, getInventoryControlChangeByBidSectionId } = purchaseExecuteApi

/** The bill of quantities and the control price, by the name with which this screen is opened. */
const KINDS: Record<string, { name: string; changed: string; type: string; ask: typeof getInventoryDocById }> = {
  inventory: { name: '工程量清单文件', changed: '工程量清单', type: '1', ask: getInventoryDocById },
  tenderPriceControl: { name: '控制价文件', changed: '控制价文件', type: '2', ask: getTenderPriceControlById },
}
const kindOf = ({ fileType }: Params) => lookUp(KINDS, fileType)

/** The bill of quantities or the control price of a section. */
export default recordScreen({
  title: (params) => kindOf(params)?.name ?? KINDS.tenderPriceControl!.name,
  approval: 'none',
  async record(params: Params): Promise<Document> {
    const kind = kindOf(params)
    return (kind && (await acceptedAnyway(kind.ask<Document | null>({ id: params.id })))) ?? {}
  },
  more: {
    section: getSection,
    async changes(params: Params) {
      const { type } = kindOf(params) ?? {}
      if (!type) return []
      const query = { bidSectionId: params.bidSectionId, type }
      return wholeListAnyway(getInventoryControlChangeByBidSectionId<{ list?: Change[] }>, query)
    },
  },
  view(document, { section, changes }, params) {
    const kind = kindOf(params)
    const isOfBill = ({ type }: Change) =>
      isOne(type) || (kind === KINDS.inventory && String(type).split(',').includes('1'))
    return [
      sectionCard('项目信息', section),
      kind && rows(`下载${kind.name}`, document, [[kind.name, 'fileId', files]]),
      blocks('变更/补遗文件记录', changes, [
        ['变更类型', () => kind?.changed],
        ['附件名称', (change) => files(isOfBill(change) ? change.inventoryFileId : change.controlPriceFileId)],
        ['发布时间', 'issuetime', minute],
      ]),
    ]
  },
})
