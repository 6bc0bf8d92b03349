import Big from 'big.js'
import { fixNumber } from './amounts'
import { capitals, convertCurrency, SPOKEN } from './figures'
import type { Direction, UnitMode } from './numbers'
import {
  reg_bank_number,
  reg_enterprise_code,
  reg_full_angle_back,
  reg_id_number,
  reg_landline,
  reg_password,
  reg_telphone,
  type ValidationRule,
} from './validation'

// No screen uses these. They make the vocabulary whole, as `domain/unread/` does.

/** From the shown unit to the stored one. Not rounded: whoever sends cents has to round them. */
export function calcCent(
  value: number | string,
  size: number,
  mode: UnitMode = 'power',
  direction: Direction = 'plus',
): number {
  const factor = mode === 'power' ? 10 ** size : size
  return direction === 'plus' ? Number(value) * factor : Number(value) / factor
}

/** A stored amount as it stands on a contract: with digits 2 it comes in cents. */
export function fixMaxNumber(amount: unknown, digits = 0) {
  const yuan = digits ? fixNumber(amount, digits) : amount
  return parseFloat(String(yuan)) >= 1e15 ? '' : convertCurrency(yuan)
}

/** An amount that people have written, with commas and sign, as it stands on a contract, rounded to whole cents. */
export function numToChinese(amount: number | string) {
  const text = String(amount).replaceAll(',', '').replace(/^\+/, '')
  if (text && !/^-?(\d+\.?\d*|\.\d+)$/.test(text)) return '错误：金额不是合法的数值！'
  const yuan = new Big(text || 0).round(2, Big.roundHalfUp)
  const length = yuan.abs().toFixed(0, Big.roundDown).length
  if (length > 44)
    return `错误：金额值太大了！整数位长【${length}】超过了上限——44位/千正/10^43（注：1正=1万涧=1亿亿亿亿亿，10^40）！`
  return capitals(yuan)
}

/** One digit as a numeral; anything longer comes back as it is. */
export const numberToSimpleChinese = <Value>(value: Value): string | Value =>
  /^\d$/.test(String(value)) ? SPOKEN.digits.charAt(Number(value)) : value

/** The number in front of a list's row: positions count from 0, people from 1. */
export const indexToAdd = (index: number | string, step = 1) => Number(index) + step

/** archive.tar.gz gives archive.tar; a name that only begins with a dot stays whole. */
export const convertFileNameWithoutSuffix = (name = '') => /^(.+)\.[^.]/.exec(name)?.[1] ?? name

export const TelPhone = checks(reg_telphone, '手机号')
export const Landline = checks(reg_landline, '座机')
export const BankNumber = checks(reg_bank_number, '银行账号')
export const Password = checks(reg_password, '密码')
export const FullAngleBack = checks(reg_full_angle_back, '全角')
export const IDNumber = checks(reg_id_number, '身份证号')
export const EnterpriseCode = checks(
  reg_enterprise_code,
  '企业社会信用代码',
  '请输入18位大写字母和数字组合或者纯数字的社会信用代码',
)

/* @__NO_SIDE_EFFECTS__ */
function checks(pattern: RegExp, label: string, wrong = `${label}格式不正确`): ValidationRule['validator'] {
  return (_rule, value, report) => {
    if (!value) report(`${label}不能为空`)
    else if (!pattern.test(String(value))) report(wrong)
  }
}
