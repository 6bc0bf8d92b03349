import { acceptedList, ifAccepted } from '@/server/accepted'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { saasBusinessSettingApi } from '@/server/api/saasBusinessSettingApi'
import { saasPortalApi } from '@/server/api/saasPortalApi'
import { saasPurchaseRuleApi } from '@/server/api/saasPurchaseRuleApi'
import type { ResponseEnvelope } from '@/server/request'

// Lists that a platform sets up for its purchasers: trade domains, organisation forms, purchase methods and settings.

/** Turns rows of a reply into choices with `name` and `code`, taken from the given fields. */
export const asChoices = async <Row extends object, Name extends keyof Row, Code extends keyof Row>(
  call: Promise<ResponseEnvelope<Row[]>>,
  name: Name,
  code: Code,
) => (await acceptedList(call)).map((row) => ({ ...row, name: row[name], code: row[code] }))

/** All trade domains, also those out of use, which old records may still have. */
export const getTradeDomains = () => asChoices(saasPurchaseRuleApi.purchaseGetValidAllList(), 'tradeDomainName', 'id')

interface OrganizeForm {
  id: string
  organizeFormName: string
  templateType: number
  status: number
}

/** All organisation forms of a trade domain, also those out of use, which old records may still have. */
export const getOrganizeForms = async (tradeDomainId?: string | null) =>
  tradeDomainId
    ? asChoices(
        saasPurchaseRuleApi.organizeFormGetByTradeDomainId<OrganizeForm[]>({ tradeDomainId }),
        'organizeFormName',
        'id',
      )
    : []

interface PurchasePattern extends Partial<PurchaseMethod> {
  id: string
  name: string
  settingVos?: PurchaseMethod[]
}

interface PurchaseMethod {
  dictNodeCode: string
  purchaseMethodId: string
  purchasingMethodName: string
  examinationTypeList?: (string | number)[]
}

const EXAMINATIONS: Record<string, string> = { 1: '资格预审', 2: '资格后审' }

/** The patterns of purchasing below an organisation form, each with its methods. */
export async function getPurchaseMethodListByOrganizeId(
  tradeDomainId?: string,
  organizeFormId?: string,
  lawTender?: unknown,
) {
  const query = { tradeDomainId, organizeFormId, lawTender }
  const patterns = await acceptedList(saasPurchaseRuleApi.getPurchaseMethodListByOrganizeId<PurchasePattern[]>(query))
  return patterns.map((pattern) => ({ ...pattern, settingVos: pattern.settingVos?.map(asChoice) }))
}

const asChoice = ({ dictNodeCode, purchaseMethodId, examinationTypeList, ...method }: PurchaseMethod) => ({
  ...method,
  code: dictNodeCode,
  id: purchaseMethodId,
  name: method.purchasingMethodName,
  examinationTypeList: (examinationTypeList ?? []).map((type) => ({ code: Number(type), name: EXAMINATIONS[type] })),
})

interface PurchasingMethod {
  id: string
  dictNodeCode: string
  purchasingMethodName: string
}

/** The purchasing methods of the platform, all of them or those of a range. */
export async function getPurchaseServerOptions(purchasingMethodRange = '') {
  const call = saasPurchaseRuleApi.getPurchasingMethodByPlatform<PurchasingMethod[]>({ purchasingMethodRange })
  const methods = await acceptedList(call, portFailure('getPurchasingMethodByPlatform'))
  return {
    purchaseMethod: methods.map(({ id, dictNodeCode, purchasingMethodName }) => ({
      id,
      code: Number(dictNodeCode),
      name: purchasingMethodName,
    })),
  }
}

/** The purchasing methods of the operator's portal, named like dictionary entries. */
export async function getMorvanePurchaseTypeName(server: string) {
  const methods = await acceptedList(saasPortalApi.getMorvanePurchaseTypeName<PurchasingMethod[]>({}, { server }))
  return methods.map((method) => ({ dictName: method.purchasingMethodName, ...method }))
}

interface EvaluationMethod {
  methodName: string
  methodId: string
  dictCode: string
}

/** The evaluation methods that a kind of purchase allows. */
export async function fetchProjectBidEvaluationOptions(purchase: {
  tradeDomainId: unknown
  purchaseTypeId: unknown
  projectTypeId: unknown
  examinationType: unknown
}) {
  const { examinationType: informationFormId, ...others } = purchase
  const call = saasPurchaseRuleApi.getBidEvaluationMethodName<EvaluationMethod[]>({ ...others, informationFormId })
  const methods = await acceptedList(call)
  return methods.map(({ methodName, methodId, dictCode }) => ({
    name: methodName,
    code: methodId,
    value: Number(dictCode),
  }))
}

/** Where notices are published. */
export async function getListPublishingMedia() {
  const call = purchaseExecuteApi.listPublishingMedia<{ platName: string; platNature: number }[]>()
  const media = await acceptedList(call, '获取数据错误！')
  return media.map(({ platName, platNature }) => ({ name: platName, code: String(platNature) }))
}

/** Whether projects and applications are numbered by hand. */
export const getInviteInfo = () =>
  ifAccepted(
    saasBusinessSettingApi.numberSettingGetByTenantId<{
      projectNumberWay?: boolean
      purchaseApplyNumberWay?: boolean
    }>(),
  )

/** The error text of these services. */
export const portFailure = (operation: string) => `portService "${operation}" fail`
