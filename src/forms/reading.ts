import { optionsOf, pathTo, type Option } from '@/components/choice/cascade'
import { idsOf } from '@/components/choice/path'
import { renderTreeList } from '@/components/choice/tree'
import { dateFormatter, isEmpty } from '@/values'
import { listIs, setOptions, treeOf } from './choices'
import type { FieldConfig, Widget } from './kinds'
import { setDecimalPlace, useUnitText } from './units'

/**
 * How the value of a field reads: as it is, unless its widget has a reader. A record may keep what its form offers no
 * longer: that has the name of the field's own choices, as it was declared.
 */
export function readValue(widget: Widget, config: FieldConfig, value: unknown, declared = config): string {
  if (widget === 'switch') return isOn(value) ? '是' : '否'
  if (isEmpty(value)) return ''
  const read = READERS[widget] ?? String
  return listIs('loading', config) && isLookedUp(widget, value) ? '…' : read(value, config, declared)
}

/** Whether it takes the field's list to read a value. Some records keep a choice by its name; no code has Chinese words. */
export const isLookedUp = (widget: Widget, value: unknown): boolean =>
  !isEmpty(value) && !(READERS[widget] === choice && /\p{Script=Han}/u.test(String(value)))

type Reader = (value: unknown, config: FieldConfig, declared: FieldConfig) => string

// If no choice has this code, the value may be a name already.
const choice: Reader = (value, config, declared) =>
  names(value, setOptions(config)) || names(value, setOptions(declared)) || bare(value)

const READERS: Partial<Record<Widget, Reader>> = {
  input: (value, config) => (config.dataType === 'number' ? amount(value, config) : String(value)),
  datePicker: (value) =>
    idsOf(value)
      .map((time) => dateFormatter(time))
      .join(' 至 '),
  select: choice,
  radio: choice,
  checkbox: (value, config) => names(value, setOptions(config)),
  tree: (value, config) => {
    const nodes = renderTreeList(treeOf(config), config.treeNodeKey!, config.propsLabel!)
    return names(
      value,
      nodes.map(({ id, name }) => ({ code: id, name })),
    )
  },
  cascader: (value, config) => {
    const options = optionsOf(treeOf(config), { text: config.propsLabel!, value: config.propsValue! })
    const parts = Array.isArray(value) && value[0] instanceof Object ? value : [value]
    const paths = parts.map(codesOf).flatMap((codes) => codes.map((code) => pathTo(code, options, codes)))
    // A parent of another chosen option is part of that option's text.
    const isOnTheWay = (path: Option[]) =>
      paths.some((other) => other.length > path.length && other.includes(path.at(-1)!))
    return paths
      .filter((path) => path.length && !isOnTheWay(path))
      .map((path) => path.map(({ text }) => text).join('/'))
      .join(',')
  },
}

/** The codes of a cascade, however a record keeps them: as text, as paths, as they were picked, or as a tree. */
export const codesOf = (kept: unknown): string[] =>
  kept instanceof Object ? Object.values(kept).flatMap(codesOf) : idsOf(kept).map(String)

function amount(value: unknown, config: FieldConfig) {
  const shown = setDecimalPlace(value, config)
  return shown === null ? '' : shown + useUnitText(config)
}

/** Shows true and false as 是 and 否. */
const bare = (value: unknown) => ({ true: '是', false: '否' })[String(value)] ?? String(value)

/** Codes come as numbers or texts, whatever the platform kept them as. */
function names(value: unknown, choices: { code: unknown; name: string }[]) {
  const chosen = idsOf(value)
  return choices
    .filter(({ code }) => chosen.some((each) => isSame(each, code)))
    .map(({ name }) => name)
    .join(',')
}

/** Records have yes and no as true, 1 or "1". */
const isSame = (value: unknown, code: unknown) =>
  String(value) === String(code) || ([value, code].some(isYesOrNo) && String(Number(value)) === String(Number(code)))
const isYesOrNo = (value: unknown) => typeof value === 'boolean'

/** Whether a switch is on. Some records keep that as a text. */
export const isOn = (value: unknown): boolean => Boolean(value) && !isSame(value, false)
