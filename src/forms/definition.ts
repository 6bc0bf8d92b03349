import { pick } from 'es-toolkit'
import { saasPurchaseRuleApi } from '@/server/api/saasPurchaseRuleApi'
import type { Reply } from '@/server/request'
import { getCompleteList, type FormField, type FormListItem, type PresetField } from './fields'
import type { FormModel } from './rules'
import { loadForm, type KnownForm } from './table'

/** What a form depends on that the platform sets up for each way of purchasing. */
export interface FormFetchParams {
  formCode: string
  tradeDomainId?: unknown
  organizeFormId?: unknown
  purchaseMethodId?: unknown
  examinationType?: unknown
  /** 1 and 2: before and after a pre-qualification; 3: a project without one. */
  stage?: unknown
}

/** The fields of a form of the procurement process: what the client knows of it, as the platform has arranged it. */
export async function fetchFormJson(params: FormFetchParams): Promise<FormField[]> {
  const purchase = pick(params, ['formCode', 'tradeDomainId', 'organizeFormId', 'purchaseMethodId', 'stage'])
  const [known, list, custom] = await Promise.all([
    loadForm(params.formCode),
    saasPurchaseRuleApi.getDynamicFormConfig<Stored[]>(params).then(listed),
    saasPurchaseRuleApi.domainFormFieldGetCustomFieldList<Stored[]>(purchase).then(declared),
  ])
  return complete(params.formCode, known, list, custom)
}

interface TemplateFormParams {
  formCode: string
  /** The record or template whose form it is. */
  businessId?: unknown
  formVersion?: unknown
}

/** The fields of a form that belongs to a record or template, in the version with which the record was saved. */
export async function fetchFormJsonCommon({ formCode, businessId, formVersion }: TemplateFormParams) {
  const template = { formCode, tradeDomainTemplateSettingId: businessId }
  const [known, list, custom] = await Promise.all([
    loadForm(formCode),
    listedIfAny(saasPurchaseRuleApi.commonGetDomainFormField<Stored[]>({ ...template, formVersion })),
    saasPurchaseRuleApi.commonGetCustomFieldByCode<Stored[]>(template).then(declared),
  ])
  return complete(formCode, known, list, custom)
}

/** The version of a form with which a record was saved. */
export const getFormVersion = (record: FormModel | undefined, formCode: string) =>
  record?.extMap?.formVersion?.[`formVersion-${formCode}`] ?? null

/** The platform's own fields come first, and its list decides, if there is one. */
export const complete = (formCode: string, known: KnownForm, list: FormListItem[] = [], custom: PresetField[] = []) =>
  getCompleteList(formCode, [...custom, ...known.preset], list.length ? list : (known.form.list ?? []), known.rule)

/** An entry of a form as the platform keeps it: JSON in a text. */
interface Stored {
  extensions: string
}

/** Where the platform has arranged nothing, there is no list either. */
const entries = <Entry>({ success, data = [] }: Reply<Stored[]>, refusal: string): Entry[] => {
  if (!success || !Array.isArray(data)) throw new Error(refusal)
  return data.map(({ extensions }) => JSON.parse(extensions))
}
const declared = (reply: Reply<Stored[]>) => entries<PresetField>(reply, 'fetch data not success')
const listed = (reply: Reply<Stored[]>) => entries<FormListItem>(reply, '表单配置获取失败')

/** Only a refusal stops the form of a record; where there is no usable list it keeps to its own. */
async function listedIfAny(call: Promise<Reply<Stored[]>>): Promise<FormListItem[]> {
  const reply = await call.catch((): Reply<Stored[]> => ({}))
  try {
    return listed(reply)
  } catch (error) {
    if (reply.success === false) throw error
    return []
  }
}
