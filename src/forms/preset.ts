import { pick } from 'es-toolkit'
import type { FormListItem, PresetField } from './fields'
import { createDefaultFields, type FieldConfig, type FieldKind } from './kinds'

/** What the client itself knows of a form. A deployment's own developers write theirs in the same format. */
export interface FormPreset {
  preset: PresetField[]
  custom: PresetField[]
  form: { list?: FormListItem[] }
}

/** A field in one line. Flags: r is required, d is disabled, h is hidden unless a rule shows it. */
export type FieldRow<Key extends string = string> = [
  key: Key,
  label: string,
  kind: FieldKind,
  flags?: '' | 'r' | 'd' | 'h' | 'rd' | 'rh' | 'dh' | 'rdh',
  settings?: FieldConfig & Pick<PresetField, 'isFree' | 'beforeSortKey'>,
]

/** A form's preset from its fields, in the order in which they show. */
export const preset = (rows: FieldRow[]): FormPreset => assemble(rows.map(declaration))

/** A preset that shares fields with another one. For these, the key is enough. */
export const sharing = (other: FormPreset, rows: (FieldRow | string)[]): FormPreset =>
  assemble(
    rows.map((row) => (typeof row === 'string' ? other.preset.find(({ key }) => key === row)! : declaration(row))),
  )

/** Another form's preset, with some fields removed, added or renamed. */
export function derive(
  base: FormPreset,
  { remove = [], add = [], rename = {} }: { remove?: string[]; add?: FieldRow[]; rename?: Record<string, string> },
): FormPreset {
  const isKept = ({ key }: { key: string }) => !remove.includes(key)
  const more = preset(add)
  return {
    preset: [
      ...base.preset.filter(isKept).map((field) => ({ ...field, name: rename[field.key] ?? field.name })),
      ...more.preset,
    ],
    custom: base.custom,
    form: { list: [...base.form.list!.filter(isKept), ...more.form.list!] },
  }
}

function assemble(fields: PresetField[]): FormPreset {
  const listed = fields.filter((field) => !field.isFree)
  // Default values only work in the form's list.
  return {
    preset: fields,
    custom: [],
    form: { list: listed.map((field) => ({ key: field.key, config: pick(field, ['defaultValue']) })) },
  }
}

function declaration([key, name, detailType, flags = '', settings]: FieldRow): PresetField {
  const field: PresetField = { key, name, detailType, createType: 'preset', ...settings }
  // Kinds without a value must not have the setting `required`.
  if ('required' in createDefaultFields(detailType)!.config) field.required = flags.includes('r')
  if (flags.includes('d')) field.disabled = true
  if (flags.includes('h')) field.hide = true
  return field
}
