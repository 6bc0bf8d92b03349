/** A check of one field. Its parts run in this order: `required`, `validator`, `reg`. */
export interface ValidationRule {
  name: string
  message?: string
  required?: boolean
  validator?: (rule: ValidationRule, value: unknown, report: (message?: string) => void) => void
  reg?: RegExp | string
}

/** The first rule that fails decides. */
export function validate(form: object | null | undefined, rules: readonly ValidationRule[] = []) {
  for (const rule of rules) {
    const message = fault(rule, (form as Record<string, unknown> | null | undefined)?.[rule.name])
    if (message !== undefined) return { result: false, message }
  }
  return { result: true, message: '' }
}

function fault(rule: ValidationRule, value: unknown): string | undefined {
  const { message = '', required, validator, reg } = rule
  if (required && !value) return message

  let reported = ''
  validator?.(rule, value, (text = '') => (reported ||= text))
  if (reported) return reported

  // A pattern with the flag "g" remembers where it stopped, so each test gets a new one.
  if (reg && (value == null || !new RegExp(reg).test(String(value)))) return message
}

export const reg_name = /^[\u4e00-\u9fa5]*$/
export const reg_card = /^\d{17}[\dXx]$/
export const reg_enterprise_code = /^(?![A-Z]+$)[\dA-Z]{18}$/
export const reg_email = /^[\w-]+@[\w-]+(\.[\w-]+)+$/
export const reg_telphone = /^1[3-9]\d{9}$/
export const reg_landline = /^(\d{3,4}-)?\d{7,8}$/
export const reg_bank_number = /^\d{8,25}$/
/** The login's own field ends at its longest too (`maxlength`). */
export const reg_password = /^(?=.*[A-Z])(?=.*[a-z])(?=.*\d)(?=.*[^A-Za-z\d]).{8,16}$/
export const reg_full_angle_back = /[\uff00-\uffff]/
export const reg_id_number = /^(\d{15}|\d{17}[\dXx])$/
