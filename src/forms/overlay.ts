import type { FormListItem, PresetField } from './fields'
import { createDefaultFields } from './kinds'
import type { FormPreset } from './preset'

/** A form's preset with a deployment's own fields in it, if there are any. Both have to keep to the format. */
export function layOver(standard: FormPreset, overlay: FormPreset | undefined, formName: string): FormPreset {
  detectionField(standard, 'perset', formName)
  if (!overlay) return standard
  detectionField(overlay, 'second', formName)
  const places = new Map(overlay.preset.map((field) => [field.key, field.beforeSortKey]))
  const list = overlay.form.list?.map((item) => ({ ...item, beforeSortKey: places.get(item.key) }))
  return {
    preset: replaceTargetExtend(standard.preset, overlay.preset),
    custom: replaceTargetExtend(standard.custom, overlay.custom),
    form: { list: replaceTargetExtend(standard.form.list, list) },
  }
}

/** An entry of the overlay takes the place of its namesake, else the one behind `beforeSortKey`, else the last. */
export function replaceTargetExtend<Entry extends { key: string; beforeSortKey?: string }>(
  standard: Entry[] = [],
  overlay: Entry[] = [],
): Entry[] {
  const merged = [...standard]
  const placeOf = (key?: string) => merged.findIndex((entry) => entry.key === key)
  for (const entry of overlay) {
    const same = placeOf(entry.key)
    const before = placeOf(entry.beforeSortKey)
    if (same >= 0) merged[same] = entry
    else merged.splice(before >= 0 ? before + 1 : merged.length, 0, entry)
  }
  return merged
}

const FOLDERS = { perset: '标品文件夹 ', second: '二开文件夹' }

/** Whoever writes a preset is told what an entry may not say; that it says so counts, not with which value. */
export function detectionField({ preset, custom, form }: FormPreset, folder: keyof typeof FOLDERS, formName: string) {
  if (!form.list) return
  const refuse = (entry: PresetField | FormListItem, barred: string[], place: string, kind = '') => {
    const config = 'config' in entry ? entry.config : undefined
    const attribute = barred.findLast((name) => Object.hasOwn(entry, name) || (config && Object.hasOwn(config, name)))
    if (!attribute) return
    throw new Error(
      `${FOLDERS[folder]} ${folder}-business-rule-and-data 下,模块名称为 ${formName} 文件下的基础数据 formData 文件中，` +
        `属性 ${place} 下 KEY 为 ${entry.key} ${kind} 不应存在 ${attribute} 基础属性，请认真检查！` +
        `不应存在基础属性包含${barred.join(' , ')}，更多详情请仔细阅读文档`,
    )
  }
  for (const field of [...preset, ...custom]) {
    refuse(field, barredOf(field), field.createType, `元素类型为 ${field.detailType}`)
  }
  for (const item of form.list) refuse(item, BASE_ATTRIBUTES, 'form.list')
}

function barredOf({ createType, detailType }: PresetField): string[] {
  const kind = createDefaultFields(detailType)?.config
  if (!kind) return []
  return [
    ...(createType === 'custom' ? ['group'] : []),
    ...(detailType === 'datePicker' ? [] : ['isRange']),
    ...('required' in kind ? [] : ['required', 'requiredSettable']),
    ...('options' in kind || 'treeData' in kind ? [] : ['options']),
  ]
}

/** What only the declaration of a field decides. */
const BASE_ATTRIBUTES = [
  'name',
  'createType',
  'detailType',
  'requiredSettable',
  'required',
  'disabledSettable',
  'disabled',
  'hideSettable',
  'hide',
  'forceUse',
  'isFree',
  'group',
  'isRange',
  'beforeSortKey',
  'defaultValueSettable',
]
