import { AWARD_BY, wonBy } from '@/domain/award'
import { codes } from '@/domain/codes'
import { isCompete, isFramework } from '@/domain/purchaseMode'
import { quotedCents } from '@/domain/quotes'
import { findMultiCurrencyListByUnit } from '@/domain/services/dictionaries'
import { blocks, byColumns, card, exactCode, figure, recordScreen, rows, unit, type Row } from '@/records'
import { materialColumns } from '@/records/business/noticeSections'
import { sectionNames } from '@/records/business/sectionNames'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { appreciationServiceGetList } from '@/server/api/valueAddedServices'
import {
  confirmationRows,
  decision,
  isShare,
  ofMaterial,
  remarks,
  severalQuotes,
  shareRow,
  type WinBidderConfirmation,
  type Winner,
} from '../../shared/winners'

const INVOICES = codes([0, '增值税普通发票'], [1, '增值税专用发票'])

/** What a supplier has offered. The form of the award decides which rows there are. */
function terms(confirmation: WinBidderConfirmation, currencies?: object[]): Row<Winner>[] {
  const { bidderQuoteInfo, online } = confirmation
  const quotes = severalQuotes(confirmation)
  const competes = isCompete(confirmation)
  const isSingle = !isShare(confirmation) && !quotes.length
  const isPriced = isSingle && wonBy(confirmation) === AWARD_BY.price
  const tellsTax = competes && online === 1 && isPriced && (bidderQuoteInfo === 0 || bidderQuoteInfo === 2)
  return [
    ...quotes,
    isShare(confirmation) && shareRow(confirmation),
    tellsTax && ['不含税成交金额(单位)', 'preTaxPrice', unit('元')],
    tellsTax && ['税率(单位)', 'taxRate', unit('%')],
    isPriced && [
      competes ? '含税成交金额(单位)' : '成交金额(单位)',
      (winner) => quotedCents(winner.winBidPrice, winner, currencies),
    ],
    competes && !!confirmation.haveSupplierSelectInvoiceType && ['发票类型', 'invoiceType', exactCode(INVOICES)],
    isSingle &&
      wonBy(confirmation) === AWARD_BY.rate && [
        '费率(%)',
        'winBidProportion',
        competes || online === 1 ? figure : unit('%'),
      ],
  ]
}

const risk = (findings?: number) => (Number(findings) > 0 ? `风险(${findings})` : '无风险')

export default recordScreen({
  approval: 'none',
  record: ({ businessId: id, bidSectionId }) =>
    accepted(purchaseExecuteApi.confirmwinbidderView<WinBidderConfirmation>({ id, bidSectionId })),
  more: {
    columns: ({ bidSectionId }) => materialColumns(bidSectionId),
    // Some platforms have no data about risks. The award can be read without them.
    services: () => appreciationServiceGetList().catch(() => undefined),
    currencies: () => findMultiCurrencyListByUnit('currency_type'),
  },
  view(confirmation, { columns, currencies, services }) {
    const hasRisks = services?.enterpriseRickInfomationZhongZi === 'open'
    const isByMaterial = wonBy(confirmation) === AWARD_BY.material
    return [
      rows('基本信息', confirmation, [...sectionNames, ...confirmationRows]),
      card(`选择${isFramework(confirmation) ? '入围' : '成交'}供应商`, [
        isByMaterial && blocks('', confirmation.materialDetails ?? [], byColumns(columns), { empty: '暂无数据' }),
        blocks('', confirmation.winners ?? [], [
          ...decision(confirmation, hasRisks && ['风险信息', 'bidderRiskCount', risk]),
          ...(isByMaterial ? ofMaterial(confirmation, currencies) : terms(confirmation, currencies)),
        ]),
        remarks(confirmation),
      ]),
    ]
  },
})
