import { codeButtonText } from '@/components/countdown'
import { isEmpty } from '@/values/texts'
import { getCompleteList, type FormField } from './fields'
import { preset, type FieldRow } from './preset'
import type { BusinessRule, FieldRule, FormModel } from './rules'

/**
 * The fields of a form that the platform does not know, such as the one for a new account. Where the form has `checks`,
 * these alone decide what has to be filled in: that a field is required only marks it then.
 */
export const ownFields = <Key extends string>(
  rows: FieldRow<Key>[],
  rule: BusinessRule<NoInfer<Key>> = {},
): FormField<Key>[] => {
  const { preset: declared, form } = preset(rows)
  return getCompleteList('', declared, form.list!, rule) as FormField<Key>[]
}

/**
 * The rule of a field for a code by text message. Its button sends the event "handleInputClick". While the option
 * `secondsLeft` is set, it counts down.
 */
export const SMS_CODE: FieldRule = {
  handleButton: (_, { secondsLeft }) => (secondsLeft === undefined ? true : 'off'),
  handleButtonText: (_, { secondsLeft }) => codeButtonText(secondsLeft),
}

/** A check of one of these fields: its key, the condition that its value has to meet, and the error text. */
export type Check<Fields extends FormField[] = FormField[]> = [
  key: Fields[number]['key'],
  isRight: RegExp | ((value: any, model: FormModel) => unknown),
  message: string,
]

/** For a check that something was typed or chosen, which may have the code 0. */
export const isGiven = (value: unknown) => !isEmpty(value)

/** The first check that fails. An empty value never matches a pattern. */
export const failing = (checks: readonly Check[], model: FormModel): Check | undefined =>
  checks.find(([key, isRight]) => {
    const value = model[key]
    return !(isRight instanceof RegExp ? !isEmpty(value) && isRight.test(String(value)) : isRight(value, model))
  })
