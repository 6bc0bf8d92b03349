import { getCompleteList, type FormField } from './fields'
import { preset, type FieldRow } from './preset'
import type { BusinessRule, FieldRule, FormModel } from './rules'

/** The fields of a form that the app alone knows, such as a registration. The platform arranges only business forms. */
export const ownFields = (rows: FieldRow[], rule: BusinessRule = {}): FormField[] => {
  const { preset: declared, form } = preset(rows)
  return getCompleteList('', declared, form.list!, rule)
}

/**
 * The button beside a code that comes as a text message, which tells "handleInputClick". The screen's countdown is its
 * option `secondsLeft`.
 */
export const SMS_CODE: FieldRule = {
  handleButton: (_, { secondsLeft }) => (secondsLeft === undefined ? true : 'off'),
  handleButtonText: (_, { secondsLeft }) => (secondsLeft === undefined ? '获取验证码' : `${secondsLeft}秒`),
}

/** What the value under a key has to be, and what a person reads where it is not. */
export type Check = [key: string, isRight: RegExp | ((value: any, model: FormModel) => unknown), message: string]

/** The first check that fails. Like everywhere else, a pattern never fits a value that is not there. */
export const failing = (checks: readonly Check[], model: FormModel): Check | undefined =>
  checks.find(([key, isRight]) => {
    const value = model[key]
    return !(isRight instanceof RegExp ? value != null && isRight.test(String(value)) : isRight(value, model))
  })
