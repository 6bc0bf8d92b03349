import { isEqual } from 'es-toolkit'
import { computed, inject, provide, shallowReactive, watch, watchEffect, type InjectionKey } from 'vue'
import { visibleText } from '@/kit'
import { isEmpty, validate } from '@/values'
import { ABSENT, LISTS_AROUND } from './choices'
import type FieldInput from './FieldInput.vue'
import type { FormField } from './fields'
import type { FieldConfig } from './kinds'
import { useFormDraft } from './formDraft'
import { createFormModel, createPostData, holdsValue, valuesOf } from './model'
import { failing, type Check } from './ownFields'
import { readValue } from './reading'
import { applyRule, type FieldRule, type FormModel, type FormOptions } from './rules'
import { useUnitText } from './units'
import { formRules } from './validation'

export interface FormProps {
  /** Nothing until the form's definition has arrived. */
  fields?: FormField[]
  /** The record, as the platform stores it. */
  record?: FormModel
  /** What the form's rules go by: lists to choose from, settings of the project. */
  options?: FormOptions
  /** Lists that the form fetches by itself, beside those of its rules. */
  lists?: FieldRule['load']
  /** Functions that turn a value into text. A field names its one as `filterName`. */
  filters?: Record<string, (value: any) => unknown>
  editable?: boolean
  /**
   * These alone decide what has to be filled in. They run in this order, and only the first error shows. What is filled
   * in has to meet the fields' own settings too.
   */
  checks?: readonly Check[]
  /** Attachments are files of the user centre, as in all applications, in place of those of the chosen platform. */
  isPtFile?: boolean
}

/** The state of a form: values, errors, options. Changing one field does not render the others. */
export function provideForm(props: FormProps & { title?: string }, tell: (event: string, value: unknown) => void) {
  const model = shallowReactive<FormModel>({})
  const faults = shallowReactive<Record<string, string>>({})
  const { options, askAgain } = useOptions(props)

  /** A field's settings, after its rule was applied to the present values. */
  const settle = (field: FormField, values = model): FieldConfig =>
    applyRule(field.config, field.rule, values, options.value)
  const settledFor = (values: FormModel) =>
    (props.fields ?? []).map((field) => ({ ...field, config: settle(field, values) }))
  /** Who only reads a form sees what was sent, also where a rule has calculated it. */
  const valueOf = (field: FormField) => {
    const { value } = field.rule
    return value && (props.editable || !holdsValue(field)) ? value(model, options.value) : model[field.key]
  }

  // If the screen changes the record, only the fields that differ are updated. What the person has typed elsewhere
  // stays.
  let fromRecord: FormModel = {}
  watch(
    () => (props.editable ? createFormModel(settledFor(valuesOf(props.record)), props.record) : valuesOf(props.record)),
    (now) => {
      for (const key of Object.keys({ ...fromRecord, ...now })) {
        if (!isEqual(now[key], fromRecord[key])) model[key] = now[key]
      }
      fromRecord = now
    },
    { immediate: true },
  )

  const draft = props.editable ? useFormDraft(props, model, () => fromRecord) : undefined

  function change(field: FormField, value: unknown) {
    const rule = field.rule
    model[field.key] = value
    // A check can compare several fields, so all errors go.
    forget(props.checks ? Object.keys(faults) : [field.key])
    rule.change?.(value, model, options.value)
    if (rule.emit) tell(rule.emit, value)
  }

  /** Spaces and marks that nobody sees came along when a text was pasted. The platform would keep or refuse them. */
  function tidy({ key, type, config }: FormField) {
    const text = model[key]
    if (type === 'input' && config.entry !== 'password' && typeof text === 'string') model[key] = visibleText(text)
  }

  const isValid = () => !Object.keys(faults).length
  const forget = (keys: string[]) => keys.forEach((key) => delete faults[key])

  /** What is wrong with a field by its own settings. */
  function faultOf(field: FormField): string | undefined {
    const config = settle(field)
    const value = valueOf(field)
    const fault = !config.hide && field.rule.faultOf?.(value, model, options.value)
    if (fault) return fault
    const { result, message } = validate({ [field.key]: value }, formRules(field.key, config, value))
    return result ? undefined : message || config.requiredMessage || field.name
  }

  /** Checks all fields for which `isMeant` is true, and shows their errors. A form that has not loaded is not valid. */
  function check(isMeant: (field: FormField) => boolean = () => true): boolean {
    const { fields, checks } = props
    forget(Object.keys(faults))
    if (!fields) return false
    fields.forEach(tidy)
    if (checks) {
      const passedOver = fields.filter((field) => settle(field).hide || !isMeant(field)).map(({ key }) => key)
      const wrong = failing(
        checks.filter(([key]) => !passedOver.includes(key)),
        typed(fields),
      )
      if (wrong) faults[wrong[0]] = wrong[2]
    }
    if (isValid()) {
      for (const field of fields.filter((each) => isMeant(each) && !(checks && isEmpty(valueOf(each))))) {
        const fault = faultOf(field)
        if (fault) faults[field.key] = fault
      }
    }
    return isValid()
  }

  /** The values, together with those that rules calculate. */
  const typed = (fields: FormField[]): FormModel => ({
    ...model,
    ...Object.fromEntries(fields.filter(holdsValue).map((field) => [field.key, valueOf(field)])),
  })
  const values = (): FormModel => {
    const fields = settledFor(model)
    return createPostData(fields, typed(fields), props.record)
  }
  const isChecked = ({ key }: FormField) => props.checks?.some(([checked]) => checked === key)
  const isFilled = computed(() =>
    settledFor(model).every((field) => field.config.hide || !isChecked(field) || !isEmpty(valueOf(field))),
  )

  function set(now: FormModel) {
    Object.assign(model, now)
    forget(Object.keys(now))
  }

  const form = { props, model, faults, settle, valueOf, change, tidy, tell, askAgain }
  provide(FORM, form)
  return { check, faults, isFilled, values, set, draft }
}

/** One field of the form around it. It renders anew only when its own value or settings have changed. */
export function useField(field: () => FormField) {
  const { props, model, faults, settle, valueOf, change, tidy, tell, askAgain } = inject(FORM)!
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
      // In a form that can be edited, amounts are in the field's unit already.
      const isAmount = props.editable && config.value.dataType === 'number' && !isEmpty(read)
      return isAmount ? read + useUnitText(config.value) : readValue(field().type, config.value, read, field().config)
    }),
    isWorkedOut: Boolean(field().rule.value),
    /** Loads the failed lists again. */
    askAgain,
    /** Sets another key too, such as the name of an uploaded file. */
    also: (key: string, now: unknown) => void (model[key] = now),
    fault: computed(() => faults[field().key]),
    change: (now: unknown) => change(field(), now),
    leave() {
      tidy(field())
      tell('leave', field().key)
    },
    /** A button of the field was tapped. */
    act: () => tell(field().rule.emit ?? 'handleInputClick', field()),
  }
}

/** Applies the filter that the field names. */
const filtered = (value: unknown, { filterName = '' }: FieldConfig, { filters = {} }: FormProps) =>
  filters[filterName] ? filters[filterName](value) : value

interface Form {
  props: FormProps
  model: FormModel
  faults: Record<string, string>
  settle: (field: FormField) => FieldConfig
  valueOf: (field: FormField) => any
  change: (field: FormField, value: unknown) => void
  tidy: (field: FormField) => void
  tell: (event: string, value: unknown) => void
  askAgain: () => void
}
const FORM: InjectionKey<Form> = Symbol('form')

/** The component with which fields are edited. */
export const FIELD_INPUT: InjectionKey<typeof FieldInput> = Symbol('field input')

/** The screen's options, and the lists that the form fetches by itself. */
function useOptions(props: FormProps) {
  const around = inject(LISTS_AROUND, undefined)
  const loaded = shallowReactive<FormOptions>({})
  const requested = shallowReactive(new Set<string>())
  watch(
    () => props.fields,
    () => requested.clear(),
  )
  watchEffect(() => {
    for (const lists of [props.lists, ...(props.fields ?? []).map((field) => field.rule.load)]) {
      for (const [option, load] of Object.entries(lists ?? {})) {
        if (requested.has(option)) continue
        // No answer: the list needs an option that has not come yet.
        const answer = load(props.options ?? {})
        if (!answer) continue
        requested.add(option)
        loaded[option] = 'loading'
        answer.then(
          (list) => (loaded[option] = list ?? []),
          () => (loaded[option] = 'failed'),
        )
      }
    }
  })
  function askAgain() {
    if (around?.absent.value === 'failed') around.askAgain()
    for (const option of Object.keys(loaded).filter((each) => loaded[each] === 'failed')) {
      delete loaded[option]
      requested.delete(option)
    }
  }
  return {
    options: computed<FormOptions>(() => ({ [ABSENT]: around?.absent.value, ...props.options, ...loaded })),
    askAgain,
  }
}
