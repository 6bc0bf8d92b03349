import { fetchCode } from '@/kit'
import { layOver } from './overlay'
import type { FormPreset } from './preset'
import type { BusinessRule } from './rules'

export interface BusinessForm {
  codeList: string[]
  description: string
  preset: FormPreset
  rule?: BusinessRule
  /** Changes that a deployment makes to the form. The deployments here make none. */
  overlay?: { preset?: FormPreset; rule?: BusinessRule }
}

/** All business forms by name. Their code is loaded only by screens that show a form. */
export const loadForms = async (): Promise<Record<string, BusinessForm>> =>
  (await fetchCode(() => import('./business'))).default

/** What the client itself knows of a form. */
export interface KnownForm extends FormPreset {
  rule: BusinessRule
}

/** The form with this code. Settings of a deployment's overlay win over the standard ones. */
export async function loadForm(code: string): Promise<KnownForm> {
  const found = Object.entries(await loadForms()).find(([, { codeList }]) => codeList.includes(code))
  if (!found) throw new Error('code 不存在，请仔细检查')
  const [name, { preset, overlay, ...form }] = found
  const rule = { ...form.rule }
  for (const [key, own] of Object.entries(overlay?.rule ?? {})) rule[key] = { ...rule[key], ...own }
  return { ...layOver(preset, overlay?.preset, name), rule }
}
