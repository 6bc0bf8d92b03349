import { time, type Row } from '@/records'
import { fixNumber } from '@/values'

/** A material that suppliers quote online. */
export interface QuotedMaterial {
  materialCode?: string
  materialName?: string
  materialAttribute?: string
  measurementUnit?: string
  purchaseQuantity?: number
  estimatedUnitPrice?: number
  deliveryTime?: number
  quotedPrice?: number
  description?: string
}

const inYuan = (cents?: number | null) => fixNumber(cents, 2)

/** An amount in yuan; without a quote, only the unit. */
export const quotedTotal = (cents?: number | null): string => `${inYuan(cents) ?? ''}元`

/** Quotes for a whole section may only have a final price, or none yet. Some platforms send 0 for a missing one. */
interface Quote {
  quotedPrice?: number
  finalPrice?: number
}
export const lastPrice = ({ finalPrice, quotedPrice }: Quote): number | undefined =>
  finalPrice || quotedPrice || undefined
export const quoteState: Row<Quote> = [
  '报价状态',
  ({ quotedPrice, finalPrice }) => (quotedPrice || finalPrice ? '已报价' : '未报价'),
]

export const quotedMaterialRows: Row<QuotedMaterial>[] = [
  ['物料编码', 'materialCode'],
  ['物料名称', 'materialName'],
  ['物料属性', 'materialAttribute'],
  ['计量单位', 'measurementUnit'],
  ['采购数量', 'purchaseQuantity'],
  ['预估单价(元)', 'estimatedUnitPrice', inYuan],
  ['到货时间', 'deliveryTime', time],
  ['报价总价', ({ quotedPrice }) => quotedTotal(quotedPrice)],
  ['报价说明', 'description'],
]
