import type { FormField } from './fields'
import { layOver } from './overlay'
import type { FormPreset } from './preset'
import type { BusinessRule, FieldRule } from './rules'

export interface BusinessForm {
  codeList: string[]
  description: string
  preset: FormPreset
  rule?: BusinessRule
  /** What the developers of a deployment lay over the form. */
  overlay?: { preset?: FormPreset; rule?: BusinessRule }
}

/** Every business form by its name. Screens and the platform ask for one by its codes. */
export let forms: Record<string, BusinessForm> = {}

/** The forms come in a file of their own, which only screens with a form fetch. */
export async function loadForms(): Promise<void> {
  forms = (await import('./business')).default
}

function getFormNameByCode(code: string): string {
  const name = Object.keys(forms).find((each) => forms[each]!.codeList.includes(code))
  if (!name) throw new Error('code 不存在，请仔细检查')
  return name
}

/** What the client itself knows of a form. */
export function mixinGetJson(code: string): FormPreset {
  const name = getFormNameByCode(code)
  const { preset, overlay } = forms[name]!
  return layOver(preset, overlay?.preset, name)
}

/** The rule of a field, setting by setting with the deployment's own in front. */
export function ruleOf({ formCode, key, rule: own }: FormField): FieldRule {
  if (!formCode) return own ?? {}
  const { rule, overlay } = forms[getFormNameByCode(formCode)]!
  return { ...rule?.[key], ...overlay?.rule?.[key] }
}
