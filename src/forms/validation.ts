import { isEmpty, lookUp, reg_email, reg_id_number, reg_telphone, type ValidationRule } from '@/values'
import type { FieldConfig } from './kinds'

/**
 * The checks for a field's value. An optional field is checked only if it has one, and never by its `rules`; one that
 * nobody can see or change isn't checked at all.
 */
export function formRules(key: string, config: FieldConfig, value: unknown): ValidationRule[] {
  const { dataType, required, hide, disabled } = config
  if (!dataType || hide || disabled || (!required && isEmpty(value))) return []

  // The field's own `rules` replace the check that it is filled, except for a yes or no.
  const own = required ? [config.rules ?? []].flat() : []
  const rules = own.length && dataType !== 'boolean' ? own : [...own, filled(config)]
  if (dataType === 'string' || dataType === 'number') rules.push(shortEnough(config))
  if (dataType === 'string') rules.push(...patterns(config))
  if (dataType === 'number') rules.push(ruleFrom((number) => numberFault(number, config)))
  return rules.map((rule) => ({ ...rule, name: key }))
}

type UnnamedRule = Omit<ValidationRule, 'name'>

/** A rule from a function that returns the error text. */
const ruleFrom = (faultOf: (value: unknown) => string | false): UnnamedRule => ({
  validator: (_rule, value, report) => report(faultOf(value) || ''),
})

function filled({ dataType, label, requiredMessage }: FieldConfig): UnnamedRule {
  const isChosen = dataType === 'array' || dataType === 'boolean'
  // An emptied tree is a valid answer.
  const isMissing = (value: unknown) => isEmpty(value) && !(dataType === 'string' && Array.isArray(value))
  return ruleFrom((value) => isMissing(value) && (requiredMessage || `${isChosen ? '请选择' : '请输入'}${label}`))
}

const shortEnough = ({ maxlength }: FieldConfig) =>
  ruleFrom((value) => {
    const { length } = String(value)
    return !!maxlength && length > maxlength && `最多输入${maxlength}个字，现有${length}个字`
  })

const PATTERNS: Record<string, UnnamedRule> = {
  mobilePhone: { reg: reg_telphone, message: '请输入正确手机号！' },
  email: { reg: reg_email, message: '邮箱格式错误！' },
  identity: { reg: reg_id_number, message: '身份证格式错误！' },
  mobilePhoneOrLandlineNumber: {
    reg: /^(?:(0\d{2,3}-)?\d{7,8}|1[3-9]\d{9})$/,
    message: '请输入正确固话或手机号！',
  },
}

function patterns({ rule, ruleMessage, RegExp: pattern = '', label }: FieldConfig): UnnamedRule[] {
  const named = rule === 'RegExp' ? { reg: pattern, message: `${label}正则校验未通过` } : lookUp(PATTERNS, rule)
  return named && isPattern(named.reg!) ? [{ ...named, message: ruleMessage || named.message }] : []
}

/** Patterns come from the platform's settings. A broken one is ignored. */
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
