import { omit } from 'es-toolkit'
import { findAllMenus } from '@/domain/services/dictionaries'
import { isEmpty } from '@/values'
import { ABSENT, isMissing, ON_ITS_WAY } from './choices'
import type { FieldConfig } from './kinds'

/** The values of a form by field key. */
export type FormModel = Record<string, any>

/** What a screen gives its forms to go by: lists to choose from, settings of the project. */
export type FormOptions = Record<string, any>

/** How the fields of a form follow its values and the screen's options, by field key. */
export type BusinessRule = Record<string, FieldRule>

/** Settings of a field, each fixed or worked out from the form's values and the screen's options. */
export type FieldRule = {
  [Setting in keyof FieldConfig]?:
    | FieldConfig[Setting]
    | ((model: FormModel, options: FormOptions) => Setting extends Flag ? unknown : FieldConfig[Setting] | null)
} & {
  /** The value, where it follows from others. Nobody can change it then. */
  value?: (model: FormModel, options: FormOptions) => unknown
  /** What is wrong with the value, in place of "has to be filled". */
  check?: (value: any, model: FormModel, options: FormOptions) => string | false | undefined
  /**
   * Lists that the field needs and the screen does not bring, by the option that they become. One that depends on other
   * options answers nothing until these are there.
   */
  load?: Record<string, (options: FormOptions) => Promise<unknown> | undefined>
  /** Runs when a person has changed the value, and may change others. */
  change?: (value: any, model: FormModel, options: FormOptions) => void
  /** The event with which the form then tells its screen. */
  emit?: string
}

type Flag = 'hide' | 'disabled' | 'required'
const FLAGS = ['hide', 'disabled', 'required']

/**
 * The field's settings as the rule has them. One that works out to nothing stays as it was declared, and so does a list
 * without a choice; a flag is off.
 */
export function applyRule(config: FieldConfig, rule: FieldRule, model: FormModel, options: FormOptions): FieldConfig {
  const settled: Record<string, unknown> = { ...config }
  for (const [key, setting] of Object.entries(omit(rule, ['value', 'check', 'load', 'change', 'emit']))) {
    const value = typeof setting === 'function' ? setting(model, options) : setting
    if (FLAGS.includes(key)) settled[key] = Boolean(value)
    else if (isMissing(value) || value === '' || !isEmpty(value)) settled[key] = value
  }
  return settled
}

/** A list among the screen's options; on its way until it is there, or until the screen knows better. */
export const from = (option: string) => (_model: FormModel, options: FormOptions) => options[option] ?? absent(options)

/** What stands for a list that the screen has not given. */
export const absent = (options: FormOptions) => options[ABSENT] ?? ON_ITS_WAY

/** A dictionary of the platform. Forms that ask for one at the same time share the answer. */
export const dictionary = (code: string) => () => {
  const answer = underway.get(code) ?? findAllMenus(code).finally(() => underway.delete(code))
  underway.set(code, answer)
  return answer
}
const underway = new Map<string, Promise<unknown>>()
