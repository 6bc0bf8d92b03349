import { getCompleteList, type FormField } from './fields'
import { preset, type FieldRow } from './preset'
import type { BusinessRule } from './rules'

/** The fields of a form that the app alone knows, such as a registration. The platform arranges only business forms. */
export const ownFields = (rows: FieldRow[], rule: BusinessRule = {}): FormField[] => {
  const { preset: declared, form } = preset(rows)
  return getCompleteList('', declared, form.list!).map((field) => ({ ...field, rule: rule[field.key] }))
}
