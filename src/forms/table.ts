import deployment from '@deployment'
import { fetchCode } from '@/kit'
import { layOver } from './overlay'
import type { FormPreset } from './preset'
import type { BusinessRule } from './rules'

export interface BusinessForm {
  codeList: string[]
  description: string
  preset: FormPreset
  rule?: BusinessRule
}

/** A form may have no more than its name yet. */
export type NamedForm = Omit<BusinessForm, 'preset'> & Partial<BusinessForm>

declare module '@/server/deployment' {
  interface Deployment {
    /**
     * What this deployment changes about business forms, by the name of the form. It stands in a file of its own, which
     * this function imports: only screens with a form need it.
     */
    forms?: () => Promise<Record<string, { preset?: FormPreset; rule?: BusinessRule }>>
  }
}

/** All business forms by name. Their code is loaded only by screens that show a form. */
export const loadForms = async (): Promise<Record<string, NamedForm>> =>
  (await fetchCode(() => import('./business'))).default

/** What the client itself knows of a form. */
export interface KnownForm extends FormPreset {
  rule: BusinessRule
}

/** The name of the form with this code. */
export async function getFormNameByCode(code: string): Promise<string> {
  const found = Object.entries(await loadForms()).find(([, { codeList }]) => codeList.includes(code))
  if (!found) throw new Error('code 不存在，请仔细检查')
  return found[0]
}

/** The form with this code. What the deployment changes wins over the standard. */
export async function getDefaultFormByCode(code: string): Promise<KnownForm> {
  const name = await getFormNameByCode(code)
  const { preset, ...form } = (await loadForms())[name]!
  if (!preset) throw new Error('表单配置获取失败')
  const overlay = (await deployment.forms?.())?.[name]
  const rule = { ...form.rule }
  for (const [key, own] of Object.entries(overlay?.rule ?? {})) rule[key] = { ...rule[key], ...own }
  return { ...layOver(preset, overlay?.preset, name), rule }
}
