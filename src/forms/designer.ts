import { currencyOptions } from '@/domain/currencies'
import { createDefaultFields, type FieldKind } from './kinds'
import { UNITS } from './units'

// No screen uses these. Whoever designs a form chooses from them.

/** Into how many columns a row is divided. */
export const MAX_SPAN = 24

const WIDE: FieldKind[] = ['textarea', 'file', 'component', 'ueditor', 'separator']
const CLEARABLE: FieldKind[] = ['input-string', 'input-number', 'select', 'select-multiple', 'cascader', 'datePicker']

/** Settings that only the designer of a form reads. */
const OWN: { [Kind in FieldKind]?: object } = {
  'input-string': { showWordLimit: true, prepend: '', append: '', prefixIcon: '', suffixIcon: '' },
  textarea: { showWordLimit: true, rows: 2 },
  select: { filterable: true },
  'select-multiple': { filterable: true },
  cascader: {
    filterable: true,
    showAllLevels: true,
    separator: '/',
    collapseTags: false,
    propsExpandTrigger: 'click',
    propsCheckStrictly: false,
  },
  tree: { treeDefaultCheckedKeys: [] },
  datePicker: {
    dateTimeType: 'datetime',
    format: 'yyyy-MM-dd HH:mm:ss',
    shortcutValue: [],
    currentTime: false,
    prefixIcon: '',
  },
  file: {
    fileSuffix: [],
    fileWidthAndHeight: [],
    maxMbSize: 100,
    singleFile: true,
    limit: 10,
    isCustomHint: false,
    customHintMes: '温馨提示',
  },
  button: { type: 'primary', plain: false, round: false, circle: false, icon: '' },
}

/** A new field as its designer finds it: how wide it is, what may be set, and all that is set from the beginning. */
export function newField(kind: FieldKind) {
  const { type, name, config } = createDefaultFields(kind)!
  return {
    type,
    name,
    forceUse: false,
    span: WIDE.includes(kind) ? MAX_SPAN : MAX_SPAN / 2,
    config: {
      isFree: false,
      rules: null,
      hide: false,
      hideSettable: true,
      ...(kind !== 'separator' && { disabled: false, disabledSettable: true }),
      ...('required' in config && { requiredSettable: true }),
      ...(kind !== 'separator' && kind !== 'slot' && { needValidate: true, description: '' }),
      ...(kind !== 'separator' && kind !== 'component' && { labelWidth: 'auto' }),
      ...(CLEARABLE.includes(kind) && { clearable: true }),
      ...structuredClone(OWN[kind]),
      ...config,
    },
  }
}

interface Offered {
  label: string
  detailType: FieldKind
  defaultValue?: unknown
  [more: string]: unknown
}

/** The fields that can be placed in a form, in the order of the palette. */
export const detailFields: Offered[] = [
  { label: '单行文本', detailType: 'input-string', defaultValue: '' },
  { label: '多行文本', detailType: 'textarea', defaultValue: '' },
  {
    label: '数值',
    detailType: 'input-number',
    defaultValue: '',
    formatOptions: [
      { label: '数字', value: 'number' },
      { label: '百分比', value: 'percent' },
      { label: '金额', value: 'money' },
      { label: '重量', value: 'weight' },
    ],
  },
  { label: '单选按钮', detailType: 'radio', defaultValue: '' },
  { label: '复选框', detailType: 'checkbox', defaultValue: [] },
  { label: '下拉单选框', detailType: 'select', defaultValue: '' },
  {
    label: '下拉多选框',
    detailType: 'select-multiple',
    defaultValue: [],
    feature: { type: 'select', config: { multiple: true, dataType: 'array' } },
  },
  { label: '附件', detailType: 'file', defaultValue: '' },
  { label: '日期', detailType: 'datePicker', defaultValue: '', isRange: false },
  { label: '级联选择器', detailType: 'cascader', defaultValue: '' },
  { label: '树形选择器', detailType: 'tree', defaultValue: '' },
  { label: '开关', detailType: 'switch', defaultValue: false },
  { label: '滑块', detailType: 'slider', defaultValue: 0 },
  { label: '按钮', detailType: 'button', defaultValue: '按钮' },
  { label: '富文本', detailType: 'ueditor', defaultValue: '' },
  { label: '分割线', detailType: 'separator', defaultValue: '我是分割线' },
  { label: '自定义组件', detailType: 'component' },
]

/** The units of numbers, by their format. Each currency has its own. */
export const inputNumberUnitOptions = [{ label: '货币', type: 'money', options: currencyOptions }, ...UNITS]
export const moneyRateOptions = currencyOptions[0]!.options

export const datePickTypeOptions = [
  { label: '年', value: 'year', format: 'yyyy', isRange: false },
  { label: '月', value: 'month', format: 'yyyy-MM', isRange: false },
  { label: '周', value: 'week', format: 'yyyy 第 WW 周', isRange: false },
  { label: '日', value: 'date', format: 'yyyy-MM-dd', isRange: false },
  { label: '年月日时分秒', value: 'datetime', format: 'yyyy-MM-dd HH:mm:ss', isRange: false },
  { label: '月区间', value: 'monthrange', format: 'yyyy-MM', isRange: true },
  { label: '日区间', value: 'daterange', format: 'yyyy-MM-dd', isRange: true },
  { label: '年月日时分秒区间', value: 'datetimerange', format: 'yyyy-MM-dd HH:mm:ss', isRange: true },
]

/** Short ways to a date: how many hours it lies back, and which kinds of date offer it. */
export const pickerShortcutOptions = [
  { label: '今天', value: 1, conversionValue: 0, type: ['date', 'datetime'] },
  { label: '昨天', value: 2, conversionValue: 24, type: ['date', 'datetime'] },
  { label: '一周前', value: 3, conversionValue: 168, type: ['date', 'datetime'] },
  { label: '一月前', value: 4, conversionValue: 720, type: ['date', 'datetime'] },
  { label: '最近一周', value: 11, conversionValue: 168, type: ['daterange', 'datetimerange'] },
  { label: '最近一个月', value: 12, conversionValue: 720, type: ['daterange', 'datetimerange'] },
]

/** The endings of files that can be attached. */
export const fileSuffixSet: ReadonlySet<string> = new Set(
  'jpg png gif doc docx xls xlsx pdf zip rar zbs jbs'.split(' '),
)

export const textAlignOptions = [
  { label: '左', value: 'left' },
  { label: '居中', value: 'center' },
  { label: '右', value: 'right' },
]

export const predefineColors = [
  ...['#ff4500', 'rgba(255, 69, 0, 0.68)'],
  ...['#90ee90', 'rgba(144, 238, 144, 0.6)'],
  ...['#1e90ff', 'rgba(30, 144, 255, 0.6)'],
  ...['#ffffff', 'rgba(255, 255, 255, 0.68)'],
  ...['#000000', 'rgba(0, 0, 0, 0.68)'],
]
