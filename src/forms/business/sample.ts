import type { Entry } from '@/components/choice/path'
import { codes } from '@/domain/codes'
import type { PresetField } from '../fields'
import { preset, sharing } from '../preset'
import type { BusinessRule, FormModel } from '../rules'
import type { NamedForm } from '../table'

const entry = (code: string, name: string, ...children: Entry[]): Entry => ({ code, name, children })
const CROPS = [entry('code1', '农作物', entry('code1_1', '玉米'), entry('code1_2', '小麦')), entry('code2', '机械')]
const CITIES = [
  entry('1', '北京市', entry('1-1', '朝阳区'), entry('1-2', '海淀区')),
  entry('2', '河北省', entry('2-1', '唐山市'), entry('2-2', '石家庄')),
]

const level = (id: string, label: string, ...children: Entry[]): Entry => ({ id, label, children })
const LEVELS = [
  level('1', '一级 1', level('4', '二级 1-1', level('9', '三级 1-1-1'), level('10', '三级 1-1-2'))),
  level('2', '一级 2', level('5', '二级 2-1'), level('6', '二级 2-2')),
  level(
    '3',
    '一级 3',
    level('7', '二级 3-1'),
    level('8', '二级 3-2', level('11', '三级 3-2-1'), level('12', '三级 3-2-2'), level('13', '三级 3-2-3')),
  ),
]

const isCrowded = (model: FormModel) => model.checkbox1?.length >= 2

const BY_LAW = codes([true, '依法必须招标'], [false, '非依法必须招标'])

const fields = preset([
  ['datetimepicker', '时间类型', 'datePicker', 'r'],
  ['registrationStartTime', '时间区间类型', 'datePicker', 'r', { isRange: true, requiredMessage: '时间不能为空' }],
  ['accordingLawTender', '单选按钮', 'radio', 'r', { options: BY_LAW }],
  [
    'purchaseProjectManagerName',
    '输入框',
    'input-string',
    'r',
    { defaultValue: '林晓岚', handleButton: true, requiredMessage: '请输入当前文本' },
  ],
  ['purchaseModeName', '下拉单选', 'select', 'r'],
  ['checkbox1', '复选框', 'checkbox', 'r'],
  ['renderField', 'render字段', 'component'],
  ['specialCaseDescription', '多行文本', 'textarea', 'r', { maxlength: 100, defaultValue: 'ass' }],
  ['purchaseCommissionDetailsFileId', '上传附件', 'file'],
  ['selectmultipleitem', '下拉多选框', 'select-multiple', 'rdh', { isFree: true }],
  ['cascader1', '级联多选', 'cascader', 'r', { multiple: true, options: CROPS }],
  ['cascader2', '级联单选', 'cascader', 'r', { options: CITIES }],
  ['tree1', '树形选择器', 'tree', 'r', { treeData: LEVELS, placeholder: 'tree筛选' }],
  ['number1', '数值-数字', 'input-number', 'r'],
  ['number100', '数值-百分比', 'input-number', 'r', { format: 'percent', unit: 3 }],
  [
    'numbermoney',
    '数值-金额',
    'input-number',
    'r',
    { format: 'money', numberMin: 10, numberMax: 300, defaultValue: 4445555 },
  ],
  ['switch1', '开关', 'switch', 'r'],
  ['slider1', '滑块', 'slider', 'r', { numberMin: 30 }],
  ['ueditor1', '富文本', 'ueditor', 'r', { defaultValue: 'sjadsjak<b>333333</b>' }],
])

/** Fields as platforms add them. A form takes theirs, not these. */
const custom: PresetField[] = [
  { key: 'radio2', name: '自定义单选按钮', detailType: 'radio', createType: 'custom', options: codes(['a', '选项A']) },
  { key: 'separator', name: '这是分割线', detailType: 'separator', createType: 'custom' },
]

const rule: BusinessRule = {
  accordingLawTender: { hide: isCrowded, disabled: isCrowded },
  purchaseModeName: {
    options: (model) =>
      model.accordingLawTender === false ? codes([1, '竞价'], [2, '询比']) : codes([1, '公开1'], [2, '邀请']),
    disabled: (model) => model.accordingLawTender === true,
    emit: 'purchaseModeName',
  },
  checkbox1: {
    options: (model) =>
      model.accordingLawTender === true ? codes([1, '林晓岚'], [2, '周启明']) : codes([1, '许安宁'], [2, '陈立秋']),
  },
  switch1: {
    disabled: (model) => model.slider1 === 100,
    change: (isOn, model) => {
      model.slider1 = isOn ? 80 : 50
    },
  },
}

/** Example forms, with almost every kind of field and rules between them. */
export const sampleForms: Record<string, NamedForm> = {
  competeBidDetail: {
    codeList: ['302', '303'],
    description: '项目立项-标段-竞价信息',
    preset: { ...fields, custom },
    rule,
  },
  // Without a code, no screen can ask for it.
  purchaseFileFormByPre: {
    codeList: [],
    description: '',
    preset: {
      ...sharing(fields, [
        ['button1', '按钮', 'button'],
        'datetimepicker',
        'registrationStartTime',
        'renderField',
        ['accordingLawTender', '单选按钮', 'radio', 'rd', { options: BY_LAW }],
        'purchaseProjectManagerName',
        'purchaseModeName',
        'checkbox1',
        'specialCaseDescription',
        'purchaseCommissionDetailsFileId',
        'selectmultipleitem',
        'cascader1',
        'cascader2',
        'tree1',
        'number1',
        ['ueditor1', '富文本', 'ueditor', 'r'],
        ['number100', '数值-百分比', 'input-number', 'r', { format: 'percent', unit: 3, numberMin: 20 }],
        ['switch1', '开关', 'switch', 'r', { isFree: true }],
        ['slider1', '滑块', 'slider', 'r', { isFree: true, numberMin: 30 }],
        'numbermoney',
      ]),
      custom,
    },
    rule: { ...rule, slider1: { disabled: (model) => model.switch1 === true } },
  },
  lqTestForm: { codeList: ['L001'], description: '注释信息' },
}
