import { quotedHundredths, type Quoted } from '@/domain/quotes'
import { findMultiCurrencyListByUnit } from '@/domain/services/dictionaries'
import { files, minute, recordScreen, rows } from '@/records'
import { accepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'

interface Contract extends Quoted {
  contractName?: string
  contractCode?: string
  tendererName?: string
  tendererCode?: string
  bidderName?: string
  bidderCode?: string
  /** In hundredths of the unit. */
  contractAmount?: number
  signDate?: number
  content?: string
  remarksFileId?: string
}

export default recordScreen({
  atOnce: 'all',
  record: ({ businessId }) => accepted(purchaseExecuteApi.getSingleWinContract<Contract>({ id: businessId })),
  more: { currencies: () => findMultiCurrencyListByUnit('currency_type') },
  view: (contract, { currencies }) =>
    rows('基本信息', contract, [
      ['合同名称', 'contractName'],
      ['招标人', 'tendererName'],
      ['招标人代码', 'tendererCode'],
      ['成交供应商', 'bidderName'],
      ['成交供应商代码', 'bidderCode'],
      ['合同编号', 'contractCode'],
      ['合同金额', 'contractAmount', (amount) => quotedHundredths(amount, contract, currencies)],
      ['合同签署时间', 'signDate', minute],
      ['合同内容', 'content'],
      ['合同附件', 'remarksFileId', files],
    ]),
})
