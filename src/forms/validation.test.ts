import { expect, test } from 'vitest'
import { validate } from '@/values'
import type { FieldConfig } from './kinds'
import { formRules } from './validation'

const fault = (config: FieldConfig, value: unknown) =>
  validate({ x: value }, formRules('x', { label: '金额', ...config }, value)).message

const text = { dataType: 'string', required: true } as const
const number = { dataType: 'number', required: true } as const
const list = { dataType: 'array', required: true, requiredMessage: '请选择类型' } as const

test.each<[FieldConfig, unknown, string]>([
  [text, '', '请输入金额'],
  [text, '0', ''],
  [text, 0, ''],
  [text, [], ''],
  [{ ...text, hide: true }, '', ''],
  [{ ...text, disabled: true }, '', ''],
  [{ ...text, maxlength: 3 }, '一二三', ''],
  [{ ...text, maxlength: 3 }, '一二三四', '最多输入3个字，现有4个字'],
  [{ dataType: 'string', rule: 'email' }, '', ''],
  [{ dataType: 'string', rule: 'email' }, 'a@b', '邮箱格式错误！'],
  [{ dataType: 'string', rule: 'email', ruleMessage: '请检查邮箱' }, 'a@b', '请检查邮箱'],
  [{ dataType: 'string', rule: 'mobilePhoneOrLandlineNumber' }, '027-87654321', ''],
  [{ dataType: 'string', rule: 'RegExp', RegExp: '^A' }, 'B1', '金额正则校验未通过'],
  [{ dataType: 'string', rule: 'RegExp', RegExp: '(' }, 'B1', ''],
  [{ ...text, rules: [{ required: true, message: '时间不能为空' }] }, '', '时间不能为空'],
  [list, [], '请选择类型'],
  [list, ['1'], ''],
  [{ dataType: 'boolean', required: true }, null, '请选择金额'],
  [{ dataType: 'boolean', required: true }, false, ''],
  [number, '', '请输入金额'],
  [number, 0, ''],
  [{ dataType: 'number' }, '', ''],
  [number, '1,5', '金额请输入正确的数值'],
  [number, '012', '金额请输入正确的数值'],
  [number, '+12.50', ''],
  [{ ...number, maxlength: 3 }, '1234', '最多输入3个字，现有4个字'],
  [{ ...number, numberMin: 0 }, '-1', '金额不能小于0'],
  [{ ...number, numberMax: 99 }, '100', '金额不能大于99'],
  [{ ...number, numberMin: 0, numRangeMessage: '超出范围' }, '-1', '超出范围'],
  [{ ...number, validateDecimal: true, decimalPlace: 2 }, '12.345', '金额最多保留2位小数'],
  [{ ...number, validateDecimal: true, decimalPlace: 0 }, '12', ''],
  [number, '12345678901234567', '金额请输入16位以内有效数字'],
])('%o says to %o: "%s"', (config, value, message) => {
  expect(fault(config, value)).toBe(message)
})
