import Big from 'big.js'
import { codes } from '@/domain/codes'
import { blocks, card, exactCode, fact, figure, files, minute, recordScreen, rows, yuanUnit, type Row } from '@/records'
import { accepted, ifAccepted, listOf, wholeList } from '@/server/accepted'
import { orderManagerApi } from '@/server/api/orderManagerApi'
import { readJson } from '@/values'

interface PurchaseOrder {
  /** Where the order comes from. 1: a bid section; 2: a contract; 3: an enquiry. */
  relationType?: number | string
  relationCode?: string
  relationName?: string
  contractTypeName?: string
  contractAmount?: number
  contractEffectiveTime?: number
  contractEndTime?: number
  orderName?: string
  orderCode?: string
  purchaseType?: number
  orderType?: number
  status?: number
  projectUserName?: string
  purchaseName?: string
  contactName?: string
  contactPhone?: string
  currencyCH?: string
  supplierCorp?: string
  supplierName?: string
  supplierContactName?: string
  supplierContactPhone?: string
  fileId?: string
  remark?: string
  /** In yuan. */
  budgetAmount?: number
  /** Six shares with "|" between them. */
  percent?: string
  othenName?: string
  cacheId?: string
}

interface Receiver {
  consignee?: string
  consigneePhone?: string
  address?: string
  receiveTime?: number
}

interface Column {
  columnNameCH: string
  columnNameEN: string
}

type Goods = Record<string, string | number | undefined>

const DEFAULTS: PurchaseOrder = { relationType: 1, orderType: 1, currencyCH: '人民币', budgetAmount: 0 }
const PAYMENTS = ['预付款', '发货款', '到货款', '安装/调试款', '质保金/质保函', '其他']
const CONTRACT = 2

const STATES = codes(
  [1001, '待提交'],
  [1002, '待提交'],
  [1003, '待提交'],
  [1004, '待确认'],
  [1005, '已拒绝'],
  [1006, '执行中'],
  [1007, '执行中'],
  [1008, '执行中'],
  [1009, '执行中'],
  [9999, '已终止'],
)

/** A row for each part payment: when it is due, and its share of the price. Shares of 0 are left out. */
const sharesOf = ({ percent, othenName }: PurchaseOrder): Row<object>[] =>
  PAYMENTS.map((name, index): Row<object> => {
    const share = (percent ?? '').split('|')[index]
    const isOther = index === PAYMENTS.length - 1
    return !!share && share !== '0' && [`${(isOther && othenName) || name}%`, () => `${share}%`]
  }).filter(Boolean)

/** The goods of an order. Each row is JSON; a damaged one shows without values. The total needs all of them. */
async function getGoods(order: PurchaseOrder, unionId: string): Promise<Goods[]> {
  const id = order.cacheId || (await accepted(orderManagerApi.getListIdByListTable<string>()))
  const ask = orderManagerApi.zsPageXdInventory<{ list?: { rowValue?: string }[]; totalCount?: number } | null>
  const page = await accepted(wholeList(ask, { unionId, id, loadFromDB: true }))
  const all = listOf(page?.list)
  if (all.length < (page?.totalCount ?? 0)) throw new Error('货物清单不完整')
  return all.map(({ rowValue }) => readJson<Goods>(rowValue) ?? {})
}

/** Nothing where a price can't be read, such as "1,200.00": without that row the order would look cheaper than it is. */
function totalOf(goods: Goods[]): number | undefined {
  const add = (sum: Big, { amount, taxUnitPrice }: Goods) =>
    sum.plus(new Big(Number(amount ?? 0)).times(Number(taxUnitPrice ?? 0)))
  try {
    return goods.reduce(add, new Big(0)).toNumber()
  } catch {
    return undefined
  }
}

export default recordScreen({
  atOnce: 'all',
  record: ({ businessId: id }) => accepted(orderManagerApi.getOrder<PurchaseOrder>({ id })),
  more: {
    /** An order without goods needs none. */
    columns: async ({ businessId: unionId }, recordPromise: Promise<PurchaseOrder>) => {
      const definition = await ifAccepted(orderManagerApi.getDdColumn<{ colValue?: string }>({ unionId }))
      const columns = readJson<Column[]>(definition?.colValue)
      return columns ?? ((await getGoods(await recordPromise, unionId)).length ? undefined : [])
    },
    goods: async ({ businessId }, recordPromise: Promise<PurchaseOrder>) => getGoods(await recordPromise, businessId),
    /** Services are not delivered. */
    receiver: async ({ businessId: id }) => (await accepted(orderManagerApi.getSupplier<Receiver>({ id }))) ?? null,
  },
  view(record, { columns = [], goods, receiver = {} }) {
    const order = { ...DEFAULTS, ...record }
    const origin = { 1: '标段', 2: '合同' }[Number(order.relationType)] ?? '询单'
    const shares = sharesOf(order)
    return [
      rows('订单基本信息', order, [
        ['订单名称', 'orderName'],
        ['订单编号', 'orderCode'],
        [`${origin}编号`, 'relationCode'],
        [`${origin}名称`, 'relationName'],
        ...(Number(order.relationType) === CONTRACT ? contractRows : []),
        ['订单类型', 'purchaseType', exactCode(codes([1, '零星采购'], [2, '集中采购']))],
        ['订单种类', 'orderType', exactCode(codes([1, '货物'], [2, '服务']))],
        ['订单状态', 'status', exactCode(STATES)],
        ['项目组成员', 'projectUserName'],
        ['采购单位', 'purchaseName'],
        ['订单联系人', 'contactName'],
        ['订单联系人电话', 'contactPhone'],
        ['币种', 'currencyCH'],
        ['供应商编号', 'supplierCorp'],
        ['供应商名称', 'supplierName'],
        ['供应商联系人', 'supplierContactName'],
        ['供应商联系人电话', 'supplierContactPhone'],
        ['附件', 'fileId', files],
        ['备注', 'remark'],
      ]),
      shares.length > 0 && rows('付款方式占比', {}, shares),
      card(
        '选择货物清单',
        [
          blocks(
            '',
            goods,
            columns.map(({ columnNameCH, columnNameEN }): Row<Goods> => [columnNameCH, columnNameEN, figure]),
            { empty: '暂无数据' },
          ),
          goods &&
            rows('', order, [
              ['含税总价（元）', () => totalOf(goods)],
              ['订单预算（元）', 'budgetAmount', figure],
            ]),
          !goods && fact<Goods>(goods, 'amount'),
        ],
        '计算规则:采购数量*含税单价(元)=含税总价(元)',
      ),
      rows('收货信息', receiver, [
        ['收货人', 'consignee'],
        ['联系电话', 'consigneePhone'],
        ['交货地址', 'address'],
        ['交货时间', 'receiveTime', minute],
      ]),
    ]
  },
})

const contractRows: Row<PurchaseOrder>[] = [
  ['合同类别', 'contractTypeName'],
  ['合同金额', 'contractAmount', yuanUnit],
  ['合同生效日期', 'contractEffectiveTime', minute],
  ['合同终止日期', 'contractEndTime', minute],
]
