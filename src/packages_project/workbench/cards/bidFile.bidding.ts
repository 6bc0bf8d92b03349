import { YIYI_FLOW_STATUS } from '@/domain/disputes'
import { docType, INVENTORY_STATUS, TENDER_DOC_STATUS } from '@/domain/documents'
import { code, time, yesNo, type Row } from '@/records'
import { acceptedRecord } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import type { Inventory } from '@/server/api/purchaseExecuteReplies'
import { isOne, once } from '@/values'
import { block, counted, factsOf, price, recordBlock, rowsOf } from '../blocks'
import type { BiddingStep } from '../facts'
import { details, stepLink } from '../links'
import { docCode, DOCUMENT, signatures } from '../shared/documents'
import { questions } from '../shared/questions'

interface Disputes {
  dissentStartTime?: number
  dissentEndTime?: number
  makeDissentCount?: number
  signDissentCount?: number
  replyDissentCount?: number
  projectStatus?: number
}

const TITLE = '招标/采购文件'

const inventory = (label: string): Row<Inventory>[] => [
  [label, 'fileName'],
  ['文件状态', 'status', code(INVENTORY_STATUS)],
  ['发布时间', 'issueTime', time],
]

/** The procurement document of one bid section. */
export default function bidFile({ base, settings }: BiddingStep) {
  const { bidSectionId } = base
  const { haveBillOfQuantities, needControlPrice, downloadStatusShow } = settings
  const document = once(() =>
    acceptedRecord(purchaseExecuteApi.queryTenderDocInfoByBidSectionId({ bidSectionId, docType: docType(base) })),
  )
  return [
    recordBlock(TITLE, {
      ask: document,
      rows: ({ sellDoc, useBraidTool }) => [
        [TITLE, isOne(useBraidTool) ? 'braidFileName' : 'fileName'],
        ...signatures({ withReason: true }),
        ['文件状态', 'status', code(TENDER_DOC_STATUS)],
        ['是否出售', 'sellDoc', yesNo],
        isOne(sellDoc) && ['标书价格', 'docPrice', price],
        ['变更补遗', 'changeTotal', counted(' 次')],
        isOne(sellDoc) && ['购买家数', 'purchaseTotal', counted(' 次')],
        [isOne(sellDoc) ? '购买开始时间' : '下载开始时间', 'docGetStartTime', time],
        [isOne(sellDoc) ? '购买截止时间' : '下载截止时间', 'docGetEndTime', time],
        !isOne(sellDoc) && ['下载家数', 'downloadNum', counted(' 次')],
      ],
      links: (record) => [
        stepLink(`查看${TITLE}`, docCode(base), record),
        !!record.id &&
          downloadStatusShow === 0 &&
          stepLink(isOne(record.sellDoc) ? '查看文件发售情况' : '查看文件下载情况', 'fileSaleDetailDoc', {
            ...record,
            sellDoc: isOne(record.sellDoc) ? 1 : 0,
          }),
      ],
    }),
    block('工程/控制价清单', {
      when: isOne(haveBillOfQuantities) || isOne(needControlPrice),
      ask: () => acceptedRecord(purchaseExecuteApi.getInventoryDocByBidSectionId({ bidSectionId })),
      show: (inventories) => [
        isOne(haveBillOfQuantities) && rowsOf(inventories.inventoryDocVO ?? {}, inventory('工程量清单')),
        isOne(needControlPrice) && rowsOf(inventories.tenderPriceControlVO ?? {}, inventory('控制价清单')),
      ],
      links: (inventories) => details('inventoryTenderPriceControl', inventories),
    }),
    questions(base, DOCUMENT, async () => ({ tenderDocId: (await document()).id, detailTitle: '查看澄清答疑' })),
    block('异议管理', {
      ask: () => {
        const disputes = purchaseExecuteApi.getDissentInfoForBidWorkBench<Disputes>({
          bidSectionId,
          type: docType(base),
        })
        return Promise.all([acceptedRecord(disputes), document()])
      },
      show: ([disputes]) =>
        factsOf(disputes, [
          ['异议开始时间', 'dissentStartTime', time],
          ['异议截止时间', 'dissentEndTime', time],
          ['提出异议', 'makeDissentCount', counted('个')],
          ['已签收异议', 'signDissentCount', counted('个')],
          ['已答复异议', 'replyDissentCount', counted('个')],
          ['流程状态', 'projectStatus', code(YIYI_FLOW_STATUS)],
        ]),
      links: ([, { id: tenderDocId }]) =>
        details('dissentManageList', { tenderDocId, bidSectionId, matterType: DOCUMENT, detailTitle: '查看异议' }),
    }),
  ]
}
