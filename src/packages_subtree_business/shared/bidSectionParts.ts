import type { TableColumnInfo } from '@/components/rows/columns'
import { isDirectEntrust } from '@/domain/purchaseMode'
import { getPlatformFeeInfo } from '@/domain/services/fees'
import { fetchProjectBidEvaluationOptions } from '@/domain/services/purchaseRules'
import type { FormModel } from '@/forms/rules'
import type { DetailPageParams } from '@/records'
import { accepted, ifAccepted, listIfAccepted } from '@/server/accepted'
import { platformApi } from '@/server/api/platformApi'
import { purchaseExecuteApi } from '@/server/api/purchaseExecuteApi'
import { saasBusinessSettingApi } from '@/server/api/saasBusinessSettingApi'

/** Further data for the forms of a bid section. */

/** The parameters of a bid section's screen, with the project's data. */
export type SectionParams = DetailPageParams<
  | 'chargeType'
  | 'purchaseMethod'
  | 'purchasePatternCode'
  | 'purchaseProjectTypeName'
  | 'projectMethod'
  | 'projectMethodType'
  | 'prefix'
>

/** The evaluation methods. Without `examination`, those for the project's own kind of qualification. */
export const evaluationMethods =
  (examination?: number) =>
  ({ tradeDomainId, purchaseMethodId, projectMethod, qualificationExaminationType }: SectionParams) =>
    fetchProjectBidEvaluationOptions({
      tradeDomainId,
      purchaseTypeId: purchaseMethodId,
      projectTypeId: projectMethod,
      examinationType: examination ?? qualificationExaminationType,
    })

/** `allowed` is the code in the platform's setting. */
const BILLS = [
  { code: 1, name: '国标', allowed: 1 },
  { code: 0, name: '非国标', allowed: 2 },
]

/** The kinds of bills of quantities that the platform allows. Without a setting, all are allowed. */
export async function getNationalSetting() {
  const setting = await ifAccepted(
    saasBusinessSettingApi.getByTenantIdBill<{ billType?: number[] }>({ billQuantitiesVersion: true }),
  )
  return BILLS.filter(({ allowed }) => !setting?.billType || setting.billType.includes(allowed))
}

interface Version {
  list?: { versionName?: string }[]
}

export async function billVersion(_: unknown, section: Promise<FormModel>) {
  const { billOfQuantitiesVersionId: id } = await section
  const versions = id && (await ifAccepted(saasBusinessSettingApi.getbillQuantitiesVersionPage<Version>({ id })))
  return versions ? versions.list?.[0]?.versionName : undefined
}

/** Whether a section has columns of its own, by their id. */
export const hasOwnColumns = (id: unknown) => !!id && id !== '0'

/** The columns of a section's materials: its own, or those of its kind of project. */
export async function materialColumns(
  { projectMethod, purchasePatternCode }: SectionParams,
  section: Promise<FormModel>,
) {
  const { materialDetailDefinitionId: id, competeType, setRange, setStartPrice } = await section
  const definition = hasOwnColumns(id)
    ? { id }
    : { id: '0', purchaseProjectType: projectMethod, competeType, setRange, setStartPrice }
  const ask = purchaseExecuteApi.getMaterialDetailFormInfo<{ columnInfos?: TableColumnInfo[] }>
  return (await accepted(ask({ ...definition, purchasePatternCode })))?.columnInfos
}

/** The platform's fees. Direct awards have none. */
export const platformCharges = async (params: SectionParams) =>
  isDirectEntrust(params) ? undefined : getPlatformFeeInfo(params.purchaseProjectId, params.bidSectionId)

/** The price of the documents. */
export const documentCharges = async ({ purchaseProjectId }: SectionParams) =>
  (await purchaseExecuteApi.getDocChargeUnit({ purchaseProjectId })).data

/** Calculates the platform's fee again, if it depends on the estimated price. */
export async function getPlatformFee({ purchaseProjectId }: SectionParams, section: Promise<FormModel>) {
  const { platformFeeCalcType, reckonPrice: fee } = await section
  const isEstimated = platformFeeCalcType === 1
  return isEstimated ? (await platformApi.getPlatformFee<number>({ purchaseProjectId, fee })).data : undefined
}

/** The platform's rules for opening the bank accounts into which bonds are paid. */
export const accountRules = () => listIfAccepted(saasBusinessSettingApi.getBankAccountRuleSetting<object[]>({}))
