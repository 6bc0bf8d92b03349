import { isEmpty, reg_email, reg_id_number, reg_telphone, type ValidationRule } from '@/values'
import type { FieldConfig } from './kinds'

/** What a field's value has to pass. A field that may stay empty is checked only when it is not. */
export function formRules(key: string, config: FieldConfig, value: unknown): ValidationRule[] {
  const { dataType, required, hide } = config
  if (!dataType || hide || (!required && isEmpty(value))) return []

  // Rules of its own stand in for "has to be filled", but not for the two answers of a switch.
  const own = required ? [config.rules ?? []].flat() : []
  const rules = own.length && dataType !== 'boolean' ? own : [...own, filled(config)]
  if (dataType === 'string') rules.push(...patterns(config))
  if (dataType === 'number') rules.push(check((number) => numberFault(number, config)))
  return rules.map((rule) => ({ ...rule, name: key }))
}

type FieldCheck = Omit<ValidationRule, 'name'>

const check = (fault: (value: unknown) => string | false): FieldCheck => ({
  validator: (_rule, value, report) => report(fault(value) || ''),
})

function filled({ dataType, label, requiredMessage }: FieldConfig): FieldCheck {
  const isChosen = dataType === 'array' || dataType === 'boolean'
  // Whoever unticks all of a tree has answered: none of them.
  const isMissing = (value: unknown) => isEmpty(value) && !(dataType === 'string' && Array.isArray(value))
  return check((value) => isMissing(value) && (requiredMessage || `${isChosen ? '请选择' : '请输入'}${label}`))
}

const PATTERNS: Record<string, FieldCheck> = {
  mobilePhone: { reg: reg_telphone, message: '请输入正确手机号！' },
  email: { reg: reg_email, message: '邮箱格式错误！' },
  identity: { reg: reg_id_number, message: '身份证格式错误！' },
  mobilePhoneOrLandlineNumber: {
    reg: /^(?:(0\d{2,3}-)?\d{7,8}|1[3-9]\d{9})$/,
    message: '请输入正确固话或手机号！',
  },
}

function patterns({ rule = '', ruleMessage, RegExp: pattern = '', label }: FieldConfig): FieldCheck[] {
  const named = rule === 'RegExp' ? { reg: pattern, message: `${label}正则校验未通过` } : PATTERNS[rule]
  return named && isPattern(named.reg!) ? [{ ...named, message: ruleMessage || named.message }] : []
}

/** A pattern comes from whoever set the form up on the platform; a broken one checks nothing. */
function isPattern(pattern: RegExp | string) {
  try {
    return Boolean(new RegExp(pattern))
  } catch {
    return false
  }
}

const MOST_DIGITS = 16

function numberFault(value: unknown, config: FieldConfig): string | false {
  const { label, numberMin, numberMax, numRangeMessage, validateDecimal, decimalPlace } = config
  const text = String(value)
  if (isEmpty(value)) return `请填写数据${label}`
  if (!/^[+-]?(0|[1-9]\d*)(\.\d+)?$/.test(text)) return `${label}请输入正确的数值`
  if (!isEmpty(numberMin) && Number(value) < Number(numberMin)) return numRangeMessage || `${label}不能小于${numberMin}`
  if (!isEmpty(numberMax) && Number(value) > Number(numberMax)) return numRangeMessage || `${label}不能大于${numberMax}`
  if (validateDecimal && !isEmpty(decimalPlace) && (text.split('.')[1] ?? '').length > Number(decimalPlace)) {
    return `${label}最多保留${decimalPlace}位小数`
  }
  return text.replace('.', '').length > MOST_DIGITS && `${label}请输入${MOST_DIGITS}位以内有效数字`
}
