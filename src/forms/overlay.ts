import type { FormListItem, PresetField } from './fields'
import { createDefaultFields } from './kinds'
import type { FormPreset } from './preset'

/** Adds the fields of a deployment to a form's preset. Both are checked for settings that are not allowed. */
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

/**
 * Merges two lists. An entry replaces the one with the same key; a new one comes after `beforeSortKey`, or at the end.
 */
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

/**
 * Throws if an entry has a setting that is not allowed there, whatever its value. The message is for the developer who
 * writes the preset.
 */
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

/** Settings that a form's list can't change. */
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
