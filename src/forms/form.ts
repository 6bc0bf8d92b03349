import { isEqual } from 'es-toolkit'
import { computed, inject, provide, shallowReactive, watch, type InjectionKey } from 'vue'
import { toast } from '@/kit'
import { validate } from '@/values'
import type { FormField } from './fields'
import type { FieldConfig } from './kinds'
import { createFormModel, createPostData, valuesOf } from './model'
import { readValue } from './reading'
import { applyRule, type FormModel, type FormOptions } from './rules'
import { ruleOf } from './table'
import { useUnitText } from './units'
import { formRules, isEmpty } from './validation'

export interface FormProps {
  /** Nothing until the form's definition has arrived. */
  fields?: FormField[]
  /** As the platform stores it. */
  record?: FormModel
  /** What the form's rules go by: lists to choose from, settings of the project. */
  options?: FormOptions
  /** How some values read. A field names the filter that its value passes. */
  filters?: Record<string, (value: any) => unknown>
  editable?: boolean
  /** The attachments lie in the platform's own file service. */
  isPtFile?: boolean
}

/** The live state of a form. It owns the values, and a field that changes one touches no other. */
export function provideForm(props: FormProps, tell: (event: string, value: unknown) => void) {
  const model = shallowReactive<FormModel>({})
  const faults = shallowReactive<Record<string, string>>({})
  const options = useOptions(props)

  /** A field's settings as the form's rule has them at present. */
  const settle = (field: FormField, values = model): FieldConfig =>
    applyRule(field.config, ruleOf(field), values, options.value)
  const settledFor = (values: FormModel) =>
    (props.fields ?? []).map((field) => ({ ...field, config: settle(field, values) }))
  const valueOf = (field: FormField) => {
    const { value } = ruleOf(field)
    return value ? value(model, options.value) : model[field.key]
  }

  // What the screen changes in its record arrives here; what a person has typed in other fields stays.
  let before: FormModel = {}
  watch(
    () => (props.editable ? createFormModel(settledFor(valuesOf(props.record)), props.record) : valuesOf(props.record)),
    (now) => {
      for (const key of Object.keys({ ...before, ...now })) {
        if (!isEqual(now[key], before[key])) model[key] = now[key]
      }
      before = now
    },
    { immediate: true },
  )

  function change(field: FormField, value: unknown) {
    const rule = ruleOf(field)
    model[field.key] = value
    delete faults[field.key]
    rule.change?.(value, model, options.value)
    if (rule.emit) tell(rule.emit, value)
  }

  /** Every field shows its own fault; the first one is told aloud. A form without its definition is not valid. */
  function check(): boolean {
    for (const field of props.fields ?? []) {
      const config = settle(field)
      const { check: own } = ruleOf(field)
      const value = valueOf(field)
      const fault = own && !config.hide && own(value, model, options.value)
      const { result, message } = fault
        ? { result: false, message: fault }
        : validate({ [field.key]: value }, formRules(field.key, config, value))
      if (result) delete faults[field.key]
      else faults[field.key] = message || config.requiredMessage || field.name
    }
    const first = props.fields?.find(({ key }) => key in faults)
    if (first) toast(faults[first.key]!)
    return Boolean(props.fields) && !first
  }

  const values = () => {
    const fields = settledFor(model)
    const now = { ...model, ...Object.fromEntries(fields.map((field) => [field.key, valueOf(field)])) }
    return createPostData(fields, now, before, props.record)
  }

  const form = { props, model, faults, settle, valueOf, change, tell }
  provide(FORM, form)
  return { check, values, set: (now: FormModel) => void Object.assign(model, now) }
}

/** One field of the form around it. It renders anew only when its own value or settings have changed. */
export function useField(field: () => FormField) {
  const { props, faults, settle, valueOf, change, tell } = inject(FORM)!
  const config = computed<FieldConfig>((old) => {
    const now = settle(field())
    return old && isEqual(old, now) ? old : now
  })
  const value = computed(() => valueOf(field()))
  return {
    form: props,
    config,
    value,
    text: computed(() => {
      const read = filtered(value.value, config.value, props)
      // Who edits a form has its amounts in their unit already.
      const isAmount = props.editable && config.value.dataType === 'number' && !isEmpty(read)
      return isAmount ? read + useUnitText(config.value) : readValue(field().type, config.value, read)
    }),
    isWorkedOut: Boolean(ruleOf(field()).value),
    fault: computed(() => faults[field().key]),
    change: (now: unknown) => change(field(), now),
    /** A button of the field was tapped. */
    act: () => tell(ruleOf(field()).emit ?? 'handleInputClick', field()),
  }
}

/** The value as the screen has it read. A definition of the platform can name no more than what the screen offers. */
const filtered = (value: unknown, { filterName = '' }: FieldConfig, { filters = {} }: FormProps) =>
  Object.hasOwn(filters, filterName) ? filters[filterName]!(value) : value

interface Form {
  props: FormProps
  model: FormModel
  faults: Record<string, string>
  settle: (field: FormField) => FieldConfig
  valueOf: (field: FormField) => any
  change: (field: FormField, value: unknown) => void
  tell: (event: string, value: unknown) => void
}
const FORM: InjectionKey<Form> = Symbol('form')

/** The screen's options, and the lists that the form's rules fetch by themselves. One that fails stays empty. */
function useOptions(props: FormProps) {
  const loaded = shallowReactive<FormOptions>({})
  watch(
    () => props.fields,
    (fields = []) => {
      for (const field of fields) {
        for (const [option, load] of Object.entries(ruleOf(field).load ?? {})) {
          load(props.options ?? {}).then(
            (list) => isEmpty(list) || (loaded[option] = list),
            // Whoever waits for it is told that there is none.
            () => props.options?.[option] || (loaded[option] = []),
          )
        }
      }
    },
    { immediate: true },
  )
  return computed<FormOptions>(() => ({ ...props.options, ...loaded }))
}
