import { BOND_SHARE } from '@/domain/bonds'
import { codes } from '@/domain/codes'
import { REPURCHASE_DOC_FEE_RULE } from '@/domain/fees'
import { PROJECT_TYPE } from '@/domain/projects'
import type { CodeNameOption } from '@/values'
import type { FieldRow } from '../preset'
import type { FieldRule, FormModel, FormOptions } from '../rules'

export const YES_NO = codes([true, '是'], [false, '否'])

/** Whether the law demands a tender. */
export const BY_LAW = codes([true, '依法'], [false, '非依法'])

export const PHONE = { rule: 'mobilePhoneOrLandlineNumber', ruleMessage: '请输入正确的手机号或座机号' }

export const EMAIL = { rule: 'email', ruleMessage: '请输入正确的邮箱格式' }

/** The keys of a company's department tree. */
export const DEPARTMENT = { propsValue: 'nodeId', propsLabel: 'nodeName', propsChlidren: 'subNodeList' }

/** Its choices are ids of the platform's dictionary. Some records have the number of the type instead. */
export const PROJECT_TYPE_FIELD: FieldRow = ['projectType', '项目类型', 'select', 'r', { options: PROJECT_TYPE }]

/** An amount in 万元, exact to the cent. */
export const IN_WAN = { format: 'money', unit: 6, validateDecimal: true, decimalPlace: 6 }

/** Makes a row for a setting. Its choices are in `texts`, under the same key. */
export const settingFrom =
  <Key extends string>(texts: Record<Key, readonly CodeNameOption[]>) =>
  (key: Key, label: string, flags: FieldRow[3] = 'r'): FieldRow => [key, label, 'radio', flags, { options: texts[key] }]

/** A record's number. If the platform makes it, the field is locked; otherwise `prompt` asks for it. */
export const autoNumber = (isGiven: (options: FormOptions) => boolean, prompt: string | null = null): FieldRule => ({
  disabled: (_, options) => isGiven(options),
  required: (_, options) => !isGiven(options),
  placeholder: (_, options) => (isGiven(options) ? '自动生成无需填写' : prompt),
})

/** The number of a project or a section. While it is not known who makes it, none is asked for. */
export const PROJECT_NUMBER: FieldRule = {
  ...autoNumber((options) => options.projectNumberWay === false),
  required: (_, options) => options.projectNumberWay,
}

/** The number of a plan or an application. It is left to the platform, unless this one is known to want it typed. */
export const PLAN_NUMBER: FieldRule = {
  disabled: (_, options) => options.purchasePlanNumberWay === false,
  required: (_, options) => options.purchasePlanNumberWay === true,
  placeholder: (_, options) => (options.purchasePlanNumberWay === true ? '请输入计划编号' : '自动生成无需填写'),
}

/** Whether suppliers pay again for the documents of a repeated tender. With setting 3 the purchaser chooses. */
export const repurchaseRules = (setting: unknown) =>
  REPURCHASE_DOC_FEE_RULE.filter(({ code }) => Number(setting) === 3 || code === Number(setting))

export const isShare = (model: FormModel) => Number(model.bidBondChargeType) === BOND_SHARE

/** A bond is an amount, or a share of the price, which is stored in hundredths of a percent. */
export const AMOUNT_OR_SHARE: FieldRule = {
  label: (model) => (isShare(model) ? '保证金比例' : '保证金金额'),
  format: (model) => (isShare(model) ? 'percent' : 'money'),
  unit: (model) => (isShare(model) ? -2 : null),
  // A platform that wants whole yuan doesn't mean whole percents.
  decimalPlace: (model) => (isShare(model) ? 4 : null),
}
