import { isEqual, isPlainObject } from 'es-toolkit'
import { idsOf } from '@/components/choice/path'
import { isEmpty } from '@/values'
import type { FormField } from './fields'
import type { FieldConfig } from './kinds'
import type { FormModel } from './rules'
import { setDecimalPlace, storedNumber } from './units'

/** A record's values by field key. Those of the platform's own fields come from its `extMap`. */
export const valuesOf = (record?: FormModel | null): FormModel => ({ ...record, ...extMapOf(record ?? {}) })

const extMapOf = ({ extMap }: FormModel): FormModel => (isPlainObject(extMap) ? extMap : {})

/** A record as a person edits it: amounts in their field's unit, lists as lists, defaults where nothing is stored. */
export function createFormModel(fields: FormField[], record?: FormModel): FormModel {
  const model = valuesOf(record)
  for (const { key, createType, config } of fields.filter(holdsValue)) {
    // A field that the platform has added stays empty if its key is there, even without a value.
    const isMissing = createType !== 'preset' ? !(key in model) : isEmpty(model[key])
    model[key] = isMissing ? (config.defaultValue ?? null) : shown(model[key], config)
  }
  return model
}

/**
 * The record to send, made from the form's values. A value that the person has not changed is sent exactly as it was
 * stored.
 */
export function createPostData(fields: FormField[], model: FormModel, record?: FormModel): FormModel {
  const kept = valuesOf(record)
  const post: FormModel = { ...model }
  // The app's own forms know nothing of the platform's fields.
  if (fields.some(({ formCode }) => formCode)) post.extMap = { ...extMapOf(model) }
  for (const field of fields.filter(holdsValue)) {
    const { key, createType, config } = field
    const isUntouched = !isEmpty(kept[key]) && isEqual(shown(kept[key], config), model[key])
    const home = createType !== 'preset' ? post.extMap : post
    home[key] = isUntouched ? kept[key] : createPostFiled(field, model[key])
  }
  return post
}

/** Whether a field has a value. Buttons and separators have none. */
export const holdsValue = ({ config }: FormField) => Boolean(config.dataType)

function shown(value: unknown, config: FieldConfig) {
  if (config.dataType === 'array') return idsOf(value)
  return config.dataType === 'number' && config.format !== 'number' ? setDecimalPlace(value, config) : value
}

/** A value as it is sent. */
export function createPostFiled({ type, config, formCode }: FormField, value: unknown) {
  if (isEmpty(value)) return null
  if (config.dataType === 'number') return Number.isFinite(Number(value)) ? storedNumber(Number(value), config) : null
  // Business forms send codes as text, several of them with commas. The app's own forms send them as they are in the
  // choices. A cascade's path and the value of a slot are not changed.
  if (formCode && (type === 'radio' || type === 'select')) return String(value)
  const isPath = type === 'cascader' && !config.multiple
  return Array.isArray(value) && !isPath && type !== 'component' ? value.join() : value
}
