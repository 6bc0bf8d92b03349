import { pick } from 'es-toolkit'
import { saasPurchaseRuleApi } from '@/server/api/saasPurchaseRuleApi'
import type { ResponseEnvelope } from '@/server/request'
import { readJson } from '@/values'
import { getCompleteList, type FormField, type FormListItem, type PresetField } from './fields'
import type { FormModel } from './rules'
import { getDefaultFormByCode, type KnownForm } from './table'

/** What a form depends on, if the platform sets it up for each way of purchasing. */
export interface FormFetchParams {
  formCode: string
  tradeDomainId?: unknown
  organizeFormId?: unknown
  purchaseMethodId?: unknown
  examinationType?: unknown
  /** 1 and 2: before and after a pre-qualification; 3: a project without one. */
  stage?: unknown
}

/**
 * The fields of a form of the procurement process: those that the client knows, in the order and with the settings that
 * the platform has given them.
 */
export async function fetchFormJson(params: FormFetchParams): Promise<FormField[]> {
  const [known, { list }, custom] = await Promise.all([
    getDefaultFormByCode(params.formCode),
    fetchFormConfig(params),
    fetchTransactionDomainCustomFields(params),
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
  const [known, { list }, custom] = await Promise.all([
    getDefaultFormByCode(formCode),
    fetchFormConfigCommon({ ...template, formVersion }),
    fetchCustomFieldsCommon(template),
  ])
  return complete(formCode, known, list, custom)
}

/** The version of a form with which a record was saved. */
export const getFormVersion = (record: FormModel | undefined, formCode: string) =>
  record?.extMap?.formVersion?.[`formVersion-${formCode}`] ?? null

/** Puts a form together. The order and settings come from the platform's list; without one, from the client's own. */
export const complete = (formCode: string, known: KnownForm, list: FormListItem[] = [], custom: PresetField[] = []) =>
  getCompleteList(formCode, [...custom, ...known.preset], list.length ? list : (known.form.list ?? []), known.rule)

/** The platform's list of a form. */
export const fetchFormConfig = async (params: FormFetchParams) => ({
  list: listed(await saasPurchaseRuleApi.getDynamicFormConfig(params)),
})

interface Template {
  formCode: string
  tradeDomainTemplateSettingId: unknown
}

/**
 * The same for a record or template. The list is empty if there is no answer: then the form shows as the client knows it.
 * Only a refusal is an error.
 */
export async function fetchFormConfigCommon(template: Template & { formVersion?: unknown }) {
  const reply = await saasPurchaseRuleApi
    .commonGetDomainFormField<Stored>(template)
    .catch((): ResponseEnvelope<Stored> => ({}))
  try {
    return { list: listed(reply) }
  } catch (error) {
    if (reply.success === false) throw error
    return { list: [] }
  }
}

/** The fields that the platform has added to a form. */
export async function fetchTransactionDomainCustomFields(params: FormFetchParams) {
  const purchase = pick(params, ['formCode', 'tradeDomainId', 'organizeFormId', 'purchaseMethodId', 'stage'])
  return declared(await saasPurchaseRuleApi.domainFormFieldGetCustomFieldList(purchase))
}
/** The same for a record or template, each with the id under which the platform keeps it. */
export const fetchCustomFieldsCommon = async (template: Template) =>
  declared(await saasPurchaseRuleApi.commonGetCustomFieldByCode(template), true)

/** An entry of a form as the platform keeps it: JSON in a text. */
interface ServerFormFieldRecord {
  id?: string
  extensions?: string | null
}
type Stored = ServerFormFieldRecord[]

/** The entries of a reply, without those that can't be read. No data means that the platform has set up nothing. */
function entries<Entry>({ success, data = [] }: ResponseEnvelope<Stored>, refusal: string, withId = false): Entry[] {
  if (!success || !Array.isArray(data)) throw new Error(refusal)
  return data.flatMap(({ id, extensions }) => {
    const entry = readJson<Entry>(extensions)
    return entry ? { ...entry, ...(withId && { _id: id }) } : []
  })
}
const declared = (reply: ResponseEnvelope<Stored>, withId?: boolean) =>
  entries<PresetField>(reply, 'fetch data not success', withId)
const listed = (reply: ResponseEnvelope<Stored>) => entries<FormListItem>(reply, '表单配置获取失败')
