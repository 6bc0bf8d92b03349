import type { VNodeChild } from 'vue'
import { INVOICE_STATES, PAY_STATUS } from '@/domain/fees'
import { code, time, type Row } from '@/records'
import { transformYuan, type CodeNameOption } from '@/values'

export const PLATFORM_FEE = '平台使用费'

/** What a supplier pays to take part. */
export interface FeeOrder {
  /** 1 platform, 4 agency, 5 experts, 6 award. */
  type?: number
  /** The way in which it was calculated. */
  calType?: number
  amount?: number
  orderNum?: string
  payType?: number
  contactName?: string
  contactPhone?: string
  payStatus?: number
  paySucTime?: number
  invoiceStatus?: number
  invoiceIssueTime?: number
}

interface FeeSettings {
  unit: '元' | ' 元'
  /** Shows the way of payment. */
  way: (code: unknown) => VNodeChild
  invoices?: readonly CodeNameOption[]
}

/** The rows of a fee. The platform's own fee shows its payer and payment; all others show their confirmation. */
export function feeRows(name: string, { unit, way, invoices = INVOICE_STATES }: FeeSettings): Row<FeeOrder>[] {
  const isOfPlatform = name === PLATFORM_FEE
  return [
    [name, 'amount', (cents) => `${transformYuan(cents)}${unit}`],
    ['订单号', 'orderNum'],
    ['缴纳方式', 'payType', way],
    isOfPlatform && ['支付人', 'contactName'],
    isOfPlatform && ['支付人联系方式', 'contactPhone'],
    [isOfPlatform ? '支付状态' : '确认状态', 'payStatus', code(PAY_STATUS)],
    ['支付完成时间', 'paySucTime', time],
    ['开票状态', 'invoiceStatus', code(invoices)],
    ['开票时间', 'invoiceIssueTime', time],
  ]
}
