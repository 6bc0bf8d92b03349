import { codes } from '@/domain/codes'
import { findMultiCurrencyListByUnit } from '@/domain/services/dictionaries'
import { files, minute, recordScreen, rows } from '@/records'
import { accepted } from '@/server/accepted'
import { procurementApi } from '@/server/api/procurementApi'
import { isPresent, transformYuan, translateData } from '@/values'

interface Contract {
  contractName?: string
  contractCode?: string
  tendererName?: string
  tendererCode?: string
  bidderName?: string
  bidderCode?: string
  /** In hundredths of the unit. */
  contractAmount?: number
  unit?: number
  /** 1 is the home currency, as is none. */
  currency?: number | null
  signDate?: number
  content?: string
  remarksFileId?: string
}

const HOME = 1
const UNITS = codes([1, '元'], [2, '千元'], [3, '万元'])

function amount({ contractAmount, currency, unit }: Contract, currencies?: object[]): string {
  if (!isPresent(contractAmount)) return ''
  const unitName = Number(currency || HOME) === HOME ? translateData(unit || 1, UNITS) : ''
  return `${transformYuan(contractAmount)}${unitName} ${translateData(currency ?? '', currencies, 'dictCode', 'dictName')}`
}

export default recordScreen({
  record: ({ businessId }) => accepted(procurementApi.getSingleWinContract<Contract>({ id: businessId })),
  more: { currencies: () => findMultiCurrencyListByUnit('currency_type') },
  view: (contract, { currencies }) =>
    rows('基本信息', contract, [
      ['合同名称', 'contractName'],
      ['招标人', 'tendererName'],
      ['招标人代码', 'tendererCode'],
      ['成交供应商', 'bidderName'],
      ['成交供应商代码', 'bidderCode'],
      ['合同编号', 'contractCode'],
      ['合同金额', () => amount(contract, currencies)],
      ['合同签署时间', 'signDate', minute],
      ['合同内容', 'content'],
      ['合同附件', 'remarksFileId', files],
    ]),
})
