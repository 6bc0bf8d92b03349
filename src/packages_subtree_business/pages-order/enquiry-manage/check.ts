import type { VNodeChild } from 'vue'
import { codes } from '@/domain/codes'
import { findMultiCurrencyListByUnit } from '@/domain/services/dictionaries'
import {
  blocks,
  card,
  code,
  exactCode,
  fact,
  figure,
  files,
  minute,
  recordScreen,
  rows,
  time,
  unit,
  yesNo,
  yuanUnit,
  type Row,
} from '@/records'
import { accepted, acceptedList } from '@/server/accepted'
import { orderManagerApi } from '@/server/api/orderManagerApi'
import { getServerTime } from '@/server/api/serverTime'
import { translateData } from '@/values'

interface InquireOrder {
  inquireType?: number
  /** Where the enquiry comes from: a bid section or a contract. */
  relationType?: number
  relationCode?: string
  relationName?: string
  purchaseProjectTypeName?: string
  purchaseModeName?: string
  contractTypeName?: string
  contractAmount?: number
  contractEffectiveTime?: number
  contractEndTime?: number
  inquireCode?: string
  inquireName?: string
  endTime?: number
  negoEndTime?: number
  activeDay?: number
  purchaseName?: string
  deliveryTime?: number
  contactName?: string
  contactPhone?: string
  projectUserName?: string
  fileId?: string
  remark?: string
  haveDeal?: boolean
  /** Prices are shown once enough suppliers have quoted. */
  openPrice?: boolean
  quoteSize?: number
}

interface Rule {
  quoteRule?: number
  openPrice?: boolean
  openSize?: number
  changeCurrency?: boolean
  currency?: string
  uploadFile?: boolean
}

/** Prices are yuan. */
interface Supplier {
  supplierName?: string
  nego?: boolean
  contactName?: string
  contactPhonePrefix?: string
  contactPhone?: string
  currencyCh?: string
  quotePrice?: number
  negoPrice?: number
  negoCount?: string
  backStatus?: number
  backTime?: number
  deal?: number
  quote?: boolean
  endPrice?: number
}

/** `inquireType`: one purchase for the whole group. */
const FOR_GROUP = 2
/** `relationType` */
const SECTION = 1
const CONTRACT = 2
const HIDDEN = '价格未开启'

/** Which prices may be shown already: the quotes, and the negotiated ones. Without a deadline they stay hidden. */
function disclosed(
  { endTime, negoEndTime, openPrice, quoteSize = 0 }: InquireOrder,
  rule: Rule | undefined,
  now: number,
) {
  // Until the rule has loaded, the prices stay hidden.
  const isEnough = !openPrice || quoteSize >= Number(rule?.openSize)
  const isOver = (end?: number) => isEnough && !!end && now >= end
  return { quotes: isOver(endTime), negotiations: isOver(negoEndTime) }
}

const ORIGINS = codes([SECTION, '中标中选标段'], [CONTRACT, '合同'])

const ofSection: Row<InquireOrder>[] = [
  ['标段/包编号', 'relationCode'],
  ['标段/包名称', 'relationName'],
  ['项目类型', 'purchaseProjectTypeName'],
  ['采购方式', 'purchaseModeName'],
]
const ofContract: Row<InquireOrder>[] = [
  ['合同编号', 'relationCode'],
  ['合同名称', 'relationName'],
  ['合同类别', 'contractTypeName'],
  ['合同金额', 'contractAmount', yuanUnit],
  ['合同生效日期', 'contractEffectiveTime', minute],
  ['合同中止日期', 'contractEndTime', minute],
]

function originRows({ inquireType, relationType }: InquireOrder): Row<InquireOrder>[] {
  if (Number(inquireType) !== FOR_GROUP) return []
  const origin: Row<InquireOrder> = ['数据来源', 'relationType', code(ORIGINS)]
  if (Number(relationType) === SECTION) return [origin, ...ofSection]
  return Number(relationType) === CONTRACT ? [origin, ...ofContract] : [origin]
}

export default recordScreen({
  atOnce: 'all',
  record: ({ businessId: id }) => accepted(orderManagerApi.getFirstInquireStep<InquireOrder>({ id })),
  more: {
    suppliers: ({ businessId: inquireId }) =>
      acceptedList(orderManagerApi.listSupplierByInquireId<Supplier[]>({ inquireId })),
    rule: async ({ businessId: inquireId }) =>
      (await accepted(orderManagerApi.getSecondinquireStep<{ inquireRuleDTO?: Rule }>({ inquireId })))
        ?.inquireRuleDTO ?? {},
    now: () => getServerTime(),
    currencies: () => findMultiCurrencyListByUnit('currency_type'),
  },
  view(enquiry, { suppliers, rule, currencies, now = 0 }) {
    const open = disclosed(enquiry, rule, now)
    const isKnown = now && (rule || !enquiry.openPrice)
    const hidden = () => (isKnown ? HIDDEN : fact<Rule>(undefined, 'openSize'))
    const price = (isOpen: boolean) => (amount?: number) => (isOpen ? figure(amount) : hidden())
    /** A supplier that refused to negotiate has no negotiated price. */
    const negotiated = (read: (supplier: Supplier) => VNodeChild) => (supplier: Supplier) =>
      String(supplier.backStatus) === '0' ? '' : read(supplier)
    return [
      rows('选择项目信息', enquiry, [
        ['询单类型', 'inquireType', exactCode(codes([1, '零星询单'], [2, '集采询单']))],
        ...originRows(enquiry),
      ]),
      rows('填写询单信息 (供应商可见)', enquiry, [
        ['询单编号', 'inquireCode'],
        ['询单名称', 'inquireName'],
        ['报价截止时间', 'endTime', minute],
        ['报价有效期', 'activeDay', unit('天')],
        ['采购单位', 'purchaseName'],
        ['交货日期', 'deliveryTime', minute],
        ['询单联系人', 'contactName'],
        ['联系人电话', 'contactPhone', (phone) => phone && `+86 ${phone}`],
        ['项目组成员', 'projectUserName'],
        !!enquiry.fileId && ['附件', 'fileId', files],
        ['备注', 'remark'],
      ]),
      blocks(
        '供应商报价信息',
        suppliers,
        [
          ['供应商名称', 'supplierName'],
          ['已发起谈判供应商', 'nego', yesNo],
          ['联系人', 'contactName'],
          [
            '联系电话',
            ({ contactPhonePrefix, contactPhone }) => [contactPhonePrefix, contactPhone].filter(Boolean).join(' '),
          ],
          ['币种', 'currencyCh'],
          ['报价(元)', 'quotePrice', price(open.quotes)],
          ['报价时间', () => ''],
          ['谈判价(元)', negotiated(({ negoPrice }) => figure(negoPrice) && price(open.negotiations)(negoPrice))],
          ['接受次数/谈判总次数', negotiated(({ negoCount }) => figure(negoCount))],
          // Suppliers who were not asked to negotiate, or have not answered yet, show neither 接受 nor 拒绝.
          [
            '谈判回复',
            ({ nego, backStatus, backTime }) => (Number(backStatus) ? '接受' : nego !== false && backTime && '拒绝'),
          ],
          ['回复时间', 'backTime', time],
        ],
        { empty: '暂无数据' },
      ),
      !!rule &&
        rows('询单规则', rule, [
          ['报价类型', 'quoteRule', exactCode(codes([1, '标准报价'], [2, '快速询单']))],
          ['价格开启限制', 'openPrice', (isOn) => (isOn ? '开启' : '不开启')],
          [
            '币种',
            ({ changeCurrency, currency }) =>
              `${changeCurrency ? '允许供应商修改' : '不允许供应商修改'} ${translateData(currency ?? '', currencies, 'id', 'dictName')}`.trim(),
          ],
          ['要求供应商上传报价文件', 'uploadFile', (isOn) => (isOn ? '要求' : '不要求')],
        ]),
      card('成交供应商', [
        rows('', enquiry, [['是否有成交供应商', 'haveDeal', yesNo]]),
        blocks(
          '',
          suppliers,
          [
            ['成交结果', 'deal', (deal) => exactCode(codes([1, '已成交'], [2, '未成交']))(deal) || '暂无数据'],
            ['供应商名称', 'supplierName'],
            ['币种', 'currencyCh'],
            // It tells what was negotiated.
            [
              '最终报价(元)',
              ({ quote, nego, deal, endPrice }) =>
                quote && price(nego && !deal ? open.negotiations : open.quotes)(endPrice),
            ],
          ],
          { empty: '暂无数据' },
        ),
      ]),
    ]
  },
})
