import type { Entry } from '@/components/choice/path'
import type { ValidationRule } from '@/values/validation'

/** The kinds of field that a form is built of. */
export type FieldKind = keyof typeof kinds

/** What a field has to choose from, or why that has not come. */
export type Choices = readonly Entry[] | 'loading' | 'failed'

/** The settings of a field. The platform may send further ones, which are kept. */
export interface FieldConfig {
  label?: string
  /** The type of the value. Buttons and separators have none. */
  dataType?: 'string' | 'number' | 'array' | 'boolean' | 'component'
  defaultValue?: unknown
  /** A hidden field is not checked, but what it holds is sent all the same. */
  hide?: boolean
  disabled?: boolean
  placeholder?: string
  /** A line below the field while it can be edited, such as an amount in words. */
  hint?: string
  /** The name of a function in the form's `filters` that turns the value into text. */
  filterName?: string

  required?: boolean
  requiredMessage?: string
  /** Only for a required field, where they replace the check that it is filled. An optional one has `rule`. */
  rules?: Omit<ValidationRule, 'name'> | Omit<ValidationRule, 'name'>[]
  /** The name of a pattern for a text, or "RegExp" for the one in `RegExp`. */
  rule?: string
  ruleMessage?: string
  RegExp?: string
  maxlength?: number
  /** What is typed, unless it is plain text. */
  entry?: 'password' | 'phone' | 'digits'
  autocomplete?: string

  format?: string
  currency?: string
  unit?: number | string
  decimalPlace?: number
  validateDecimal?: boolean
  numberMin?: number
  numberMax?: number
  numRangeMessage?: string
  step?: number

  options?: Choices
  treeData?: Choices
  propsLabel?: string
  propsValue?: string
  propsChlidren?: string
  treeNodeKey?: string
  multiple?: boolean
  /** How many files the field keeps: one more deletes the oldest. Without it there is no limit. */
  count?: number
  /** Only for files: the key under which the name of the last uploaded file is kept. */
  fileNameKey?: string
  isRange?: boolean

  /** A button beside the input. With "off" it can't be tapped. */
  handleButton?: boolean | 'off'
  handleButtonText?: string
  color?: string
  backgroundColor?: string
  textAlign?: string
  fontSize?: number
}

export type Widget =
  | 'input'
  | 'textarea'
  | 'radio'
  | 'checkbox'
  | 'select'
  | 'cascader'
  | 'tree'
  | 'datePicker'
  | 'file'
  | 'switch'
  | 'slider'
  | 'button'
  | 'component'
  | 'ueditor'
  | 'separator'
  | 'slot'

/** The default settings of a kind; undefined for an unknown kind. */
export const createDefaultFields = (kind: string) => structuredClone<KindOfField | undefined>(kinds[kind as FieldKind])

interface KindOfField {
  type: Widget
  name: string
  /** Stands before the field's name in its placeholder and in the message that it is missing. */
  prompt: string
  config: FieldConfig
}

export const MAX_TEXT_LENGTH = 255
export const MAX_TEXTAREA_LENGTH = 5000

const kinds = {
  'input-string': value('input', '单行文本', '请输入', {
    dataType: 'string',
    maxlength: MAX_TEXT_LENGTH,
    handleButtonText: '选择',
  }),
  password: value('input', '密码', '请输入', {
    dataType: 'string',
    entry: 'password',
    autocomplete: 'new-password',
  }),
  phone: value('input', '手机号', '请输入', {
    dataType: 'string',
    entry: 'phone',
    maxlength: 20,
    autocomplete: 'tel',
  }),
  'sms-code': value('input', '验证码', '请输入', {
    dataType: 'string',
    entry: 'digits',
    maxlength: 6,
    autocomplete: 'one-time-code',
  }),
  textarea: value('textarea', '多行文本', '请输入', { dataType: 'string', maxlength: MAX_TEXTAREA_LENGTH }),
  'input-number': value('input', '数值-数字', '请输入', {
    dataType: 'number',
    format: 'number',
    handleButtonText: '选择',
  }),
  radio: value('radio', '单选按钮', '请选择', { dataType: 'string', options: [] }),
  checkbox: value('checkbox', '复选框', '请选择', { dataType: 'array', options: [] }),
  select: value('select', '下拉单选框', '请选择', { dataType: 'string', options: [] }),
  'select-multiple': value('select', '下拉多选框', '请选择', {
    dataType: 'array',
    multiple: true,
    options: [{ name: 'Option1', code: 'Option1' }],
  }),
  cascader: value('cascader', '级联下拉选择器', '请选择', {
    dataType: 'string',
    options: [],
    propsValue: 'code',
    propsLabel: 'name',
    propsChlidren: 'children',
  }),
  tree: value('tree', '树形选择器', '请选择', {
    dataType: 'string',
    treeData: [],
    treeNodeKey: 'id',
    propsLabel: 'label',
    propsChlidren: 'children',
  }),
  datePicker: value('datePicker', '日期', '请选择日期', { dataType: 'string' }),
  file: value('file', '附件', '请选择', { dataType: 'string' }),
  switch: value('switch', '开关', '请选择', { dataType: 'boolean' }),
  slider: value('slider', '滑块', '请选择', {
    dataType: 'number',
    defaultValue: 0,
    numberMin: 0,
    numberMax: 100,
    step: 1,
  }),
  ueditor: value('ueditor', '富文本', '请输入', { dataType: 'string' }),
  component: plain('component', '动态组件', { dataType: 'component' }),
  button: plain('button', '按钮', { defaultValue: '按钮' }),
  separator: plain('separator', '分割线', {
    color: '#3973ff',
    backgroundColor: '#eeeeee',
    textAlign: 'center',
    fontSize: 16,
  }),
  slot: plain('slot', 'slot', {}),
}

/** Makes a kind that holds a value. Its fields are required unless they say otherwise. */
function value(type: Widget, name: string, prompt: string, config: FieldConfig): KindOfField {
  return { type, name, prompt, config: { required: true, ...config } }
}

function plain(type: Widget, name: string, config: FieldConfig): KindOfField {
  return { type, name, prompt: '', config }
}
