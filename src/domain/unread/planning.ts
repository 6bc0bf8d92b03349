import { acceptedList, ifAccepted } from '@/server/accepted'
import { saasDictApi } from '@/server/api/saasDictApi'
import { saasPurchaseRuleApi } from '@/server/api/saasPurchaseRuleApi'
import { lookUp, readJson } from '@/values'
import { getPurchaseMethodList, getProjectTypes, getTenderers } from '../services/planning'
import { getOrganizeForms, getTradeDomains } from '../services/purchaseRules'

// What a screen could ask for that plans a purchase, rather than reads of it.

/** A dictionary that all identities share. */
const shared = (dictTypeCode: string) => () =>
  acceptedList(saasDictApi.getspecialtyCategoryOptionsManage<object[]>({ dictTypeCode }))

export const getEvaluationMethodList = shared('evaluate_bid_method')
/** The least that suppliers have to prove: of their project leader, of themselves, and of their work so far. */
export const getDirectorQualificationList = shared('project_leader_mini_require')
export const getInvestorQualificationList = shared('bid_qualificate_mini_require')
export const getInvestorPerformanceRequireList = shared('bid_mini_business_require')

/** The ids that the choices of some kinds depend on. */
interface Context {
  /** Of the field of trade. */
  id?: string
  tradeDomainId?: string
  organizeFormId?: string
}

const KINDS = {
  projectType: getProjectTypes,
  tendererName: (_: Context, identity?: string) => getTenderers(identity),
  trading: getTradeDomains,
  organizationalForm: ({ id }: Context) => getOrganizeForms(id),
  procurementMethod: ({ tradeDomainId, organizeFormId }: Context) =>
    getPurchaseMethodList(tradeDomainId, organizeFormId),
}

/** The choices of one kind. */
export const getSelectOption = async (kind: string, context: Context = {}, identity?: string) =>
  (await lookUp(KINDS, kind)?.(context, identity)) ?? []

/** The fields of a template's form as they are stored, with `order` 1 after the number of the row. */
export async function getDynamic(tradeDomainTemplateSettingId: string, formCode: string, order?: number) {
  const ask = saasPurchaseRuleApi.commonGetDomainFormField<{ extensions: string }[]>
  const stored = await ifAccepted(ask({ tradeDomainTemplateSettingId, formCode }))
  const fields = stored?.flatMap(({ extensions }) => readJson<object>(extensions) ?? [])
  return fields && order === 1 ? [{ key: 'order', name: '序号' }, ...fields] : fields
}
