import { YIYI_FLOW_STATUS } from '@/domain/disputes'
import { INVENTORY_STATUS, TENDER_DOC_STATUS } from '@/domain/documents'
import { card, code, time, yesNo, type Row } from '@/records'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { counted, one, price } from '../blocks'
import { details, link } from '../links'
import { recordOf } from '../replies'
import { docType, DOCUMENT, signatures, type Signed } from '../shared/documents'
import { questions, questionsAbout } from '../shared/questions'
import { biddingCard } from '../stepCard'

interface TenderDoc extends Signed {
  id?: string
  fileName?: string
  useBraidTool?: boolean
  braidFileName?: string
  status?: number
  sellDoc?: boolean
  docPrice?: number
  changeTotal?: number
  purchaseTotal?: number
  downloadNum?: number
  docGetStartTime?: number
  docGetEndTime?: number
}

interface Inventory {
  fileName?: string
  status?: number
  issueTime?: number
}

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
export default biddingCard(
  {
    document: ({ base }) =>
      recordOf(
        purchaseExecuteApi.queryTenderDocInfoByBidSectionId<TenderDoc>({
          bidSectionId: base.bidSectionId,
          docType: docType(base),
        }),
      ),
    async inventories({ base: { bidSectionId }, settings }) {
      const { haveBillOfQuantities, needControlPrice } = await settings
      if (!haveBillOfQuantities && !needControlPrice) return undefined
      return recordOf(
        purchaseExecuteApi.getInventoryDocByBidSectionId<{
          inventoryDocVO?: Inventory
          tenderPriceControlVO?: Inventory
        }>({ bidSectionId }),
      )
    },
    asked: questionsAbout(DOCUMENT),
    disputes: ({ base }) =>
      recordOf(
        purchaseExecuteApi.getDissentInfoForBidWorkBench<Disputes>({
          bidSectionId: base.bidSectionId,
          type: docType(base),
        }),
      ),
  },
  ({ document, inventories, asked, disputes }, { base, settings }) => {
    const { id, sellDoc, useBraidTool }: TenderDoc = document ?? {}
    const { haveBillOfQuantities, needControlPrice, downloadStatusShow } = settings
    const about = { tenderDocId: id, bidSectionId: base.bidSectionId, matterType: DOCUMENT }
    return [
      one(
        TITLE,
        document,
        [
          [TITLE, useBraidTool ? 'braidFileName' : 'fileName'],
          ...signatures({ withReason: true }),
          ['文件状态', 'status', code(TENDER_DOC_STATUS)],
          ['是否出售', 'sellDoc', yesNo],
          sellDoc && ['标书价格', 'docPrice', price],
          ['变更补遗', 'changeTotal', counted(' 次')],
          sellDoc && ['购买家数', 'purchaseTotal', counted(' 次')],
          [sellDoc === true ? '购买开始时间' : '下载开始时间', 'docGetStartTime', time],
          [sellDoc === true ? '购买截止时间' : '下载截止时间', 'docGetEndTime', time],
          !sellDoc && ['下载家数', 'downloadNum', counted(' 次')],
        ],
        link(`查看${TITLE}`, 'tenderDoc', document),
        downloadStatusShow === 0 &&
          link(sellDoc ? '查看文件发售情况' : '查看文件下载情况', 'fileSaleDetailDoc', {
            ...document,
            sellDoc: sellDoc ? 1 : 0,
          }),
      ),
      !!(haveBillOfQuantities || needControlPrice) &&
        card('工程/控制价清单', [
          !!haveBillOfQuantities && one('', inventories?.inventoryDocVO, inventory('工程量清单')),
          one(
            '',
            inventories && (inventories.tenderPriceControlVO ?? {}),
            needControlPrice ? inventory('控制价清单') : [],
            details('inventoryTenderPriceControl', inventories),
          ),
        ]),
      questions(asked, { ...about, detailTitle: '查看澄清答疑' }),
      one(
        '异议管理',
        disputes,
        [
          ['异议开始时间', 'dissentStartTime', time],
          ['异议截止时间', 'dissentEndTime', time],
          ['提出异议', 'makeDissentCount', counted('个')],
          ['已签收异议', 'signDissentCount', counted('个')],
          ['已答复异议', 'replyDissentCount', counted('个')],
          ['流程状态', 'projectStatus', code(YIYI_FLOW_STATUS)],
        ],
        details('dissentManageList', { ...about, detailTitle: '查看异议' }),
      ),
    ]
  },
)
