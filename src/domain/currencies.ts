import { codes, frozen } from './codes'

/** Units of an amount in cents: `value` is their power of ten. */
export const MONEY_RATE_OPTIONS = frozen([
  { code: '元', value: 2 },
  { code: '万元', value: 6 },
  { code: '百万元', value: 8 },
  { code: '千万元', value: 9 },
  { code: '亿元', value: 10 },
])

/** The code under which the platform knows the home currency. */
export const HOME_CURRENCY = '1'
export const isHomeCurrency = (code: unknown): boolean => String(code) === HOME_CURRENCY
/** The units of the home currency, by the platform's codes. */
export const HOME_UNITS = codes([1, '元'], [2, '千元'], [3, '万元'])
/** Powers of ten between a cent and each of these units. */
export const HOME_POWERS: Readonly<Record<string, number>> = { 1: 2, 2: 5, 3: 6 }

export interface Currency {
  /** Country or region. */
  label: string
  /** The code that money fields carry. */
  value: string
  /** The meaning of a unit's `value`: a power of ten, or the number of smallest units that it holds. */
  powerOrDivisor: 'power' | 'divisor'
  /** The first one is the default. */
  options: { label: string; value: number }[]
}

export const currencyOptions: readonly Readonly<Currency>[] = frozen([
  currency('中国', 'CNY', 'power', ...MONEY_RATE_OPTIONS.map(({ code, value }): Unit => [code, value])),
  currency('美国', 'USD', 'power', ['美分', 0], ['美元', 2]),
  currency('欧洲', 'EUR', 'power', ['欧分', 0], ['欧元', 2]),
  currency('英国', 'GBP', 'divisor', ['便士', 1], ['先令', 12], ['英镑', 240]),
  currency('法国', 'FRF', 'power', ['生丁', 0], ['法郎', 2]),
  currency('德国', 'DEM', 'power', ['芬尼', 0], ['马克', 2]),
  currency('意大利', 'ITL', 'power', ['里拉', 2]),
  currency('日本', 'JPY', 'power', ['日元', 2]),
  currency('韩国', 'KRW', 'power', ['韩元', 0]),
  currency('葡萄牙', 'PTE', 'power', ['埃斯库多', 2]),
  currency('新加坡', 'SGD', 'power', ['新加坡元', 2]),
  currency('中国台湾', 'TWD', 'power', ['圆', 2]),
  currency('中国香港', 'HKD', 'power', ['仙', 0], ['毫', 1], ['港元', 2]),
  currency('澳大利亚', 'AUD', 'power', ['澳元', 2]),
  currency('俄罗斯', 'SUR', 'power', ['卢布', 2]),
])

type Unit = [label: string, value: number]

function currency(label: string, value: string, powerOrDivisor: Currency['powerOrDivisor'], ...units: Unit[]) {
  return { label, value, powerOrDivisor, options: units.map(([label, value]) => ({ label, value })) }
}
