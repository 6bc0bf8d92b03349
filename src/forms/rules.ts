import { omit } from 'es-toolkit'
import { findAllMenus } from '@/domain/services/dictionaries'
import { isEmpty } from '@/values'
import { ABSENT } from './choices'
import type { Choices, FieldConfig } from './kinds'

/**
 * The values of a form by field key, in the types in which its record comes: yes is `true` in one form, 1 or "1" in another.
 * Rules compare strictly, so a new one goes by those that its form has. Amounts are in their field's unit while they can
 * be edited, and as they are stored while they are only read.
 */
export type FormModel = Record<string, any>

/** What the rules of a form need beside its values: lists of choices, and settings of the project. */
export type FormOptions = Record<string, any>

/**
 * How the fields of a form behave, by key. Not to be confused with the platform's own settings `rule` and `rules`,
 * which check a text.
 */
export type BusinessRule<Key extends string = string> = { [Of in Key]?: FieldRule }

/**
 * How a field behaves: settings that replace its own ones. Each is a value, or a function of the form's values and
 * options.
 */
export type FieldRule = {
  [Setting in keyof FieldConfig]?:
    | FieldConfig[Setting]
    | ((model: FormModel, options: FormOptions) => Setting extends Flag ? unknown : FieldConfig[Setting] | null)
} & {
  /** Calculates the value from others. The person can't change it then. */
  value?: (model: FormModel, options: FormOptions) => unknown
  /** Returns the error text. It comes before the usual checks. */
  faultOf?: (value: any, model: FormModel, options: FormOptions) => string | false | undefined
  /**
   * Lists that the field loads by itself, by the name of the option in which they arrive. If a list needs another
   * option that is still missing, the function returns nothing, and is called again later.
   */
  load?: Record<string, (options: FormOptions) => Promise<unknown> | undefined>
  /** Runs after the person has changed the value, and can change other ones. */
  change?: (value: any, model: FormModel, options: FormOptions) => void
  /** The event that is sent to the screen after a change. */
  emit?: string
}

type Flag = 'hide' | 'disabled' | 'required'
const FLAGS = ['hide', 'disabled', 'required']

/**
 * Applies a rule to a field's settings. If a function returns nothing, or an empty list, the declared setting stays.
 * Only `hide`, `disabled` and `required` become false then.
 */
export function applyRule(config: FieldConfig, rule: FieldRule, model: FormModel, options: FormOptions): FieldConfig {
  const settled: Record<string, unknown> = { ...config }
  for (const [key, setting] of Object.entries(omit(rule, ['value', 'faultOf', 'load', 'change', 'emit']))) {
    const value = typeof setting === 'function' ? setting(model, options) : setting
    if (FLAGS.includes(key)) settled[key] = Boolean(value)
    else if (value === '' || !isEmpty(value)) settled[key] = value
  }
  return settled
}

/** Takes a list from the screen's options. If it is missing, the field knows why: still loading, failed, or none. */
export const from = (option: string) => (_model: FormModel, options: FormOptions) => options[option] ?? absent(options)

/** What stands for a list that the screen's options lack. */
export const absent = (options: FormOptions): Choices => options[ABSENT] ?? 'loading'

/** A dictionary of the platform. Forms that ask for one at the same time share the answer. */
export const dictionary = (code: string) => () => {
  const answer = underway.get(code) ?? findAllMenus(code).finally(() => underway.delete(code))
  underway.set(code, answer)
  return answer
}
const underway = new Map<string, Promise<unknown>>()
